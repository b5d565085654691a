export enum TokenProtocol {
  ERC20 = 1,
  ETH = 2,
  BTC = 3,
  CNY = 99,
  OTHER = 100,
}

export enum WithdrawState {
  Waiting = 0,
  Success = 1,
  Reverted = 2,
  Exception = 3,
  WaitingRevert = 101,
}

/** State of a deposit from the chain or a withdrawal to it. */
export enum BlockChainWithdrawTransferState {
  WaitingVerify = 0,
  Verified = 1,
  Successed = 2,
  Exception = 3,
  WaitingStartBlockChainWithdraw = 4,
  WaitingCreateBlockChainTransfer = 5,
  BlockChainWithdrawing = 6,
  Cancelled = 7,
}

/** Outcome of opening a red packet. */
export enum GrabHongbaoState {
  Waiting = 0,
  Success = 1,
  Unauth = 2,
  NotExist = 3,
  WrongCode = 4,
  Nomore = 5,
  Grabed = 6,
  Invalid = 7,
}

/** State of a payment order. */
export enum OrderState {
  PAYING = 0,
  UnCompleted = 1,
  PAID = 10,
  PAY_FAILED = 20,
  SHIPPING = 30,
  Completed = 100,
}

export enum OrderType {
  Normal = 1,
  TokenExchangeWithSystem = 51,
  CpGame = 101,
  RechargeQXS = 102,
}

export enum PayPlatform {
  WEIXIN = 0,
  ALIPAY = 1,
}

export enum PayType {
  SDK = 0,
  H5 = 1,
  JSAPI = 2,
}
