import type { GuildLog, GuildUnion } from './guild-records';
import type { Page, Slice } from './list-query';
import { method, namespace } from './method';
import type { PersonName } from './people';

/** A city of the map of China. Which fields come depends on the groups asked for (AreaFacts). */
export interface AreaInfo {
  /** Six-digit area code. */
  code: string;
  /** The `itemId` of an auction that sells the city. */
  id?: number;
  name?: string;
  /** The lord's introduction. */
  desc?: string;
  /** User id; 0, 1 or absent: no lord. */
  lordId?: number;
  lordInfo?: PersonName;
  deputyLordInfo?: PersonName;
  /** How the profit is shared: mine owner to mine pool. */
  lordProfitWeight?: number;
  minePoolProfitWeight?: number;
  userNumber?: number;
  guildNumber?: number;
  guildUnionsNumber?: number;
  /** Present while the city is in an auction. */
  auctionInfo?: object;
  /** In QXT. */
  totalMine?: { value: number };
  totalProfit?: { value: number };
  /** In QXS. */
  totalCost?: { value: number };
}

/** A group of fields of an AreaInfo; "base" is `id`, `code` and `lordId`, "detail" also the texts and weights. */
export type AreaFacts =
  | 'base'
  | 'detail'
  | 'userNumber'
  | 'guildNumber'
  | 'guildUnionsNumber'
  | 'auction'
  | 'lordInfo'
  | 'deputyLordInfo'
  | 'totalMine'
  | 'totalProfit'
  | 'totalCost';

/** A city in a ranking of cities. */
export interface TopArea {
  code: string;
  yesterdayMineValue: number;
  yesterdayProfitValue: number;
  yesterdayCostValue: number;
  userNumber: number;
  weekUserGrowthNumber: number;
}

/** One day of a city. Amounts are in QXT. */
export interface AreaLog {
  /** Written on the day after. */
  createTimeMS: number;
  dayMineValue: number;
  dayProfitValue: number;
  dayCostValue: number;
  userNumber: number;
}

export interface MinePit {
  id: number;
  areaCode: string;
  ownerId: number;
  owner: PersonName;
}

export const area = namespace('area', {
  /** Cities that one of the filters takes: held by the player as lord or as deputy lord, in an auction, or by `id`. */
  areaCodes: method<
    Partial<Page> & {
      filters: { my?: true; iAmTheDeputyLord?: true; inSale?: true; ids?: number[] }[];
    },
    { codes?: string[] }
  >(),
  /** One record per code, in the order asked. */
  areasForCodes: method<{ codes: string[]; customQueryKeys?: AreaFacts[] }, { areas?: (AreaInfo | null)[] }>({
    inOrder: true,
  }),
  topAreas: method<
    { criteria: 'yesterdayMine' | 'yesterdayProfit' | 'yesterdayCost' | 'userNumber' | 'userWeekGrowth' },
    { areas?: TopArea[] }
  >(),
  /** Newest first. */
  areaLogs: method<Partial<Page> & { code: string }, { logs?: AreaLog[] }>(),
  /** For the lord; at most 500 characters. */
  setAreaInfo: method<{ area: { code: string; desc: string } }>(),
  /** `uniqueAreaCode`: one pit a city; `total` counts all that the filter takes. */
  minePitIds: method<
    { pageNo?: number; pageSize: number; filter: { my?: true; areaCodes?: string[]; uniqueAreaCode?: true } },
    { ids?: number[]; total?: number }
  >(),
  minePitsForIds: method<{ ids: number[] }, { pits?: MinePit[] }>(),
  guildUnions: method<{ areaCode: string }, { unions?: GuildUnion[] }>(),
  /** All unions of a city together; newest first. */
  guildUnionLogs: method<Page & { areaCode: string }, { logs?: GuildLog[] }>(),
  /** Prices at which mine pits of the city were sold, and when; both lists in the same order. */
  pitPriceLogs: method<Slice & { areaCode: string }, { prices?: (number | string)[]; dealTimeSArray?: number[] }>({
    inOrder: true,
  }),
});
