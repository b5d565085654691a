import type { PlayerEquip } from '../../core/api/city-game-player';
import { EquipPlace } from './enums';
import { ResourceRow, matchResUsual } from './resources';

/** An equipment item with what it does for its wearer. */
export interface EquipRow extends ResourceRow {
  part: EquipPlace;
  eqProps: { key: string; value: number }[];
  isWear: boolean;
}

/** A column of the player page's equipment view. */
export interface EquipColumn {
  /** 1: slots; 0: the player's figure. */
  disType: 0 | 1;
  /** Drawn from the bottom up. */
  reverse?: boolean;
  /** `info` is what the player wears there; the page fills it in. */
  config: { type: EquipPlace; key: string; info?: EquipRow }[];
}

/** The equipment view from left to right, new at every call. */
export function getEquipSlotConfig(): EquipColumn[] {
  return [
    {
      disType: 1,
      config: [
        { type: EquipPlace.Head, key: '头部' },
        { type: EquipPlace.Neck, key: '项链' },
        { type: EquipPlace.Hand, key: '手部' },
        { type: EquipPlace.Belt, key: '腰带' },
        { type: EquipPlace.Shoes, key: '鞋子' },
      ],
    },
    { disType: 1, reverse: true, config: [{ type: EquipPlace.Car, key: '车' }] },
    { disType: 0, config: [] },
    {
      disType: 1,
      reverse: true,
      config: [
        { type: EquipPlace.Pets, key: '宠物' },
        { type: EquipPlace.Ring, key: '戒指' },
        { type: EquipPlace.Cuirass, key: '胸饰' },
      ],
    },
    {
      disType: 1,
      config: [
        { type: EquipPlace.Eye, key: '面饰' },
        { type: EquipPlace.Wrist, key: '手腕' },
        { type: EquipPlace.Clothes, key: '衣服' },
        { type: EquipPlace.Bag, key: '包' },
        { type: EquipPlace.Pants, key: '裤子' },
      ],
    },
  ];
}

export async function getEquipConfigs(items: PlayerEquip[]): Promise<EquipRow[]> {
  const resources = await matchResUsual(items.map(({ resId, num }) => ({ id: resId, num })));
  return items.flatMap(({ resId, part, influence, isWear }) => {
    const resource = resources.find(row => row.resId === resId);
    return resource ? [{ ...resource, part, eqProps: [{ key: '影响力', value: influence }], isWear }] : [];
  });
}
