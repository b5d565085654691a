/*
 * Checks how a typed bid behaves while the price moves under it: additions to a price, whole bids,
 * and a first bid on a falling price. The tests change the lot's top bid or pass a later time to
 * look(), as a page would, and then compare what is typed, what it comes to and whether it still
 * holds.
 */
import { expect, it } from 'vitest';
import type { AuctionItem } from '../../core/api/market';
import { AuctionItemState } from '../../core/enums';
import { BidAmount } from './bid-amount';

const startTimeS = 1_800_000_000;
/**
 * Gives milliseconds, as look() expects, from seconds after the start.
 */
const after = (seconds: number) => (startTimeS + seconds) * 1000;
function lot(changes: Partial<AuctionItem> = {}) {
  const rates = { minIncreaseValue: 1, minIncreaseRate: 0.05, maxIncreaseRate: 0.5 };
  const fall = { initialValue: 1000, reduceValue: 100, reduceIntervalS: 600, depositValue: 700 };
  const state = AuctionItemState.bidding;
  return {
    state,
    startTimeS,
    endTimeS: startTimeS + 9e5,
    topBidValue: 1000,
    ...fall,
    ...rates,
    ...changes,
  } as AuctionItem;
}
/**
 * The first look sets the base price and presets the lowest amount, so it has to come before
 * anything is typed.
 */
function typing(item: AuctionItem) {
  const amount = new BidAmount(item);
  amount.look(after(60));
  return amount;
}

it('adds to the price that the player has read, until he takes the new one', () => {
  const item = lot();
  const amount = typing(item);
  // Five per cent of 1000 is the least addition, so 50 is preset and the whole is 1050.
  expect([amount.typed, amount.whole]).toEqual([50, 1050]);
  amount.type(500);
  item.topBidValue = 5000;
  amount.look(after(61));
  expect([amount.typed, amount.whole, amount.isOvertaken]).toEqual([500, 1500, true]);
  amount.takeNewPrice();
  // The 500 is kept and now counts from 5000; 5500 is above the new minimum of 5250.
  expect([amount.typed, amount.whole, amount.isOvertaken, amount.unInterval]).toEqual([500, 5500, false, false]);
});

it('keeps a whole bid while others raise, and no longer takes it until the player has read the new price', () => {
  const item = lot();
  const amount = typing(item);
  amount.type(200);
  amount.choose('bidValue');
  expect([amount.typed, amount.unInterval]).toEqual([1200, false]);
  item.topBidValue = 1200;
  amount.look(after(61));
  expect([amount.typed, amount.unInterval, amount.isOvertaken]).toEqual([1200, true, true]);
  amount.takeNewPrice();
  // 1200 was enough before but is below 1200 plus five per cent, so the new minimum of 1260
  // replaces it.
  expect([amount.typed, amount.unInterval, amount.isOvertaken]).toEqual([1260, false, false]);
  amount.type(5);
  // Too low by the player's own typing is invalid, yet not overtaken.
  expect([amount.unInterval, amount.isOvertaken]).toEqual([true, false]);
});

it('follows a falling price until the player has typed', () => {
  const amount = typing(lot({ state: AuctionItemState.waitBid }));
  expect(amount.whole).toBe(1000);
  amount.look(after(600));
  // One interval of 600 seconds has passed, which takes 100 off the 1000.
  expect([amount.whole, amount.range.min]).toEqual([900, 900]);
  amount.type(950);
  amount.look(after(1200));
  // The price has fallen to 800, but a typed amount is no longer replaced.
  expect(amount.whole).toBe(950);
  amount.type(null);
  expect([amount.whole, amount.unInterval]).toEqual([undefined, true]);
});
