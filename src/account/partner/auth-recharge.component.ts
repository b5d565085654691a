import { NgTemplateOutlet } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { storage } from '../../core/data/storage';
import { StorageKeys } from '../../core/data/storage-keys';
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

/** An order of a partner game whose missing tokens are being paid for on a web page, which took the app's place. */
export interface OrderOnWebPage {
  orderId: string;
  request: PayRequestBy3rd;
}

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
  /** The tokens are there. */
  readonly completed = output();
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
  /** After a visit to a pay page the order is asked about, not paid for a second time. */
  private async goOn() {
    const left = await storage.get<OrderOnWebPage>(StorageKeys.orderOnWebPage);
    if (left?.request.cpOrderId !== this.request().cpOrderId) return;
    await storage.set(StorageKeys.orderOnWebPage, null);
    if (await this.payment.follow(left.orderId)) this.completed.emit();
  }
  choosePayType(payType: PayWay) {
    this.selectPayType = payType;
  }
  async rechargeClick() {
    const request = structuredClone(this.request());
    const note = (orderId: string) => storage.set(StorageKeys.orderOnWebPage, { orderId, request });
    const isBought = await this.payment.buy(this.purchase(), this.selectPayType, note);
    await storage.set(StorageKeys.orderOnWebPage, null); // still here: no page has taken the app's place
    if (isBought) this.completed.emit();
  }
  protected override onDestroy() {
    this.payment.stopped = true;
  }
}
