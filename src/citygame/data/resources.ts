import type { ResNum, ResourceConfig } from '../../core/api/city-game-resource';
import { toFixed } from '../../core/util/numbers';
import { CityGameData } from './city-game-data';
import { RoviVora, SpecialResType } from './enums';

/** What a row keeps of the configuration as it is: picture, grade, description, sizes and the system's prices. */
type ConfigFields = Omit<ResourceConfig, 'id' | 'name' | 'effectActionType' | 'effectActionLimit'>;

/** A resource and an amount of it (held, needed or offered), as every list, slot and card of the game shows it. */
export interface ResourceRow extends ConfigFields {
  resName: string;
  resId: number;
  remainNum: number;
  /** From which kind of warehouse a prop is used, and on whom. */
  actionType?: RoviVora.StoreHouseType;
  actionLimit?: RoviVora.EffectActionLimit;
  /** Trade taxes of the viewed city in percent: sold for 金币, sold for 钻石. */
  rate?: number;
  diamondRate?: number;
  /** Prices in the viewed city, 0 when there is none. */
  pvpSevenDaysAvePrice?: number;
  pveSevenDaysAvePrice?: number;
  pvpStandardPrice?: number;
  pveStandardPrice?: number;
  /** Resources that belong together with this one. */
  relationIds?: number[];
  /** The system's offer to buy it back, for 金币 (`Pve`) or 钻石 (`Pvp`). */
  buyBack?: { can: true; price: number; type: RoviVora.SellResType };
  /** May be used from the warehouse it lies in. */
  useLimit?: boolean;
  /** May be put on sale. */
  canSell?: boolean;
}

/** An entry of a resource text; `random` is the chance that some rewards carry. */
export interface ResEntry extends ResNum {
  random?: number;
}

export function toResourceRow(config: ResourceConfig, num: number): ResourceRow {
  const { id, name, effectActionType, effectActionLimit, ...fields } = config;
  return {
    ...fields,
    resName: name ?? '',
    resId: id,
    remainNum: id <= SpecialResType.filter ? toFixed(num, 4) : num,
    actionType: parseInt(String(effectActionType), 10),
    actionLimit: parseInt(String(effectActionLimit), 10),
  };
}

/**
 * One row per entry, in order, with the configurations of all of them loaded in one batch. An entry whose resource the
 * server doesn't know gives no row: look rows up by `resId`, not by position.
 */
export async function matchResUsual(list: readonly ResNum[]): Promise<ResourceRow[]> {
  if (!list.length) return [];
  const ids = [...new Set(list.map(({ id }) => String(id)))];
  const configs = await CityGameData.inst.resConfigs.getDatasByKeys(ids);
  const byId = new Map(configs.flatMap(config => (config ? [[String(config.id), config] as const] : [])));
  return list.flatMap(({ id, num }) => {
    const config = byId.get(String(id));
    return config ? [toResourceRow(config, num)] : [];
  });
}

/** Reads the text form of costs, rewards and recipes: "101,5;102,2.5" is five of 101 and two and a half of 102. */
export function parseResStr(text: string | null | undefined): ResEntry[] {
  return (text ?? '')
    .split(';')
    .filter(part => part.trim())
    .map(part => {
      const [id, num, random] = part.split(',');
      const entry: ResEntry = { id: parseInt(id, 10), num: parseFloat(num) };
      if (random?.trim()) entry.random = parseFloat(random);
      return entry;
    });
}

/** 金币 or 钻石. */
export function isCoin(resId: number): boolean {
  return resId === SpecialResType.coin || resId === SpecialResType.diamond;
}

/** Up to this id resources are money and the like: no goods. */
const lastSpecialId = 200;
export const isGood = (resId: number) => resId > lastSpecialId;

const WASTE = ['垃圾', '污水'];
/** Waste itself, not a service or plant that deals with it. */
export function isWaste({ resName, tags }: Pick<ResourceRow, 'resName' | 'tags'>): boolean {
  return (
    (WASTE.some(word => resName.includes(word)) && !['服务', '回收', '处理'].some(word => resName.includes(word))) ||
    WASTE.some(word => tags?.includes(word))
  );
}
