import { Component } from '@angular/core';
import { Failure } from '../core/rpc/failure';
import { CommonData } from '../core/data/common-data';
import { UserData } from '../core/data/user-data';
import { LinkType } from '../core/enums/app';
import { BLKComponent } from './blk-component';
import { CommonLoading } from './common-loading';
import { Deed } from './deed';
import { activeStack, shownOverlay } from './on-screen';
import { pageHelp } from './page-help';
import { PageEntry, pageParams } from './pages';
import { startTestApp } from './test-app';
import { MissingPage } from './widgets/missing.page';

const heard: string[] = [];
function task() {
  let resolve = () => {};
  const promise = new Promise<void>(done => (resolve = done));
  return { promise, resolve };
}
const waitMS = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

@Component({ selector: 'page-under', template: '' })
class UnderPage extends BLKComponent {
  override pageName = 'UnderPage';
  protected override onInit() {
    this.setInterval(() => heard.push('tick'), 5);
    this.setInterval(() => heard.push('always'), 5, { pauseWhenViewLeave: false });
    this.addEventListener('post', () => heard.push('post'));
  }
  protected override onDestroy() {
    dispatchEvent(new Event('post')); // its listener has gone by now
    heard.push('destroyed');
  }
}
@Component({ selector: 'page-over', template: '{{ params?.id }}' })
class OverPage extends BLKComponent {
  override pageName = 'OverPage';
  readonly params = pageParams<{ id: number } | undefined>();
}
@Component({ selector: 'page-guild', template: '{{ params.id }}' })
class GuildPage extends BLKComponent {
  readonly params = pageParams<{ id: number; isNew?: boolean }>({ id: '公会' });
}
@Component({ selector: 'tabs', template: '' })
class TabsPage extends BLKComponent {}
const load = (page: unknown) => async () => page as never;
const pages: Record<string, PageEntry> = {
  UnderPage: { selector: 'page-under', load: load(UnderPage) },
  OverPage: { selector: 'page-over', load: load(OverPage) },
  TabsPage: { selector: 'tabs', load: load(TabsPage) },
  GuildPage: { selector: 'page-guild', load: load(GuildPage) },
  MissingPage: { selector: 'page-missing', load: load(MissingPage) },
  GameDetailPage: { selector: 'page-game-detail', load: load(OverPage) },
  PayPwdInputPage: { selector: 'page-paypwd-input', load: load(OverPage) },
};

beforeEach(async () => {
  startTestApp(pages);
  await pageHelp.open('UnderPage');
  heard.length = 0;
});
afterEach(() => {
  CommonData.inst.isShareInto = false;
  vi.restoreAllMocks();
});
const names = () => Array.from(activeStack()!.el.children, page => page.localName);

it('skips a covered page’s ticks, and ends its timers and listeners with it', async () => {
  await pageHelp.open('OverPage', { id: 7 });
  expect(activeStack()?.active?.textContent).toBe('7');
  heard.length = 0;
  await waitMS(30);
  expect(heard).toContain('always');
  expect(heard).not.toContain('tick');

  await pageHelp.pop();
  await waitMS(30);
  expect(heard).toContain('tick');

  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  heard.length = 0;
  await waitMS(30);
  expect(heard).toEqual([]);
  hidden.mockRestore();
  document.dispatchEvent(new Event('visibilitychange'));
  expect(heard).toEqual(['tick', 'always']);

  location.hash = 'route';
  await activeStack()?.setRoot('OverPage' as never, undefined as never);
  expect(location.href).not.toContain('#'); // a reload starts the app at its root
  expect(heard.at(-1)).toBe('destroyed');
  await waitMS(30);
  expect(heard.at(-1)).toBe('destroyed');
  expect(heard).not.toContain('post');
});

it('goes one page back for a double tap', async () => {
  await pageHelp.open('OverPage');
  await pageHelp.open('TabsPage');
  await Promise.all([pageHelp.pop(), pageHelp.pop()]);
  expect(names()).toEqual(['page-under', 'page-over']);
  await pageHelp.pop();
  expect(names()).toEqual(['page-under']);
});

it('can be left while the next page is still on its way', async () => {
  await pageHelp.open('OverPage');
  const slow = task();
  vi.spyOn(pages['TabsPage'], 'load').mockImplementation(() => slow.promise.then(() => TabsPage as never));
  const opening = pageHelp.open('TabsPage');
  await waitMS(0);
  await pageHelp.pop();
  expect(names()).toEqual(['page-under']);
  slow.resolve();
  expect(await opening).toBe(false);
  expect(names()).toEqual(['page-under']);
});

