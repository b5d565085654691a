import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { SmsCodeRequest } from '../../core/api/user';
import { getAppVersion } from '../../core/device/app-info';
import { checkNavigator } from '../../core/device/platform';
import { AppCustomVersion, AuthTypeCode } from '../../core/enums/app';
import { appConfig } from '../../core/settings/app-config';
import { Failure } from '../../core/rpc/failure';
import { localStorageDefine } from '../../core/storage/local-storage';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Icon } from '../../theme/icon';
import { AccountField } from '../form/account-field.component';
import { PhoneField, SmsCodeField } from '../form/phone-fields';
import { PhoneForm } from '../form/phone-form';
import { goToThirdLogin, goToThirdLoginByNavWX } from '../outside/outside-login';
import { wechatTrip } from '../outside/wechat-trip';
import { enterApp, signedIn } from '../sign-in';

@Component({
  selector: 'page-login',
  imports: [AccountField, Icon, PhoneField, SmsCodeField],
  templateUrl: './login.page.html',
  styleUrl: './login.page.css',
})
export class LoginPage extends PhoneForm {
  override pageName = 'LoginPage';
  /** The partner game's request that waits for somebody to sign in. */
  readonly params = pageParams<{ authTypeVal?: AuthTypeCode } | undefined>();

  /** `invitationCode` holds the SMS code. */
  userSend = { phone: '', invitationCode: '', password: '' };
  loginType: 'code' | 'pwd' = 'code';
  canClickLoginBtn = false;
  readonly signingIn = new Deed({ name: 'loginLoading', inForm: true });
  isErrorCodeText = '';
  isErrorPwdText = '';
  /** The quick view with an outside account's button, in place of the form. */
  showLoginByAuth = false;
  navigator = checkNavigator();
  protected override codeFailed = '验证码发送失败';

  get authTypeBy3rdVal() {
    return this.params?.authTypeVal ?? AuthTypeCode.None;
  }

  protected override onInit() {
    void this.initUserPhone();
    this.initWeb();
  }
  /** The phone form, but for WeChat's own browser and for the platform's app, which begin with the quick view. */
  private initWeb() {
    if (getAppVersion(false)) this.showLoginByAuth = appConfig.appContentVersion !== AppCustomVersion.citygame;
    else if (this.navigator.isWeiXin) {
      this.showLoginByAuth = true;
      if (wechatTrip.startsByItself()) this.setTimeout(goToThirdLoginByNavWX, 300);
    }
  }
  changeShowAuth() {
    this.showLoginByAuth = false;
  }
  goToThirdLogin(kind: 'wechat' | 'alipay' | 'qq') {
    void goToThirdLogin(kind, this.authTypeBy3rdVal);
  }

  changeLoginTypeClick(type: 'code' | 'pwd') {
    this.userSend.invitationCode = this.userSend.password = '';
    this.clearTips();
    this.loginType = type;
  }
  judegShowBtn(tell = false) {
    this.clearTips();
    const { phone, invitationCode, password } = this.userSend;
    const byCode = this.loginType === 'code';
    this.canClickLoginBtn = !!(phone && (byCode ? invitationCode : password));
    if (!tell || this.canClickLoginBtn) return;
    if (!phone) this.isErrorPhoneText = '请输入正确的手机号';
    else if (byCode) this.isErrorCodeText = '验证码不能为空';
    else this.isErrorPwdText = '密码不能为空';
  }
  private clearTips() {
    this.canClickLoginBtn = false;
    this.isErrorPhoneText = this.isErrorCodeText = this.isErrorPwdText = '';
  }

  protected sendCode(request: SmsCodeRequest) {
    return api.user.setVerifyCode(request);
  }
  protected tellCode(text: string) {
    this.isErrorCodeText = text;
  }

  async confirmLogin() {
    if (!this.canClickLoginBtn) return this.judegShowBtn(true);
    const { phone, invitationCode, password } = this.userSend;
    const byCode = this.loginType === 'code';
    await this.signingIn.run(async () => {
      const reply = await api.user.loginOrRegister({
        phone,
        regionCode: this.regionCode,
        ...(byCode ? { verifyCode: invitationCode } : { password }),
        inviteCode: localStorageDefine.getInviteCodeStorage(),
      });
      const tip = await signedIn(phone, reply);
      if (tip) throw new Failure(tip);
      await enterApp(this.authTypeBy3rdVal, reply.result?.userId);
      return {};
    });
    if (byCode) this.isErrorCodeText = this.signingIn.fault;
    else this.isErrorPwdText = this.signingIn.fault;
  }

  goToUrlRegister() {
    void pageHelp.push('RegisterPage');
  }
  forgetPasswordClick() {
    void pageHelp.push('SetPwdPage', { changName: '修改密码' });
  }
}
