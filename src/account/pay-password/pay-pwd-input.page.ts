import { Component, viewChild } from '@angular/core';
import { PasswordType } from '../../core/enums/user';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { NumberKeyboardComponent } from './number-keyboard.component';
import { Icon } from '../../theme/icon';

/** Asks for the six digits of the pay password and closes with them; they are neither sent nor kept. */
@Component({
  selector: 'page-paypwd-input',
  imports: [Icon, NumberKeyboardComponent],
  templateUrl: './pay-pwd-input.page.html',
  styleUrl: './pay-pwd-input.page.css',
})
export class PayPwdInputPage extends BLKComponent {
  override pageName = 'PayPwdInputPage';
  /** `hint` says what is paid, and `fault` takes the place of the prompt after a wrong password. */
  readonly params = pageParams<{ hint?: string; fault?: string; hideSetPayPwdLink?: boolean } | undefined>();
  readonly boxes = [0, 1, 2, 3, 4, 5];
  passwordList: string[] = [];
  private completed = false;
  private readonly pad = viewChild.required(NumberKeyboardComponent);

  dealInputValue(value: string) {
    if (this.completed) return; // a seventh key while the sheet slides away
    this.passwordList = [...value];
    if (value.length < this.boxes.length) return;
    this.completed = true;
    this.nav?.close?.(value);
  }
  dismiss() {
    this.nav?.close?.();
  }
  /** Opens over this page: whoever has set a new password comes back here and goes on with it. */
  toSetPayPasswordPage() {
    this.pad().value = ''; // what he has tried is no part of the new one
    this.passwordList = [];
    void pageHelp.push('SetPwdPage', { changName: '设置支付密码', passwordType: PasswordType.PayPassword });
  }
}
