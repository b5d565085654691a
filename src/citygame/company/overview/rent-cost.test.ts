/*
 * Pins how typed days become whole days, and how a day's rent is multiplied by them.
 */
import type { CostRow } from '../../data';
import { daysOf, rentFor } from './rent-cost';

it.each([
  [2.5, 2],
  ['0.5', 1],
  [7, 7],
  [0, undefined],
  [-3, undefined],
  ['', undefined],
  [null, undefined],
])('%o in the field are %o days', (typed, days) => expect(daysOf(typed)).toBe(days));

it('costs exactly so many times the rent of a day', () => {
  // Plain floating point makes 0.1 * 3 into 0.30000000000000004, so 0.3 passes only with decimal
  // arithmetic.
  const day = [1, 9208].map(resId => ({ resId, id: resId, cost: 0.1, my: 1 }) as CostRow);
  expect(rentFor(day, 3)).toMatchObject([
    { resId: 1, cost: 0.3 },
    { resId: 9208, cost: 0.3 },
  ]);
});
