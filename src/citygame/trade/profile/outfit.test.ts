/*
 * Checks the set of ids that is sent after a change, and the order of rows and pictures. Suit and
 * robe share place 6, and only the suit is worn.
 */
import type { EquipRow } from '../../data';
import { figure, forPlace, wornWith } from './outfit';

const row = (resId: number, part: number, isWear: boolean, grade = 1) => ({ resId, part, isWear, grade }) as EquipRow;
const suit = row(1, 6, true, 2);
const robe = row(2, 6, false, 3);
const hat = row(3, 1, true);
const car = row(4, 10, true);
const all = [robe, suit, hat, car];

it.each([
  ['puts on in the place of what is worn there', robe, '3,4,2'],
  ['takes off', suit, '3,4'],
])('%s', (_, changed, expected) => {
  expect(wornWith(all, changed)).toBe(expected);
});

it('sends nothing at all for who wears nothing any more', () => {
  expect(wornWith([hat], hat)).toBe('');
});

it('shows what is worn first, and on the figure from the skin outwards', () => {
  expect(forPlace(all, 6)).toEqual([suit, robe]);
  // The robe isn't worn and the car has no layer, so neither gives a picture; the hat is passed
  // twice but drawn once.
  const names = figure([hat, ...all], 2).map(path => path.split('/').at(-1));
  expect(names).toEqual(['woman.webp', 'woman-6-2.webp', 'woman-1.webp']);
});
