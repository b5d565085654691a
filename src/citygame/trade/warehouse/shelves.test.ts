/*
 * Checks how toShelves sorts goods by whether they can be worn or used, copies the state of worn
 * equipment onto them and fills up the shelf.
 */
import type { ResourceRow } from '../../data';
import { toShelves } from './shelves';

const row = (resId: number, more = {}): ResourceRow => ({
  resId,
  resName: '',
  icon: '',
  grade: 0,
  remainNum: 1,
  ...more,
});

it('keeps clothes and props apart, and knows what is worn', () => {
  const res = [
    row(2),
    row(9102),
    row(9504, { canEquip: true }),
    row(9601, { canUse: true }),
    row(7, { canUse: true, canEquip: true }),
  ];
  const { others, equips, props } = toShelves(res, [{ resId: 9504, num: 1, part: 6, influence: 8, isWear: true }]);
  // Blank cells have no resId, so flatMap drops them and only real goods are compared.
  const ids = [others, equips, props].map(cells => cells.flatMap(({ resId }) => resId ?? []));
  expect(ids).toEqual([
    [2, 9102],
    [9504, 7],
    [9601, 7],
  ]);
  expect(equips[0]).toMatchObject({ isWear: true, part: 6 });
  // Two goods lie here, so the other 28 cells are blanks.
  expect(others).toHaveLength(30);
});
