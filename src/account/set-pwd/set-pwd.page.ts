import { Component } from '@angular/core';
import { AccountField } from '../form/account-field.component';
import { PhoneField, SmsCodeField } from '../form/phone-fields';
import { PhoneForm } from '../form/phone-form';
import { api } from '../../core/api';
import type { SmsCodeRequest } from '../../core/api/user';
import { PasswordType, VerifyCodeType } from '../../core/enums/user';
import { Failure } from '../../core/rpc/failure';
import { isPhone } from '../../core/util/texts';
import { Deed } from '../../framework/deed';
import { UserInputState, pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Icon } from '../../theme/icon';

export interface SetPwdParams {
  /** The title, and the first words of the message after a change. */
  changName?: string;
  passwordType?: PasswordType | `${PasswordType}`;
  /** Gets the new password, or `UserInputState.Cancel` each time the page is left without one. */
  callback?: (answer: string) => void;
}

/** Sets the password for signing in or the six digits for paying; an SMS code proves whose they are. */
@Component({
  selector: 'page-set-pwd',
  imports: [AccountField, Icon, PhoneField, SmsCodeField],
  templateUrl: './set-pwd.page.html',
  styleUrl: './set-pwd.page.css',
})
export class SetPwdPage extends PhoneForm {
  override pageName = 'SetPwdPage';
  readonly params = pageParams<SetPwdParams | undefined>();
  readonly changeHeadName = this.params?.changName || '修改密码';
  /** The pay password is entered on the pay-password pad alone. */
  readonly useNumberKeyboard = this.params?.passwordType === PasswordType.PayPassword;

  /** `inviteCode` holds the SMS code. */
  userSend = { phone: '', inviteCode: '', password: '', repeatPwd: '' };
  isErrorinviteCodeCodeText = '';
  isErrorPwdText = '';
  isErrorRepPwdText = '';
  /** Despite its name: true when all fields are filled and the button acts. */
  disabledBtn = false;
  readonly changing = new Deed({ name: 'changePwdLoading', inForm: true });
  completed = false;

  protected override onInit() {
    void this.initUserPhone();
  }
  didLeave() {
    if (!this.completed) this.params?.callback?.(UserInputState.Cancel);
  }

  judegShowBtn(tell = false) {
    const { phone, inviteCode, password, repeatPwd } = this.userSend;
    const missing = [phone, inviteCode, password, repeatPwd].indexOf('');
    const tip = (field: number, text: string) => (tell && missing === field ? text : '');
    this.isErrorPhoneText = tip(0, '请输入正确的手机号');
    this.isErrorinviteCodeCodeText = tip(1, '验证码不能为空');
    this.isErrorPwdText = tip(2, '密码不能为空');
    this.isErrorRepPwdText = tip(3, '重复密码不能为空');
    this.disabledBtn = missing < 0;
  }

  protected sendCode(request: SmsCodeRequest) {
    return this.useNumberKeyboard
      ? api.user.setVerifyCode({ type: VerifyCodeType.UpdatePayPassword, ...request })
      : api.user.setVerifyCodeUpdatePasswd(request);
  }
  protected tellCode(text: string) {
    this.isErrorinviteCodeCodeText = text;
  }
  protected override wrongPhone(phone: string) {
    return phone ? '请输入正确的手机号' : '手机号不能为空';
  }

  async modalKeyboard(key: 'password' | 'repeatPwd') {
    try {
      this.userSend[key] = await pageHelp.payPasswordFromInput(true);
      this.judegShowBtn();
    } catch {
      // closed without six digits: the field keeps what it had
    }
  }

  async changePwdClick() {
    if (!this.disabledBtn) return this.judegShowBtn(true);
    const { phone, inviteCode: verifyCode, password, repeatPwd } = this.userSend;
    if (!isPhone(phone)) this.isErrorPhoneText = '请输入正确的手机号';
    else if (this.useNumberKeyboard && !/^\d{6}$/.test(password)) this.isErrorRepPwdText = '支付密码必须为6位数字';
    else if (password !== repeatPwd) this.isErrorRepPwdText = '重复密码错误';
    else {
      const change = async () => {
        const reply = this.useNumberKeyboard
          ? await api.user.setPayPassword({ phone, payPassword: password, verifyCode })
          : await api.user.setPassword({ phone, password, verifyCode });
        if (!reply.error && !reply.result?.state) throw new Failure('修改密码失败，请重试');
        return reply;
      };
      const done = await this.changing.run(change, () => undefined); // without an answer the new one may hold
      if (done) await this.changed(password);
      else this.isErrorRepPwdText = this.changing.fault;
    }
  }
  private async changed(password: string) {
    this.completed = true;
    this.params?.callback?.(password);
    if (this.nav?.activePage === this) await pageHelp.pop(); // on a weak network the player may have left meanwhile
    pageHelp.alertMessage(`${this.changeHeadName}成功`);
  }

  goBack() {
    void pageHelp.pop();
  }
  closeAll() {
    void pageHelp.popToRoot();
  }
}
