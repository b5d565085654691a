import type { PlayerEquip } from '../../../core/api/city-game-player';
import { type ResourceRow, type WarehouseCell, cityGameMethod } from '../../data';

/** A good of the warehouse; of equipment also where and whether it is worn. */
export type StockRow = ResourceRow & Partial<Pick<PlayerEquip, 'isWear' | 'part'>>;
export interface Shelves {
  others: WarehouseCell[];
  equips: WarehouseCell[];
  props: WarehouseCell[];
}

/** What can be worn and what can be used lie apart; what can be both lies on both shelves. */
export function toShelves(res: ResourceRow[], equipment: PlayerEquip[]): Shelves {
  const shelf = (belongs: (row: ResourceRow) => unknown) => {
    const cells: WarehouseCell[] = res.filter(belongs).map((row): StockRow => {
      const worn = equipment.find(({ resId }) => resId === row.resId);
      return worn ? { ...row, isWear: worn.isWear, part: worn.part } : row;
    });
    cityGameMethod.warehouseAddblank(cells);
    return cells;
  };
  return {
    others: shelf(({ canEquip, canUse }) => !canEquip && !canUse),
    equips: shelf(({ canEquip }) => canEquip),
    props: shelf(({ canUse }) => canUse),
  };
}
