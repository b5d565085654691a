/*
 * Pins how amounts are calculated, written and checked, with the decimal functions and the plain
 * number functions side by side. The tables feed the same odd values to several functions, so that
 * a missing value ends as NaN or "--" and doesn't turn into a zero.
 */
import { decimal, getEtherStringForShow, safeAdd, safeDiv, safeMul, safeSub } from './decimals';
import {
  decimalDigit,
  fillZero,
  isPositiveNumber,
  numberToComputeString,
  overDecimal,
  textOf,
  toFixed,
} from './numbers';

it('calculates with exact decimals', () => {
  expect([safeAdd(0.1, 0.2), safeSub(0.3, 0.1), safeMul(1.1, 3), safeDiv(0.3, 0.1)]).toEqual([0.3, 0.2, 3.3, 3]);
  expect(safeDiv(2, 3)).toBe(2 / 3);
  expect(safeMul(123456789.123456789, 1)).toBe(123456789.123456789); // more digits than the library likes
  expect(getEtherStringForShow('1500000000000000000')).toBe('1.5 ether');
});

// `Number` would make 0 of the empty text, the space and null, and a missing price would look like
// a free one.
it.each([[''], [' '], [null], [undefined], ['abc'], [NaN]])('takes %j for no number, and shows none', nothing => {
  for (const calculate of [safeAdd, safeSub, safeMul, safeDiv])
    expect([calculate(nothing, 1), calculate(1, nothing)]).toEqual([NaN, NaN]);
  const missing = nothing as number; // as a record without the field has it
  expect(toFixed(missing, 2)).toBeNaN();
  expect([textOf(nothing), fillZero(missing, 2), numberToComputeString(missing)]).toEqual(['--', '--', '--']);
  expect([getEtherStringForShow(missing), decimal(nothing).toFixed(2)]).toEqual(['-- ether', '--']);
});

it.each([
  [1000, '1,000'],
  [123, '123'],
  [-123456, '-123,456'],
  [1000000.5, '1,000,000.5'],
  [1234.56789, '1,234.56789'],
  [1e-7, '0.0000001'],
  [NaN, '--'],
])('writes %d as %s', (x, text) => {
  // The comma pattern needs a place inside a run of digits, so -123456 gets none after its minus
  // sign. The fraction is split off first, which keeps 56789 whole.
  expect(numberToComputeString(x)).toBe(text);
});

it.each([
  [5, 2, '5.00', 0],
  [1.234, 2, '1.234', 3],
  [0.5, 1, '0.5', 1],
  [1.5e-7, 2, '0.00000015', 8],
  [7, 0, '7', 0],
])('fills %d up to %i decimals: %s', (x, decimals, text, own) => {
  // 1.5e-7 is first written out as 0.00000015, and its eight decimals exceed the two asked for, so
  // nothing is added. With 0 decimals, 7 gets no point either.
  expect(fillZero(x, decimals)).toBe(text);
  expect(decimalDigit(x)).toBe(own);
});

it('sees amounts with more decimals than allowed', () => {
  expect(overDecimal(1.234, 2)).toBe(true);
  expect(overDecimal(1.2, 2)).toBe(false);
  expect(toFixed(1.005, 2)).toBe(1); // the double lies below 1.005
});

it.each([
  [0, false, false],
  ['', false, false],
  [null, false, false],
  ['-1', false, false],
  ['abc', false, false],
  ['1.5', true, false],
  ['0', false, true],
  [1.5, false, true],
  ['3', true, true],
])('takes %j for an amount (whole numbers only: %s): %s', (value, integerOnly, yes) => {
  // "abc" becomes NaN, which fails the comparison with 0.
  expect(isPositiveNumber(value, integerOnly)).toBe(yes);
});
