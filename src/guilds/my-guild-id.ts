import { api } from '../core/api';
import { Failure } from '../core/rpc/failure';
import { answerOf } from '../core/rpc/answer-of';

/** The player's guild in a game; nothing when he has none. Fails when nobody knows: that is something else. */
export async function myGuildId(gameId: number): Promise<number | undefined> {
  const { rst } = await answerOf(api.guild.getMyGuildIdByGameIds({ gIds: [gameId] }));
  if (!rst) throw new Failure('没有读到您的公会');
  return rst[0]?.guId || undefined;
}
