/*
 * Runs compareArrayMissing over a table: repeats count once, 2 equals '2', and the pairs 1, 23 and
 * 12, 3 stay distinct though both join to "123".
 */
import { compareArrayMissing } from './lists';

it.each([
  [[1, 2, 2, 3, 3], [2], undefined, [1, 3]],
  [[1, 2], ['2'], undefined, [1]],
  [[{ resId: 1 }, { resId: 2 }], [{ resId: 2 }, { resId: 9 }], ['resId'], [{ resId: 1 }]],
  [
    [
      { a: 1, b: 23 },
      { a: 12, b: 3 },
    ],
    [],
    ['a', 'b'],
    [
      { a: 1, b: 23 },
      { a: 12, b: 3 },
    ],
  ],
  [[], [1], undefined, []],
])('what %j has and %j lacks', (list, others, keys, missing) => {
  expect(compareArrayMissing<unknown>(list, others, keys)).toEqual(missing);
});
