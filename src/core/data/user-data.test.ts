/*
 * Checks sign-in state, game records, red dots and invite links through the shared
 * `UserData.inst`, `viewData` and `CommonData`, with a fake server and clock. As these objects
 * outlive a test, the caches are emptied before each one. Tests move the clock by hand to pass the
 * age limits, then read from the recorded calls what was asked again.
 */
import { CommonData } from './common-data';
import { clearAllDataItemsCache } from './data-item';
import { fakeServer } from '../rpc/fake-server';
import { UserData } from './user-data';
import { viewData } from './view-data';

beforeEach(() => {
  clearAllDataItemsCache();
  UserData.inst.myGameDetails.items.clear();
  localStorage.clear();
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('asks once a minute whether somebody is signed in, and for a record only then', async () => {
  let state = false;
  const { calls } = fakeServer({ 'user.isLogin': () => ({ state }), 'user.getUserInfo': () => ({ user: { id: 7 } }) });
  const heard = vi.fn();
  UserData.inst.isLogin.onUpdatedEvent.addListener('test', heard);
  // `userInfo` asks `isLogin` first, which still holds its fresh false, so no record is requested
  // and the result is null.
  expect([await UserData.inst.getIsLogin(), await UserData.inst.userInfo.getData()]).toEqual([false, null]);
  expect(heard).toHaveBeenCalledExactlyOnceWith(false);
  state = true;
  vi.setSystemTime(Date.now() + 60_001);
  expect(await UserData.inst.userInfo.getData()).toEqual({ id: 7 });
  expect(calls.map(({ method }) => method)).toEqual(['user.isLogin', 'user.isLogin', 'user.getUserInfo']);
});

it('keeps a player signed in while the connection is lost, and doesn’t guess about one of whom it never heard', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let isLost = true;
  fakeServer({
    'user.isLogin': () => {
      if (isLost) throw { code: 500, message: 'lost' };
      return { state: true };
    },
  });
  await expect(UserData.inst.getIsLogin()).rejects.toThrow();
  isLost = false;
  expect(await UserData.inst.getIsLogin()).toBe(true);
  isLost = true;
  // Past the 60000 ms for which the answer holds, so the server is really asked again and fails;
  // `getLastKnown` then falls back to the kept true.
  vi.setSystemTime(Date.now() + 60_001);
  expect(await UserData.inst.getIsLogin()).toBe(true);
  // This drops the kept answer, so there is nothing to fall back on and the error comes through.
  UserData.inst.userChanged();
  await expect(UserData.inst.getIsLogin()).rejects.toThrow();
});

it('fetches the records of several games in one call, and again after a minute', async () => {
  const { asked } = fakeServer({
    'game.getMyGameInfoByIds': ({ gameIds }: { gameIds: number[] }) => ({ myGames: gameIds.map(gId => ({ gId })) }),
  });
  await UserData.inst.getMyGameItemList([5]);
  vi.setSystemTime(Date.now() + 10_000);
  expect(await UserData.inst.getMyGameListByGameIds([5, 7])).toEqual([{ gId: 5 }, { gId: 7 }]);
  // Now game 5 is 60001 ms old and game 7 only 50001 ms, so just 5 is asked for again.
  vi.setSystemTime(Date.now() + 50_001);
  await UserData.inst.getMyGameItemList([5, 7]);
  expect(asked('game.getMyGameInfoByIds')).toEqual([{ gameIds: [5] }, { gameIds: [7] }, { gameIds: [5] }]);
});

it('asks once whether a red dot shows, and hides it meanwhile', async () => {
  const { asked } = fakeServer({ 'view.redDot': () => ({ visible: true }) });
  // The read is synchronous: it gives false at once while one request, shared by both reads, is
  // under way.
  expect([viewData.redDotVisible('home', 'task'), viewData.redDotVisible('home', 'task')]).toEqual([false, false]);
  await vi.waitUntil(() => viewData.redDotVisible('home', 'task'));
  expect(asked('view.redDot')).toEqual([{ groupName: 'home', name: 'task' }]);
});

// The first three and last three digits of the phone stay. The purpose becomes JSON, `{"cg":"2"}`
// or `{}`, percent-encoded with its colon left as it is.
it.each([
  [{ type: 'cg', typeId: '2' }, 'Q7;138*****678;%7B%22cg%22:%222%22%7D'],
  [undefined, 'Q7;138*****678;%7B%7D'],
])('puts code, masked phone and purpose %o into the invite link', async (record, data) => {
  UserData.inst.userInfo.setData({ id: 7, phone: '13812345678', inviteCode: 'Q7' });
  const link = await CommonData.getInviteUrl(record);
  expect(link).toMatch(/\/invite\/citygame_download\.html\?data=/);
  // The link carries the three fields, joined by semicolons, as Base64.
  expect(atob(link.split('?data=')[1])).toBe(data);
});
