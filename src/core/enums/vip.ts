/** The permissions in a VIP level's record (`VIPData`). */
export enum VIPPermissionTypeCode {
  A_KEY_TYPE = 0,
  INVITE_PLAYER = 1,
  MINING_ENERGY = 2,
  AUTH_DISCOUNT = 3,
  ENERGY_PRODUCT = 4,
  GUILD_CREATE_VIP = 5,
  GUILD_JOIN_VIP = 6,
  /**
   * The codes jump from 6 to 10, so they can't serve as positions in a dense list.
   */
  QXS_ALLOT = 10,
  QXS_WITHDRAW = 11,
  INVITE_MINE_EXTRA_DAYS_1 = 12,
  INVITE_MINE_EXTRA_DAYS_2 = 13,
  INVITE_MINE_EXTRA_RATIO_1 = 14,
  INVITE_MINE_EXTRA_RATIO_2 = 15,
}

/**
 * Only success is 0, so a truthy code means no purchase was made.
 */
export enum BuyReturnCode {
  BuySuccess = 0,
  BuyFail = 1,
  AlreadyBuy = 2,
  InsufficientBalance = 3,
}
