import { NgTemplateOutlet } from '@angular/common';
import { Component, input, output } from '@angular/core';
import type { PayRequestBy3rd } from '../../core/partner/partner-bridge';
import { BLKComponent } from '../../framework/blk-component';
import { Icon } from '../../theme/icon';
import { MoneyPayment, PaymentWaitComponent, PayWay, Purchase } from '../../wallet';

interface PayTypeData {
  payTypeName: string;
  payType: PayWay;
  payIcon: string;
}
const icons = 'assets/icon/recharge/';
const payTypeDatas: PayTypeData[] = [
  { payTypeName: '支付宝App支付', payType: 'alipay', payIcon: `${icons}alipayIcon.png` },
  { payTypeName: '微信支付', payType: 'wechat', payIcon: `${icons}weChatIcon.png` },
];
const payTypeFoldDatas: PayTypeData[] = [
  { payTypeName: '支付宝网页支付', payType: 'payByAlipayByWeb', payIcon: `${icons}alipayIcon.png` },
  { payTypeName: '微信网页支付', payType: 'payByWechatByWeb', payIcon: `${icons}weChatIcon.png` },
];

/** The ways to pay for the tokens that a partner game's order lacks, and that payment. */
@Component({
  selector: 'auth-recharge',
  imports: [Icon, NgTemplateOutlet, PaymentWaitComponent],
  templateUrl: './auth-recharge.component.html',
})
export class AuthRechargeComponent extends BLKComponent {
  override pageName = 'AuthRechargeComponent';
  readonly request = input.required<PayRequestBy3rd>();
  readonly purchase = input.required<Purchase>();
  /** Whether the tokens are there, as far as anybody knows. */
  readonly ended = output<boolean>();
  selectPayType: PayWay = 'alipay';
  showOtherPayType = false;
  readonly payment = new MoneyPayment();

  get rows() {
    return this.showOtherPayType ? [...payTypeDatas, ...payTypeFoldDatas] : payTypeDatas;
  }
  protected readonly folded = payTypeDatas.length;

  protected override onInit() {
    void this.goOn();
  }
  private async goOn() {
    const isBought = await this.payment.goOn(this.request());
    if (isBought !== undefined) this.ended.emit(isBought);
  }
  choosePayType(payType: PayWay) {
    this.selectPayType = payType;
  }
  async rechargeClick() {
    if (this.payment.pay_loading_text) return;
    this.ended.emit(await this.payment.buy(this.purchase(), this.selectPayType, this.request()));
  }
  protected override onDestroy() {
    this.payment.stopped = true;
  }
}
