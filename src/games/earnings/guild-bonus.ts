import { api } from '../../core/api';
import { GuildData } from '../../core/data/guild-data';
import { GuildPositionCode } from '../../core/enums/guild';
import { answerOf } from '../../core/rpc/answer-of';

/** What the player's guild in a game adds to his speeds there, in percent; nothing when he has none. */
export async function guildBonus(gameId: number): Promise<number | undefined> {
  const { rst } = await answerOf(api.guild.getMyGuildIdByGameIds({ gIds: [gameId] }));
  const guId = rst?.[0]?.guId;
  if (!guId) return undefined;
  const { guildList } = await answerOf(api.guild.getGuildInfoByIds({ guildIds: [guId] }));
  const [config] = await GuildData.inst.guildLevelItems.getDatasByKeys([`${guildList?.[0]?.level}`]);
  const { error, result } = await api.guild.getMyGuildMemberInfo({ guId });
  if (error) console.error('position in the guild:', error.message); // then he counts as a member
  if (result?.rst?.position === GuildPositionCode.GUILD_PRESIDENT) return config?.presidentMinePercent;
  if (result?.rst?.position === GuildPositionCode.GUILD_VICE_PRESIDENT) return config?.viceMinePercent;
  return config?.memberMinePercent;
}
