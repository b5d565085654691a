import type { TokenType } from '../enums/token-type';
import type { TransferEventCode } from '../enums/transfer-event-code';
import type { GrabHongbaoState, WithdrawState } from '../enums/wallet';
import type { Page } from './list-query';
import { method, namespace } from './method';

/** What a token is; amounts are in `UserTokenInfo`. */
export interface TokenInfo {
  type: TokenType;
  name: string;
  /** Picture name. */
  icon: string;
  desc: string;
}
/** What the signed-in player holds of one token. */
export interface UserTokenInfo {
  type: TokenType;
  balance: number;
}

/** Which entries of a token's ledger are wanted. */
export interface TransferLogQuery extends Page {
  tokenType: TokenType;
  /** 0: all; 1: what came in; 2: what went out. */
  transferType: 0 | 1 | 2;
  events?: TransferEventCode[];
  /** Only entries with one of these `payload`s. */
  payloads?: string[];
}

/** An entry of a token's ledger, from one user's account to another's. */
export interface TransferLogRecord {
  fromId: number;
  toId: number;
  fromPhone: string;
  toPhone: string;
  /** Without sign. */
  value: number;
  createTimeMS: number;
  event: TransferEventCode;
  /** What it was for: the number of a transfer, the id of a game … */
  payload: string;
  /** Rich text. */
  desc: string;
}

/** A withdrawal of CNY to WeChat. */
export interface WithdrawLogRecord {
  id: number;
  createTimeMS: number;
  /** In yuan. */
  value: number;
  state: WithdrawState;
  /** The payment channel's answer in XML; its element `err_code_des` says why it failed. */
  desc: string;
}

/** A red packet. */
export interface HongbaoRecord {
  id: number;
  /** Whoever opens the packet needs it. */
  code: string;
  tokenType: TokenType;
  /** What was in it in how many parts, and how many are left. */
  totalValue: number;
  totalSize: number;
  remainSize: number;
  createTimeMS: number;
  /** False: expired. */
  valid: boolean;
  message: string;
}

export const wallet = namespace('wallet', {
  getAllTokenTypes: method<{} | undefined, { tokenTypes: TokenType[] }>(),
  /** A token that the server doesn't know is null or missing, here and below. */
  getTokenInfoByTokenTypes: method<{ tokenTypes: TokenType[] }, { tokens: (TokenInfo | null)[] }>({ inOrder: true }),
  /** Also one that the player has never had. */
  getUserTokensByTokenTypes: method<{ tokenTypes: TokenType[] }, { tokens: (UserTokenInfo | null)[] }>({
    inOrder: true,
  }),
  getUserTransferLogs: method<TransferLogQuery, { logs?: TransferLogRecord[] }>(),
  getQXSAllotInfo: method(),
  /** Pays `value` yuan out to the player's WeChat, less a fee. An error of code 1008: his WeChat isn't verified. */
  withdrawQXS: method<{ value: number }>(),
  /** `timeMS`: the device's clock. */
  transferAccount: method<{ tokenType: TokenType; value: number; toPhone: string; timeMS: number }>(),
  getMyWithdrawLogs: method<Page & { tokenType: TokenType }, { logs?: WithdrawLogRecord[] }>(),
  /** How they stand now; the rest of their records may be missing. */
  getMyWithdrawLogsByIds: method<
    { withdrawIds: number[] },
    { logs?: (Pick<WithdrawLogRecord, 'id' | 'state'> & Partial<WithdrawLogRecord>)[] }
  >(),
  /** `exchangeRateAB`: what one `typeA` is worth in `typeB`, as the player saw it. The fee is in `serviceChargeType`. */
  exchangeTokenByToken: method<
    {
      typeA: TokenType;
      typeB: TokenType;
      valueA: number;
      valueB: number;
      exchangeRateAB: number;
      serviceChargeType: TokenType;
    },
    { serviceCharge: number }
  >(),
  /** What one `typeA` is worth in `typeB`, a number per pair; -1: no such pair. */
  getTokenExchangeRateByTokenPairs: method<
    { pairs: { typeA: TokenType; typeB: TokenType }[] },
    { exchangeRates: number[] }
  >({ inOrder: true }),
  /** `value` is the whole packet, `size` its number of parts. */
  createHongbao: method<
    { tokenType: TokenType; value: number; size: number; message: string },
    { hongbao?: HongbaoRecord }
  >(),
  getHongbaoInfoById: method(),
  /** Asked by the web page behind a packet's link. */
  grabHongbao: method<
    { hongbaoId: number; code: string; phone: string },
    { state: GrabHongbaoState; value?: number; tokenType?: TokenType }
  >(),
  getHongbaoStatistics: method(),
  getHongbaoGrabStatistics: method(),
  getMyHongbaoIds: method<Page, { hongbaoIds?: Pick<HongbaoRecord, 'id' | 'code'>[] }>(),
  getHongbaoListByIds: method<{ hongbaoIds: number[] }, { hongbaos?: HongbaoRecord[] }>(),
  /** Backs a project with one package, which is paid in QXS. */
  fundForCrowdFunding: method<{ gearId: number }>(),
  /** QXT for what invited players spent in games, or on the platform. */
  totalRewardValue: method<{ type?: 'platformCost' }, { value: number }>(),
  /** HZM that the player got today for visitors who came by his links, and the most he gets a day. */
  todayGivedHzm: method<{}, { value: number; max: number }>(),
});
