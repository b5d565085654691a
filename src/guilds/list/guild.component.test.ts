/*
 * Runs GuildComponent against a fake server that holds 25 guilds of game 3, and checks the order
 * of the list and the ways into and out of an application. Each test calls open(), which sets up
 * the server, creates the component and waits for its first data. The variable appliedTo is the
 * server's memory of the application: handlers and tests both write it, and guild() turns it into
 * applyStatus.
 */
import { TestBed } from '@angular/core/testing';
import type { GuildInfo } from '../../core/api/guild';
import { clearAllDataItemsCache } from '../../core/data/data-item';
import { GuildApplyReturnCode } from '../../core/enums/guild';
import { fakeServer } from '../../core/rpc/fake-server';
import { fingerTap } from '../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../framework/box/second-tap';
import { pageHelp } from '../../framework/page-help';
import { GuildComponent } from './guild.component';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  // This observer never calls back, so nothing that waits for an element to come into sight starts
  // by itself during a test.
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe() {}
      unobserve() {}
      disconnect() {}
    },
  );
  // Data cached by one test could otherwise answer in the next, in place of its own server.
  clearAllDataItemsCache();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/** Where the player's application waits. */
let appliedTo = 0;
const guild = (id: number) => {
  const applyStatus = id === appliedTo ? 0 : 1;
  return { id, name: `公会${id}`, thisWeekRank: id, lastWeekRank: id, gId: 3, applyStatus } as GuildInfo;
};
/** 25 guilds of a game; `mine`: the player's own, if the server tells. */
async function open(mine?: () => number | undefined) {
  // Pages hold ten ids: page 1 gives 1 to 10, page 3 gives 21 to 25, page 4 none. The guilds come
  // back reversed, so the component has to restore the order of the ids. Without `mine` the own
  // guild's handler is left out and that look-up fails.
  fakeServer({
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 1 } }),
    'guild.getGuildWeekIdList': ({ pageNo }: { pageNo: number }) => ({
      guIds: Array.from({ length: 25 }, (_, index) => index + 1).slice((pageNo - 1) * 10, pageNo * 10),
    }),
    'guild.getGuildInfoByIds': ({ guildIds }: { guildIds: number[] }) => ({ guildList: guildIds.map(guild).reverse() }),
    'guild.applyGuild': ({ guId }: { guId: number }) => {
      appliedTo = guId;
      return { rst: GuildApplyReturnCode.GUILD_APPLY_IN_SUCCESS };
    },
    'guild.exitApplyGuild': () => ({ rst: (appliedTo = 0) === 0 }),
    ...(mine && { 'guild.getMyGuildIdByGameIds': () => ({ rst: [{ gId: 3, guId: mine() }] }) }),
  });
  const list = TestBed.createComponent(GuildComponent);
  // Has to be set before the first detectChanges, as the list starts loading with it.
  list.componentRef.setInput('gid', 3);
  const page = list.componentInstance;
  list.detectChanges();
  // Rows alone are not enough: the look-up of the own guild must have ended too, with a result or
  // a failure.
  await vi.waitFor(() =>
    expect(page.list.rows.length && (page.hasJoin !== undefined || page.lookUpFailed)).toBeTruthy(),
  );
  const text = () => {
    list.detectChanges();
    return (list.nativeElement as HTMLElement).textContent;
  };
  return { page, text, element: list.nativeElement as HTMLElement };
}

it('shows the player’s guild once, on top, and all others to the last', async () => {
  const { page } = await open(() => 15);
  // No row satisfies this condition, so seek loads page after page to the end. Guild 15 stands on
  // the second page and must vanish from there, as it is already on top.
  await page.list.seek(() => false);
  expect(page.guildLists.map(({ id }) => id)).toEqual([
    15,
    ...Array.from({ length: 25 }, (_, i) => i + 1).filter(id => id !== 15),
  ]);
  expect(page.list.noMore).toBe(true);
});

it('offers to join only to whom the server says that he has no guild', async () => {
  // An answer without a guild id means that he has none; a failed look-up, as below, proves
  // nothing and offers a retry instead.
  expect((await open(() => undefined)).text()).toContain('申请加入');
  const unknown = await open();
  expect(unknown.text()).not.toContain('申请加入');
  expect(unknown.text()).toContain('重试');
});

it('lets who was turned down apply anew', async () => {
  const { page, text } = await open(() => undefined);
  // Without an own guild on top, index 2 is guild 3.
  await page.askFor(page.guildLists[2]);
  await page.seeDecision();
  expect(text()).toContain('等待审核');
  // The server now reports applyStatus 1 for guild 3, and the next look writes that into the row.
  appliedTo = 0;
  await page.seeDecision();
  expect(text()).not.toContain('等待审核');
});

it('withdraws an application with a double tap, and doesn’t send it anew', async () => {
  vi.spyOn(pageHelp, 'toast').mockReturnValue();
  // Set before open(), so the first read already shows guild 3 as applied for.
  appliedTo = 3;
  const { page, text, element } = await open(() => undefined);
  document.body.append(element);
  // Replaced, so that a tap which got through would be counted and not sent.
  const apply = vi.spyOn(page, 'askFor').mockResolvedValue();
  const button = () => element.querySelectorAll('guild-card .btn')[2]; // one takes the other's place
  text();
  expect(button().textContent.trim()).toBe('取消申请');
  fingerTap(button(), DOUBLE_TAP_MS);
  // cancelAsk sets this status and calls ignoreSecondTap in the same go, so the guard is already
  // up when the wait ends.
  await vi.waitFor(() => expect(page.list.rows[2].applyStatus).toBe(1));
  text();
  expect(button().textContent.trim()).toBe('申请加入');
  fingerTap(button(), 0);
  expect(apply).not.toHaveBeenCalled();
});
