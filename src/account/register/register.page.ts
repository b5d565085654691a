import { Component } from '@angular/core';
import { localStorageDefine } from '../../core/storage/local-storage';
import { PhoneField, SmsCodeField } from '../form/phone-fields';
import { PhoneForm } from '../form/phone-form';
import { enterApp, signedIn } from '../sign-in';
import { api } from '../../core/api';
import type { LoginResult, SmsCodeRequest } from '../../core/api/user';
import { AuthTypeCode } from '../../core/enums/app';
import type { BindAccountType } from '../../core/enums/user';
import { Failure } from '../../core/rpc/failure';
import type { RpcResult } from '../../core/rpc/call';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Icon } from '../../theme/icon';

export interface RegisterParams {
  /** Dial code without "+", and name of the phone number's region. */
  area_phone_code?: string;
  area_phone_name?: string;
  /** The text "isAuthLoginBy3rd" binds an outside account to the phone number. */
  isAuthLoginBy3rd?: string;
  bindTypeBy3rdVal?: BindAccountType;
  appAuthCodeVal?: string;
  /** The partner game's request that waits for somebody to sign in. */
  authTypeVal?: AuthTypeCode;
  /** "wx": came through WeChat's web authorization, so this is the first page of the app. */
  isWxOfficial?: string;
  isCityGame?: boolean;
}

/** Signs a phone number in, or registers it first; with an outside account it also binds the two. */
@Component({
  selector: 'page-register',
  imports: [Icon, PhoneField, SmsCodeField],
  templateUrl: './register.page.html',
  styleUrl: './register.page.css',
})
export class RegisterPage extends PhoneForm {
  override pageName = 'RegisterPage';
  readonly params = pageParams<RegisterParams | undefined>();
  override phone_code = this.params?.area_phone_code || '86';
  override phone_areaName = this.params?.area_phone_name || '中国';

  /** `invitationCode` holds the SMS code. */
  userSend = { phone: '', invitationCode: '' };
  isErrorCodeText = '';
  /** Despite its name: true when all fields are filled and the button acts. */
  disabledBtn = false;
  readonly registering = new Deed({ name: 'registerLoading', inForm: true });

  readonly isAuthLoginBy3rd = this.params?.isAuthLoginBy3rd === 'isAuthLoginBy3rd';
  readonly authTypeBy3rdVal = this.params?.authTypeVal ?? AuthTypeCode.None;
  readonly showCloseAll = this.authTypeBy3rdVal === AuthTypeCode.None;
  private readonly isWxOfficial = this.params?.isWxOfficial === 'wx';

  judegShowBtn(tell = false) {
    const { phone, invitationCode } = this.userSend;
    this.isErrorPhoneText = tell && !phone ? '请输入正确的手机号' : '';
    this.isErrorCodeText = tell && phone && !invitationCode ? '验证码不能为空' : '';
    this.disabledBtn = !!(phone && invitationCode);
  }
  protected sendCode(request: SmsCodeRequest) {
    return api.user.setVerifyCode(request);
  }
  protected tellCode(text: string) {
    this.isErrorCodeText = text;
  }

  async confirmRegister() {
    if (!this.disabledBtn) return this.judegShowBtn(true);
    const { phone } = this.userSend;
    await this.registering.run(async () => {
      const reply = await this.send(phone);
      const tip = await signedIn(phone, reply);
      if (tip) throw new Failure(tip);
      await enterApp(this.authTypeBy3rdVal, reply.result?.userId);
      return {};
    });
    this.isErrorCodeText = this.registering.fault;
  }
  private send(phone: string): Promise<RpcResult<LoginResult>> {
    const proof = { phone, regionCode: this.regionCode, verifyCode: this.userSend.invitationCode };
    const { bindTypeBy3rdVal, appAuthCodeVal = '' } = this.params ?? {};
    if (!this.isAuthLoginBy3rd || bindTypeBy3rdVal === undefined)
      return api.user.loginOrRegister({ ...proof, inviteCode: localStorageDefine.getInviteCodeStorage() });
    const account = { type: bindTypeBy3rdVal, appAuthCode: appAuthCodeVal, wxOfficial: this.isWxOfficial };
    return api.user.authRegister3rdApp({ ...account, ...proof });
  }

  goBack() {
    if (this.isWxOfficial) this.setRootPage();
    else void pageHelp.pop();
  }
  closeAll() {
    if (this.isWxOfficial) this.setRootPage();
    else void pageHelp.popToRoot();
  }
  /** There is no page under this one. */
  private setRootPage() {
    void pageHelp.setRoot(this.params?.isCityGame ? 'CityGameHome' : 'TabsPage');
  }
}
