/*
 * Runs the page's class against a fake server and checks what reading a message does when the
 * server agrees, refuses or its answer gets lost. `open` prepares the page and waits for its first
 * two messages; its `read` argument decides how the server takes the update. The tests then call
 * `updateStatus` directly and look at the rows, the toasts and the followed links.
 */
import { TestBed } from '@angular/core/testing';
import { TokenData } from '../../core/data/token-data';
import { LinkType } from '../../core/enums/app';
import { fakeServer } from '../../core/rpc/fake-server';
import { NavStack } from '../../framework/nav-stack';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { NewsCenterPage } from './news-center.page';

/**
 * The text 'null' means that no gift is attached.
 */
const message = (id: number) => ({
  ...{ id, title: '礼物', body: '', createTimeMS: 0, status: 0, attachmentId: 'null' },
  ...{ linkType: LinkType.pageName, link: 'WalletPage' },
});

/**
 * Never reports a size; it only lets code that creates an observer run.
 */
class NoLayout {
  observe() {}
  disconnect() {}
}
vi.stubGlobal('ResizeObserver', NoLayout);

async function open(read: () => unknown) {
  // Type 0 gets an empty list and other types two messages.
  fakeServer({
    'user.getMessageList': ({ type }: { type: number }) => ({ list: type ? [message(1), message(2)] : [] }),
    'user.getUnReadMessageTotal': () => ({ total: 2 }),
    'user.updateMessageStatus': read,
  });
  // Provided empty and filled once the page exists, since the page follows links only while it is
  // `activePage`.
  const nav = {} as { activePage?: unknown };
  const providers = [
    { provide: PageRef, useValue: new PageRef(undefined) },
    { provide: NavStack, useValue: nav },
  ];
  const page = TestBed.configureTestingModule({ providers }).createComponent(NewsCenterPage).componentInstance;
  nav.activePage = page;
  // `createComponent` alone runs no lifecycle hooks, so this one is called by hand.
  page.ngOnInit();
  const [slide] = page.slides;
  await vi.waitFor(() => expect(slide.list.rows).toHaveLength(2));
  // The spy may still hold calls from an earlier test.
  const follow = vi.spyOn(pageHelp, 'toLink').mockClear().mockResolvedValue(undefined);
  return { page, slide, nav, follow };
}

it('leaves a message unread when the server refuses, and says why', async () => {
  const say = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const { page, slide } = await open(() => {
    throw { code: 1001, message: '附件已过期' };
  });
  await page.updateStatus(slide.list.rows[0], slide);
  expect(slide.list.rows.map(({ isNew }) => isNew)).toEqual([true, true]);
  expect(say).toHaveBeenCalledWith('阅读领取失败：附件已过期');
});

it('follows a message’s link, unless the player has gone elsewhere meanwhile', async () => {
  const { page, slide, nav, follow } = await open(() => ({}));
  const [first, second] = slide.list.rows;
  await page.updateStatus(first, slide);
  expect(follow).toHaveBeenCalledTimes(1);
  // The call runs up to its first await and returns, so the player leaves while the answer is
  // still due. The message counts as read all the same; only the link isn't followed.
  const reading = page.updateStatus(second, slide);
  nav.activePage = undefined;
  await reading;
  expect(follow).toHaveBeenCalledTimes(1);
  expect(slide.list.rows.map(({ isNew }) => isNew)).toEqual([false, false]);
});

it('doesn’t say that a gift wasn’t claimed when only the answer got lost, and reads the balances anew', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { page, slide } = await open(() => {
    throw { code: -1, message: 'post error: lost' };
  });
  const say = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const balances = vi.spyOn(TokenData.inst, 'setAllUserTokenModified').mockResolvedValue();
  // Only a new message with a gift makes the page read the balances anew.
  slide.list.rows[0].record.attachmentId = '7';
  await page.updateStatus(slide.list.rows[0], slide);
  expect(say).toHaveBeenCalledWith('没有收到回复，操作可能已经完成，请核对后再试');
  expect(balances).toHaveBeenCalledOnce();
});
