/*
 * Checks how rewards per distance become rows and how days become chart data, with fixed inputs
 * and a fixed clock.
 */
import { safeAdd } from '../core/util/decimals';
import { DAYS, tenDays } from './charts/ten-days';
import { levelRows, rowsTotal } from './levels';

it('shows a row for each distance that pays, and teases only with one that exists and brought nothing', () => {
  // Level 3 lies beyond `open` but brought something, so it gets its own row and no teaser is
  // added.
  const day = { 1: 1.23456, 3: 2 };
  expect(levelRows(day, { open: 2, all: 8 }, true)).toEqual([
    { level: 1, value: 1.2346 },
    { level: 2, value: 0 },
    { level: 3, value: 2 },
  ]);
  expect(levelRows({}, { open: 1, all: 8 }, true)).toEqual([{ level: 1, value: 0 }, { level: 2 }]);
  expect(levelRows({}, { open: 8, all: 8 }, true)).toHaveLength(8);
  expect(rowsTotal(levelRows({ 1: 0.1, 2: 0.2 }, { open: 2, all: 2 }))).toBe(0.3);
});

it('keeps today at the right end of a chart when the server has fewer days', () => {
  // In UTC this is still 4 March, so the expected 03-05 fails if days are cut there.
  const { dates, totals, levels } = tenDays([{ 1: 3 }, { 2: 0.1, 1: 0.2 }], 2, Date.parse('2026-03-05T00:30+08:00'));
  expect([dates[0], dates[9]]).toEqual(['02-24', '03-05']);
  expect(totals.slice(-3)).toEqual([0, safeAdd(0.1, 0.2), 3]);
  expect(levels.map(line => line.length)).toEqual([DAYS, DAYS]);
  expect(levels[1].slice(-2)).toEqual([0.1, 0]);
});
