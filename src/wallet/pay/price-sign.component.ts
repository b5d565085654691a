import { Component, input, output } from '@angular/core';
import { TokenData } from '../../core/data/token-data';
import { leftPayment } from '../../core/rpc/error-text';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { ignoreSecondTap } from '../../framework/box/second-tap';
import { placeOfPlayer } from '../../framework/on-screen';
import { pageHelp } from '../../framework/page-help';
import { Progress } from '../../framework/widgets/progress.directive';
import { Icon } from '../../theme/icon';
import type { Price } from './price';

/**
 * The sign of a payment: what it costs, what is there, and the golden button. `(pay)` comes when the balance is known and
 * covers the price; else the button leads to the recharge page, or says what is missing. A tap needn't wait for a slow
 * balance: it counts once that is there.
 */
@Component({
  selector: 'price-sign',
  imports: [Icon, Progress],
  host: { class: 'purse plaque city', '[class.short]': 'isShort' },
  template: `
    @let it = price();
    <ng-content />
    <p class="sum">
      @if (picked()) {
        <x-icon name="picked" />
      } @else if (it.icon) {
        <img class="token" [src]="it.icon" alt="" />
      }
      <span>
        <b class="num">{{ textOf(it.cost) }}</b> {{ it.ticker }}
      </span>
      <span class="end num" [class.bad]="isShort"> (余额{{ isShort ? '不足' : '' }}: {{ textOf(it.balance) }}) </span>
    </p>
    <progress [value]="it.balance === undefined ? 0 : it.cost || 0" [max]="it.balance || 1"></progress>
    @if (it.qxtaBalance !== undefined || worth()) {
      <p class="sum note">
        @if (it.qxtaBalance !== undefined) {
          <span class="num" [class.bad]="it.lacksPoints">
            {{ it.lacksPoints ? '贡献分不足 ' : '' }}（贡献分：{{ it.qxtaBalance.toFixed(2) }}）
          </span>
        }
        <span class="end num">{{ worth() }}</span>
      </p>
    }
    @if (fault() || it.failure) {
      <p class="tip" role="alert">{{ fault() || it.failure }}</p>
    }
    <button type="button" class="btn" [class.yes]="!isShort" [attr.aria-busy]="busy() || isAsking" (click)="tap()">
      {{ it.failure ? '重试' : buttonText() }}
    </button>
  `,
  styles: ':host { margin-top: var(--s3) }',
})
export class PriceSignComponent extends BLKComponent {
  readonly price = input.required<Price>();
  /** "折合人民币640元". */
  readonly worth = input('');
  readonly buttonText = input.required<string>();
  readonly busy = input(false);
  /** Why the payment just failed. */
  readonly fault = input('');
  /** The price is the chosen one of the ways to pay. */
  readonly picked = input(false);
  readonly pay = output();
  protected readonly textOf = textOf;
  /** The button was tapped, and the balance of now isn't there yet. */
  protected isAsking = false;

  /** What was topped up before may come only now. */
  protected override onInit() {
    const price = this.price();
    const { onUpdatedEvent } = TokenData.inst.getUserTokenInfoItem(price.tokenType);
    this.listenTo(onUpdatedEvent, ({ balance }) => Object.assign(price, { balance: Number(balance), failure: '' }));
  }
  /** What is being paid right now, perhaps since an earlier visit, may have gone from the balance already. */
  protected get isShort() {
    return this.price().isShort && !this.busy();
  }
  protected async tap() {
    const price = this.price();
    if (this.busy() || this.isAsking) return;
    // also one that doesn't suffice: the player may have topped it up, or been sent more
    if ((price.balance === undefined || price.isShort) && !(await this.isToPay(price))) return;
    if (!price.isKnown) pageHelp.alertMsg('价格读取失败，请返回后重试');
    else if (price.isPayable) this.pay.emit();
    else this.offerRecharge(price.missing, price.tokenType);
  }
  /** Whether the balance comes, and the player is still here then. A tap on "重试" asks only for that. */
  private async isToPay(price: Price) {
    const isHere = placeOfPlayer();
    const isRetry = !!price.failure;
    this.isAsking = true;
    await (price.reading ?? price.readBalance());
    this.isAsking = false;
    if (isRetry && isHere()) ignoreSecondTap(); // it would pay
    if (!isRetry && !isHere() && !price.isPaid) pageHelp.toast(leftPayment.message);
    return !isRetry && !price.failure && isHere();
  }
  private offerRecharge(disparity: number, currencyType: number) {
    pageHelp.alertTooLittle({ disparity, currencyType });
  }
}
