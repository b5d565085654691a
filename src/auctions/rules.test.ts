/*
 * Pins down the rules of prices, countdowns, bids and merging on one sample lot, with times
 * counted from its start. Each test changes only the fields that it is about.
 */
import { expect, it } from 'vitest';
import type { AuctionItem } from '../core/api/market';
import { AuctionItemState } from '../core/enums';
import {
  bidValueInvalid,
  calculateInterval,
  dutchCurrentValue,
  mergeBids,
  mergeItem,
  nextMomentMS,
  restOf,
} from './rules';

const { waitBid, bidding } = AuctionItemState;
/**
 * Date.UTC counts months from 0, so 5 is June. The hour matters, since before eight in China the
 * night limit holds.
 */
const startTimeS = Date.UTC(2026, 5, 1, 4) / 1000; // noon in China
/**
 * Makes a new object each time, because mergeItem and mergeBids write into the one they get.
 */
const item = (changes: Partial<AuctionItem> = {}) =>
  ({
    state: waitBid,
    startTimeS,
    endTimeS: startTimeS + 7 * 86_400,
    initialValue: 1000,
    reduceValue: 100,
    reduceIntervalS: 600,
    depositValue: 700,
    topBidValue: 1000,
    minIncreaseValue: 1,
    minIncreaseRate: 0.05,
    maxIncreaseRate: 0.5,
    bidCountTimeS: 1800,
    nightBidCountTimeS: 7200,
    ...changes,
  }) as AuctionItem;
const after = (seconds: number) => (startTimeS + seconds) * 1000;

// At 599.9 s no step is complete; at 600 s one takes off 100. Three steps give 700, the deposit,
// and the 150 steps of the last row stop there too.
it.each([
  [-5, 1000],
  [599.9, 1000],
  [600, 900],
  [1800, 700],
  [90_000, 700],
])('falls with time, not below the deposit: %d s', (seconds, price) => {
  expect(dutchCurrentValue(item(), after(seconds))).toBe(price);
});
it('stays where it is without steps', () => {
  expect(dutchCurrentValue(item({ reduceIntervalS: 0 }), after(900))).toBe(1000);
  // Plain subtraction would give 0.19999999999999998 here.
  expect(dutchCurrentValue(item({ initialValue: 0.3, reduceValue: 0.1, depositValue: 0 }), after(600))).toBe(0.2);
});

const leftS = (lot: AuctionItem, nowMS: number) => (nextMomentMS(lot, nowMS) - nowMS) / 1000;
it('counts to the start, to the next step, and to the end', () => {
  expect(leftS(item(), after(-60))).toBe(60);
  expect(leftS(item(), after(600))).toBe(600);
  // The next step would come at 1200 s, but the lot ends at 650, which is 50 s away.
  expect(leftS(item({ endTimeS: startTimeS + 650 }), after(600))).toBe(50);
});
it('gives the last bid more time at night, judged by the hour that it is', () => {
  const lateBid = startTimeS + 20 * 3600 - 60; // 07:59 in China
  const lot = item({ state: bidding, topBidder: { id: 1, phone: '', bidTimeS: lateBid } });
  // At 07:59:30 the night's 7200 s count, less 30. At 08:00 only 1800 s do, and 60 are gone: 29
  // minutes.
  expect(leftS(lot, (lateBid + 30) * 1000)).toBe(2 * 3600 - 30);
  expect(leftS(lot, (lateBid + 60) * 1000)).toBe(29 * 60);
  expect(leftS(lot, (lateBid + 1801) * 1000)).toBeLessThan(0);
});

// By share, 5% of 1000 makes 1050 the least and 50% makes 1500 the most. Where the most would be
// lower than the least, as in the fixed step, it is raised to it.
it.each<[string, Partial<AuctionItem>, number, number]>([
  ['by share', {}, 1050, 1500],
  ['by value', { minIncreaseValue: 80 }, 1080, 1500],
  ['by one fixed step', { maxIncreaseRate: 0 }, 1050, 1050],
  ['without errors of binary fractions', { minIncreaseRate: 0.07 }, 1070, 1500],
  ['from nothing', { topBidValue: 0, minIncreaseValue: 5 }, 5, 5],
])('takes a higher bid %s', (_, changes, minPlus, maxPlus) => {
  expect(calculateInterval(item({ state: bidding, ...changes }), after(60))).toEqual({ minPlus, maxPlus });
});
it('refuses bids outside the range, but the first one may be high', () => {
  const invalid = (state: AuctionItemState, bid: number) => bidValueInvalid(item({ state }), bid, after(60));
  expect([999, 1000, 9000].map(bid => invalid(waitBid, bid))).toEqual([true, false, false]);
  // NaN fails every comparison, so the rule has to ask whether a bid is inside the range and
  // negate that.
  expect([1049, 1050, 1500, 1501, NaN].map(bid => invalid(bidding, bid))).toEqual([true, false, false, true, true]);
});

it('sells a lot whose record leaves out what it hasn’t got: a deposit, a falling price, and rates', () => {
  const none = undefined;
  const lot = item({ depositValue: none, reduceValue: none, minIncreaseRate: none, maxIncreaseRate: none });
  expect(calculateInterval(lot, after(900))).toEqual({ minPlus: 1000, maxPlus: 1000 });
  lot.state = bidding;
  expect(calculateInterval(lot, after(900))).toEqual({ minPlus: 1001, maxPlus: 1001 });
  expect(restOf(lot)).toBe(1000);
});

it('takes the newest bid over, and no late answer', () => {
  const lot = item();
  const bid = (value: number, id: number) => ({ value, createTimeMS: after(value), bidder: { id, phone: '1' } });
  mergeBids(lot, [bid(1100, 7), bid(1000, 6)]);
  expect(lot).toMatchObject({ state: bidding, topBidValue: 1100, topBidderId: 7, topBidder: { id: 7 } });
  mergeBids(lot, [bid(1000, 6)]);
  mergeBids(lot, []);
  expect(lot.topBidderId).toBe(7);
});
it('takes over what the server says, but no record from before the last bid', () => {
  const lot = item({ state: bidding, topBidValue: 1100 });
  mergeItem(lot, item({ state: bidding, topBidValue: 1050 }));
  // A higher bid doesn't help a record whose state is behind.
  mergeItem(lot, item({ topBidValue: 1200 }));
  expect(lot).toMatchObject({ state: bidding, topBidValue: 1100 });
  mergeItem(lot, item({ state: AuctionItemState.waitPay, topBidValue: 1100 }));
  expect(lot.state).toBe(AuctionItemState.waitPay);
});
