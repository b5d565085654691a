import { method, namespace } from './method';

/** The signed-in user's record. */
export interface UserInfoRecord {
  id: number;
  phone: string;
  /** May be empty; pages then show the masked phone. */
  nickName?: string;
  /** Picture name. */
  headImg?: string;
  /** 0: not set. */
  sex?: number;
  birthday?: string;
  /** Six-digit area code of the player's city, empty when unset. */
  address?: string;
  /** The player's own code, and the inviter's code that the player has bound. */
  inviteCode?: string;
  boundInviteCode?: string;
  inviter?: { nickName?: string; phone: string };
  /** Allowed invitations, invitations made, and those that count for the "1888活动" task. */
  maxInviteNum?: number;
  totalInviteNum?: number;
  inviteNumOf1888?: number;
  /** 0 to 8. */
  vipLevel?: number;
  mainGuildId?: number;
  /** Number of collection slots, and of games stored in them. */
  enshrineGameGrade?: number;
  myGameNum?: number;
}

/** Asks for an SMS code. `verifyCode` carries the region again, and `type` what the code is for. */
export interface SmsCodeRequest {
  phone: string;
  /** "+" and the dial code. */
  regionCode: string;
  verifyCode: string;
  type?: string;
}
/** How a sign-in ended. */
export interface LoginResult {
  /** A LoginReturnCode. */
  code: number;
  /** Only on success. */
  userId?: number;
}

export const user = namespace('user', {
  setVerifyCode: method<SmsCodeRequest, {}>(),
  /** Signs a known number in and makes an account for a new one; `verifyCode` is the SMS code. */
  loginOrRegister: method<
    { phone: string; regionCode: string; verifyCode?: string; password?: string; inviteCode: string | null },
    LoginResult
  >(),
  setInviteCode: method(),
  getUserInfo: method<{} | undefined, { user?: UserInfoRecord }>(),
  logout: method<{} | undefined, {}>(),
  isLogin: method<{} | undefined, { state?: boolean }>(),
  loginFor3rdApp: method(),
  payFor3rdApp: method(),
  /** `state`: whether it was changed. `verifyCode` is the SMS code, here and below. */
  setPassword: method<{ phone: string; password: string; verifyCode: string }, { state?: boolean }>(),
  setPayPassword: method<{ phone: string; payPassword: string; verifyCode: string }, { state?: boolean }>(),
  /** Changes the given fields of the signed-in user. */
  setUserInfo: method<Partial<UserInfoRecord>>(),
  /** Whether somebody else has that nickname. */
  nikeNameRepeat: method<{ name: string }, { repeat?: boolean }>(),
  getUserInfoListByPhones: method(),
  getGameUsers: method(),
  createGameUser: method(),
  updateGameUserRemarke: method(),
  setVerifyCodeUpdatePasswd: method<SmsCodeRequest, {}>(),
  getWeixinBindCode: method(),
  isBoundWeixin: method(),
  authBound3rdApp: method(),
  isBoundAuth3rdApp: method(),
  /** Signs in with an outside account's authorization code; `type` is a BindAccountType. */
  authLogin3rdApp: method<{ type: number; appAuthCode: string; wxOfficial?: boolean }, LoginResult>(),
  /** Binds an outside account to a phone number and signs its player in. */
  authRegister3rdApp: method<
    {
      type: number;
      appAuthCode: string;
      phone: string;
      regionCode: string;
      verifyCode: string;
      /** The code came from the web authorization inside the outside party's own browser. */
      wxOfficial: boolean;
    },
    LoginResult
  >(),
  getInviteExtraTotal: method(),
  getInviteExtraDetail: method(),
  /** `code` is the request text for the payment app's SDK. */
  alipayAuthReq: method<{ authType: 'LOGIN' }, { code?: string }>(),
  getUserBoundAuthInfo: method(),
  getAuthCode: method<{} | undefined, { authCode?: string }>(),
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
  /** `role` is a UserRole. */
  hasRole: method<{ role: string }, boolean>(),
  inviteds: method(),
  numbersOfInvited: method(),
});
