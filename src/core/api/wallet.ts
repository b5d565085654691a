import { method, namespace } from './method';

/** What a token is; amounts are in `UserTokenInfo`. */
export interface TokenInfo {
  /** A TokenType. */
  type: number;
  name: string;
  /** Picture name. */
  icon: string;
  desc: string;
}
/** What the signed-in player holds of one token. */
export interface UserTokenInfo {
  type: number;
  balance: number;
}

export const wallet = namespace('wallet', {
  getAllTokenTypes: method<{} | undefined, { tokenTypes: number[] }>(),
  getTokenInfoByTokenTypes: method<{ tokenTypes: number[] }, { tokens: TokenInfo[] }>(),
  getUserTokensByTokenTypes: method<{ tokenTypes: number[] }, { tokens: UserTokenInfo[] }>(),
  getUserTransferLogs: method(),
  getQXSAllotInfo: method(),
  withdrawQXS: method(),
  transferAccount: method(),
  getMyWithdrawLogs: method(),
  getMyWithdrawLogsByIds: method(),
  exchangeTokenByToken: method(),
  /** What one `typeA` is worth in `typeB`, a number per pair; -1: no such pair. */
  getTokenExchangeRateByTokenPairs: method<
    { pairs: { typeA: number; typeB: number }[] },
    { exchangeRates: number[] }
  >(),
  createHongbao: method(),
  getHongbaoInfoById: method(),
  grabHongbao: method(),
  getHongbaoStatistics: method(),
  getHongbaoGrabStatistics: method(),
  getMyHongbaoIds: method(),
  getHongbaoListByIds: method(),
  fundForCrowdFunding: method(),
  totalRewardValue: method(),
  todayGivedHzm: method(),
});