it('leads back to the tabs from the page that a share link opened, and from no other', async () => {
  CommonData.inst.isShareInto = true;
  const answer = pageHelp.modal('OverPage' as never);
  await vi.waitFor(() => expect(activeStack()?.close).toBeDefined());
  await pageHelp.pop();
  expect(await answer).toBeUndefined();
  await pageHelp.open('OverPage');
  await pageHelp.pop();
  expect(names()).toEqual(['page-under']);
  await pageHelp.pop();
  expect(names()).toEqual(['tabs']);
});

it('opens a modal page once for a double tap, and anew when it has been closed', async () => {
  const count = () => document.querySelectorAll('ion-modal').length;
  for (let times = 0; times < 2; times++) {
    const answers = [pageHelp.modal('OverPage' as never), pageHelp.modal('OverPage' as never)];
    await vi.waitFor(() => expect(activeStack()?.close).toBeDefined());
    expect(count()).toBe(1);
    activeStack()?.close?.('chosen');
    expect(await Promise.all(answers)).toEqual(['chosen', undefined]);
  }
});

it('knows whether the player is still where he began', async () => {
  const handler = vi.fn();
  pageHelp.alert({ title: '转账', buttons: [{ text: '确认', handler }, '取消'] });
  const press = (name: string) => document.querySelector<HTMLElement>(`alert-box ${name}`)!.click();
  const agreed = pageHelp.placeOfPlayer();
  press('.btn.yes');
  await waitMS(0);
  expect([handler.mock.calls.length, agreed()]).toEqual([1, true]); // it closed because he went on
  pageHelp.alert({ title: '转账', buttons: [{ text: '确认', handler }, '取消'] });
  const shut = pageHelp.placeOfPlayer();
  press('.shut');
  expect(shut()).toBe(false);

  const under = pageHelp.placeOfPlayer();
  await pageHelp.open('OverPage');
  const over = pageHelp.placeOfPlayer();
  expect([under(), over()]).toEqual([false, true]);
  await pageHelp.pop();
  expect([under(), over()]).toEqual([true, false]);
  const answer = pageHelp.modal('OverPage' as never);
  await vi.waitFor(() => expect(activeStack()?.close).toBeDefined());
  const sheet = pageHelp.placeOfPlayer();
  expect([under(), sheet()]).toEqual([true, true]); // the keypad lies over the page, too
  activeStack()?.close?.();
  await answer;
  expect(sheet()).toBe(false);
});

it('has the focus back at its button as soon as a sheet answers, for what the page opens next', async () => {
  const button = document.querySelector('page-under')!.appendChild(document.createElement('button'));
  button.focus();
  for (let sheets = 2; sheets; sheets--) {
    const answer = pageHelp.modal('OverPage' as never);
    await vi.waitFor(() => expect(shownOverlay('ion-modal')?.contains(document.activeElement)).toBe(true));
    activeStack()?.close?.();
    await answer;
    expect(document.activeElement).toBe(button);
  }
});

describe('the pay password', () => {
  const cancelled = { code: -1, message: '取消输入支付密码' };
  it('is what the input closes with', async () => {
    const digits = pageHelp.payPasswordFromInput(false, '转账 100 QXT', '密码错误');
    await vi.waitFor(() => expect(activeStack()?.close).toBeDefined());
    activeStack()?.close?.('123456');
    expect(await digits).toBe('123456');
  });
  it('counts as cancelled when the input goes without an answer', async () => {
    const digits = pageHelp.payPasswordFromInput();
    await vi.waitFor(() => expect(shownOverlay('ion-modal')).toBeDefined());
    void shownOverlay('ion-modal')?.dismiss(undefined, 'backdrop');
    await expect(digits).rejects.toEqual(cancelled);
  });
  it('counts as cancelled when the input can’t be opened', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    vi.spyOn(pages['PayPwdInputPage'], 'load').mockRejectedValue(new Error('offline'));
    await expect(pageHelp.payPasswordFromInput()).rejects.toEqual(cancelled);
    expect(await pageHelp.puzzleVerify()).toBe(false); // not even listed here
  });
});

it('follows the server’s links', async () => {
  const open = vi.spyOn(pageHelp, 'open').mockResolvedValue(true);
  const page = { share: vi.fn((to: string) => `to ${to}`) };
  await pageHelp.toLink(LinkType.pageName, 'OverPage');
  await pageHelp.toLink(LinkType.selector, 'page-over');
  await pageHelp.toLink(LinkType.gameId, '12 ');
  expect(open.mock.calls).toEqual([['OverPage'], ['OverPage', undefined], ['GameDetailPage', { onegameId: 12 }]]);
  open.mockClear();
  expect(await pageHelp.toLink(LinkType.method, 'share', page, 'friends')).toBe('to friends');
  for (const [type, value, target] of [
    [LinkType.pageName, ''],
    [LinkType.method, 'share'],
    [LinkType.method, 'missing', page],
    [LinkType.method, 'constructor', page],
    [9, 'OverPage'],
  ] as [LinkType, string, object?][])
    expect(await pageHelp.toLink(type, value, target)).toBeUndefined();
  expect(open).not.toHaveBeenCalled();
});

