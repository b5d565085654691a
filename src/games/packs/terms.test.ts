/*
 * Checks the rules for packs against a fixed present: which times are shown, how conditions read,
 * and what a pack offers.
 */
import type { GamePackPool } from '../../core/api/game';
import { TokenType } from '../../core/enums/token-type';
import { claimOf, conditionsOf, isShowTime } from './terms';

/**
 * No leap day falls in the year after this moment, so the limit lies exactly 365 days ahead: 364
 * days still show, 365 don't.
 */
const nowS = Date.UTC(2026, 11, 23, 4) / 1000;
const dayS = 86_400;

it.each([
  [0, false, false],
  [-dayS, false, true],
  [dayS, true, true],
  [364 * dayS, true, true],
  [365 * dayS, false, false],
])('%s seconds from now: a start shows %s, an end %s', (fromNow, start, end) => {
  // For 0 this passes 0 itself, which stands for no time, and not the present.
  const time = fromNow && nowS + fromNow;
  expect([isShowTime(time, nowS), isShowTime(time, nowS, true)]).toEqual([start, end]);
});

const pack: GamePackPool = { id: 1, name: '新手包', content: '', packsNum: 5 };
it.each([
  [{}, '无'],
  [{ gameTimeMS: 1_800_000 }, '玩游戏时长达到0.50小时'],
  [
    { gameTimeMS: 7_200_000, rechargeNum: 30, recharge_type: TokenType.QXS },
    '游戏中充值金额达到30QXS;玩游戏时长达到2.00小时',
  ],
])('%o: %s', (terms, words) => expect(conditionsOf({ ...pack, ...terms })).toBe(words));

// A code wins over a pack that is sold out and over, and a start still ahead doesn't keep a pack
// from being claimed.
it.each([
  [{}, 'claim'],
  [{ startTimeS: nowS + dayS }, 'claim'],
  [{ endTimeS: nowS - 1 }, undefined],
  [{ packsNum: 0 }, 'gone'],
  [{ packsNum: 0, endTimeS: nowS - 1, key: 'A' }, 'copy'],
  [{ costCityGameResStr: '2,500' }, undefined],
])('%o offers to %s', (terms, claim) => expect(claimOf({ ...pack, ...terms }, nowS)).toBe(claim));
