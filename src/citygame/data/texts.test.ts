/*
 * Pins the countdown at the borders between units, with the present passed in as 1,000,000 so that
 * no real clock matters.
 */
import { computedCutDown } from './texts';

it.each([
  [90_061, '1天1小时', '1天1小时'],
  [86_400, '1天', '1天'],
  [3660, '1小时1分钟', '1小时1分钟'],
  [3600, '1小时', '1小时'],
  [125, '2分钟', '2分钟5秒'],
  [120, '2分钟', '2分钟'],
  [59, '少于1分钟', '59秒'],
  [0, '--', '--'],
  [-5, '--', '--'],
])('%d seconds left', (left, text, withSeconds) => {
  expect(computedCutDown(1_000_000 + left, false, 1_000_000)).toBe(text);
  expect(computedCutDown(1_000_000 + left, true, 1_000_000)).toBe(withSeconds);
});

it('shows no time where no end is set', () => {
  // No clock is passed here: without an end the server's time isn't asked for.
  expect(computedCutDown(0)).toBe('--');
  expect(computedCutDown(undefined, true)).toBe('--');
});
