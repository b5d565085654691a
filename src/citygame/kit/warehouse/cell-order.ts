import { SpecialResType, type WarehouseCell } from '../../data';

/** The choices of the sort control, in its order. */
export const sortChoices = [
  { index: 1, label: '数量' },
  { index: 2, label: '体积' },
  { index: 3, label: '默认' },
];

const sortKeys: Record<number, (cell: WarehouseCell & { size?: number }) => number> = {
  1: ({ remainNum = 0 }) => -remainNum,
  2: ({ remainNum = 0, size = 0 }) => -remainNum * size,
  3: ({ resId = 0 }) => resId,
};

/** Sorts the list itself; blank cells stay at its end, and equal ones in their order. */
export function sortCells(cells: WarehouseCell[], choice: number) {
  const key = (cell: WarehouseCell) => (cell.resId === undefined ? Infinity : sortKeys[choice](cell));
  cells.sort((a, b) => {
    const [x, y] = [key(a), key(b)];
    return x === y ? 0 : x - y;
  });
}

/** A company's money isn't shown among its goods, a player's 钻石 neither, nor what is used up. */
export function isDrawn({ resId, remainNum = 0 }: WarehouseCell, isCompany: boolean) {
  if (resId === undefined) return true;
  return remainNum > 0 && resId >= (isCompany ? SpecialResType.filter : SpecialResType.coin);
}
