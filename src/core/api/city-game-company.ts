import type {
  BankOperaType,
  CompanyMode,
  CompanyRankType,
  RecruitProManagerState,
  RobotType,
  StoreHouseType,
  buffRange,
} from '../enums/city-game';
import type {
  BankConfig,
  BankInfo,
  BankListItem,
  BankMoneyRecord,
  BankUser,
  LoanDetail,
} from './city-game-bank-records';
import type {
  BuffInfo,
  CompanyConfig,
  CompanyDetail,
  CompanyProduction,
  CompanyRankEntry,
  CompanyRankRecord,
  CompanyReportForm,
  CompanyTradeConfigRow,
  EventRecord,
  ManageCompanyInfo,
  PlayerCompany,
  ProductionConfig,
  StoryConfig,
} from './city-game-company-records';
import type { CoinId, ResNum } from './city-game-resource';
import type { ApplyDetailInfo, ExpDetailInfo, RecruitDetail, RobotDetail } from './city-game-staff-records';
import type { ListQuery } from './list-query';
import { method, namespace } from './method';

export type * from './city-game-bank-records';
export type * from './city-game-company-records';
export type * from './city-game-staff-records';

/**
 * `playerCompanyId` is a company that a player has founded, `companyId` a company type. Who may not do a thing is told
 * "Permission denied".
 */
