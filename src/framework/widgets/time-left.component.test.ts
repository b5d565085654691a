/*
 * Checks how a time left is rounded and written.
 */
import { timeText } from './time-left.component';

// 41 020 ms are 410.2 tenths, rounded up to 411; less than nothing is held at 0.
it.each([
  [500, '0:0:0.5'],
  [600_000, '0:10:0.0'],
  [41_020, '0:0:41.1'],
  [90_061_000, '1天 1:1:1.0'],
  [-3, '0:0:0.0'],
])('writes %d ms as %s', (ms, text) => {
  expect(timeText(ms)).toBe(text);
});
