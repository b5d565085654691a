/*
 * Checks the limits of a typed amount and the price at their edges.
 */
import { decimal } from '../../core/util/decimals';
import { priceOf, withinLimits } from './recharge-amount';

it.each([
  [0, 100],
  [12800, 12800],
  [30001, 30000],
])('%s typed becomes %s', (typed, amount) => expect(withinLimits(typed)).toBe(amount));

// 12345 × 0.01 gives 123.45; a missing or zero rate, or no amount, gives no price.
it.each([
  [100, 0.01, '1.00'],
  [12345, 0.01, '123.45'],
  [100, undefined, undefined],
  [100, 0, undefined],
  [0, 0.01, undefined],
])('%s at a rate of %s costs %s', (amount, rate, price) =>
  expect(priceOf(amount, rate === undefined ? undefined : decimal(rate))).toBe(price),
);
