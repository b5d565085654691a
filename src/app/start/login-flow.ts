import { api } from '../../core/api';
import { CommonData } from '../../core/data/common-data';
import { UserData } from '../../core/data/user-data';
import { AuthTypeCode } from '../../core/enums/app';
import { BindAccountType, LoginReturnCode } from '../../core/enums/user';
import { isLost } from '../../core/rpc/error-text';
import { Failure } from '../../core/rpc/failure';
import { CommonAlert } from '../../framework/common-alert';
import { pageHelp } from '../../framework/page-help';
import { rememberFirstPage } from './head-start';
import { intoAppByShareUrl, intoCityGame } from './share-link';
import type { WXCallback } from './wx-callback';

/** Opens the first page. Fails when the server can't say who is signed in. */
export async function loginFlow(wxCallback?: WXCallback): Promise<void> {
  const common = CommonData.inst;
  common.isAuthTypeBy3rd = AuthTypeCode.None;
  if (wxCallback && !wxCallback.isSpent) {
    console.log('微信浏览器回调进入');
    if (await loginByWXCallback(wxCallback)) return;
  }
  const link = intoAppByShareUrl();
  const shared = link && pageHelp.nameOf(link.selector);
  common.isShareInto = !!shared && link.params !== intoCityGame;
  if (shared) {
    console.log('通过分享进入');
    const allowed = common.isShareInto || (await UserData.inst.userInfo.getData());
    await (allowed ? pageHelp.open(shared, link.params) : pageHelp.push('LoginPage'));
    return;
  }
  const first = (await UserData.inst.userInfo.getData()) ? 'CityGameHome' : 'LoginPage';
  rememberFirstPage(first);
  await pageHelp.push(first);
}

/** Signs in with what WeChat's web authorization brought back; true when that has opened a page. */
async function loginByWXCallback(callback: WXCallback): Promise<boolean> {
  const { code, state } = callback;
  const type = BindAccountType.Weixin;
  const { error, result } = await api.user.authLogin3rdApp({ type, appAuthCode: code, wxOfficial: true });
  if (error && isLost(error)) throw Failure.of(error); // tried again with the same code, like all of the first page
  callback.isSpent = true;
  if (error || result?.code === LoginReturnCode.LoginFail) {
    CommonAlert.inst.createAlert({
      title: '温馨提示',
      subTitle: '获取微信授权失败',
      enableBackdropDismiss: false,
      button1: { text: '确定' },
    });
    return false;
  }
  if (result?.code === LoginReturnCode.LoginSuccess || result?.code === LoginReturnCode.RegisterSuccess)
    UserData.inst.userChanged(result.userId); // start-up may have asked who plays before
  const isCityGame = state === 'QXORAWX';
  if (result?.code === LoginReturnCode.WxLoginNotBind)
    return pageHelp.push('RegisterPage', {
      bindTypeBy3rdVal: type,
      appAuthCodeVal: code,
      authTypeVal: AuthTypeCode.None,
      isAuthLoginBy3rd: 'isAuthLoginBy3rd',
      isWxOfficial: 'wx',
      isCityGame,
    });
  return false; // signed in, the flow's next steps find the player
}
