import type { GuildInfo, GuildLevelConfig } from '../../src/core/api/guild';
import { GuildPositionCode } from '../../src/core/enums';
import type { Methods } from '../contract';

const levelConfig = (level: number): GuildLevelConfig => ({
  level,
  member: 20 + 10 * level,
  value: 10_000 * level ** 2,
  presidentMinePercent: 5 + level,
  viceMinePercent: 3 + level,
  memberMinePercent: level,
  tokenValue: 100 * level,
  awardUpperPercent: 10,
});
const levels = Array.from({ length: 10 }, (_, index) => levelConfig(index + 1));
/** Guilds by the game that they belong to. */
const guildOfGame: Record<number, GuildInfo> = {
  1: {
    id: 501,
    name: '云上茶社',
    icon: 'guild_logo/guild1.png',
    chairman: '顾南乔',
    level: 4,
    totalMember: 38,
    memberLimit: levelConfig(4).member,
    energyPro: levelConfig(4).memberMinePercent,
    isExamine: 1,
    gId: 1,
    gameName: '云上茶馆',
    thisWeekRank: 3,
    lastWeekRank: 5,
    thisRank: 3,
    totalIncome: 182_000,
  },
};

export const guild: Methods<'guild'> = {
  getGuildLevelConfig: () => ({ rst: levels }),
  getGuildLevelConfigByLevels: ({ guildLevel }) => ({ rst: guildLevel.map(levelConfig) }),
  getGuildSortAwardConfig: () => ({
    rst: [30, 20, 15, 10, 8, 6, 5, 3, 2, 1].map((weight, index) => ({ rankings: index + 1, weight })),
  }),
  getMyGuildIdByGameIds: ({ gIds }) => ({ rst: gIds.map(gId => ({ gId, guId: guildOfGame[gId]?.id })) }),
  getGuildInfoByIds: ({ guildIds }) => ({
    guildList: Object.values(guildOfGame).filter(({ id }) => guildIds.includes(id)),
  }),
  getMyGuildMemberInfo: ({ guId }, { session }) => ({
    rst: {
      id: guId * 1000,
      uId: session.me.id,
      nickName: session.me.nickName ?? '',
      icon: session.me.headImg ?? '',
      position: GuildPositionCode.GUILD_VICE_PRESIDENT,
      vipLevel: 0,
      gameLevel: 1,
      contributionWeek: 0,
      contributionTotal: 0,
    },
  }),
  getGuildLevelListByIds: ({ guildIds }) => ({
    list: Object.entries(guildOfGame)
      .filter(([, { id }]) => guildIds.includes(id))
      .map(([gId, { level }]) => ({ gId: Number(gId), level })),
  }),
};

/** What the players' guild in a game adds to the energy from there. */
export function guildPercent(gameId: number): number {
  const guild = guildOfGame[gameId];
  return guild ? levelConfig(guild.level).presidentMinePercent : 0;
}
