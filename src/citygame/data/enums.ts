/**
 * States and kinds that the game's pages and rules work out for themselves. Equal numbers mean different things
 * in different enums: take a value from its own enum, never by position.
 */

/** The server's own vocabulary; the city game is called RoviVora there. */
export * as RoviVora from '../../core/enums/city-game';

// Home map and tutorial

/** Heading of a car on the home map. */
export enum ClientCarDirection {
  top = 1,
  left = 2,
  bottom = 3,
  right = 4,
}

/** Tutorial steps. While `end` is unfinished, the tutorial as a whole is running. */
export enum ClientGuidePageType {
  homeExp = 1,
  homeCom = 2,
  homeInT = 3,
  homeSocial = 9,
  shareBook = 16,
  task = 17,
  companyList = 18,
  adTradToComp = 10,
  compCreate = 4,
  compDeposit = 5,
  compManage = 6,
  compEmploy = 7,
  compWarehouse = 11,
  compProduct = 12,
  compSell = 13,
  compResLogs = 14,
  compBrowse = 8,
  putaway = 15,
  cityWiki = 19,
  end = 100,
}

// Companies

/** A company type as the player stands to it; `stop`: its rent has ended. */
export enum CompanyOpeningType {
  lock = -1,
  unaware = 0,
  open = 2,
  stop = 1,
}

/** The modes that a company type offers. */
export enum ClientCompanyModeType {
  PVE = 0,
  PVP = 1,
  All = 1000,
}

/** Company types with a meaning of their own. */
export enum SpecialCompanyType {
  bank = 101,
  farm = 1031,
  guide_rice_product = 10324,
}

/** Layout of a company type's showcase. */
export enum PartnerPageType {
  tag = 1,
  comanyf = 2,
  comanys = 3,
  comanym = 4,
  booth = 5,
}

export enum ProductionState {
  None = 0,
  progress = 1,
  rest = 2,
  complete = 3,
}

/** Display state of a production line; `overload`: full until collected. */
export enum NewProductionState {
  close = 0,
  remain = 1,
  notenough = 2,
  underway = 3,
  overload = 4,
}

/** Field names of an employee record, as the talent market sorts by them. */
export enum RobotPropString {
  i = 'attr_1',
  s = 'attr_2',
  e = 'attr_3',
  lv = 'level',
  dailyWage = 'dailyWage',
}

// Player

/** A skill as the player stands to it; `Unpgrade`: learned at its last level. */
export enum SkillLearnType {
  unaware = 0,
  learn = 1,
  Unpgrade = 2,
}

/** `grade` of a resource; `blank` marks an empty cell of a warehouse grid. */
export enum SrcQualityType {
  blank = -1,
  ordinary = 0,
  good = 1,
  excellent = 2,
  uncommon = 3,
  legend = 4,
}

export enum EquipSlotType {
  head = 1,
  chest = 2,
  hand = 3,
  leg = 4,
  foot = 5,
}

/** `part` of an equipment item: where it is worn. */
export enum EquipPlace {
  Head = 1,
  Eye = 2,
  Neck = 3,
  Wrist = 4,
  Hand = 5,
  Clothes = 6,
  Belt = 7,
  Bag = 8,
  Shoes = 9,
  Car = 10,
  Pets = 11,
  Pants = 12,
  Cuirass = 13,
  Ring = 14,
}

export enum StoryRecordType {
  Prop = 1,
  ManageCompany = 2,
  applyProManager = 3,
  effectChangeLoyalty = 4,
  addRes = 5,
  addBuff = 6,
  ManageCity = 7,
}

// Money and trade

/** Money by resource id; ids up to `filter` are special, `none` means any money. */
export enum SpecialResType {
  none = -1,
  coin = 2,
  diamond = 1,
  filter = 3,
}

/** What a company may do with a resource. */
export enum ClientTradeType {
  Wholesale = 1,
  Retailsale = 2,
  MixMarket = 1000,
  None = -1,
}

export enum BankBusinessType {
  loans = 1,
  deposit = 2,
  transfer = 3,
  gold = 4,
}
