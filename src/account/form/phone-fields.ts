import { Component, input, model, viewChild } from '@angular/core';
import { AccountField } from './account-field.component';
import type { PhoneForm } from './phone-form';

/** The phone number of a `PhoneForm`. */
@Component({
  selector: 'phone-field',
  imports: [AccountField],
  template: `
    <account-field
      kind="phone"
      [prefix]="form().regionCode"
      [(value)]="form().userSend.phone"
      (valueChange)="form().phoneChanged()"
      (focusin)="form().phoneTouched = true"
      [tip]="form().isErrorPhoneText"
    />
  `,
})
export class PhoneField {
  readonly form = input.required<PhoneForm>();
}

/** The SMS code that proves the number, with the button that sends it. */
@Component({
  selector: 'sms-code-field',
  imports: [AccountField],
  template: `
    <account-field
      kind="code"
      [(value)]="code"
      (valueChange)="form().judegShowBtn()"
      [button]="form().getVerifyCodeBtnText"
      (buttonClick)="getVerifyCode()"
      [tip]="tip()"
      [good]="tip() === form().codeSent"
    />
  `,
})
export class SmsCodeField {
  readonly form = input.required<PhoneForm>();
  readonly code = model.required<string>();
  readonly tip = input('');
  private readonly field = viewChild.required(AccountField);

  getVerifyCode() {
    void this.form().getVerifyCode();
    if (!this.form().canIsClickGetVerifyCodeBtn) this.field().focus(); // phones offer the code of an SMS to the field in use
  }
}
