/**
 * `error.code` of buying and of collecting games. The numbers overlap with RpcErrorCode:
 * which of the two is meant follows from the call that answered.
 */
export enum BusinessReturnCode {
  BuyFail = 2000,
  BuyAlready = 2001,
  InsufficientBalance = 2002,
  EnshrineFail = 1000,
  /** All collection slots are taken. */
  EnshrineLimit = 1001,
  EnshrineAlready = 1004,
  DisEnshrineFail = 1002,
  DisEnshrineFail24 = 1003,
  DisEnshrineGuild = 1005,
}
