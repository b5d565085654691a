/*
 * Checks that `inOrder` compares ids as text and skips 9, which has no record.
 */
import { inOrder } from './records';

it.each([
  ['numbers', [7, 9, 3]],
  ['texts', ['7', '9', '3'] as never],
])('lays records in the order of their ids, which are %s, without those that are gone', (_, ids) =>
  expect(inOrder([{ id: 3 }, null, { id: 7 }], ids)).toEqual([{ id: 7 }, { id: 3 }]),
);
