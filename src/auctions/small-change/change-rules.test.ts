/*
 * Checks the rules behind a small-change bid and the wheel's geometry against hand-worked figures,
 * without server or page. The cases share one lot that runs for 24 hours from noon and override
 * just the fields that matter to them. The last test joins the angle at which a sector rests to
 * the spin that has to reach it.
 */
import { expect, it } from 'vitest';
import type { AuctionItem } from '../../core/api/market';
import { AuctionItemState } from '../../core/enums';
import { offerOf, percentOf, phaseOf, refusalText } from './change-rules';
import { LuckyDrawData, prizeText, sectorOf } from './prizes';
import { restOn, spinTo, within } from './wheel/motion';

const noon = Date.UTC(2026, 5, 1, 4); // in China
const item = (changes: Partial<AuctionItem> = {}) =>
  ({
    state: AuctionItemState.bidding,
    startTimeS: noon / 1000,
    endTimeS: noon / 1000 + 86_400,
    topBidValue: 1040,
    minIncreaseValue: 10,
    ...changes,
  }) as AuctionItem;

// The hours count from noon, so 10 is 22:00, 17.9 is 05:54 and 18 is 06:00: a pause across
// midnight takes in its first hour and is over when its last one strikes. Equal hours, as 8 and 8,
// mean no pause.
it.each<[string, Partial<AuctionItem>, hours: number]>([
  ['coming', {}, -1],
  ['running', { pauseStartHour: 8, pauseEndHour: 8 }, 1],
  ['paused', { pauseStartHour: 22, pauseEndHour: 6 }, 10],
  ['paused', { pauseStartHour: 22, pauseEndHour: 6 }, 17.9],
  ['running', { pauseStartHour: 22, pauseEndHour: 6 }, 18],
  ['ending', {}, 24],
  ['over', { state: AuctionItemState.fail }, 1],
])('is %s with %j after %d hours', (phase, changes, hours) => {
  expect(phaseOf(item(changes), noon + hours * 3_600_000)).toBe(phase);
});

// The gap to the limit counts as at least 1: 1043 - 1040 = 3 gives 33.3333, while 900 lies 140
// below the top bid and still gives 100.
it.each([
  [1050, 10],
  [1043, 33.3333],
  [1040, 100],
  [900, 100],
])('the chance below a limit of %d is %d %%', (maxTopBidValue, percent) => {
  expect(percentOf(item({ maxTopBidValue }))).toBe(percent);
});
it('takes off a raise what the player has bid already', () => {
  const mine = { bidValue: 1030 } as never;
  expect(offerOf(item(), mine, false)).toEqual({ full: false, price: 1050, cost: 20 });
  expect(offerOf(item(), mine, true)?.cost).toBe(1050);
  expect(offerOf({ ...item(), minIncreaseValue: undefined as never }, mine, true)).toBeUndefined();
});
it('takes the first bid on a lot whose record has no top one yet', () => {
  const untouched = item({ state: AuctionItemState.waitBid, topBidValue: undefined });
  expect(offerOf(untouched, { bidValue: 0 } as never, true)).toEqual({ full: true, price: 10, cost: 10 });
});
it('tells a low balance from spent chances', () => {
  expect(['出价机会不足', 'HZM余额不足', '不能重复出价'].map(refusalText)).toEqual([
    '剩余机会不足',
    'HZM余额不足',
    '不能连续出价',
  ]);
});

it('finds a sector and words for every prize', () => {
  // With a chance of 0.5 more time falls on 5min2, as 4 * 0.5 = 2. A share of 30 has no sector and
  // goes to 20, which is ten away, not to 50, which is twenty away.
  const ids = [0, 5, 30, 100].map(jackpotRatio => sectorOf({ isEnded: false, jackpotRatio }, 0.5));
  expect(ids).toEqual(['5min2', '5', '20', '100']);
  expect(prizeText({ isEnded: false, jackpotRatio: 30 })).toBe('拿走奖池30%的奖金！');
  for (const id of [...ids, sectorOf({ isEnded: true, jackpotRatio: 0 })])
    expect(LuckyDrawData.some(prize => prize.id === id)).toBe(true);
});

it('stops inside the chosen sector, from wherever the wheel is, without a jump in its speed', () => {
  for (let index = 0; index < 10; index++)
    for (const [from, chance] of [
      [0, 0],
      [200, 1],
      [359, 0.5],
    ]) {
      const { brakeAt, end, fastMS, brakeMS } = spinTo(restOn(index, 10, chance), from, 1, 0.3, 1500);
      // Turning clockwise brings the sectors to the pointer in reverse, hence the minus. Each is
      // 36 degrees wide, and about 5 at either edge stay free.
      const into = within(-end) - index * 36;
      expect(into).toBeGreaterThanOrEqual(4.999);
      expect(into).toBeLessThanOrEqual(31.001);
      expect(brakeAt).toBeGreaterThanOrEqual(360);
      expect(end).toBeLessThan(360 * 2 + 150);
      expect(brakeAt - from).toBeCloseTo(fastMS * 0.3);
      // Braking has to average a third of the fast speed, 0.1 degrees a millisecond: a curve that
      // starts three times as steep as its average then takes over at exactly 0.3.
      expect((end - brakeAt) / brakeMS).toBeCloseTo(0.3 / 3);
    }
});
