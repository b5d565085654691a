/*
 * Checks the easing and rounding of the count at its ends and halfway.
 */
import { between } from './count';

// Halfway in time is 1 - 0.5³ = 0.875 of the way: 0.5 + 2.5 × 0.875 = 2.6875, shown with one
// decimal as 2.7.
it.each([
  [100, 200, 0, 100],
  [100, 200, 1, 200],
  [0.5, 3, 0.5, 2.7],
  [1, 2, 0.5, 2],
])('counts from %s to %s: %s of the time shows %s', (from, to, share, shown) =>
  expect(between(from, to, share)).toBe(shown),
);
