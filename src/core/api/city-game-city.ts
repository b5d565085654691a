import type { RankType, TaxType } from '../enums/city-game';
import type { ResNum } from './city-game-resource';
import { method, namespace } from './method';

export interface CityTaxEntry {
  cityId: number;
  type: TaxType;
  /** A resource id for trade taxes, a company type for income taxes. */
  objectId: number;
  /** A fraction: 0.07 is 7 %. */
  rate: number;
}

/** A place in a ranking of players. */
export interface PlayerRankEntry {
  rank: number;
  userId: number;
  nickName: string;
  /** Picture name; may be empty. */
  headImg: string;
  /** The ranked figure. */
  params: string;
}

/** What a city's town hall tells about it. */
export interface CityReportForm {
  /** Employees at work. */
  onJobRobotNum: number;
  companyNum: number;
  tradeGDP: number;
  /** Collected yesterday. */
  tax: number;
  /** The signed changes since the last report, when there is one to compare with. */
  isCompare: boolean;
  compare?: { onJobRobotNumRise: number; companyNumRise: number };
}

export const cityGameCity = namespace('cityGameCity', {
  /** `curLevel`: the level before. */
  upgrade: method<{ cityId: number; curLevel: number }>(),
  /** What the next level costs; nothing: there is none. */
  getCityUpgradeConfig: method<{ cityId: number }, { resCosts?: ResNum[] }>(),
  /** For the mayor. */
  updateCityTax: method<{ cityId: number; taxList: CityTaxEntry[] }>(),
  getRankList: method<
    { cityId: number; rankType: RankType; pageSize: number; pageNum: number },
    { rankList?: PlayerRankEntry[] }
  >(),
  getCityReportForms: method<{ cityId: number; timeS: number }, { report?: CityReportForm }>(),
  deleteCityTax: method(),
  /** The whole tax on single objects, the world's and the city's, one per id asked. */
  getCityObjectTax: method<
    { cityId: number; type: TaxType; objectIdArr: number[] },
    { taxArr?: { objectId: number; rate: number }[] }
  >(),
  getCityTax: method<{ cityId: number; type: TaxType }, { taxList?: CityTaxEntry[] }>(),
});
