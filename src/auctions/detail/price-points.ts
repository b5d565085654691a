import type { AuctionBidLog, AuctionItem } from '../../core/api/market';
import { AuctionItemState } from '../../core/enums';
import { safeMul, safeSub } from '../../core/util/decimals';
import { depositOf, hasStarted } from '../rules';

export type PricePoint = [timeMS: number, price: number];
/** With so many bids the falling price before them is left out. */
const manyBids = 100;

/** How the price has come to where it is: step by step down to the first bid, and up with each bid after it. */
export function pricePoints(item: AuctionItem, bids: readonly AuctionBidLog[], nowMS: number): PricePoint[] {
  const up = bids.map(({ createTimeMS, value }): PricePoint => [createTimeMS, value]).reverse();
  return bids.length < manyBids && hasStarted(item, nowMS) ? [...fallOf(item, up[0]?.[0] ?? nowMS), ...up] : up;
}
function fallOf(item: AuctionItem, untilMS: number): PricePoint[] {
  const { startTimeS, endTimeS, initialValue, reduceValue, reduceIntervalS, state } = item;
  const start: PricePoint = [startTimeS * 1000, initialValue];
  if (!(reduceIntervalS > 0) || !(reduceValue > 0)) return [start];
  const endMS = state === AuctionItemState.waitBid ? untilMS : Math.min(untilMS, endTimeS * 1000);
  const passed = Math.floor((endMS / 1000 - startTimeS) / reduceIntervalS);
  const toFloor = Math.ceil((initialValue - depositOf(item)) / reduceValue);
  const steps = Array.from({ length: Math.max(Math.min(passed, toFloor), 0) }, (_, index): PricePoint => {
    const price = Math.max(safeSub(initialValue, safeMul(reduceValue, index + 1)), depositOf(item));
    return [(startTimeS + (index + 1) * reduceIntervalS) * 1000, price];
  });
  return [start, ...steps];
}
