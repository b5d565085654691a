import type { UpdateType } from '../enums/app';
import { method, namespace } from './method';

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
  /** Who may send which tokens to other players. */
  transfer?: { minVipLevel?: number; tokens?: { tokenType: number }[] };
  /** Limits per token. */
  auction?: { items?: Record<string, unknown>[] };
  reward?: { cpOrderInviterReward?: { minVipLevel: number }[]; energyInviterReward?: { minVipLevel: number }[] };
  /** By VIPPermissionTypeCode. */
  vipPermiss?: Record<string, { des: string }>;
  /** "silver", "gold" … → the level. */
  vip?: Record<string, number>;
  vipUpgrade?: { vipLevel: number; minTotalRechargeValue: number }[];
  /** Rules of red packets per token. */
  hongbao?: {
    tokens?: {
      tokenType: number;
      minValue: number;
      maxValue: number;
      minSize: number;
      maxSize: number;
      maxDecimal: number;
      maxFeedbackValue: number;
    }[];
  };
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

export const systemX = namespace('system', {
  getServerTimeMS: method<{} | undefined, number>(),
  getAppInfo: method<{ platform: string; curVersion: string }, AppVersionInfo>(),
  getHotInfo: method<{ hotVersion: string }, HotVersionInfo>(),
  getCommonConfig: method<{} | undefined, CommonConfig>(),
  sendAppLog: method({ isLog: false }),
  getAdvertisement: method(),
  getHomegComponentsList: method(),
});
