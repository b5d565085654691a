import { method, namespace } from './method';

export interface GuildLevelConfig {
  level: number;
  /** Member limit. */
  member: number;
  /** Guild income that the level counts up to. */
  value: number;
  /** Added to the mining speed by position, in percent. */
  presidentMinePercent: number;
  viceMinePercent: number;
  memberMinePercent: number;
  /** Upgrade reward per member, in QXS. */
  tokenValue: number;
  /** The most that one member gets of the upgrade pool, in percent. */
  awardUpperPercent: number;
}
/** One place of the weekly guild ranking and its share of the award. */
export interface GuildSortAward {
  rankings: number;
  weight: number;
}

export const guild = namespace('guild', {
  getGuildIdList: method(),
  getGuildWeekIdList: method(),
  /** The player's guild in each game; a game without one has no `guId` or no entry. */
  getMyGuildIdByGameIds: method<{ gIds: number[] }, { rst: ({ gId: number; guId?: number } | null)[] }>(),
  getGuildInfoByIds: method(),
  updateGuildInfo: method(),
  createGuild: method(),
  applyGuild: method(),
  exitApplyGuild: method(),
  appointRemoveMember: method(),
  checkCuildMember: method(),
  getGuildMemberList: method(),
  getGuildMemberInfoByIds: method(),
  getGuildLevelConfig: method<{} | undefined, { rst: GuildLevelConfig[] }>(),
  getGuildAwardList: method(),
  drawGuildAward: method(),
  getMyGuildIdList: method(),
  getMyGuildMemberInfo: method(),
  getGuildSortAwardConfig: method<{} | undefined, { rst: GuildSortAward[] }>(),
  /** One record per level, in the order asked. */
  getGuildLevelConfigByLevels: method<{ guildLevel: number[] }, { rst: GuildLevelConfig[] }>(),
  getGuildLevelListByIds: method<{ guildIds: number[] }, { list: { gId: number; level: number }[] }>(),
  logs: method(),
  unions: method(),
  unionLogs: method(),
  unionMembers: method(),
});
