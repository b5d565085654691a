import { api } from '../../core/api';
import { checkNavigator } from '../../core/device/platform';
import { isCalledOff, plugin } from '../../core/device/plugins';
import type { AuthTypeCode } from '../../core/enums/app';
import { BindAccountType } from '../../core/enums/user';
import { deployment, serverUrl } from '../../core/settings/deployment';
import { compileUrlBySearch } from '../../core/util/page-address';
import { answerOf } from '../../core/rpc/answer-of';
import { CommonDeviceCheck } from '../../framework/common-device-check';
import { CommonLoading } from '../../framework/common-loading';
import { Common3rdLogin, tell } from './common-3rd-login';
import { wechatTrip } from './wechat-trip';

/** The first native app with these plugins. The check only adds its word to older ones, the sign-in goes on. */
const minVersion = '1.5.0';

const words = (error: unknown) => (error as Error | null)?.message ?? String(error);

/** Starts a sign-in with an account of another platform. */
export async function goToThirdLogin(kind: 'wechat' | 'alipay' | 'qq', authType: AuthTypeCode) {
  if (kind === 'wechat') loginByWechat(authType);
  else if (kind === 'alipay') await loginByAlipay(authType);
  else window.alert('qq登录，待开放');
}

function loginByWechat(authType: AuthTypeCode) {
  if (checkNavigator().isWeiXin) return goToThirdLoginByNavWX();
  void CommonDeviceCheck.inst.versionSupport(minVersion);
  const failed = (error: unknown) => isCalledOff(error) || tell(`微信登录失败了:${words(error)}!`);
  try {
    const wechat = plugin('wechat');
    if (!wechat) throw new Error('没有安装微信插件');
    wechat.auth(({ code }) => {
      const hand = { authCode: code && String(code), bind3rdType: BindAccountType.Weixin, authType };
      void Common3rdLogin.inst.authBound3rdLogin(hand);
    }, failed);
  } catch (error) {
    failed(error);
  }
}

/** Leaves for WeChat's own authorization page; it comes back to the app's address with a code. */
export function goToThirdLoginByNavWX() {
  const state = compileUrlBySearch()['shareinto'] || 'QXORAWX'; // a share link survives the trip
  const here = location.href;
  // nothing of the query: whoever made the link could put a parameter of their own into WeChat's address
  const back = `${location.origin}${location.pathname.replace(/\/[^/]*$/, '')}?trip=${wechatTrip.start()}`;
  const query = [
    `appid=${deployment.wechatAppId}`,
    `redirect_uri=${encodeURIComponent(back)}`,
    'response_type=code',
    'scope=snsapi_userinfo',
    `state=${state}`,
    'connect_redirect=1',
  ];
  history.replaceState('back', 'qxora-wxlogin', here);
  location.href = serverUrl('wechatServer', `/connect/oauth2/authorize?${query.join('&')}#wechat_redirect`);
}

async function loginByAlipay(authType: AuthTypeCode) {
  const request = () => answerOf(api.user.alipayAuthReq({ authType: 'LOGIN' }));
  const answer = await CommonLoading.inst.showLoading('bindLoginAlipay', request);
  if (answer) loginWithAlipay(answer.code ?? '', authType);
}
function loginWithAlipay(request: string, authType: AuthTypeCode) {
  void CommonDeviceCheck.inst.versionSupport(minVersion);
  try {
    const alipay = plugin('alipay');
    if (!alipay?.auth) throw new Error('没有安装支付宝插件');
    alipay.auth(
      request,
      ({ resultStatus, result }) => {
        if (Number(resultStatus) !== 9000) return tell('', '支付宝登录验证失败！');
        const hand = { authCode: String(result), bind3rdType: BindAccountType.Alipay, authType };
        void Common3rdLogin.inst.authBound3rdLogin(hand);
      },
      ({ resultStatus }) => tell(`支付宝登录失败${resultStatus}!`),
    );
  } catch (error) {
    tell(`支付宝登录失败了:${words(error)}!`);
  }
}
