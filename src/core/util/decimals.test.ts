import { decimal, worthOf } from './decimals';

it.each([
  [3, 0.05, 0.15],
  [7, 0.123456, 0.8641],
  [30, undefined, NaN],
])('%s at %s: %s', (amount, rate, worth) => expect(worthOf(amount, decimal(rate))).toBe(worth));

it('gives no amount, and no error, for what is reckoned with a figure that a record lacks', () => {
  const { rate } = {} as { rate: number };
  expect(decimal(5).times(rate).plus(1).toFixed(2)).toBe('--');
  expect(decimal(5).gt(rate)).toBe(false);
  expect(decimal(5).times(decimal('0.2')).toFixed()).toBe('1');
});
