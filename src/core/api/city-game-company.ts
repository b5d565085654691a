import type {
  CompanyMode,
  EventRecordType,
  LoanState,
  ProductState,
  RobotType,
  StoreHouseType,
} from '../enums/rovi-vora';
import type { ResNum } from './city-game-resource';
import type { ListQuery } from './list-query';
import { method, namespace } from './method';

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
  pveRentCost?: ResNum[];
  pvpRentCost?: ResNum[];
  /** The cost of reaching this level: founding at level 1, upgrading above. */
  resCosts?: ResNum[];
  /** Skills that this level asks of its general manager: "skill id,level;…". */
  skillStrs?: string;
  /** The pledge of a loan: "id,num;id,num"; empty: this level may not borrow. */
  companyValueStr?: string;
}

export interface BankConfig {
  companyId: number;
  level: number;
  maxLoanNum: number;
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

export interface LoanDetail {
  /** The borrowing company, its type, level, name and chairman. */
  playerCompanyId: number;
  companyId: number;
  companyLevel: number;
  companyName: string;
  nickName: string;
  bossId: number;
  /** The lending bank. */
  acceptCompanyId?: number;
  acceptCompanyName?: string;
  amount: number;
  loanDays: number;
  /** Seconds; 0 until a bank accepts. */
  acceptTimeS?: number;
  loanInterest?: number;
  /** Fractions: 0.05 is 5 %. */
  rate: number;
  dayRate: number;
  state: LoanState;
  companyValue: number;
}

/** An employee; the wire calls them robots. */
export interface RobotDetail {
  id: number;
  name: string;
  headImg?: string;
  level: number;
  type: RobotType;
  /** Intelligence, strength, stamina. */
  attr_1: number;
  attr_2: number;
  attr_3: number;
  loyalty?: number;
  productPower?: number;
  dailyWage?: number;
  pveDailyWage?: number;
  pvpDailyWage?: number;
  expectDailyWage?: number;
  /** The employer; absent when not hired. */
  playerCompanyId?: number;
  workPlayerCompanyId?: number;
  companyName?: string;
  companyMode?: CompanyMode;
}

/** One post as general manager. */
export interface ExpDetailInfo {
  companyName: string;
  joinedCompanyTimeS: number;
  /** 0 while he still holds it. */
  leaveCompanyTimeS: number;
  /** In 钻石. */
  dailyWage: number;
}

export interface EventRecord {
  eventType: EventRecordType;
  desc: string;
  updateTimeS: number;
}

export interface CompanyRankRecord {
  rank: number;
  /** The player company's id. */
  id: number;
  name: string;
  productPower: number;
  robotNum: number;
  level: number;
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

export const cityGameCompany = namespace('cityGameCompany', {
  createCompany: method(),
  checkCompanyName: method(),
  getPlayerCompanys: method<{ userId: number; cityId: number }, { companys?: PlayerCompany[] }>(),
  /** Every company type at every level. */
  getCompanyConfigs: method<{}, { configs?: CompanyConfig[] }>(),
  getCompanyNum: method(),
  upgrade: method(),
  payRent: method(),
  /** One list per id, in the order asked. */
  getCompanyTradeOrWorkConfigs: method<{ companyConfigIds: number[] }, { configs?: CompanyTradeConfigRow[][] }>(),
  updateCompanyNotice: method(),
  deposit: method(),
  withdraw: method(),
  getCompanyProductionConfigs: method<{ playerCompanyId: number }, { productionConfigs?: ProductionConfig[] }>(),
  getCompanyAllProductionConfigs: method(),
  getCompanyAddProductionNames: method(),
  getCompanyProductions: method<{ playerCompanyId: number }, { productions?: CompanyProduction[] }>(),
  /** `startOrStop`: true starts the line. `productPower` is for the competitive mode, 0 otherwise. */
  BeginOrEndCompanyProductions: method<{
    playerCompanyId: number;
    productionConfigId: number;
    startOrStop: boolean;
    productPower: number;
  }>(),
  recruitOneRobot: method(),
  getRecruitOneRobotMiniCondition: method(),
  searchRobots: method<
    ListQuery & { cityId: number; isEnterCompany?: boolean; companyMode?: CompanyMode },
    { robotDetails?: RobotDetail[] }
  >(),
  getRobots: method<{ cityId: number; playerCompanyId: number; robotId?: number }, { robotDetails?: RobotDetail[] }>(),
  fireRobot: method(),
  updateRobot: method(),
  getBuff: method(),
  publishProManagerRecruitInfo: method(),
  getProManagerRecruitList: method(),
  deleteProManagerRecruitInfo: method(),
  applyProManager: method(),
  agreeProManagerApply: method(),
  getProManagerApplyRecord: method(),
  /** Posts of a general manager, newest first; with `workPlayerCompanyId` only those at that company. */
  getProManagerExpRecord: method<
    { managerUserId: number; workPlayerCompanyId?: number },
    { expDetailInfos?: ExpDetailInfo[] }
  >(),
  getCompanyDetailInfo: method(),
  getCompanyDetailInfoByNormal: method(),
  test: method(),
  fireProManager: method(),
  directlyBecomeProManager: method(),
  updateProManagerDailyWage: method(),
  digRobot: method(),
  dealStory: method(),
  /** `timeS`: 00:00 UTC of the date that is asked for. Refuses a day that isn’t over. */
  getCompanyReportForms: method<{ playerCompanyId: number; timeS: number }, { report?: CompanyReportForm }>(),
  /** `companyId`: only companies of that type. */
  getCompanyRank: method<ListQuery & { cityId: number; companyId?: number }, { companyList?: CompanyRankRecord[] }>(),
  /** Events of a user or a player company, newest first. */
  getEventRecord: method<
    { objectType: StoreHouseType; objectId: number; pageNum: number; pageSize: number },
    { storyRecordList?: EventRecord[] }
  >(),
  /** Uses a prop from the warehouse of `objectId` on `actionObjectId`; each is a user or a player company. */
  useProps: method<{
    objectId: number;
    storeHouseType: StoreHouseType;
    actionObjectId: number;
    actionStoreHouseType: StoreHouseType;
    resItem: ResNum;
  }>(),
  getStoryConfig: method(),
  /** The company that a user runs as general manager; absent: none. */
  getProManagerCompanyInfo: method<
    { proManagerId: number },
    { company?: { id: number; bossId: number; name: string; proManagerId: number } }
  >(),
  getCompanyRankList: method(),
  /** Whether a user or a player company has events that nobody has read. */
  getPlayerIsUnreadEvent: method<{ objectId: number; objectType: StoreHouseType }, { isUnreadEvent: boolean }>(),
  publishLoanRequest: method(),
  getLoanList: method<ListQuery, { loanDetailList?: LoanDetail[] }>(),
  updateLoanRequest: method(),
  acceptLoanRequest: method(),
  cancelLoan: method(),
  getBankConfigs: method<{}, { bankConfigs?: BankConfig[] }>(),
  getBankInfo: method(),
  saveMoneyToBank: method(),
  takeOutMoneyFromBank: method(),
  getBankMoneyRecord: method(),
  updateBankRate: method(),
  getBankList: method(),
  getBankUserList: method(),
  bankTransferAccount: method(),
  updateBankTransferFee: method(),
  getManageCompanyList: method(),
  getOwnCompanyData: method(),
  /** Brings what a line has made into the company's warehouse. */
  collectAwaitCollectRes: method<{ productionId: number; playerCompanyId: number }>(),
  switchCompanyModel: method(),
  getSwitchCompanyModeCost: method(),
});
