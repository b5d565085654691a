import type { GuildLevelConfig, GuildSortAward } from '../../src/core/api/guild';

/** What a guild's level brings. */
export const levelConfig = (level: number): GuildLevelConfig => ({
  level,
  member: 20 + 10 * level,
  value: 10_000 * level ** 2,
  presidentMinePercent: 5 + level,
  viceMinePercent: 3 + level,
  memberMinePercent: level,
  tokenValue: 100 * level,
  awardUpperPercent: 10,
});
export const levels = Array.from({ length: 10 }, (_, index) => levelConfig(index + 1));

/** What the first places of a week get of the pool, and of that the posts; the members share `members`. */
export const places: GuildSortAward[] = [50, 30, 20].map((weight, index) => ({ rankings: index + 1, weight }));
export const shares = { president: 0.4, vice: 0.15, members: 0.15 };

export const guildRules = {
  costGuildQXS: 10_000,
  /** Between two changes of one member's post. */
  relievePositionTimeH: 48,
  gameGuildViceChairmanNum: 3,
  /** Percent of a game's monthly QXT that the places of a week share. */
  guildSortAward: 10,
};
/** After leaving a guild its game's others stay closed as long. */
export const awayMS = 24 * 3_600_000;
/** For a post. */
export const leastGameLevel = 5;
