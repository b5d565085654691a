/*
 * Lets the player choose an amount and a way to pay, shows the price at the server's rate, and
 * hands the purchase to the shared MoneyPayment. The page parameters set the token and the first
 * amount; the rate is read in willEnter and again before a payment. A tap on pay passes through
 * rechargeClick, which stops if the amount or the price is no longer what the player saw. The
 * order, its payment and the wait are MoneyPayment's, which also takes up an open order when the
 * page starts.
 */
import { Component, ElementRef, Injector, afterNextRender, inject, viewChild } from '@angular/core';
import { BigNumber } from 'bignumber.js';
import { TokenData } from '../../core/data/token-data';
import { getAppVersion } from '../../core/device/app-info';
import { checkNavigator } from '../../core/device/platform';
import { AppCustomVersion } from '../../core/enums/app';
import { TokenType } from '../../core/enums/token-type';
import { appConfig } from '../../core/settings/app-config';
import { Failure } from '../../core/rpc/failure';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { pageParams } from '../../framework/pages';
import { isSeenPrice } from '../../framework/seen-price';
import { NumberInput } from '../../framework/widgets/number-input.directive';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Icon } from '../../theme/icon';
import { MoneyPayment, unitOf } from './money-payment';
import { type PayWay } from './pay-ways';
import { PayWaysComponent } from './pay-ways.component';
import { PaymentWaitComponent } from './payment-wait.component';
import { priceOf, sellingRate, showRechargeTokenArray, withinLimits } from './recharge-amount';

interface RechargeParams {
  isRecharge?: boolean;
  /** What a payment lacks. */
  disparity?: number;
  currencyType?: TokenType;
}

/** Sells tokens for money. */
@Component({
  selector: 'page-recharge',
  imports: [Icon, NumberInput, PageBarComponent, PageWrapComponent, PayWaysComponent, PaymentWaitComponent],
  templateUrl: './recharge.page.html',
  styleUrl: './recharge.page.css',
})
export class RechargePage extends BLKComponent {
  override pageName = 'RechargePage';
  readonly params = pageParams<RechargeParams | undefined>();
  readonly currencyType = this.params?.currencyType || TokenType.QXS;
  readonly isCNYRechage = this.currencyType === TokenType.CNY;
  readonly unit = unitOf(this.currencyType);
  readonly presets = showRechargeTokenArray;
  /** Of any other token than QXS, which has a picture for each amount. */
  icon = '';
  /**
   * A known app version counts as the installed app. The first way to pay and both lists below
   * depend on it.
   */
  readonly versionIsGet = !!getAppVersion(false);
  readonly iscitygame = appConfig.appContentVersion === AppCustomVersion.citygame;
  readonly navigator = checkNavigator();
  readonly payment = MoneyPayment.inst;

  /**
   * The smallest preset that covers what is lacking: 1200 gives 3000, nothing lacking gives 100.
   * Beyond the largest it stays at 100000.
   */
  rechargeTokenNumVal = this.presets.find(amount => amount >= (this.params?.disparity || 0)) ?? this.presets.at(-1)!;
  selectOtherShow = false;
  payType: PayWay = this.versionIsGet ? 'alipay' : 'payByAlipayByWeb';
  /** Yuan for one of the token, as the server said last. */
  rate?: BigNumber;
  rateFailed = false;
  readonly checking = new Deed();
  /** The amount that stood there when the finger came down: leaving the input may change it before the tap counts. */
  private amountSeen?: number;
  private readonly input = viewChild<ElementRef<HTMLInputElement>>('other');
  private readonly injector = inject(Injector);