export const cityGameCompany = namespace('cityGameCompany', {
  createCompany: method<{ cityId: number; companyId: number; name: string; notice: string }>(),
  /** `checked`: the name is free. */
  checkCompanyName: method<{ name: string; notice: string }, { checked: boolean }>(),
  getPlayerCompanys: method<{ userId: number; cityId: number }, { companys?: PlayerCompany[] }>(),
  /** Every company type at every level. */
  getCompanyConfigs: method<{}, { configs?: CompanyConfig[] }>(),
  /** How many companies of each type there are, in all cities. */
  getCompanyNum: method<{}, { companys?: { companyId: number; num: number }[] }>(),
  /** `curLevel`: the level before. */
  upgrade: method<{ playerCompanyId: number; curLevel: number }>(),
  /** `rentEndTimeS`: the end of the paid rent as the player saw it. */
  payRent: method<{ playerCompanyId: number; days: number; rentEndTimeS: number }>(),
  /** One list per id, in the order asked. */
  getCompanyTradeOrWorkConfigs: method<
    { companyConfigIds: number[] },
    { configs?: (CompanyTradeConfigRow[] | null)[] }
  >({ inOrder: true }),
  updateCompanyNotice: method<{ playerCompanyId: number; notice: string }>(),
  /** Moves money from the signed-in player to the company, and back. */
  deposit: method<{ playerCompanyId: number; value: number; coinResId: CoinId }>(),
  /** `realValue`: what the player got; `fee`: the income tax taken off. */
  withdraw: method<{ playerCompanyId: number; value: number; coinResId: CoinId }, { realValue: number; fee: number }>(),
  getCompanyProductionConfigs: method<{ playerCompanyId: number }, { productionConfigs?: ProductionConfig[] }>(),
  /** What companies of a type make at any level. */
  getCompanyAllProductionConfigs: method<
    { companyId: number },
    { productionConfigs?: Pick<ProductionConfig, 'productResStr' | 'productCostStr'>[] }
  >(),
  /** Names of the production lines that a level adds. */
  getCompanyAddProductionNames: method<
    { companyId: number; level: number; mode: CompanyMode },
    { addProductionNames?: string[] }
  >(),
  getCompanyProductions: method<{ playerCompanyId: number }, { productions?: CompanyProduction[] }>(),
  /** `startOrStop`: true starts the line. `productPower` is for the competitive mode, 0 otherwise. */
  BeginOrEndCompanyProductions: method<{
    playerCompanyId: number;
    productionConfigId: number;
    startOrStop: boolean;
    productPower: number;
  }>(),
  /** Hires an employee of at least that level; he comes with a new id. */
  recruitOneRobot: method<
    { playerCompanyId: number; type: RobotType; minLevel: number; dailyWage: number },
    { robotId: number }
  >(),
  /** The wage that such an employee expects. */
  getRecruitOneRobotMiniCondition: method<
    { playerCompanyId: number; type: RobotType; minLevel: number },
    { expectDailyWage: number }
  >(),
  /** `isEnterCompany`: only employees who work in a company; `companyMode`: only in companies of that mode. */
  searchRobots: method<
    ListQuery & { cityId: number; isEnterCompany?: boolean; companyMode?: CompanyMode },
    { robotDetails?: RobotDetail[] }
  >(),
  getRobots: method<{ cityId: number; playerCompanyId: number; robotId?: number }, { robotDetails?: RobotDetail[] }>(),
  fireRobot: method<{ robotId: number; playerCompanyId: number }>(),
  updateRobot: method<{ robotId: number; playerCompanyId: number; dailyWage: number }>(),
  /** Effects at work on a company or a player. */
  getBuff: method<{ buffRange: buffRange; playerCompanyId?: number; userId?: number }, { buffList?: BuffInfo[] }>(),
  publishProManagerRecruitInfo: method<{ playerCompanyId: number; dailyWage: number; description: string }>(),
  /** Vacancies of a city, or of the company `workPlayerCompanyId`. */
  getProManagerRecruitList: method<
    ListQuery<never, 'dailyWage' | 'updateDate'> & {
      cityId: number;
      state: RecruitProManagerState;
      workPlayerCompanyId?: number;
    },
    { recruitDetailList?: RecruitDetail[] }
  >(),
  deleteProManagerRecruitInfo: method<{ playerCompanyId: number }>(),
  applyProManager: method<{ playerCompanyId: number; cityId: number }>(),
  /** Makes an applicant the general manager. */
  agreeProManagerApply: method<{ managerUserId: number; playerCompanyId: number }>(),
  getProManagerApplyRecord: method<
    { workPlayerCompanyId: number; pageSize: number; pageNum: number },
    { applyDetailInfos?: ApplyDetailInfo[] }
  >(),
  /** Posts of a general manager, newest first; with `workPlayerCompanyId` only those at that company. */
  getProManagerExpRecord: method<
    { managerUserId: number; workPlayerCompanyId?: number },
    { expDetailInfos?: ExpDetailInfo[] }
  >(),
  /** For who runs the company. */
  getCompanyDetailInfo: method<{ playerCompanyId: number }, { companyDetail?: CompanyDetail }>(),
  /** For everybody. */
  getCompanyDetailInfoByNormal: method<{ playerCompanyId: number }, { companyDetail?: CompanyDetail }>(),
  test: method(),
  /** `isPayWage`: the chairman lets the manager go and pays the compensation; otherwise the manager leaves. */
  fireProManager: method<{ managerUserId: number; playerCompanyId: number; isPayWage: boolean }>(),
  /** Makes a user the general manager without a vacancy. */
  directlyBecomeProManager: method<{ managerUserId: number; playerCompanyId: number }>(),
  updateProManagerDailyWage: method<{ playerCompanyId: number; managerUserId: number; dailyWage: number }>(),
  /** Takes an employee over from another company. */
  digRobot: method<{ robotId: number; dailyWage: number; playerCompanyId: number }>(),
  /** Answers an event. `nextId`: the event that follows from it; 0 or absent: none. `desc`: what the answer brought. */
  dealStory: method<
    { playerCompanyId: number; storyId: number; chooseIndex: number },
    { nextId?: number; desc?: string }
  >(),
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
  getStoryConfig: method<{ storyId: number }, { story?: StoryConfig }>(),
  /** The company that a user runs as general manager; absent: none. */
  getProManagerCompanyInfo: method<
    { proManagerId: number },
    { company?: { id: number; bossId: number; name: string; proManagerId: number } }
  >(),
  getCompanyRankList: method<
    { cityId: number; companyId: number; rankType: CompanyRankType },
    { rankList?: CompanyRankEntry[] }
  >(),
  /** Whether a user or a player company has events that nobody has read. */
  getPlayerIsUnreadEvent: method<{ objectId: number; objectType: StoreHouseType }, { isUnreadEvent: boolean }>(),
  /** `rate`: the total interest offered, as a fraction. */
  publishLoanRequest: method<{ playerCompanyId: number; amount: number; loanDays: number; rate: number }>(),
  /** `acceptPlayerCompanyId`: the lending bank. */
  getLoanList: method<
    ListQuery<
      'state' | 'playerCompanyId' | 'acceptPlayerCompanyId' | 'bossId',
      'loanInterest' | 'rate' | 'dayRate' | 'loanDays' | 'state'
    >,
    { loanDetailList?: LoanDetail[] }
  >(),
  updateLoanRequest: method(),
  /** The bank `playerCompanyId` grants the request of the company `loanPlayerCompanyId`. */
  acceptLoanRequest: method<{ loanPlayerCompanyId: number; playerCompanyId: number }>(),
  /** Withdraws a request that no bank has granted. */
  cancelLoan: method<{ playerCompanyId: number }>(),
  getBankConfigs: method<{}, { bankConfigs?: BankConfig[] }>(),
  getBankInfo: method<{ playerCompanyId: number }, { bankInfo?: BankInfo }>(),
  /** Between the signed-in player and his account at the bank; amounts in 钻石. */
  saveMoneyToBank: method<{ playerCompanyId: number; amount: number }>(),
  takeOutMoneyFromBank: method<{ playerCompanyId: number; amount: number }>(),
  /** `seeObjectType` Person: the account of `userId`; Company: the whole bank. */
  getBankMoneyRecord: method<
    ListQuery<never, 'timeS'> & {
      playerCompanyId: number;
      seeObjectType: StoreHouseType;
      userId?: number;
      operaType?: BankOperaType;
    },
    { records?: BankMoneyRecord[] }
  >(),
  /** The new interest begins later (`nextRateExecuteTimeS`). */
  updateBankRate: method<{ playerCompanyId: number; rate: number }>(),
  /** Banks from that company level on. */
  getBankList: method<
    ListQuery<never, 'totalAmount' | 'rate'> & { minCompanyLevel: number },
    { banks?: BankListItem[] }
  >(),
  getBankUserList: method<
    ListQuery<'userId' | 'playerCompanyId' | 'bankCardIdStr', 'amount'>,
    { bankUsers?: BankUser[] }
  >(),
  /** Between two accounts; each is a player's at a bank. */
  bankTransferAccount: method<{
    fromPlayerCompanyId: number;
    fromUserId: number;
    toPlayerCompanyId: number;
    toUserId: number;
    amount: number;
  }>(),
  /** Changes the fee that is given. */
  updateBankTransferFee: method<{
    playerCompanyId: number;
    transferFeeRate?: number;
    crossBankTransferFeeRate?: number;
  }>(),
  /** Companies in a city that `bossId` owns or `proManagerId` runs. */
  getManageCompanyList: method<
    ListQuery<never, 'level'> & { cityId: number; bossId: number; proManagerId: number },
    { manageCompany?: ManageCompanyInfo[] }
  >(),
  /** What a player's companies took in and spent yesterday, in 钻石. */
  getOwnCompanyData: method<
    { cityId: number; bossId: number },
    { companyData?: { yesterdayTotalPvpIncome: number; yesterdayTotalPvpExpend: number } }
  >(),
  /** Brings what a line has made into the company's warehouse. */
  collectAwaitCollectRes: method<{ productionId: number; playerCompanyId: number }>(),
  /** `mode`: the one to change to, here and below. */
  switchCompanyModel: method<{ playerCompanyId: number; mode: CompanyMode }>(),
  getSwitchCompanyModeCost: method<{ playerCompanyId: number; mode: CompanyMode }, { totalCostRes?: ResNum[] }>(),
});
