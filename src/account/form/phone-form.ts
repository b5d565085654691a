import { Directive } from '@angular/core';
import type { SmsCodeRequest } from '../../core/api/user';
import { UserData } from '../../core/data/user-data';
import type { RpcResult } from '../../core/rpc/call';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import { isPhone } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';

/** What the sign-in, registration and password pages share: a phone number that is proven by an SMS code. */
@Directive()
export abstract class PhoneForm extends BLKComponent {
  phone_code = '86';
  phone_areaName = '中国';
  abstract userSend: { phone: string };
  isErrorPhoneText = '';

  getVerifyCodeBtnText = '获取验证码';
  /** Length of the countdown after a sent code, in seconds. */
  readonly getVerifyCodeBtnTime = 60;
  canIsClickGetVerifyCodeBtn = true;
  readonly codeSent = '短信验证码已发送';
  private codeAgainAtMS = 0;
  /** The player has been in the field: a number that is found later would stand before what he types. */
  phoneTouched = false;

  protected abstract sendCode(request: SmsCodeRequest): Promise<RpcResult>;
  /** Shows what became of the SMS code, or clears it. */
  protected abstract tellCode(text: string): void;
  /** The texts of this page where the three differ. */
  protected readonly codeFailed: string = '短信验证码发送失败';

  /** Back from another page, as from setting the pay password that was missing, an old refusal says nothing any more. */
  willEnter() {
    this.tellCode('');
  }
  get regionCode() {
    return `+${this.phone_code}`;
  }
  /** The player changed the number: what is found out later about it no longer counts. */
  phoneChanged() {
    this.phoneTouched = true;
    this.judegShowBtn();
  }
  /** Whether the form is complete; what is missing is told to who confirms it (`tell`), not while he still types. */
  abstract judegShowBtn(tell?: boolean): void;

  /** Fills in the signed-in player's number, or the last one that was used here. */
  async initUserPhone() {
    try {
      const known = (await UserData.inst.isLogin.getData())
        ? (await UserData.inst.userInfo.getData())?.phone
        : ((await storage.get<string>(StorageKeys.typedPhone)) ??
          (await storage.get<string | number>(StorageKeys.userPhoneVal))); // older installs kept a number
      if (known && !this.phoneTouched) this.userSend.phone = String(known);
    } catch (error) {
      console.error('initUserPhone', error);
    }
  }

  async getVerifyCode() {
    if (!this.canIsClickGetVerifyCodeBtn) return;
    const { phone } = this.userSend;
    this.tellCode('');
    this.isErrorPhoneText = isPhone(phone) ? '' : this.wrongPhone(phone);
    if (this.isErrorPhoneText) return;
    this.canIsClickGetVerifyCodeBtn = false;
    this.getVerifyCodeBtnText = '发送中...';
    const { regionCode } = this;
    const { error } = await this.sendCode({ phone, regionCode, verifyCode: regionCode });
    if (error) {
      console.error('SMS code', error.code, error.message);
      this.tellCode(this.codeFailed);
      this.readyForCode();
    } else {
      this.tellCode(this.codeSent);
      void storage.set(StorageKeys.typedPhone, phone); // many phones drop the page while the SMS is read
      this.codeAgainAtMS = Date.now() + this.getVerifyCodeBtnTime * 1000;
      this.SetRemainTimes();
    }
  }
  protected wrongPhone(_phone: string) {
    return '请输入正确的手机号';
  }

  /** Counts by the clock: while the player reads the SMS in another app, timers stand still. */
  private SetRemainTimes() {
    const left = Math.ceil((this.codeAgainAtMS - Date.now()) / 1000) - 1;
    if (left < 0 || left >= this.getVerifyCodeBtnTime) return this.readyForCode(); // the clock was set back
    this.getVerifyCodeBtnText = `${left}s`;
    this.setTimeout(() => this.SetRemainTimes(), 1000);
  }
  private readyForCode() {
    this.canIsClickGetVerifyCodeBtn = true;
    this.getVerifyCodeBtnText = '获取验证码';
  }
}
