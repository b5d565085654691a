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
