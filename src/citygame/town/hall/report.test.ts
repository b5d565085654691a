/*
 * Pins down how figuresOf formats numbers, when it attaches a change, and what it gives without a
 * report.
 */
import { figuresOf } from './report';

it('shows figures in groups, and changes only where there is something to compare with', () => {
  const report = { onJobRobotNum: 1234567.5, companyNum: 999, tradeGDP: 1000, tax: 0 };
  const compare = { onJobRobotNumRise: 0, companyNumRise: -1200 };
  expect(figuresOf({ ...report, isCompare: true, compare }).map(({ value, change }) => [value, change])).toEqual([
    ['1,234,567.5', { rise: true, value: '0' }],
    ['999', { rise: false, value: '1,200' }],
    ['1,000', undefined],
    ['0', undefined],
  ]);
  // The same changes are supplied, but isCompare is false, so none of them may show.
  expect(figuresOf({ ...report, isCompare: false, compare }).some(({ change }) => change)).toBe(false);
  expect(figuresOf().map(({ value }) => value)).toEqual(['--', '--', '--', '--']);
});
