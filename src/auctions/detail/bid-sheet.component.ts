import { Component, OnInit, input, output } from '@angular/core';
import type { AuctionItem } from '../../core/api/market';
import { DeviceData } from '../../core/data/device-data';
import { AuctionItemState, TokenType } from '../../core/enums';
import { safeAdd, safeSub } from '../../core/util/decimals';
import { WayBack } from '../../framework/box/way-back.directive';
import { bidValueInvalid, calculateInterval, dutchCurrentValue } from '../rules';

export type BidMode = 'bidValue' | 'addValue';
export interface TypedBid {
  /** The whole bid, or what it adds to the price that is shown. */
  mode: BidMode;
  value: number;
}
/** The slider needs an upper end where the first bid has none. */
const firstBidRoom = 1.5;

/** Takes the amount of a bid. The price may move meanwhile: what was typed stays, and the range follows. */
@Component({
  selector: 'bid-sheet',
  imports: [WayBack],
  templateUrl: './bid-sheet.component.html',
  styleUrl: './bid-sheet.component.css',
})
export class BidSheetComponent implements OnInit {
  readonly item = input.required<AuctionItem>();
  readonly busy = input(false);
  /** Why the last try failed. */
  readonly fault = input('');
  readonly shut = output();
  readonly bid = output<TypedBid>();
  activeBid: BidMode = 'addValue';
  /** The whole bid that is typed; undefined: nothing. */
  bidValue?: number;

  ngOnInit() {
    this.bidValue = this.range.minPlus;
    if (this.isFirst) this.activeBid = 'bidValue'; // there is nothing yet to add to
  }
  get isFirst() {
    return this.item().state === AuctionItemState.waitBid;
  }
  get ticker() {
    return TokenType[this.item().tokenType];
  }
  get top() {
    return dutchCurrentValue(this.item(), this.nowMS);
  }
  private get nowMS() {
    return DeviceData.inst.timeOfServerMS();
  }
  private get range() {
    const { minPlus, maxPlus } = calculateInterval(this.item(), this.nowMS);
    return { minPlus, maxPlus: this.isFirst ? Math.max(maxPlus, Math.ceil(minPlus * firstBidRoom)) : maxPlus };
  }
  /** In the chosen way of counting. */
  get shownRange() {
    const { minPlus, maxPlus } = this.range;
    return { min: this.shown(minPlus), max: this.shown(maxPlus) };
  }
  get typed(): number | undefined {
    return this.bidValue === undefined ? undefined : this.shown(this.bidValue);
  }
  private shown(whole: number) {
    return this.activeBid === 'bidValue' ? whole : safeSub(whole, this.top);
  }
  get unInterval() {
    return this.bidValue === undefined || bidValueInvalid(this.item(), this.bidValue, this.nowMS);
  }

  type(text: string) {
    const value = text.trim() ? Number(text) : NaN;
    this.bidValue = Number.isFinite(value)
      ? this.activeBid === 'bidValue'
        ? value
        : safeAdd(value, this.top)
      : undefined;
  }
  bidForAuction() {
    if (this.busy() || this.unInterval) return;
    this.bid.emit({ mode: this.activeBid, value: this.typed! });
  }
}
