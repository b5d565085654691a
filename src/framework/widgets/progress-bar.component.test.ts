/*
 * Checks rounding, limits and input that is missing or no number.
 */
import { proportion } from './progress-bar.component';

// 50 / 0 is Infinity and is cut to 100, while 0 / 0 is NaN and counts as 0.
it.each([
  [30, 40, '75%'],
  ['1', '200', '1%'],
  [1, 300, '0%'],
  [150, 100, '100%'],
  [50, 0, '100%'],
  [0, 0, '0%'],
  [undefined, 40, '0%'],
  ['?', 40, '0%'],
])('fills the bar of %s / %s to %s', (amount, total, width) => expect(proportion(amount, total)).toBe(width));
