import { method, namespace } from './method';

/** The signed-in user's record. */
export interface UserInfoRecord {
  id: number;
  phone: string;
  /** May be empty; pages then show the masked phone. */
  nickName?: string;
}

export const user = namespace('user', {
  /** Sends an SMS code. `verifyCode` carries the region again. */
  setVerifyCode: method<{ phone: string; regionCode: string; verifyCode: string; type?: string }, unknown>(),
  /** Signs a known number in and makes an account for a new one. `code` is a LoginReturnCode. */
  loginOrRegister: method<
    { phone: string; regionCode: string; verifyCode?: string; password?: string; inviteCode: string | null },
    { code: number; userId?: number }
  >(),
  setInviteCode: method(),
  getUserInfo: method<{} | undefined, { user?: UserInfoRecord }>(),
  logout: method(),
  isLogin: method<{} | undefined, { state?: boolean }>(),
  loginFor3rdApp: method(),
  payFor3rdApp: method(),
  setPassword: method(),
  setPayPassword: method(),
  setUserInfo: method(),
  nikeNameRepeat: method(),
  getUserInfoListByPhones: method(),
  getGameUsers: method(),
  createGameUser: method(),
  updateGameUserRemarke: method(),
  setVerifyCodeUpdatePasswd: method(),
  getWeixinBindCode: method(),
  isBoundWeixin: method(),
  authBound3rdApp: method(),
  isBoundAuth3rdApp: method(),
  authLogin3rdApp: method(),
  authRegister3rdApp: method(),
  getInviteExtraTotal: method(),
  getInviteExtraDetail: method(),
  alipayAuthReq: method(),
  getUserBoundAuthInfo: method(),
  getAuthCode: method(),
  bind3rdAppByAuthCode: method(),
  thirdLogin: method(),
  isThirdLogined: method(),
  getUser3rdInfo: method(),
  getUser3rdInfoListById3rds: method(),
  getWeixinUserListByOpenids: method(),
  sendUserFeedBack: method(),
  getMessageList: method(),
  getUnReadMessageTotal: method(),
  updateMessageStatus: method(),
  hasRole: method(),
  inviteds: method(),
  numbersOfInvited: method(),
});
