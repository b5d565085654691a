import type { EffectActionLimit, StoreHouseType } from '../enums/city-game';
import { method, namespace } from './method';

/** Money, by its resource id: 1 is 钻石, 2 is 金币. */
export type CoinId = number;

/** An amount of one resource; costs, rents and rewards are lists of these. */
export interface ResNum {
  id: number;
  num: number;
}

export interface ResourceConfig {
  id: number;
  name: string;
  /** Picture name without folder and ending. */
  icon: string;
  /** SrcQualityType, 0 to 4. */
  grade: number;
  desc?: string;
  volume?: number;
  canEquip?: boolean;
  canUse?: boolean;
  sellLevel?: number;
  /** Warehouse space that one unit takes. */
  size?: number;
  productPower?: number;
  tags?: readonly string[];
  /** May be sold from a player's own warehouse. */
  canPersonSell?: boolean;
  /** From which kind of warehouse a prop is used; may come as text. */
  effectActionType?: StoreHouseType | string;
  /** On whom a prop may be used; may come as text. */
  effectActionLimit?: EffectActionLimit | string;
  /** System prices: Pve in 金币, Pvp in 钻石; 0 when the system doesn't trade it for that money. */
  systemPveSellPrice?: number;
  systemPvpSellPrice?: number;
  systemPveBuyBackPrice?: number;
  systemPvpBuyBackPrice?: number;
  canPveSell?: boolean;
  canPvpSell?: boolean;
}

export interface WarehouseItem {
  resId: number;
  num: number;
  houseId?: number;
  useNum?: number;
}

/** What a player's or a company's warehouse holds. */
export interface WarehouseRecord {
  resources: readonly WarehouseItem[];
  house: { id: number; curSize: number; totalSize: number };
}

/** Two resources that belong together. */
export interface ResRelationConfig {
  resId1: number;
  resId2: number;
}

/** One move of a resource between two warehouses. */
export interface TransferLog {
  resId: number;
  value: number;
  /** ISO 8601. */
  createDate: string;
  /** Warehouse ids (`house.id`), not user or company ids; 0 is the system. */
  fromId: number;
  toId: number;
  desc: string;
}

export const cityGameResource = namespace('cityGameResource', {
  getPlayerResources: method<{ userId: number }, WarehouseRecord>(),
  /** `companyId` is a player company id. */
  getCompanyResources: method<{ companyId: number }, WarehouseRecord>(),
  getResourceConfigs: method<{ resIds: number[] }, { resInfos?: ResourceConfig[] }>(),
  depositQXTFromApp: method(),
  /** The transfers of a player company's warehouse, or else of a player's; newest first. `houseId` is that warehouse. */
  getTransferLogs: method<
    { pageNum: number; pageSize: number; companyId?: number; userId?: number },
    { houseId: number; logs?: TransferLog[] }
  >(),
  /** `company`: the company's 钻石. */
  getPvpCoinNum: method<{ playerCompanyId: number }, { company: number }>(),
  /** What the signed-in player, or that company, holds of each resource, in the order asked. */
  getPlayerResNumsByIds: method<{ playerCompanyId?: number; resIds: number[] }, { nums?: (number | null)[] }>({
    inOrder: true,
  }),
  getResourceIdsByTags: method(),
  /** One exploration. `awards`: "id,num;id,num"; may be empty. */
  luckDraw: method<{}, { luckDraw?: { desc: string; awards: string } }>(),
  /** Seconds until the player may explore again. */
  getRetainLuckDrawTime: method<{}, { retainTimeS: number }>(),
  getResRelationConfig: method<{}, { resRelationConfigs?: ResRelationConfig[] }>(),
  /** What the system shop sells; `resName` is a search text. */
  getSystemSellResourceConfigs: method<{ resName: string; resId?: number }, { resInfos?: ResourceConfig[] }>(),
});
