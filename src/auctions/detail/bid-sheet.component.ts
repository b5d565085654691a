import { Component, DoCheck, OnInit, input, output } from '@angular/core';
import type { AuctionItem } from '../../core/api/market';
import { TokenType } from '../../core/enums';
import { isKeyCodeEnter } from '../../core/util/document';
import { numberToComputeString, textOf } from '../../core/util/numbers';
import { ignoreSecondTap } from '../../framework/box/second-tap';
import { Veil } from '../../framework/box/veil.directive';
import { NumberInput } from '../../framework/widgets/number-input.directive';
import { BidAmount, BidMode } from './bid-amount';

/** Takes the amount of a bid. The price may move meanwhile: what was typed stays, and the range follows. */
@Component({
  selector: 'bid-sheet',
  imports: [NumberInput, Veil],
  templateUrl: './bid-sheet.component.html',
  styleUrl: './bid-sheet.component.css',
})
export class BidSheetComponent implements OnInit, DoCheck {
  readonly item = input.required<AuctionItem>();
  /** By the server's clock. */
  readonly nowMS = input.required<number>();
  readonly busy = input(false);
  /** Why the last try failed. */
  readonly fault = input('');
  readonly shut = output();
  /** The whole bid. */
  readonly bid = output<number>();
  amount!: BidAmount;
  /** He has taken the new price since the last try: that it failed is no news any more. */
  isAnew = false;
  readonly modes: [BidMode, string][] = [
    ['bidValue', '出价'],
    ['addValue', '加价'],
  ];
  readonly text = numberToComputeString;
  readonly textOf = textOf;

  ngOnInit() {
    this.amount = new BidAmount(this.item());
    this.amount.look(this.nowMS());
  }
  ngDoCheck() {
    this.amount.look(this.nowMS());
  }
  get ticker() {
    return TokenType[this.item().tokenType];
  }
  /** The first bid may be as high as one likes. */
  get rangeText() {
    const { isFirst, range } = this.amount;
    return textOf(range.min) + (isFirst ? `${this.ticker}起` : `-${textOf(range.max)}${this.ticker}`);
  }

  protected pressed(event: KeyboardEvent) {
    if (isKeyCodeEnter(event)) this.bidForAuction();
  }
  bidForAuction() {
    const { isOvertaken, unInterval, whole } = this.amount;
    if (this.busy()) return;
    if (!isOvertaken && unInterval) return;
    this.isAnew = isOvertaken;
    if (!isOvertaken) return this.bid.emit(whole!);
    this.amount.takeNewPrice();
    ignoreSecondTap(); // it would bid what nobody has read yet
  }
}
