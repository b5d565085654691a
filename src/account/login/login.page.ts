import { Component } from '@angular/core';
import { api } from '../../core/api';
import { localStorageDefine } from '../../core/data/local-storage';
import type { SmsCodeRequest } from '../../core/api/user';
import { getAppVersion } from '../../core/device/app-info';
import { checkNavigator } from '../../core/device/platform';
import { AppCustomVersion, AuthTypeCode } from '../../core/enums/app';
import { appConfig } from '../../core/settings/app-config';
import { limitTrigger } from '../../core/util/limit-trigger';
import { CommonLoading } from '../../framework/common-loading';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Icon } from '../../theme/icon';
import { AccountField } from '../form/account-field.component';
import { PhoneField, SmsCodeField } from '../form/phone-fields';
import { PhoneForm } from '../form/phone-form';
import { goToThirdLogin, goToThirdLoginByNavWX, startsByNavWX } from '../outside/outside-login';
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
      if (startsByNavWX()) this.setTimeout(goToThirdLoginByNavWX, 300);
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
  judegShowBtn() {
    this.clearTips();
    const { phone, invitationCode, password } = this.userSend;
    if (!phone) this.isErrorPhoneText = '请输入正确的手机号';
    else if (this.loginType === 'code' && !invitationCode) this.isErrorCodeText = '验证码不能为空';
    else if (this.loginType === 'pwd' && !password) this.isErrorPwdText = '密码不能为空';
    else this.canClickLoginBtn = true;
  }
  private clearTips() {
    this.canClickLoginBtn = false;
    this.isErrorPhoneText = this.isErrorCodeText = this.isErrorPwdText = '';
  }

  @limitTrigger()
  override getVerifyCode() {
    return super.getVerifyCode();
  }
  protected sendCode(request: SmsCodeRequest) {
    return api.user.setVerifyCode(request);
  }
  protected tellCode(text: string) {
    this.isErrorCodeText = text;
  }

  @limitTrigger({ intervalMS: 1500 })
  async confirmLogin() {
    if (!this.canClickLoginBtn) return;
    const { phone, invitationCode, password } = this.userSend;
    const byCode = this.loginType === 'code';
    await CommonLoading.inst.showLoading('loginLoading', async () => {
      const reply = await api.user.loginOrRegister({
        phone,
        regionCode: this.regionCode,
        ...(byCode ? { verifyCode: invitationCode } : { password }),
        inviteCode: localStorageDefine.getInviteCodeStorage(),
      });
      const tip = await signedIn(phone, reply);
      if (byCode) this.isErrorCodeText = tip;
      else this.isErrorPwdText = tip;
      if (!tip) await enterApp(this.authTypeBy3rdVal);
    });
  }

  @limitTrigger()
  goToUrlRegister() {
    void pageHelp.push('RegisterPage');
  }
  forgetPasswordClick() {
    void pageHelp.push('SetPwdPage', { changName: '修改密码' });
  }
}
