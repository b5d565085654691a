/** The numbers in which the city game speaks to its server; the catalogue and the sandbox share them. */

// Companies and staff

export enum CompanyType {
  factory = 1,
  store = 2,
}

/** `state` of a company's detail record. */
export enum CompanyState {
  None = 0,
  SealUp = 1,
  RentDue = 2,
}

/** `PVE` is the normal mode, whose money is 金币; `PVP` the competitive one, whose money is 钻石. */
export enum CompanyMode {
  PVE = 0,
  PVP = 1,
}

/** Company types that the server treats specially. */
export enum CompanyId {
  BANK = 101,
}

export enum CompanyAuth {
  None = 0,
  CompanyWorker = 1,
  proManager = 2,
  Boss = 3,
}

export enum CompanyRankType {
  TotalTradeNum = 1,
  DailyTradeNum = 2,
  ProductPower = 3,
  BrandAwareness = 4,
}

/** `state` of a running production line. */
export enum ProductState {
  Stop = 0,
  Producing = 1,
}

/** `state` of a general-manager vacancy. */
export enum RecruitProManagerState {
  Publish = 1,
  Joined = 2,
  Fire = 3,
}

export enum EmployType {
  Robot = 0,
  ProManager = 1,
}

export enum QuitType {
  Quit = 1,
  Fire = 2,
}

/** Employees are called robots on the wire. */
export enum RobotType {
  Intell = 1,
  Strength = 2,
  Stamina = 3,
  Nomral = 4,
}

export enum RobotProp {
  Intell = 1,
  Strength = 2,
  Stamina = 3,
}

export enum RobotQuitErrType {
  CompanyNoOne = 1,
  MoneyIsNotEnough = 2,
}

export enum WorkState {
  Waitting = 1,
  Working = 2,
  Ended = 3,
  Cancelled = 4,
}

export enum WorkId {
  Tanxian = 101,
}

// Resources, warehouses and props

/** 1 is 钻石, 2 is 金币; `newRice` is what the tutorial produces. */
export enum ResId {
  PvpCoin = 1,
  PveCoin = 2,
  Stamina = 101,
  newRice = 9102,
}

export enum ResType {
  PveRes = 0,
  PvpRes = 1,
}

/** Whose warehouse or account is meant. */
export enum StoreHouseType {
  Person = 1,
  Company = 2,
}

/** On whom a prop may be used. */
export enum EffectActionLimit {
  None = 0,
  OnlyMyself = 1,
  NoMyself = 2,
}

export enum SellLevel {
  All = 1,
  Company = 2,
  Origin = 3,
}

/** For which money a resource may be sold. Not the numbers of `CompanyMode`. */
export enum SellResType {
  All = 0,
  Pve = 2,
  Pvp = 1,
}

export enum UsePropsLimit {
  None = 0,
  OnlyFriend = 1,
  OnlyMyself = 2,
}

export enum PropsEffectUser {
  randomPerson = 1,
  allPerson = 2,
}

export enum EffectType {
  LoyaltyForAll = 1,
  LoyaltyForRandmonPerson = 2,
  addRes = 3,
  addRandomRes = 4,
  addBuff = 5,
  addInfluence = 6,
  addIntimacy = 7,
  reduceRes = 8,
}

// Trade, contracts and taxes

/** How a market listing is sold. */
export enum TradeType {
  Wholesale = 1,
  Retailsale = 2,
  Constract = 3,
  SystemTrade = 4,
}

export enum TradeState {
  Selling = 1,
  Closed = 2,
}

/** Trade taxes are per resource, withdraw (income) taxes per company type. */
export enum TaxType {
  PvpTrade = 1,
  PvpWithdraw = 2,
  PveTrade = 3,
  PveWithdraw = 4,
}

/** `state` of a supply contract. */
export enum ConstractState {
  NoSign = 0,
  Execution = 1,
  NomralEnd = 2,
  BreachConstract = 3,
  cancel = 4,
}

/** Which side broke a contract: A published it, B signed it. */
export enum ContractBreachState {
  None = 0,
  ABreach = 1,
  BBreach = 2,
  BothBreach = 3,
}

// Banks and loans

/** `state` of a loan. */
export enum LoanState {
  LoanRequest = 0,
  Loaning = 1,
  RepayComplete = 2,
  Violate = 3,
}

/** Kind of a bank money record. */
export enum BankOperaType {
  Save = 0,
  TakeOut = 1,
  Transfer = 2,
  InterestSettlement = 3,
}

// Records, missions, events and rankings

/** Why goods or money moved in the game. The platform's wallets have codes of their own under the same name. */
export enum TransferEventCode {
  SYSTEM_GRANT = 1,
  SYSTEM_DEDUCT = 2,
  RETAIL_GAIN = 3,
  RETAIL_DEDUCT = 4,
  TAX_DEDUCT = 5,
  PRODUCT_GRANT = 6,
  PRODUCT_DEDUCT = 7,
  BANK_SAVE = 8,
  BANK_DEDUCT = 9,
  BANK_TRANSFER = 10,
  APP_DEPOSIT = 11,
  SYSTEM_BUY_BACK = 12,
  SYSTEM_SELL = 13,
  ADMIN_GRANT = 20,
  ADMIN_DEDUCT = 21,
  CDK = 31,
}

/** Kind of an event record of a player, company or city. */
export enum EventRecordType {
  None = 0,
  Prop = 1,
  ManageCompany = 2,
  ApplyProManager = 3,
  EffectChangeLoyalty = 4,
  AddRes = 5,
  AddBuff = 6,
  ManageCity = 7,
  ChangeInfluence = 8,
  ChangeIntimacy = 9,
  ReduceRes = 10,
  CreateStatistics = 11,
  Bank = 12,
}

export enum EventBelongType {
  Person = 1,
  Company = 2,
  City = 3,
}

export enum MissionType {
  ResDeduct = 1,
  ResEnough = 2,
  FriendEnough = 3,
  CompanyEnough = 4,
  FirstLuckDraw = 5,
  FirstBecomeProManager = 6,
  FirstDepositToCompany = 7,
  FirstRecruitProManager = 8,
  StudySkill = 9,
  inviteUser = 10,
  usePropsNum = 11,
}

export enum RewardMissionOpenState {
  Close = 0,
  Open = 1,
}

export enum PlayerTaskState {
  Working = 1,
  Cooling = 0,
}

export enum TimeTaskType {
  PayDailyWage = 1,
  SendConstractRes = 2,
  CalculateCityResAveValue = 3,
  PayYesterdayTaxToCityLord = 4,
  RepayLoan = 5,
  settleBankInterest = 6,
}

export enum CityReportFormSate {
  None = 0,
  Complete = 1,
}

export enum StroyChooseType {
  Effect = 1,
  NextStroy = 2,
}

export enum buffRangeType {
  World = 1,
  Person = 2,
}

export enum buffType {
  product = 1,
  changeInfluence = 2,
}

/** What a buff query asks for; the pages always ask for `Both`. */
export enum buffRange {
  Both = 0,
  World = 1,
  Person = 2,
}

/** Kind of player ranking. */
export enum RankType {
  Influence = 1,
  Wealth = 2,
  Trade = 3,
}
