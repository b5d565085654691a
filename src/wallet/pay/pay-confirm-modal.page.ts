/*
 * Gets the player's consent to a price without taking any money. Entering the sheet reads the
 * balance, `price-sign` lets a tap through once that covers the cost, and `confirm` closes with
 * the agreed text. The payment is left to the opener, who is handed that text.
 */
import { Component } from '@angular/core';
import { TokenType } from '../../core/enums/token-type';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { modalAnswer } from '../../framework/nav-stack';
import type { PayConfirm } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { HtmlPipe } from '../../framework/pipes/html.pipe';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Price } from './price';
import { PriceSignComponent } from './price-sign.component';

/** Shows what something costs and what is there to pay it; closes with the sum when the player agrees. */
@Component({
  selector: 'page-pay-confirm-modal',
  imports: [HtmlPipe, PageBarComponent, PageWrapComponent, PriceSignComponent],
  template: `
    <page-wrap>
      <page-bar [title]="params.title || '确认支付'" />
      @if (params.innerHtml) {
        <main class="goods" [innerHTML]="params.innerHtml | html"></main>
      }
      <price-sign
        [price]="price"
        [worth]="price.worth === undefined ? '' : '折合人民币' + price.worth + '元'"
        [buttonText]="params.buttonText || '确认'"
        [busy]="checking.running"
        [fault]="checking.fault"
        (pay)="confirm()"
      >
        <p class="note">需要花费：</p>
      </price-sign>
    </page-wrap>
  `,
  styles: `
    .goods {
      max-height: max(25vh, 6em);
      contain: content; /* a seller's text can't lie over the price */
      overflow-wrap: anywhere;
    }
  `,
})
export class PayConfirmModalPage extends BLKComponent {
  override pageName = 'PayConfirmModalPage';
  readonly params = pageParams<PayConfirm>({ costValue: '要支付的内容', callback: '要支付的内容' });
  readonly done = modalAnswer<string>();
  /**
   * A cost that isn't a number becomes NaN, which `isKnown` turns down, so that the sign reports a
   * missing price instead of emitting `pay`.
   */
  readonly price = new Price(
    Number(this.params.costValue),
    this.params.tokenType || TokenType.QXS,
    this.params.sourceFrom,
    this.params.priceNow,
  );
  /**
   * `running` keeps the button busy during the check, and `fault` puts its failure on the sign.
   */
  readonly checking = new Deed({ inForm: true });

  /** Also after a visit to the recharge page. */
  willEnter() {
    void this.price.readBalance();
  }
  /** Whoever opened the sheet makes the payment, at the price that stands here. */
  async confirm() {
    // The empty reply stands in for a payment, so that `pay` does no more than compare prices.
    // Opened at 50 with a `priceNow` of 90, the first tap shows 90 and leaves the sheet open; the
    // second closes it with "90 QXT".
    if (await this.checking.run(() => this.price.pay(() => Promise.resolve({})))) this.done(this.price.text);
  }
}
