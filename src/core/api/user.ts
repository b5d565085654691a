import type { AppNewsStatus, AppNewsType } from '../enums/news';
import type { LinkType } from '../enums/app';
import type { BindAccountType, LoginReturnCode, UpdatePlayInfoReturnCode, UserRole } from '../enums/user';
import type { Page, Slice } from './list-query';
import { method, namespace } from './method';
import type { Person } from './people';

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
  code: LoginReturnCode;
  /** Only on success. */
  userId?: number;
}

/** The signed-in player's account in a partner game. */
export interface GameUserRecord {
  /** The game, the player, and the account's id in the game. */
  gId: number;
  uId: number;
  gameUserId: string;
  /** The player's own note; may be empty. */
  remarke: string;
}

/** What an invited player has brought the signed-in one: from his own play and spending (1), and of whom he invited (2). */
export interface InviteExtraRecord {
  inviterId: number;
  /** The invited player. */
  slaveId: number;
  nickname: string;
  phone: string;
  createTimeS: number;
  extraQXT1: number;
  extraQXT2: number;
  extraQXS1: number;
  extraQXS2: number;
}

export interface InviteeRecord extends Person {
  id: number;
  /** Milliseconds. */
  createDate: number;
  /** He has bound his WeChat account. */
  isBind: boolean;
}

export interface AppNewsRecord {
  id: number;
  title: string;
  body: string;
  createTimeMS: number;
  status: AppNewsStatus;
  /** "null": nothing is attached. */
  attachmentId?: string;
  linkType: LinkType;
  link?: string;
}

export const user = namespace('user', {
  setVerifyCode: method<SmsCodeRequest, {}>(),
  /** Signs a known number in and makes an account for a new one; `verifyCode` is the SMS code. */
  loginOrRegister: method<
    { phone: string; regionCode: string; verifyCode?: string; password?: string; inviteCode: string | null },
    LoginResult
  >({ signsIn: true }),
  /** Binds the code of who invited the player; `QXS` is the reward, in millionths. */
  setInviteCode: method<{ phone: string; inviteCode: string }, { state?: boolean; QXS?: number }>(),
  getUserInfo: method<{} | undefined, { user?: UserInfoRecord }>(),
  /** `state`: the player is signed out. */
  logout: method<{} | null | undefined, { state?: boolean }>(),
  isLogin: method<{} | undefined, { state?: boolean }>(),
  /** Serve a partner game's request, which is passed on as it came; `result` is the answer for the game. */
  loginFor3rdApp: method<{ request: object; gameUserId?: string }, { result?: object }>({ asSent: true }),
  payFor3rdApp: method<{ request: object }, { result?: { code: number; errMsg?: string } }>({ asSent: true }),
  /** `state`: whether it was changed. `verifyCode` is the SMS code, here and below. */
  setPassword: method<{ phone: string; password: string; verifyCode: string }, { state?: boolean }>(),
  setPayPassword: method<{ phone: string; payPassword: string; verifyCode: string }, { state?: boolean }>(),
  /** Changes the given fields of the signed-in user. */
  setUserInfo: method<Partial<UserInfoRecord>, { result?: UpdatePlayInfoReturnCode }>(),
  /** Whether somebody else has that nickname. */
  nikeNameRepeat: method<{ name: string }, { repeat?: boolean }>(),
  /** One record per phone number; null: nobody has it. */
  getUserInfoListByPhones: method<
    { phones: number[] },
    { users?: (Pick<UserInfoRecord, 'nickName' | 'vipLevel'> | null)[] }
  >({ inOrder: true }),
  /** `createdNum`: accounts that the player has made in the game so far. */
  getGameUsers: method<{ gameId: number }, { createdNum: number; gameUsers?: GameUserRecord[] }>(),
  /** Makes one more account, which the player pays for. */
  createGameUser: method<{ gameId: number; createdNum: number }, { gameUser?: GameUserRecord }>(),
  updateGameUserRemarke: method<{ gameUserId: string; remarke: string }>(),
  setVerifyCodeUpdatePasswd: method<SmsCodeRequest, {}>(),
  /** `code`: the player sends it to the platform's account in WeChat. */
  getWeixinBindCode: method<null | undefined, { code: string }>(),
  /** `openId`: the player's account in WeChat; empty: he hasn't sent the code. */
  isBoundWeixin: method<null | undefined, { openId?: string }>(),
  /** `rst`: the outside account is bound now, or is bound already. */
  authBound3rdApp: method<{ type: BindAccountType; appAuthCode: string }, { rst?: boolean }>(),
  isBoundAuth3rdApp: method<{ type: BindAccountType }, { rst?: boolean }>(),
  /** Signs in with an outside account's authorization code. */
  authLogin3rdApp: method<{ type: BindAccountType; appAuthCode: string; wxOfficial?: boolean }, LoginResult>({
    signsIn: true,
  }),
  /** Binds an outside account to a phone number and signs its player in. */
  authRegister3rdApp: method<
    {
      type: BindAccountType;
      appAuthCode: string;
      phone: string;
      regionCode: string;
      verifyCode: string;
      /** The code came from the web authorization inside the outside party's own browser. */
      wxOfficial: boolean;
    },
    LoginResult
  >({ signsIn: true }),
  getInviteExtraTotal: method<{}, { totalQXT1: number; totalQXT2: number; totalQXS1: number; totalQXS2: number }>(),
  getInviteExtraDetail: method<
    Page & { order: { key: 'extraQXT1' | 'extraQXT2' | 'extraQXS1'; desc: boolean } },
    { list?: InviteExtraRecord[] }
  >(),
  /** `code` is the request text for the payment app's SDK. */
  alipayAuthReq: method<{ authType: 'LOGIN' | 'AUTHACCOUNT' }, { code?: string }>(),
  /** One element per account asked about; null: not bound. `subType`: WeixinAccountType, or empty. */
  getUserBoundAuthInfo: method<{ types: { type: BindAccountType; subType: string }[] }, { rst?: (object | null)[] }>({
    inOrder: true,
  }),
  /** Goes along with the question to an outside party, and comes back with its answer. */
  getAuthCode: method<{} | undefined, { authCode?: string }>(),
  bind3rdAppByAuthCode: method(),
  thirdLogin: method(),
  isThirdLogined: method(),
  getUser3rdInfo: method(),
  getUser3rdInfoListById3rds: method(),
  getWeixinUserListByOpenids: method(),
  /** `userUploadImgs`: picture names, each followed by ";". */
  sendUserFeedBack: method<{
    userUploadText: string;
    userUploadImgs: string;
    userAppVersion: string;
    userHotVersion: string;
  }>(),
  getMessageList: method<Page & { type: AppNewsType }, { list?: AppNewsRecord[] }>(),
  getUnReadMessageTotal: method<{ type?: AppNewsType }, { total: number }>(),
  /** Marks messages as read and hands out what is attached to them. */
  updateMessageStatus: method<{ newsId: number[] }>(),
  hasRole: method<{ role: UserRole }, boolean>(),
  /** Whom the signed-in player has invited, or whom `invitedId` has (then `gap` is 2). */
  inviteds: method<Slice & { invitedId?: number; gap?: 2 }, { users?: InviteeRecord[] }>(),
  /** 1: whom the player has invited, 2: whom they have. */
  numbersOfInvited: method<{}, { numbers?: Record<1 | 2, number> }>({ inOrder: true }),
});
