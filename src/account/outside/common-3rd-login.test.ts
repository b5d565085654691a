import { api } from '../../core/api';
import { AuthTypeCode } from '../../core/enums/app';
import { BindAccountType, LoginReturnCode } from '../../core/enums/user';
import { CommonAlert } from '../../framework/common-alert';
import { pageHelp } from '../../framework/page-help';
import { Common3rdLogin } from './common-3rd-login';

it.each([
  ['binds an account that nobody has yet', 'abc', { result: { code: LoginReturnCode.LoginFail } }, 'RegisterPage'],
  ['only refuses code 8 here', 'abc', { result: { code: LoginReturnCode.WxLoginNotBind } }, '第三方授权登录app失败'],
  ['sends nothing without a code', '', undefined, '获取三方授权登录app失败'],
  ['gives the server’s words', 'abc', { error: { code: 1, message: '已过期' } }, '获取三方授权登录app失败:已过期'],
])('%s', async (_, authCode, reply, outcome) => {
  const seen: unknown[] = [];
  const call = vi.spyOn(api.user, 'authLogin3rdApp').mockResolvedValue(reply ?? {});
  call.mockClear();
  vi.spyOn(pageHelp, 'push').mockImplementation(async page => !!seen.push(page));
  vi.spyOn(CommonAlert.inst, 'createAlert').mockImplementation(alert => void seen.push(alert.subTitle));
  await Common3rdLogin.inst.authBound3rdLogin({
    authCode,
    bind3rdType: BindAccountType.Weixin,
    authType: AuthTypeCode.None,
  });
  expect(seen).toEqual([outcome]);
  expect(call).toHaveBeenCalledTimes(reply ? 1 : 0);
});
