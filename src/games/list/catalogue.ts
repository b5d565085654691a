import { api } from '../../core/api';
import type { GameRecord } from '../../core/api/game';
import { GameData } from '../../core/data/game-data';
import { errorText } from '../../core/rpc/error-text';
import { Failure } from '../../core/rpc/failure';
import type { RpcResult } from '../../core/rpc/rpc';

/** The answer, or a failure that also says what the player doesn't get. */
async function answerOf<R>(call: Promise<RpcResult<R>>, what: string): Promise<Partial<R>> {
  const { error, result } = await call;
  if (error) throw new Failure(`${what}，${errorText(error)}`, error);
  return result ?? {};
}

/** What a list of games says of each; in the order of the server's answer. */
export async function briefGames(gameIds: readonly number[]): Promise<GameRecord[]> {
  if (!gameIds.length) return [];
  const call = api.game.getGameBrieflyInfoByIds({ gameIds: [...gameIds] });
  const { gameList } = await answerOf(call, '获取游戏信息出错啦');
  return (gameList ?? []).filter(game => game?.id != null);
}

export type GameOrder = { key: string; desc: boolean }[];
export const down = (key: string) => ({ key, desc: true });
export const up = (key: string) => ({ key, desc: false });

/** A page of the catalogue. Games that the server has no record of make no row, and the page is full nevertheless. */
export async function gamePage(query: {
  pageNo: number;
  pageSize: number;
  order: GameOrder;
  search?: string;
  type?: number;
}) {
  const call = api.game.getGameIdList({ ...query, search: query.search ?? '' });
  const { gameIds } = await answerOf(call, '获取游戏列表出错啦');
  return { rows: await briefGames(gameIds ?? []), came: gameIds?.length ?? 0 };
}

/** The names of a game's labels; none for a label that the dictionary lacks, or while there is no dictionary. */
export function labelNames({ labelIds }: Pick<GameRecord, 'labelIds'>): string[] {
  const names = GameData.inst.gameLabelDic.data ?? {};
  return (labelIds ?? '').split(',').flatMap(id => names[id] ?? []);
}
/** Rows don't wait for the names of their labels. */
export const wantLabels = () =>
  void GameData.inst.gameLabelDic.getData().catch((error: unknown) => console.warn(error));

/** What the game pays out a day, in QXT. */
export const dailyQxt = ({ qxtWei }: Pick<GameRecord, 'qxtWei'>) => (qxtWei || 0) / 1_000_000;
