import { SrcQualityType, type WarehouseCell } from '../../data';
import { isDrawn, sortCells } from './cell-order';

const cell = (resId: number, remainNum: number, size: number) =>
  ({ resId, remainNum, size, resName: '', icon: '', grade: 0 }) as WarehouseCell;
const blank = (): WarehouseCell => ({ grade: SrcQualityType.blank });

it.each([
  ['amount', 1, [9, 7, 8]],
  ['volume held', 2, [8, 9, 7]],
  ['resource', 3, [7, 8, 9]],
])('sorts by %s with the blank cells at the end', (_, choice, ids) => {
  const cells = [blank(), cell(7, 5, 1), cell(9, 20, 0.5), blank(), cell(8, 2, 10)];
  sortCells(cells, choice);
  expect(cells.map(({ resId }) => resId)).toEqual([...ids, undefined, undefined]);
});

it('keeps equal ones in their order', () => {
  const cells = [cell(9, 5, 1), cell(7, 5, 1), blank(), cell(8, 5, 1)];
  sortCells(cells, 1);
  expect(cells.map(({ resId }) => resId)).toEqual([9, 7, 8, undefined]);
});

it.each([
  [cell(1, 5, 1), false, false],
  [cell(2, 5, 1), true, false],
  [cell(3, 5, 1), true, true],
  [cell(9, 0, 1), false, false],
  [blank(), true, true],
])('draws %o for a player %s, for a company %s', (it, forPlayer, forCompany) => {
  expect([isDrawn(it, false), isDrawn(it, true)]).toEqual([forPlayer, forCompany]);
});
