import { CommonData } from '../../core/data/common-data';
import { UserData } from '../../core/data/user-data';
import { BindAccountType, LoginReturnCode } from '../../core/enums/user';
import { fakeServer } from '../../core/rpc/fake-server';
import { whoPlays } from '../../core/storage/local-storage';
import { pageHelp } from '../../framework/page-help';
import { loginFlow } from './login-flow';

const load = () => Promise.reject(new Error('not opened here'));
pageHelp.init(
  { CityGameHome: { selector: 'page-city-game-home', load }, GoodsDetailPage: { selector: 'goods-detail', load } },
  undefined as never,
  undefined as never,
);
const open = vi.spyOn(pageHelp, 'open').mockResolvedValue(true);
const alert = vi.spyOn(pageHelp, 'alert').mockReturnValue();
const user = vi.spyOn(UserData.inst.userInfo, 'getData');

beforeEach(() => vi.clearAllMocks());
afterAll(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  history.replaceState(null, '', '/');
});

const intoCity = { n: 'page-city-game-home', p: 'RoviVora' };
it.each([
  ['', false, ['LoginPage'], false],
  ['', true, ['CityGameHome'], false],
  [intoCity, false, ['LoginPage'], false],
  [intoCity, true, ['CityGameHome', 'RoviVora'], false],
  [{ n: 'goods-detail', p: { itemId: 7 } }, false, ['GoodsDetailPage', { itemId: 7 }], true],
  [{ n: 'post-detail', p: { shareInto: { id: 7 } } }, true, ['CityGameHome'], false], // the app in this test has no such page
])('a link %j, signed in: %s, opens %j', async (link, signedIn, page, isShareInto) => {
  history.replaceState(null, '', link ? `/?shareinto=${btoa(JSON.stringify(link))}` : '/');
  user.mockResolvedValue(signedIn ? ({ uid: 1 } as never) : null);
  await loginFlow();
  expect(open.mock.calls.map(call => call.filter(value => value !== undefined))).toEqual([page]);
  expect(CommonData.inst.isShareInto).toBe(isShareInto);
});

it('sends WeChat’s code until the server has had it, and not again after that', async () => {
  history.replaceState(null, '', '/');
  vi.spyOn(console, 'warn').mockReturnValue();
  let isDown = true;
  const { asked } = fakeServer({
    'user.authLogin3rdApp': () => {
      if (isDown) throw { code: -1, message: 'post error: connection lost' };
      return { code: LoginReturnCode.LoginSuccess };
    },
  });
  const callback = { code: 'wx7', state: 'QXORAWX' };
  await expect(loginFlow(callback)).rejects.toThrow();
  isDown = false;
  user.mockRejectedValue(new Error('lost once more'));
  await expect(loginFlow(callback)).rejects.toThrow();
  user.mockResolvedValue({ uid: 1 } as never);
  await loginFlow(callback);
  expect(asked('user.authLogin3rdApp')).toHaveLength(2);
  expect([open.mock.calls.map(([page]) => page), alert.mock.calls]).toEqual([['CityGameHome'], []]);
});

it.each([
  [LoginReturnCode.LoginSuccess, 'QXORAWX', 'CityGameHome', false],
  [LoginReturnCode.RegisterSuccess, 'QXORAWX', 'CityGameHome', false],
  [LoginReturnCode.LoginFail, 'QXORAWX', 'LoginPage', true],
  [LoginReturnCode.AccountFreeze, 'QXORAWX', 'LoginPage', false],
  [LoginReturnCode.WxLoginNotBind, 'QXORAWX', 'RegisterPage', false],
  [LoginReturnCode.WxLoginNotBind, 'other', 'RegisterPage', false],
  [undefined, 'QXORAWX', 'LoginPage', true], // the server refuses the call
])('WeChat’s code, answered with %s, state %s, opens %s', async (code, state, page, alerts) => {
  history.replaceState(null, '', '/');
  const { asked } = fakeServer(code === undefined ? {} : { 'user.authLogin3rdApp': () => ({ code, userId: 8 }) });
  const isSignedIn = code === LoginReturnCode.LoginSuccess || code === LoginReturnCode.RegisterSuccess;
  user.mockResolvedValue(isSignedIn ? ({ uid: 1 } as never) : null);
  UserData.inst.userChanged(7); // his session has ended
  await loginFlow({ code: 'wx7', state });
  expect(asked('user.authLogin3rdApp')).toEqual([{ type: BindAccountType.Weixin, appAuthCode: 'wx7', wxOfficial: true }]); // prettier-ignore
  expect(open.mock.calls).toHaveLength(1);
  expect(open.mock.calls[0][0]).toBe(page);
  if (page === 'RegisterPage')
    expect(open.mock.calls[0][1]).toMatchObject({ appAuthCodeVal: 'wx7', isCityGame: state === 'QXORAWX' });
  expect(alert).toHaveBeenCalledTimes(alerts ? 1 : 0);
  expect(whoPlays()).toBe(isSignedIn ? '8' : '7');
});
