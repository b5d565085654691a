export enum ActivityType {
  LuckyTurntable = 1,
}

export enum LuckyTurntableType {
  normal = 0,
  freeOnce = 1,
  freeOncePerDay = 2,
}

export enum ActivityState {
  CLOSE = 0,
  OPEN = 1,
}

export enum ActivityUserType {
  Normal = 1,
  Test = 2,
  NewUser3Day = 103,
  NewUser7Day = 107,
}

export enum ActivityAwardType {
  TOKEN = 1,
  CityGameRes = 10,
  OFFLINE = 100,
}