  protected override onInit() {
    if (this.currencyType !== TokenType.QXS)
      void TokenData.inst.getTokenIcon(this.currencyType).then(icon => (this.icon = icon));
    // Called without a request, so it follows only an order that was not placed for a partner
    // game.
    void this.payment.goOn();
  }
  willEnter() {
    void this.readRate();
  }
  /**
   * The former rate stays until the answer is there. A rate of zero counts as a failure, like none
   * at all.
   */
  async readRate() {
    this.rateFailed = false;
    const rate = await sellingRate(this.currencyType);
    this.rate = rate?.gt(0) ? rate : undefined;
    this.rateFailed = !this.rate;
  }
  priceOf(amount: number) {
    return priceOf(amount, this.rate);
  }
  get rechargeVal() {
    return this.priceOf(this.rechargeTokenNumVal);
  }
  /**
   * Groups the thousands for reading, 1234.50 as 1,234.50; rechargeVal itself stays plain, since
   * the price check uses it.
   */
  get priceText() {
    return this.rechargeVal ? Number(this.rechargeVal).toLocaleString('en', { minimumFractionDigits: 2 }) : '--';
  }
  /** A phone browser has no payment apps to call, and WeChat's own browser opens no Alipay page for the app. */
  private readonly webWays: PayWay[] =
    this.versionIsGet && this.navigator.isWeiXin ? ['payByWechatByWeb'] : ['payByAlipayByWeb', 'payByWechatByWeb'];
  /**
   * Fields are set from top to bottom, so webWays, versionIsGet and iscitygame have to stand above
   * these lists.
   */
  readonly ways: PayWay[] = this.versionIsGet ? (this.iscitygame ? ['alipay'] : ['alipay', 'wechat']) : this.webWays;
  readonly moreWays: PayWay[] = this.versionIsGet ? this.webWays : [];

  chooseDefault(amount: number) {
    this.rechargeTokenNumVal = amount;
    this.selectOtherShow = false;
  }
  selectOtherNum() {
    if (this.selectOtherShow) return;
    this.selectOtherShow = true;
    // A preset may exceed what can be typed: 100000 becomes 30000 here.
    this.rechargeTokenNumVal = withinLimits(this.rechargeTokenNumVal);
    // The input can be found only once it has been rendered. Outside of construction
    // afterNextRender needs the injector passed to it.
    afterNextRender(() => this.input()?.nativeElement.select(), { injector: this.injector });
  }
  judgeScope() {
    this.rechargeTokenNumVal = withinLimits(this.rechargeTokenNumVal);
  }

  /**
   * Has to run before the input loses the focus. With 50 typed, it notes 50; the limits then make
   * it 100, and rechargeClick asks for a confirmation instead of paying.
   */
  noteAmount() {
    this.amountSeen = this.rechargeTokenNumVal;
  }
  async rechargeClick() {
    // Read before the limits are applied below; where nothing was noted, the amount of now stands
    // in.
    const { amountSeen = this.rechargeTokenNumVal } = this;
    // not every browser takes the focus from the input when a button is tapped
    if (this.selectOtherShow) this.rechargeTokenNumVal = withinLimits(this.rechargeTokenNumVal);
    // Taken after the limits, so that value and price belong together. Both stay fixed while the
    // checks run, even if the input changes.
    const { rechargeTokenNumVal: value, rechargeVal: price, payType } = this;
    // Cleared before any return, or an old amount would be compared at the next tap.
    this.amountSeen = undefined;
    if (!price || this.checking.running || this.payment.pay_loading_text) return;
    if (amountSeen !== value) return this.say(`数量已改为${value}${this.unit}，请确认后再支付`);
    if (payType === 'payByAlipayByWeb' && this.navigator.isWeiXin) return this.say('内置浏览器不支持当前支付方式');
    // Reads the rate anew and builds the price in the same form as the one shown, so the two texts
    // can be compared.
    const now = async () => {
      await this.readRate();
      if (!this.rate) throw new Failure('价格读取失败，请稍后重试');
      return `${this.priceOf(value)}元`;
    };
    const isSame = await this.checking.run(() => isSeenPrice(`${price}元`, now));
    // buy passes on the token and the amount but no price, so the comparison has to come before
    // it.
    if (isSame) await this.payment.buy({ tokenType: this.currencyType, value }, payType);
  }
  private say(message: string) {
    CommonAlert.inst.createAlert({ title: '温馨提示', message });
  }
}
