/** `code` of the answers to sign-in and registration. */
export enum LoginReturnCode {
  LoginSuccess = 0,
  LoginFail = 1,
  RegisterSuccess = 2,
  RegisterFail = 3,
  VerifyCodeFail = 4,
  AccountFreeze = 5,
  PasswordError = 6,
  AuthCodeErrot = 7,
  WxLoginNotBind = 8,
}

/** The kind of an outside account, sent as `type` of binding and sign-in calls. */
export enum BindAccountType {
  Game = 101,
  Weixin = 1001,
  QQ = 1002,
  Alipay = 1101,
}

/** Sent as `subType` beside BindAccountType.Weixin. */
export const WeixinAccountType = { official: 'official', app: 'app' } as const;

/** What an SMS code is asked for. */
export enum VerifyCodeType {
  Default = 'Default',
  UpdatePassword = 'UpdatePassword',
  UpdatePayPassword = 'UpdatePayPassword',
}

/** Which password the password page sets. */
export enum PasswordType {
  Password = 'Password',
  PayPassword = 'PayPassword',
}

/** What a request is signed with. */
export enum AuthType {
  OnlyPassword = 'OnlyPassword',
  OnlyPayPassword = 'OnlyPayPassword',
  PhoneAndPassword = 'PhoneAndPassword',
  PhoneAndPayPassword = 'PhoneAndPayPassword',
}

/** `result` of user.setUserInfo: changed, failed, not allowed. */
export enum UpdatePlayInfoReturnCode {
  UPDATE_SUCCESS = 0,
  UPDATE_FILE = 1,
  UPDATE_NO = 2,
}

export enum UserRole {
  normal = 'normal',
  guildPresident = 'guildPresident',
  guildUnionLeader = 'guildUnionLeader',
  areaDeputyLord = 'areaDeputyLord',
}

export enum UserType {
  Normal = 0,
  System = 10,
  CP = 20,
}

export enum UserStatus {
  Normal = 0,
  White = 1,
  Black = 2,
}

export enum LoginType {
  LOGIN_GENERAL = 0,
  LOGIN_AUTH3RD = 1,
}

export enum FeedbackStatus {
  NoDeal = 0,
  AlreadyDeal = 1,
  AlreadyIgnore = 2,
}

export enum UserWhiteListType {
  auction = 'auction',
}
