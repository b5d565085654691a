import type { CompanyMode, LoanState, RobotType } from '../enums/rovi-vora';
import type { ResNum } from './city-game-resource';
import { method, namespace } from './method';

/** One company type at one level. */
export interface CompanyConfig {
  id: number;
  level: number;
  name: string;
  icon: string;
  detailBg?: string;
  robotNum?: number;
  pveRentCost?: ResNum[];
  pvpRentCost?: ResNum[];
  /** The cost of reaching this level: founding at level 1, upgrading above. */
  resCosts?: ResNum[];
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
  getCompanyProductions: method(),
  BeginOrEndCompanyProductions: method(),
  recruitOneRobot: method(),
  getRecruitOneRobotMiniCondition: method(),
  searchRobots: method(),
  getRobots: method(),
  fireRobot: method(),
  updateRobot: method(),
  getBuff: method(),
  publishProManagerRecruitInfo: method(),
  getProManagerRecruitList: method(),
  deleteProManagerRecruitInfo: method(),
  applyProManager: method(),
  agreeProManagerApply: method(),
  getProManagerApplyRecord: method(),
  getProManagerExpRecord: method(),
  getCompanyDetailInfo: method(),
  getCompanyDetailInfoByNormal: method(),
  test: method(),
  fireProManager: method(),
  directlyBecomeProManager: method(),
  updateProManagerDailyWage: method(),
  digRobot: method(),
  dealStory: method(),
  getCompanyReportForms: method(),
  getCompanyRank: method(),
  getEventRecord: method(),
  useProps: method(),
  getStoryConfig: method(),
  getProManagerCompanyInfo: method(),
  getCompanyRankList: method(),
  getPlayerIsUnreadEvent: method(),
  publishLoanRequest: method(),
  getLoanList: method(),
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
  collectAwaitCollectRes: method(),
  switchCompanyModel: method(),
  getSwitchCompanyModeCost: method(),
});
