/*
 * Describes a guild as it is kept in memory and derives from it what others ask: who leads it,
 * whether it is full, its score and its place. Nothing here changes a guild. Scores are summed
 * from the members' week on each call, ranked orders a game's guilds by them, and infoOf uses that
 * order to build the answer the client sees.
 */
import type { GuildInfo } from '../../src/core/api/guild';
import { GuildPositionCode } from '../../src/core/enums';
import { levelConfig } from './levels';
import type { Member } from './people';

export interface Guild {
  id: number;
  gId: number;
  name: string;
  icon: string;
  level: number;
  /** All that its members ever brought. */
  income: number;
  /**
   * With 0 an applicant is let in at once, otherwise he waits among the applicants.
   */
  isExamine: GuildInfo['isExamine'];
  manifesto: string;
  notice: string;
  address: string;
  members: Member[];
  applicants: Member[];
  /** What last week's ranking counted. */
  lastWeek: number;
  foundedMS: number;
}

export const presidentOf = ({ members }: Guild) =>
  members.find(({ position }) => position === GuildPositionCode.GUILD_PRESIDENT);
export const vicesOf = ({ members }: Guild) =>
  members.filter(({ position }) => position === GuildPositionCode.GUILD_VICE_PRESIDENT);
export const memberOf = ({ members }: Guild, playerId: number) => members.find(({ uId }) => uId === playerId);
/**
 * Room grows with the level: 30 members at level 1, 120 at level 10.
 */
export const isFull = ({ members, level }: Guild) => members.length >= levelConfig(level).member;
export const scoreOf = ({ members }: Guild) => members.reduce((sum, { contributionWeek }) => sum + contributionWeek, 0);

/** A game's guilds in the order of this week or of the last one. */
export const ranked = (guilds: Guild[], isThisWeek: boolean): Guild[] => {
  // Scores are taken once per guild, so comparisons while sorting don't sum the members again.
  const score = new Map(guilds.map(guild => [guild, isThisWeek ? scoreOf(guild) : guild.lastWeek]));
  // Sorts a copy, as callers pass the stored list. Equal scores go by the lower id: 50, 70, 70 for
  // ids 1, 2, 3 gives 2, 3, 1.
  return [...guilds].sort((a, b) => score.get(b)! - score.get(a)! || a.id - b.id);
};

export function infoOf(guild: Guild, others: Guild[], gameName: string, playerId = 0): GuildInfo {
  // The guild must be among the others, or its place comes out as 0.
  const placeIn = (isThisWeek: boolean) => ranked(others, isThisWeek).indexOf(guild) + 1;
  const { id, name, icon, level, isExamine, gId, manifesto, notice, address } = guild;
  return {
    ...{ id, name, icon, level, isExamine, gId, gameName, manifesto, notice, address },
    chairman: presidentOf(guild)?.nickName ?? '',
    totalMember: guild.members.length,
    memberLimit: levelConfig(level).member,
    energyPro: levelConfig(level).presidentMinePercent,
    applyStatus: guild.applicants.some(({ uId }) => uId === playerId) ? 0 : 1,
    thisWeekRank: placeIn(true),
    lastWeekRank: placeIn(false),
    thisRank: placeIn(true),
    totalIncome: guild.income,
  };
}
