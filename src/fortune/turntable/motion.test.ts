/*
 * Checks the wheel's arithmetic without a browser: where a turn ends, and when the slice edges
 * knock the tip.
 */
import { expect, it } from 'vitest';
import { passings, tipFrames, turnTo, wheelFrames } from './motion';

// Five of eight slices on, prize 3 lies at 225 degrees: from 100 the wheel goes 1440 + 125, from
// -14 it goes 1440 + 239, and both end at 1665.
it.each([
  [0, 8, 0, 1440],
  [3, 8, 0, 1440 + 225],
  [3, 8, 100, 1440 + 225],
  [3, 8, -14, 1440 + 225],
  [5, 6, 3659.9, 1440 + 60],
  [1, 3, 240, 1440 + 240],
])('brings prize %i of %i to the top, from %d degrees on', (index, count, now, end) => {
  const turn = turnTo(index, count, now);
  expect(turn.to).toBeCloseTo(end);
  expect(turn.to - turn.from).toBeGreaterThanOrEqual(1440);
  expect(wheelFrames(turn).at(-1)).toEqual({ rotate: `${turn.to}deg` });
});

it('ticks once for every edge that passes, faster at first, in an order that the browser takes', () => {
  const turn = turnTo(3, 8, -14);
  const moments = passings(turn);
  expect(moments).toHaveLength(Math.round((turn.to - turn.from) / 45));
  const gaps = moments.slice(1).map((moment, i) => moment - moments[i]);
  expect(gaps.at(-1)).toBeGreaterThan(5 * Math.min(...gaps));
  // The first and last frames carry no offset and drop out here; the browser puts them at 0 and 1,
  // so the knocks must lie strictly between.
  const offsets = tipFrames(turn).flatMap(({ offset }) => (typeof offset === 'number' ? [offset] : []));
  expect(offsets).toEqual([...offsets].sort((a, b) => a - b));
  expect(offsets[0]).toBeGreaterThan(0);
  expect(offsets.at(-1)).toBeLessThan(1);
});
