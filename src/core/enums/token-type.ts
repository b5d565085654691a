/** Token and currency codes. A token's ticker is the member's name: `TokenType[1]` is "QXT". */
export enum TokenType {
  QXT = 1,
  /** 100 of them are 1 CNY. */
  QXS = 2,
  BTC = 11,
  ETH = 12,
  EOS = 13,
  JUX = 5001,
  CNY = 10001,
  CNY_OUTSIDE = 10002,
  PVK = 20001,
  /** A variant of QXS, taken for the final payment of a won city auction. */
  QXSA = 20002,
  /** A variant of QXT, shown as contribution points. */
  QXTA = 20003,
  WFB = 30001,
  /** The small-change token of the asymmetric auctions. */
  HZM = 30002,
  CITY_GAME_GOLD = 100001,
}
