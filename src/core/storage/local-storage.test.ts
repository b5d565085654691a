import { moneyOrder, noteMoneyOrder } from '../data/money-order';
import { followOtherWindows } from '../data/other-windows';
import { UserData } from '../data/user-data';
import { cookieValues, keepCookies } from '../rpc/cookies';
import { fakeServer } from '../rpc/fake-server';
import { windowReload } from '../util/page-address';
import { signedInOrOut } from './local-copy';
import { isOnlyHere, keepForPlayer, localStorageDefine, readRecord } from './local-storage';

beforeEach(() => {
  localStorage.clear();
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

it.each(['{"half', 'null', '7', ''])('forgets %o, which is no record, and goes on', text => {
  localStorage.setItem('redotOnce', text);
  expect(localStorageDefine.getRedDotOnce('asymmetry')).toBeUndefined();
  expect(localStorage.getItem('redotOnce') || null).toBeNull();
  localStorageDefine.setRedDotOnce('asymmetry', 'true');
  expect(readRecord('redotOnce')).toEqual({ asymmetry: 'true' });
});

it('keeps an order that is being paid for its player, also when his session ends meanwhile', async () => {
  let id = 0;
  fakeServer({ 'user.isLogin': () => ({ state: id > 0 }), 'user.getUserInfo': () => ({ user: { id } }) });
  const signIn = async (player: number) => {
    id = player;
    UserData.inst.userChanged();
    await UserData.inst.userInfo.getData();
  };
  const order = { orderId: 'A7', purchase: { tokenType: 1, value: 100 } };
  await signIn(7);
  noteMoneyOrder(order);
  await signIn(0);
  expect(moneyOrder()).toBeUndefined();
  await signIn(7);
  expect(moneyOrder()).toEqual(order);
  await signIn(8);
  expect(moneyOrder()).toBeUndefined();
  await signIn(7);
  expect(moneyOrder()).toBeUndefined();
});

it('keeps what a player left until another one signs in, or he signs out himself', () => {
  const { inst } = UserData;
  const isKept = () => localStorage.getItem('drafts') === '{}';
  inst.userChanged(7);
  keepForPlayer('drafts', '{}');
  inst.userChanged(7); // the server had ended his session
  expect(isKept()).toBe(true);
  inst.userChanged(8);
  expect(isKept()).toBe(false);
  keepForPlayer('drafts', '{}');
  inst.userChanged();
  expect(isKept()).toBe(false);
});

it('leaves nothing of its player to one who has signed in in another window', () => {
  UserData.inst.userChanged(7);
  localStorage.setItem('player', '8');
  keepForPlayer('drafts', '{}'); // while this window starts anew
  expect(localStorage.getItem('drafts')).toBeNull();
  expect(isOnlyHere('drafts')).toBe(true);
});

it('starts anew when somebody else has signed in in another window, and goes on when it was the player himself', async () => {
  const restart = vi.spyOn(windowReload, 'reLoad').mockReturnValue();
  fakeServer({ 'user.isLogin': () => ({ state: true }), 'user.getUserInfo': () => ({ user: { id: 7 } }) });
  followOtherWindows();
  UserData.inst.userChanged(7);
  const change = async (key: string) => {
    dispatchEvent(new StorageEvent('storage', { key }));
    await new Promise(resolve => setTimeout(resolve));
  };
  await change('inviteCode');
  UserData.inst.userInfo.setData({ id: 7 } as never);
  keepCookies({ session: { value: 'ended' } });
  localStorage.setItem('rpcCookie', JSON.stringify({ session: { value: 'new' } }));
  await change(signedInOrOut);
  expect(restart).not.toHaveBeenCalled();
  expect(cookieValues()).toEqual({ session: 'new' });

  localStorage.setItem('player', '8');
  await change(signedInOrOut);
  expect(restart).toHaveBeenCalledOnce();
});

it('leaves who types at the sign-in page there when the player signs out in another window', async () => {
  const restart = vi.spyOn(windowReload, 'reLoad').mockReturnValue();
  fakeServer({ 'user.isLogin': () => ({ state: false }) });
  UserData.inst.userChanged();
  dispatchEvent(new StorageEvent('storage', { key: signedInOrOut }));
  await new Promise(resolve => setTimeout(resolve));
  expect(restart).not.toHaveBeenCalled();
});
