/*
 * Shows a price beside the player's balances and hands his answer back to whoever opened it;
 * nothing is paid here. The params are read while the page is built, and each entering starts
 * computeBalance, which fills the icon, the value in yuan and the balances separately. The
 * template shows each of them as it comes.
 */
import { Component } from '@angular/core';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums';
import { worthOf } from '../../core/util/decimals';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { modalAnswer } from '../../framework/nav-stack';
import { pageParams } from '../../framework/pages';
import { HtmlPipe } from '../../framework/pipes/html.pipe';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/**
 * Asks whether to pay the rest of the price of a city that the platform has auctioned. QXSA may pay a part of it, so that
 * a balance below the price stops nobody: the server decides. Closes with true when the player agrees.
 */
@Component({
  selector: 'mine-auction-confirm-modal',
  imports: [HtmlPipe, PageBarComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <page-bar [title]="params.title || '确认支付'" />
      @if (params.innerHtml) {
        <main [innerHTML]="params.innerHtml | html"></main>
      }
      <div class="purse plaque city">
        <p class="note">需要花费：</p>
        <p class="sum">
          @if (icon) {
            <img class="token" [src]="icon" alt="" />
          }
          <span>
            <b class="num">{{ textOf(params.costValue) }}</b> {{ TokenType[tokenType] }}
          </span>
        </p>
        <p class="note num">(余额: {{ textOf(balance) }}, QXSA: {{ textOf(alternativeValue) }})</p>
        <p class="ends">
          <span class="num">贡献分：{{ textOf(qxtaBalance?.toFixed(2)) }}</span>
          @if (cnyValue !== undefined) {
            <span class="num">折合人民币{{ cnyValue }}元</span>
          }
        </p>
        <button type="button" class="btn yes" (click)="done(true)">{{ params.buttonText || '确认' }}</button>
      </div>
    </page-wrap>
  `,
  styles: `
    .purse {
      margin-top: var(--s3);
    }
  `,
})
export class MineAuctionPayModalPage extends BLKComponent {
  override pageName = 'MineAuctionPayModalPage';
  readonly params = pageParams<{
    costValue: number;
    tokenType?: TokenType;
    title?: string;
    innerHtml?: string;
    buttonText?: string;
  }>({ costValue: '要支付的内容' });
  readonly done = modalAnswer<boolean>();
  /**
   * Reads params, so it has to stay below that field: initializers run from top to bottom. With ??
   * only a missing type falls back to QXS, not one whose number is 0.
   */
  readonly tokenType = this.params.tokenType ?? TokenType.QXS;
  /**
   * A template reaches only members of its class, so the imported function is handed on here.
   */
  readonly textOf = textOf;
  icon = '';
  balance?: number;
  alternativeValue?: number;
  qxtaBalance?: number;
  /** The price in yuan. */
  cnyValue?: number;

  willEnter() {
    void this.computeBalance();
  }
  private async computeBalance() {
    const tokens = TokenData.inst;
    // Called before the balances below are asked for, but not waited for.
    void tokens.setAllUserTokenModified();
    void tokens.getTokenIcon(this.tokenType).then(icon => (this.icon = icon));
    // A failed rate is only logged: cnyValue keeps what it was, at first undefined, and then the
    // template leaves the yuan out. The question and the button stay usable.
    tokens.cnyRate(this.tokenType).then(
      rate => (this.cnyValue = worthOf(this.params.costValue, rate)),
      error => console.warn('获取汇率失败', error),
    );
    // Turns a failure or a missing record into undefined, so that one balance that can't be read
    // doesn't make Promise.all reject and hide the other two.
    const balanceOf = async (type: TokenType) => {
      const held = await tokens.getUserTokenInfoData(type).catch(() => null);
      return held ? Number(held.balance) : undefined;
    };
    // The order has to match the fields on the left of the next assignment. They are set together,
    // once the slowest of the three has answered.
    const types = [this.tokenType, TokenType.QXSA, TokenType.QXTA];
    [this.balance, this.alternativeValue, this.qxtaBalance] = await Promise.all(types.map(balanceOf));
  }
}
