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
