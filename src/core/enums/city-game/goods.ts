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
