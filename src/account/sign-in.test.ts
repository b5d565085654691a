import { UserData } from '../core/data/user-data';
import { AuthTypeCode } from '../core/enums/app';
import { fakeServer } from '../core/rpc/fake-server';
import { keepCookies } from '../core/rpc/cookies';
import { windowReload } from '../core/util/page-address';
import { pageHelp } from '../framework/page-help';
import { enterApp } from './sign-in';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each([
  ['starts the app anew', AuthTypeCode.None, 'restart'],
  ['goes on to the partner game’s request', AuthTypeCode.RechargeToken, 'AuthCorePage'],
])('a sign-in %s, with nothing left of the previous user', async (_, authType, next) => {
  let id = 1;
  fakeServer({ 'user.isLogin': () => ({ state: true }), 'user.getUserInfo': () => ({ user: { id } }) });
  await UserData.inst.userInfo.getData();
  UserData.inst.guildProLists = { 5: { pro: 10 } };
  const went: string[] = [];
  vi.spyOn(windowReload, 'reLoad').mockImplementation(() => void went.push('restart'));
  vi.spyOn(pageHelp, 'open').mockImplementation(async page => !!went.push(page));

  id = 2;
  void enterApp(authType);
  expect(went).toEqual([next]);
  expect(await UserData.inst.userInfo.getData()).toEqual({ id: 2 });
  expect(UserData.inst.guildProLists).toBeNull();
});

it('opens the city at once where the phone doesn’t store the session: a restart would lose it', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  const restart = vi.spyOn(windowReload, 'reLoad').mockReturnValue();
  const opened = vi.spyOn(pageHelp, 'setRoot').mockResolvedValue(true);
  keepCookies({ session: { value: 'player' } });
  await enterApp(AuthTypeCode.None);
  expect(opened).toHaveBeenCalledWith('CityGameHome');
  expect(restart).not.toHaveBeenCalled();
});
