import type { GuildLevelConfig } from '../../src/core/api/guild';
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
const guildOfGame: Record<number, { id: number; level: number }> = { 1: { id: 501, level: 4 } };

export const guild: Methods<'guild'> = {
  getGuildLevelConfig: () => ({ rst: levels }),
  getGuildLevelConfigByLevels: ({ guildLevel }) => ({ rst: guildLevel.map(levelConfig) }),
  getGuildSortAwardConfig: () => ({
    rst: [30, 20, 15, 10, 8, 6, 5, 3, 2, 1].map((weight, index) => ({ rankings: index + 1, weight })),
  }),
  getMyGuildIdByGameIds: ({ gIds }) => ({ rst: gIds.map(gId => ({ gId, guId: guildOfGame[gId]?.id })) }),
  getGuildLevelListByIds: ({ guildIds }) => ({
    list: Object.entries(guildOfGame)
      .filter(([, { id }]) => guildIds.includes(id))
      .map(([gId, { level }]) => ({ gId: Number(gId), level })),
  }),
};
