import type { CheckTypeCode, GuildPositionCode } from '../enums/guild';

export interface GuildInfo {
  id: number;
  name: string;
  /** Picture name. */
  icon: string;
  /** Name of the president. */
  chairman: string;
  level: number;
  totalMember: number;
  memberLimit: number;
  /** Added to the mining speed, in percent. */
  energyPro: number;
  isExamine: CheckTypeCode;
  /** Its game. */
  gId: number;
  gameName: string;
  /** 0: the signed-in player's application waits; 1 or absent: he has none. */
  applyStatus?: 0 | 1;
  thisWeekRank: number;
  lastWeekRank: number;
  thisRank: number;
  /** For everybody, and for members. */
  manifesto?: string;
  notice?: string;
  /** Area code of its city; stays once it is set. */
  address?: string;
  /** Counts towards the next level. */
  totalIncome: number;
}

export interface GuildMemberInfo {
  /** The membership's id; `uId` is the user's. */
  id: number;
  uId: number;
  nickName: string;
  /** Picture name. */
  icon: string;
  position: GuildPositionCode;
  vipLevel: number;
  /** In the guild's game. */
  gameLevel: number;
  contributionNowDay?: number;
  contributionYesDay?: number;
  contributionWeek: number;
  contributionTotal: number;
}

export interface GuildAward {
  id: number;
  /** 1: for a new level, 2: for a place in the ranking, 3: other; 4 only tells of a new level. */
  awardType: number;
  grantTimeMS: number;
  /** 0: nothing to claim. */
  value: number;
  /** Rich text. */
  content: string;
  /** 0: waits; 1: claimed. */
  status: number;
}

/** One day of a guild, a union, or all unions of a city. Amounts are in QXT. */
export interface GuildLog {
  /** Written on the day after. */
  createTimeMS: number;
  dayPlatformCostValue: number;
  dayGameCostValue: number;
  dayPlatformProfitValue: number;
  dayGameProfitValue: number;
  userNumber: number;
  /** Resident members of a guild. */
  fixedUserNumber?: number;
  /** Guilds of a union. */
  guildNumber?: number;
}

export interface GuildUnion {
  id: number;
  name: string;
  leaderId: number;
}
