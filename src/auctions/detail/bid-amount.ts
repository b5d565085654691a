import type { AuctionItem } from '../../core/api/market';
import { AuctionItemState } from '../../core/enums';
import { safeAdd, safeSub } from '../../core/util/decimals';
import { bidValueInvalid, calculateInterval, dutchCurrentValue } from '../rules';

export type BidMode = 'bidValue' | 'addValue';
/** The slider needs an upper end where the first bid has none. */
const firstBidRoom = 1.5;

/**
 * A bid while it is typed: the whole of it, or what it adds to the price. The price moves meanwhile, and nobody may bid
 * more than he has read: an addition goes on counting from the price that was there, until the player takes the new one.
 */
export class BidAmount {
  activeBid: BidMode;
  /** In the chosen way of counting; undefined: there is none. */
  typed?: number;
  private touched = false;
  private base = 0;
  /** The lowest bid that was taken when the amount was chosen. */
  private lowest = 0;
  private nowMS = 0;

  constructor(private readonly item: AuctionItem) {
    this.activeBid = this.isFirst ? 'bidValue' : 'addValue'; // there is nothing yet to add to
  }
  get isFirst() {
    return this.item.state === AuctionItemState.waitBid;
  }
  private get top() {
    return dutchCurrentValue(this.item, this.nowMS);
  }

  /** The time has moved on. A falling price is followed, as long as the player has chosen no amount himself. */
  look(nowMS: number) {
    const isNew = !this.nowMS;
    this.nowMS = nowMS;
    if (isNew || this.top < this.base) this.base = this.top;
    if (isNew || (this.isFirst && !this.touched)) this.preset();
  }
  private preset() {
    const { min } = this.range;
    this.typed = Number.isNaN(min) ? undefined : min;
    this.lowest = this.lowestNow;
  }
  choose(mode: BidMode) {
    const { whole } = this;
    this.activeBid = mode;
    this.base = this.top;
    if (whole === undefined || whole < this.base) this.preset();
    else this.typed = mode === 'bidValue' ? whole : safeSub(whole, this.base);
  }
  type(typed: number | null) {
    this.typed = typed ?? undefined;
    this.touched = true;
    this.lowest = this.lowestNow;
  }

  /** What is bid. */
  get whole(): number | undefined {
    if (this.typed === undefined) return undefined;
    return this.activeBid === 'bidValue' ? this.typed : safeAdd(this.typed, this.base);
  }
  /** Others have raised the price to which this adds, or have bid what was enough until then. */
  get isOvertaken() {
    const { whole = 0 } = this;
    const isTooLow = whole >= this.lowest && whole < this.lowestNow;
    return isTooLow || (this.activeBid === 'addValue' && this.top > this.base);
  }
  /** Counts from the price that is there now. */
  takeNewPrice() {
    this.base = this.top;
    if (!this.touched || this.isOvertaken) this.preset();
  }
  private get lowestNow() {
    return calculateInterval(this.item, this.nowMS).minPlus;
  }

  /** Of the chosen way of counting. */
  get range(): { min: number; max: number } {
    const { minPlus, maxPlus } = calculateInterval(this.item, this.nowMS);
    const max = this.isFirst ? Math.max(maxPlus, Math.ceil(minPlus * firstBidRoom)) : maxPlus;
    return this.activeBid === 'bidValue'
      ? { min: minPlus, max }
      : { min: safeSub(minPlus, this.top), max: safeSub(max, this.top) };
  }
  /** Where the slider stands: at an end, for an amount outside the range. */
  get onSlider(): number {
    const { min, max } = this.range;
    return Math.min(Math.max(this.typed ?? min, min), max);
  }
  get unInterval() {
    return this.whole === undefined || bidValueInvalid(this.item, this.whole, this.nowMS);
  }
}
