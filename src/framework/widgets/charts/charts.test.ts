/*
 * Pins the units, the cutting of decimals and the order of days in the chart labels.
 */
import { chineseLabel, costLabel, dayLabels, formatNumber, shortLabel } from './axis-labels';

// A negative value is below all limits and gets no unit: chineseLabel takes the sign off -1500,
// formats 1500 and puts the sign back.
it.each([
  [0.005, '0.005', '0.005'],
  [999, '999', '999'],
  [1500, '1.5K', '1500'],
  [1234.5, '1.2345K', '1,234.50'],
  [15_000, '15K', '1.5万'],
  [2_500_000, '2.5M', '250万'],
  [20_000_000, '20M', '2千万'],
  [3_000_000_000, '3G', '300千万'],
  [-1500, '-1500', '-1,500.00'],
])('labels %s', (value, short, chinese) => {
  expect(shortLabel(value)).toBe(short);
  expect(chineseLabel(value)).toBe(chinese);
});

it.each([
  [999, '999'],
  [25_000, '25K'],
  [9_999_000, '9999K'],
  [30_000_000, '3千万'],
])('labels the cost %s', (value, label) => expect(costLabel(value)).toBe(label));

it.each([
  ['0.125', '0.12'],
  ['1234567.891', '1,234,567.89'],
  ['.5', '0.50'],
])('writes %s as %s', (text, written) => expect(formatNumber(text)).toBe(written));

it('names the day in China before each time, the oldest first; "--" for a record without one', () => {
  // A day less turns May 3, 2, 1 into 05-02, 05-01, 04-30; reversing moves NaN from the front to
  // the end.
  const times = [3, 2, 1].map(day => Date.parse(`2024-05-0${day}T00:00+08:00`));
  expect(dayLabels([NaN, ...times])).toEqual(['04-30', '05-01', '05-02', '--']);
});