it('sends who isn’t signed in to the sign-in page', async () => {
  const push = vi.spyOn(pageHelp, 'push').mockResolvedValue(true);
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue(null);
  expect(await pageHelp.userInfoOrToLoginPage()).toBeNull();
  expect(push).toHaveBeenCalledWith('LoginPage');
});

it('dims the page once a tap’s work takes noticeably long, and tells what became of it', async () => {
  const covers = () => activeStack()!.active!.querySelectorAll('.page-cover').length;
  const slow = task();
  const done = CommonLoading.inst.showLoading('slow', async () => (await slow.promise, 7));
  expect(covers()).toBe(0);
  await vi.waitFor(() => expect(covers()).toBe(1));
  slow.resolve();
  expect(await done).toBe(7);
  expect(covers()).toBe(0);

  vi.spyOn(console, 'error').mockReturnValue();
  const alert = vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  expect(await CommonLoading.inst.showLoading('fails', () => Promise.reject(new Failure('没有库存')))).toBeUndefined();
  expect(alert).toHaveBeenCalledWith('没有库存');
});

it.each([
  ['leaves a payment under way, and comes back,', true],
  ['opens another page over a payment', false],
])('who %s can’t make it twice, and hears of its failure once', async (_, leaves) => {
  const told = vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  const newForm = () => new Deed({ inForm: true, payment: 'test', what: '转账' });
  await pageHelp.open('OverPage');
  const [first, refusal] = [newForm(), task()];
  const paid = first.run(async () => (await refusal.promise, { error: { code: 5, message: '余额不足' } }));
  if (leaves) await pageHelp.pop();
  await pageHelp.open('OverPage');

  const [second, pay] = [newForm(), vi.fn(async () => ({}))];
  expect(await second.run(pay)).toBeUndefined();
  expect(second).toMatchObject({ running: true, fault: '' });
  refusal.resolve();
  await paid;
  expect(told.mock.calls).toEqual(leaves ? [['转账失败：余额不足']] : []); // the page itself shows it
  expect([first.fault, second.fault]).toEqual([leaves ? '' : '余额不足', '']);
  expect([await second.run(pay), pay.mock.calls.length]).toEqual([{}, 1]);
});

it('holds a payment back after a lost answer, on each page until that has read, and for nobody else', async () => {
  vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  const toast = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const newPage = (id: number) => new Deed({ payment: 'pack', of: () => id });
  const waits = (deed: Deed) => deed.mustWait(() => undefined);
  UserData.inst.userChanged(1);
  const [first, open] = [newPage(7), newPage(7)];
  const answer = task();
  const paid = first.run(
    async () => (await answer.promise, { error: { code: -1, message: 'post error: lost' } }),
    () => undefined,
  );
  UserData.inst.userChanged(2);
  answer.resolve();
  await paid;
  expect([open, newPage(7)].map(waits)).toEqual([false, false]);
  UserData.inst.userChanged(1);
  first.settled(); // he has left that page by now
  expect([first, open, newPage(7), newPage(8)].map(waits)).toEqual([false, true, true, false]);
  expect(toast).toHaveBeenCalledTimes(2);
  open.settled();
  expect(waits(open)).toBe(false);
});

it('shows what a server wrote as it stands, tags and all', async () => {
  pageHelp.toast('少于<b>5</b>个');
  pageHelp.alertMessage('a<img src=x>', false);
  const toast = () => document.querySelector('ion-toast')?.shadowRoot?.textContent;
  await vi.waitFor(() => expect(toast()).toContain('少于<b>5</b>个'));
  await vi.waitFor(() => expect(document.querySelector('alert-box .msg')?.textContent).toBe('a<img src=x>'));
});

it('says what is missing when a link opens a page without it, and leads back', async () => {
  expect(await pageHelp.open('GuildPage', { isNew: true })).toBe(true);
  expect(activeStack()!.active!.textContent).toContain('没有找到公会，请返回后重新选择');
  await pageHelp.pop();
  await pageHelp.open('GuildPage', { id: 7 });
  expect(activeStack()!.active!.textContent).toBe('7');
});
