/*
 * Exchanges an amount of the chosen source token for QXS. The index of the selected tab picks from
 * `sources`, `tabs` and `rates` alike, so these three must keep the same order. Entering the page
 * reads the rates; the order getter combines rate and typed amount into the request, and is
 * undefined while either is missing. confirmExchange takes one such order, sends it at the rate it
 * was made with and reports how it went.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { decimal, safeMul } from '../../core/util/decimals';
import { amountOf, textOf } from '../../core/util/numbers';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { Reading } from '../../framework/reading';
import { atSeenPrice } from '../../framework/seen-price';
import { NumberInput } from '../../framework/widgets/number-input.directive';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { TabRowComponent } from '../../framework/widgets/tab-row.component';
import { Icon } from '../../theme/icon';

/** What can be turned into QXS. */
const sources = [TokenType.QXT, TokenType.CNY];

/** Turns QXT or the balance in yuan into QXS, at the server's rate. */
@Component({
  selector: 'page-exchange',
  imports: [Icon, NumberInput, PageBarComponent, PageWrapComponent, TabRowComponent],
  templateUrl: './exchange.page.html',
  styleUrl: './exchange.page.css',
})
export class ExchangePage extends BLKComponent {
  override pageName = 'ExchangePage';
  readonly tabs = sources.map(type => `${TokenType[type]}兑换QXS`);
  readonly textOf = textOf;
  readonly maxDecimal = 6;
  index = 0;
  typed: number | null = null;
  /** What one of each source is worth in QXS, as the server said last; none where it doesn't exchange them. */
  rates: (number | undefined)[] = [];
  readonly reading = new Reading('获取汇率失败');
  icons: Partial<Record<TokenType, string>> = {};
  readonly exchanging = new Deed({ inForm: true, payment: 'exchange', what: '兑换' });

  protected override onInit() {
    for (const type of [...sources, TokenType.QXS])
      void TokenData.inst.getTokenIcon(type).then(icon => (this.icons[type] = icon));
  }
  willEnter() {
    void this.initParis();
  }
  /** Until the new rates are there nothing is exchanged at the old ones. */
  initParis() {
    // An empty array, unlike one that holds undefined, also tells `obstacle` that no answer has
    // come yet.
    this.rates = [];
    const pairs = sources.map(typeA => ({ typeA, typeB: TokenType.QXS }));
    // A rate that isn't above zero becomes undefined, so that it can never make an order.
    const rateOf = (rate?: number) => (decimal(rate).gt(0) ? rate : undefined);
    return this.reading.run(
      () => answerOf(api.wallet.getTokenExchangeRateByTokenPairs({ pairs })),
      ({ exchangeRates = [] }) => (this.rates = sources.map((_, i) => rateOf(exchangeRates[i]))),
    );
  }

  get source() {
    return sources[this.index];
  }
  get rate() {
    return this.rates[this.index];
  }
  /** Why there is no rate. */
  get obstacle() {
    if (this.rate) return '';
    // A failed reading gives its own words. Rates that have come without one for this tab mean
    // that it can't be exchanged; while they are still awaited, no reason is given.
    return this.reading.failure || (this.rates.length ? '暂时没有汇率' : '');
  }
  /** What would be sent now. */
  get order() {
    const valueA = amountOf(this.typed, this.maxDecimal);
    const { source: typeA, rate: exchangeRateAB } = this;
    if (!valueA || !exchangeRateAB) return undefined;
    // At a rate of 4, an amount of 2.5 asks for 10 QXS. The rate travels with the order, so the
    // request states what it was reckoned with.
    const valueB = safeMul(valueA, exchangeRateAB);
    return { typeA, typeB: TokenType.QXS, valueA, valueB, exchangeRateAB, serviceChargeType: TokenType.QXT };
  }
  selectExchaneToken(index: number) {
    this.index = index;
    // An amount typed for one source isn't carried over to the other.
    this.typed = null;
  }

  async confirmExchange() {
    // Taken once at the click: tab, field and rates can all change during the waits below, while
    // the order, its rate text and its hint have to stay consistent.
    const { order, index, typed } = this;
    if (!order) return;
    const rateText = (rate?: number) => `1 ${TokenType[order.typeA]} = ${textOf(rate)} QXS`;
    const now = async () => {
      await this.initParis();
      // initParis has emptied the rates, and a failure is looked up in the reading afterwards;
      // without this check the new text would be built from a missing rate.
      if (this.reading.failure) throw this.reading.failure;
      // Uses the tab of the click, not the one selected by now.
      return rateText(this.rates[index]);
    };
    const hint = `兑换：${textOf(order.valueA)} ${TokenType[order.typeA]}，另付手续费`; // the server names it only afterwards
    const send = () => api.wallet.exchangeTokenByToken(order, { hint });
    const done = await this.exchanging.run(
      () => atSeenPrice(rateText(order.exchangeRateAB), now, send),
      () => {
        // Cleared only if it still holds what was sent: after sending 5, an 8 typed in the
        // meantime stays.
        if (this.typed === typed) this.typed = null; // the button would do it once more
        void TokenData.inst.setAllUserTokenModified();
      },
    );
    const charge = done?.result?.serviceCharge;
    const fee = charge ? `手续费: ${textOf(charge)} ${TokenType[order.serviceChargeType]}` : '';
    const message = done ? `恭喜您，兑换成功!${fee && ` ${fee}`}` : this.exchanging.faultOf('兑换失败:');
    // A silent deed ends here, without a message and without reading the rates again.
    if (this.exchanging.silent) return;
    CommonAlert.inst.createAlert({ title: '温馨提示', message });
    // After a failure the rates are read again, so that the next attempt starts from current ones.
    if (!done) await this.initParis();
  }
}
