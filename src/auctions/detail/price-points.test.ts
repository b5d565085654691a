/*
 * Checks how `pricePoints` joins the falling price with the bids after it. The table covers the
 * limits of the fall: the start, now, the deposit, the first bid and the end of the auction. A
 * separate test covers the point from which the fall is left out.
 */
import { expect, it } from 'vitest';
import type { AuctionBidLog, AuctionItem } from '../../core/api/market';
import { AuctionItemState } from '../../core/enums';
import { pricePoints } from './price-points';

const startTimeS = 1_800_000_000;
const after = (seconds: number) => (startTimeS + seconds) * 1000;
const item = (changes: Partial<AuctionItem> = {}) => {
  // Falls by 100 every 600 seconds from 1000. After 8000 seconds 13 steps would have passed, but
  // the third already reaches the deposit: 700 is raised to 750, and no further step follows.
  const fall = { initialValue: 1000, reduceValue: 100, reduceIntervalS: 600, depositValue: 750 };
  return {
    state: AuctionItemState.waitBid,
    startTimeS,
    endTimeS: startTimeS + 9000,
    ...fall,
    ...changes,
  } as AuctionItem;
};
/**
 * Lists of these must have the newest first, as `Bids` keeps them; `pricePoints` turns them round.
 */
const bid = (seconds: number, value: number) =>
  ({ createTimeMS: after(seconds), value, bidder: { id: 7 } }) as AuctionBidLog;
const bidding = { state: AuctionItemState.bidding };

it.each<[string, AuctionItem, AuctionBidLog[], number, number[]]>([
  ['nothing before the start', item(), [], -1, []],
  ['each step until now', item(), [], 1250, [1000, 900, 800]],
  ['no step below the deposit', item(), [], 8000, [1000, 900, 800, 750]],
  [
    'the steps down to the first bid, then the bids',
    item(bidding),
    [bid(900, 990), bid(700, 900)],
    5000,
    [1000, 900, 900, 990],
  ],
  ['one price without steps', item({ reduceIntervalS: 0 }), [], 5000, [1000]],
  ['no steps after the end', item({ state: AuctionItemState.fail, endTimeS: startTimeS + 700 }), [], 8000, [1000, 900]],
])('draws %s', (_, lot, bids, seconds, prices) => {
  const points = pricePoints(lot, bids, after(seconds));
  expect(points.map(([, price]) => price)).toEqual(prices);
  expect(points.map(([timeMS]) => timeMS)).toEqual(points.map(([timeMS]) => timeMS).sort((a, b) => a - b));
});
it('leaves the falling price out once there are many bids', () => {
  // Exactly 100 is the limit. With 99 of them the start and three steps would come first, 103
  // points in all.
  const bids = Array.from({ length: 100 }, (_, index) => bid(2000 - index, 2000 - index));
  expect(pricePoints(item(bidding), bids, after(3000))).toHaveLength(100);
});
