import { Component, input, output } from '@angular/core';
import type { PayRequestBy3rd } from '../../core/partner/partner-bridge';
import { BLKComponent } from '../../framework/blk-component';
import { MoneyPayment, PaymentWaitComponent, PayWay, PayWaysComponent, Purchase } from '../../wallet';

/** The ways to pay for the tokens that a partner game's order lacks, and that payment. */
@Component({
  selector: 'auth-recharge',
  imports: [PaymentWaitComponent, PayWaysComponent],
  template: `
    <pay-ways
      [ways]="['alipay', 'wechat']"
      [more]="['payByAlipayByWeb', 'payByWechatByWeb']"
      [(chosen)]="selectPayType"
    />
    <payment-wait />
  `,
})
export class AuthRechargeComponent extends BLKComponent {
  override pageName = 'AuthRechargeComponent';
  readonly request = input.required<PayRequestBy3rd>();
  readonly purchase = input.required<Purchase>();
  /** Whether the tokens are there, as far as anybody knows. */
  readonly ended = output<boolean>();
  selectPayType: PayWay = 'alipay';
  readonly payment = MoneyPayment.inst;
  private isGone = false;

  protected override onInit() {
    void this.goOn();
  }
  private async goOn() {
    const isBought = await this.payment.goOn(this.request());
    if (isBought !== undefined) this.end(isBought);
  }
  async rechargeClick() {
    if (this.payment.pay_loading_text) return;
    this.end(await this.payment.buy(this.purchase(), this.selectPayType, this.request()));
  }
  private end(isBought: boolean) {
    if (!this.isGone) this.ended.emit(isBought);
  }
  protected override onDestroy() {
    this.isGone = true;
  }
}
