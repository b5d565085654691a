import { api } from '../../core/api';
import type { AuthTypeCode } from '../../core/enums/app';
import { BindAccountType, LoginReturnCode } from '../../core/enums/user';
import { errorText } from '../../core/rpc/error-text';
import { CommonAlert } from '../../framework/common-alert';
import { pageHelp } from '../../framework/page-help';
import { enterApp } from '../sign-in';

export const tell = (subTitle: string, title = '温馨提示') =>
  CommonAlert.inst.createAlert({ title, subTitle, enableBackdropDismiss: false });

export interface OutsideLogin {
  /** What the outside party gave for this sign-in; a secret until it is spent. */
  authCode?: string;
  bind3rdType: BindAccountType;
  /** The partner game's request that waits for somebody to sign in. */
  authType: AuthTypeCode;
}

/** Signs in with the code that an outside party (WeChat, QQ, Alipay) gave for one of its accounts. */
export class Common3rdLogin {
  static readonly inst = new Common3rdLogin();

  async authBound3rdLogin({ authCode, bind3rdType, authType }: OutsideLogin): Promise<void> {
    if (!authCode) return tell('获取三方授权登录app失败');
    const { error, result } = await api.user.authLogin3rdApp({ type: bind3rdType, appAuthCode: authCode });
    if (error) return tell(`获取三方授权登录app失败:${errorText(error)}`);
    switch (result?.code) {
      case LoginReturnCode.LoginSuccess:
      case LoginReturnCode.RegisterSuccess:
        pageHelp.toast('第三方登录成功，正在跳转...');
        return enterApp(authType, result.userId);
      case LoginReturnCode.LoginFail: // nobody is bound to this outside account yet
        return void pageHelp.push('RegisterPage', {
          bindTypeBy3rdVal: bind3rdType,
          appAuthCodeVal: authCode,
          authTypeVal: authType,
          isAuthLoginBy3rd: 'isAuthLoginBy3rd',
        });
      default:
        return tell('第三方授权登录app失败');
    }
  }
}
