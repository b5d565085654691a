import type { UpdateType } from '../enums/app';
import type { TokenType } from '../enums/token-type';
import type { Page } from './list-query';
import { method, namespace } from './method';

/** How a token may be sent to other players. */
export interface TransferTokenRule {
  tokenType: TokenType;
  /** Most decimals of an amount and of the fee. */
  maxDecimal: number;
  minValue: number;
  maxValue: number;
  /** A fraction of the amount, and the smallest fee. */
  feeRate: number;
  minFeeValue: number;
}

/** Limits for what players put up for auction in one token. Rates are fractions. */
export interface AuctionTokenConfig {
  tokenType: TokenType;
  /** From start to end. */
  maxDurationS: number;
  /** The falling price: how often it falls, and by how much of the start price at most. */
  minReduceIntervalS: number;
  maxReduceIntervalS: number;
  maxReduceRate: number;
  /** Between these lie the smallest and the largest raise over the top bid. */
  metaMinIncreaseRate: number;
  metaMaxIncreaseRate: number;
  /** The time without a higher bid that wins. */
  minBidCountTimeS: number;
  maxBidCountTimeS: number;
}

/** Rules of red packets in one token. */
export interface RedPacketTokenRule {
  tokenType: TokenType;
  /** The whole packet. */
  minValue: number;
  maxValue: number;
  maxDecimal: number;
  /** Parts. */
  minSize: number;
  maxSize: number;
  /** The most that the sender gets back for a new player. */
  maxFeedbackValue: number;
}

/** The server's common configuration; features read their own keys and leave the rest. */
export interface CommonConfig {
  rst?: {
    /** Multiple of the mining speed of collected games. */
    enshrineGameMultiple?: number;
    /** CNY value of one QXS. */
    RMBToQXS?: number;
    /** QXS price of a new guild. */
    costGuildQXS?: number;
    /** Hours before a guild member's position may change again. */
    relievePositionTimeH?: number;
    gameGuildViceChairmanNum?: number;
    /** Percent of the monthly pool paid as weekly ranking award. */
    guildSortAward?: number;
  };
  /** Fractions, not percent. */
  cityGame?: { systemWithdrawTaxRate?: number; systemTradeTaxRate?: number };
  /** Who may send which tokens to other players, and when: from hour to hour; without `validPeriods` one period a day. */
  transfer?: {
    minVipLevel?: number;
    startTimeH?: number;
    endTimeH?: number;
    validPeriods?: [fromH: number, toH: number][];
    tokens?: TransferTokenRule[];
  };
  auction?: { items?: AuctionTokenConfig[] };
  reward?: { cpOrderInviterReward?: { minVipLevel: number }[]; energyInviterReward?: { minVipLevel: number }[] };
  /** By VIPPermissionTypeCode. */
  vipPermiss?: Record<string, { des: string }>;
  /** "silver", "gold" … → the level. */
  vip?: Record<string, number>;
  vipUpgrade?: { vipLevel: number; minTotalRechargeValue: number }[];
  hongbao?: { tokens?: RedPacketTokenRule[] };
}

/** The newest native app. */
export interface AppVersionInfo {
  version: string;
  /** An older app has to be updated. */
  lowestVersion: string;
  /** Address of the download page. */
  download: string;
  updateInfo: string;
}
/** A release of the web content, named by a number. */
export interface HotVersionInfo {
  id: number;
  hotVersion: string;
  lowestAppVersion: string;
  /** An older release has to be updated. */
  lowestHotVersion: string;
  releaseTimeS: number;
  updateInfo: string;
  productid: string;
  realInfo?: string;
  /** The native apps that it runs in; may hold "*", as in "1.5.*". */
  appVersion: string;
  updateType: `${UpdateType}`;
}
/** A block of the home page: a component's selector, and what its inputs get. */
export interface HomeComponentEntry {
  name: string;
  inputs?: { key: string; value: unknown }[] | null;
}

export const systemX = namespace('system', {
  getServerTimeMS: method<{} | undefined, number>(),
  getAppInfo: method<{ platform: string; curVersion: string }, AppVersionInfo>(),
  getHotInfo: method<{ hotVersion: string }, HotVersionInfo>(),
  getCommonConfig: method<{} | undefined, CommonConfig>(),
  sendAppLog: method({ isLog: false }),
  /** Texts of the news ticker. */
  getAdvertisement: method<{}, { list?: { body: string }[] }>(),
  getHomegComponentsList: method<Page, { list?: HomeComponentEntry[] }>(),
});
