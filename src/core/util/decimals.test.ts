import { decimal, worthOf } from './decimals';

it.each([
  [3, 0.05, 0.15],
  [7, 0.123456, 0.8641],
  [30, undefined, NaN],
])('%s at %s: %s', (amount, rate, worth) => expect(worthOf(amount, decimal(rate))).toBe(worth));
