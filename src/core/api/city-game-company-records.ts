import type { CompanyMode, CompanyState, EventRecordType, ProductState } from '../enums/city-game';
import type { ResNum } from './city-game-resource';

/** One company type at one level. */
export interface CompanyConfig {
  id: number;
  level: number;
  name: string;
  desc?: string;
  /** Picture name under "/common/cityGame/company/"; with "1" appended the company that isn't founded yet. */
  icon: string;
  /** Picture name under "/common/cityGame/other/". */
  detailBg?: string;
  /** Most employees at this level. */
  robotNum?: number;
  /** One day's rent in each mode; empty: the mode isn't offered. */
  pveRentCost?: readonly ResNum[];
  pvpRentCost?: readonly ResNum[];
  /** The cost of reaching this level: founding at level 1, upgrading above. */
  resCosts?: readonly ResNum[];
  /** Skills that this level asks of its general manager: "skill id,level;…". */
  skillStrs?: string;
  /** The pledge of a loan: "id,num;id,num"; empty: this level may not borrow. */
  companyValueStr?: string;
}

/** What a company type may do with a resource. */
export interface CompanyTradeConfigRow {
  companyConfigId: number;
  /** The lowest company level that the row applies to. */
  level: number;
  resId: number;
  /** May sell it wholesale. */
  wholesale: boolean | number;
  /** May sell it retail. */
  sale: boolean | number;
  /** May buy it wholesale. */
  buy: boolean | number;
}

/** A company that a player has founded. */
export interface PlayerCompany {
  id: number;
  /** The company type. */
  companyId: number;
  level: number;
  /** May be absent; then `id` stands for it. */
  playerCompanyId?: number;
  name: string;
  notice?: string;
  bossId?: number;
  mode: CompanyMode;
  /** End of the paid rent, in seconds. */
  rentEndTimeS: number;
}

/** A company as its own page and the public view show it. */
export interface CompanyDetail extends PlayerCompany {
  notice: string;
  state: CompanyState;
  bossId: number;
  bossName: string;
  /** User id of the general manager; 0 or 1 when there is none. */
  proManagerId: number;
  proManagerName?: string;
  /** Productive power of all employees, and the part of it in use. */
  productPower: number;
  usedProductPower: number;
  /** Employees. */
  robotNum: number;
  brandAwareness: number;
  /** An event that waits for a decision; 0 or absent: none. */
  curStoryId?: number;
}

/** One of the companies that a player owns or manages. */
export interface ManageCompanyInfo {
  id: number;
  /** May be absent; then `id` stands for it. */
  playerCompanyId?: number;
  /** The company type. */
  companyId: number;
  level: number;
  name: string;
  bossId: number;
  proManagerId: number;
  proManagerName?: string;
  /** End of the paid rent, in seconds. */
  rentEndTimeS: number;
  /** In 钻石: its money, its valuation, the value of its goods, and what it has borrowed. */
  pvpCoinNum: number;
  companyValue: number;
  companyResValue: number;
  loanPvpCoinNum: number;
  /** Employees. */
  robotNum: number;
}

/** One production line of a company. */
export interface ProductionConfig {
  id: number;
  name: string;
  /** What a run makes and uses: "id,num;id,num". */
  productResStr: string;
  productCostStr: string;
  /** Runs whose output can wait; then the line stands until it is collected. */
  maxCollectFrequency: number;
}

/** A line that a company has switched on at some time. */
export interface CompanyProduction {
  id: number;
  playerCompanyId: number;
  productionConfigId: number;
  state: ProductState;
  /** Seconds that a run takes. */
  realCycleS: number;
  /** When the running cycle began. */
  latestSettleMentTimeS: number;
  /** Finished runs that wait to be collected, and all that they made: "id,num;id,num". */
  waitCollectFrequency: number;
  waitCollectRes: string;
  /** Productive power set aside for the line, in the competitive mode. */
  productPower: number;
}

export interface EventRecord {
  eventType: EventRecordType;
  desc: string;
  updateTimeS: number;
}

/** An event that asks the company for a decision. */
export interface StoryConfig {
  storyId: number;
  title: string;
  content: string;
  /** `index` is what an answer sends back. */
  chooses: { index: number; desc: string }[];
}

/** An effect that is at work on a player or a company. */
export interface BuffInfo {
  name: string;
  desc: string;
  /** Seconds. */
  endTime: number;
}

/** A place in a ranking of the companies of one type. */
export interface CompanyRankEntry {
  rank: number;
  playerCompanyId: number;
  companyName: string;
  /** The ranked figure; a text that begins with the number. */
  params: string;
}

export interface CompanyRankRecord {
  rank: number;
  /** The player company's id. */
  id: number;
  name: string;
  /** Its type, for the picture; not every server says it. */
  companyId?: number;
  productPower: number;
  robotNum: number;
  level: number;
}

/** One day of a company. Pve figures are in 金币, Pvp figures in 钻石. */
export interface CompanyReportForm {
  pveSaleCoin: number;
  pvpSaleCoin: number;
  pveWageCostCoin: number;
  pvpWageCostCoin: number;
  buyCostPveCoin: number;
  buyCostPvpCoin: number;
  /** Share of the city's sales, a fraction. */
  pveSaleCoinRatio: number;
  pvpSaleCoinRatio: number;
  /** What lay in the warehouse when the day ended: materials, and the company's own products. */
  storeHouseTotalResourceToPveCoin: number;
  storeHouseTotalResourceToPvpCoin: number;
  storeHouseTotalProductionToPveCoin: number;
  storeHouseTotalProductionToPvpCoin: number;
  curPveCoin: number;
  curPvpCoin: number;
  /** Money that the chairman put in and took out. */
  totalPveDeposit: number;
  totalPvpDeposit: number;
  totalPveWithdraw: number;
  totalPvpWithdraw: number;
  /** The signed changes since the day before, when there is one to compare with. */
  isCompare: boolean;
  compare?: {
    pveSaleRise: number;
    pvpSaleRise: number;
    pveWageCostRise: number;
    pvpWageCostRise: number;
    pveBuyCostRise: number;
    pvpBuyCostRise: number;
    pveRatioRise: number;
    pvpRatioRise: number;
    resPveRise: number;
    resPvpRise: number;
    productionPveRise: number;
    productionPvpRise: number;
  };
}
