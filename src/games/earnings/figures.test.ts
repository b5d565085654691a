import type { GameLevelConfig } from '../../core/api/game';
import { energyShare, expectedQxt, levelTarget, remainingTime } from './figures';

it.each([
  [150, 10_000, 80, '1.5%', 1.2],
  [29, 10_000, 0, '0.29%', 0], // divided first it is 0.28
  [250, 10_000, 5000, '2.5%', 125],
  [0, 10_000, 80, '0', 0],
  [150, 0, 80, '0', 0],
  [undefined, undefined, 80, '0', 0],
])('%s of %s energy, %s QXT: %s, %s', (energyInfo, GameTotalEnergy, qxt, share, expected) => {
  expect(energyShare({ energyInfo, GameTotalEnergy })).toBe(share);
  expect(expectedQxt({ energyInfo, GameTotalEnergy }, qxt)).toBe(expected);
});

it.each([
  [5_400_000, '1小时30分'],
  [86_400_000, '无限'],
  [undefined, '无限'],
])('with %s ms left: %s', (ms, text) => expect(remainingTime(ms)).toBe(text));

it('measures levels beyond the table by its last row', () => {
  const levels = [10, 40].map(qxt => ({ qxtWei: qxt * 1e6 })) as GameLevelConfig[];
  expect([1, 2, 3].map(level => levelTarget(levels, level))).toEqual([10, 40, 40]);
  expect(levelTarget([], 1)).toBeUndefined();
});
