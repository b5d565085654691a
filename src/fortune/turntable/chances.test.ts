/*
 * Checks how many spins a player has, free and in all, around midnight in China and at the edges
 * of the activity. All times are built from one fixed midnight and handed in as `nowS`, so the
 * real clock plays no part.
 */
import { expect, it } from 'vitest';
import type { LuckyTurntableUser } from '../../core/api/activity';
import { type Activity, getFreeCount, getRemainCount, isActivityRunning } from './chances';

const dayS = 86_400;
/**
 * 1,800,000,000 is cut to midnight UTC, 1,799,971,200, and moved back 8 hours to 1,799,942,400.
 */
const midnightS = 1_800_000_000 - (1_800_000_000 % dayS) - 8 * 3600; // in China
const nowS = midnightS + 60;
const turntable = {
  costQXTWei: 10_000_000,
  playCountTotal: 10,
  playCountEveryday: 3,
  bgColor: '',
  bgImage: '',
  rule: '',
};

/**
 * Each flag is off only when the other one is named alone, so "both" sets the two.
 */
function player(user: Partial<LuckyTurntableUser>, free: 'freeOnce' | 'freeOnceEveryday' | 'both'): Activity {
  return {
    activity: { startTimeS: nowS - dayS, endTimeS: nowS + dayS },
    turntable: { ...turntable, freeOnce: free !== 'freeOnceEveryday', freeOnceEveryday: free !== 'freeOnce' },
    user: {
      lastPlayTimeS: 0,
      playCountTotal: 0,
      playCountLastDay: 0,
      extraFreeCount: 0,
      extraFreeCountUsed: 0,
      ...user,
    },
  };
}
/**
 * Only 61 seconds before `nowS`, yet on the day before: its 3 spins don't reduce today's.
 */
const yesterday = { lastPlayTimeS: midnightS - 1, playCountTotal: 3, playCountLastDay: 3 };
/**
 * Midnight itself already belongs to the new day.
 */
const today = { lastPlayTimeS: midnightS, playCountTotal: 4, playCountLastDay: 1 };

it.each([
  ['a newcomer', player({}, 'both'), 1, 3],
  ['a newcomer of whom nothing is counted', { ...player({}, 'both'), user: {} as LuckyTurntableUser }, 1, 3],
  ['yesterday’s player', player(yesterday, 'freeOnceEveryday'), 1, 3],
  ['yesterday’s player, free only once', player(yesterday, 'freeOnce'), 0, 3],
  ['today’s player', player(today, 'both'), 0, 2],
  ['today’s player with a present', player({ ...today, extraFreeCount: 2, extraFreeCountUsed: 1 }, 'both'), 1, 2],
  ['who has nearly used up all', player({ ...yesterday, playCountTotal: 9 }, 'both'), 1, 1],
  ['who had more than is allowed', player({ ...yesterday, playCountTotal: 12 }, 'both'), 1, 0],
  ['a guest', { ...player({}, 'both'), user: undefined }, 0, 0],
])('%s: free and remaining spins', (_, it, free, remain) => {
  // With a present, today's player has 0 + 2 - 1 = 1 free spin and min(10 - 4, 3 - 1) = 2 left.
  // After 12 of 10 spins the rest would be -2 and is raised to 0.
  expect([getFreeCount(it, nowS), getRemainCount(it, nowS)]).toEqual([free, remain]);
});

it('runs from its first day to its last, with a few seconds to spare', () => {
  const it = player({}, 'both');
  const { startTimeS, endTimeS } = it.activity!;
  // The margin of 5 seconds is itself outside: 4 seconds early counts as running, 5 don't.
  const moments = [startTimeS - 5, startTimeS - 4, endTimeS + 4, endTimeS + 5];
  expect(moments.map(moment => isActivityRunning(it, moment))).toEqual([false, true, true, false]);
  expect(getFreeCount(it, endTimeS + 5)).toBe(0);
});
