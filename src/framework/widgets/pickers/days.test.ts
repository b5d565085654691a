/*
 * Checks the columns and the correction of days, with a week across the turn of a year and a range
 * of more than a century.
 */
import { columnsOf, dayWithin } from './days';

const week = { min: '2025-12-28', max: '2026-01-03' };
const lives = { min: '1900-01-01', max: '2026-07-03' };

// A number stands for the length of a column, a list for its texts: 1900 to 2026 makes 127 years.
it.each([
  ['2025-12-30', week, ['2025', '2026'], ['12'], ['28', '29', '30', '31']],
  ['2026-01-01', week, ['2025', '2026'], ['01'], ['01', '02', '03']],
  ['2024-02-10', { min: '2024-01-31', max: '2024-12-01' }, ['2024'], 12, 29],
  ['2026-07-01', lives, 127, 7, 3],
] as const)('offers around %s in %o only days of the range', (day, range, ...expected) => {
  const columns = columnsOf(day, range);
  expect(columns.map((column, i) => (typeof expected[i] === 'number' ? column.length : column))).toEqual(expected);
});

// 2026-12-30 lies after the week and becomes its last day; 2023-02-31 lies within the range, but
// that month ends on 28.
it.each([
  [['2025', '01', '31'], week, '2025-12-28'],
  [['2026', '12', '30'], week, '2026-01-03'],
  [['2023', '02', '31'], lives, '2023-02-28'],
  [['2023', '03', '31'], lives, '2023-03-31'],
])('takes %j in %o for %s', (chosen, range, day) => expect(dayWithin(chosen, range)).toBe(day));
