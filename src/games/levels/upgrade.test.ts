/*
 * Checks what the next level brings and costs, on a made-up table of three rows whose figures grow
 * with the level, so that a wrong row shows in the numbers.
 */
import type { GameLevelConfig } from '../../core/api/game';
import { upgradeOf } from './upgrade';

const levels = [1, 2, 3].map((level): GameLevelConfig => ({
  level,
  qxtWei: level * 10e6,
  value: level * 100,
  enshrinesSpeedM: level,
  miningSpeedM: level + 4,
  energyMax: level * 200,
}));

// At level 2, 5e6 of the 20e6 is reached, so three quarters of 200 remain: 150.
it.each([
  [undefined, 0, [1, 2, 2, 6, 400, 100]], // priced by the level that ends, with the figures of the one that begins
  [2, 5e6, [2, 3, 3, 7, 600, 150]],
  [3, 15e6, [3, 4, 3, 7, 600, 150]],
  [3, 31e6, [3, 4, 3, 7, 600, -10]],
])('after level %s with %s of experience: %j', (level, experience, upgrade) =>
  expect(Object.values(upgradeOf({ level, experience }, levels)!)).toEqual(upgrade),
);
it('has no offer without a table or a price', () => {
  expect(upgradeOf({ level: 1 }, [])).toBeUndefined();
  // The next row is complete, yet the missing value alone cancels the offer.
  const gap = { ...levels[0], value: undefined } as never;
  expect(upgradeOf({ level: 1 }, [gap, levels[1]])).toBeUndefined();
});
