import { api } from '../../core/api';
import type { GameRecord } from '../../core/api/game';
import { GameData } from '../../core/data/game-data';
import { errorText } from '../../core/rpc/error-text';
import { Failure } from '../../core/rpc/failure';
import type { RpcResult } from '../../core/rpc/call';
import { inOrder } from '../../core/util/records';

/** Says what the player doesn't get, and why. */
type Fault = (reason: string) => string;

async function answerOr<R>(call: Promise<RpcResult<R>>, fault: Fault): Promise<Partial<R>> {
  const { error, result } = await call;
  if (error) throw new Failure(fault(errorText(error)), error);
  return result ?? {};
}

/** What a list of games says of each. */
export async function briefGames(
  gameIds: readonly number[],
  fault: Fault = reason => `获取游戏信息出错啦，${reason}`,
): Promise<GameRecord[]> {
  if (!gameIds.length) return [];
  const { gameList } = await answerOr(api.game.getGameBrieflyInfoByIds({ gameIds: [...gameIds] }), fault);
  return inOrder(gameList, gameIds);
}

export type GameOrder = { key: string; desc: boolean }[];
export const down = (key: string) => ({ key, desc: true });
export const up = (key: string) => ({ key, desc: false });

/** A page of the catalogue. Games that the server has no record of make no row, and the page is full nevertheless. */
export async function gamePage(
  query: { pageNo: number; pageSize: number; order: GameOrder; search?: string; type?: number },
  fault?: Fault,
) {
  const call = api.game.getGameIdList({ ...query, search: query.search ?? '' });
  const { gameIds } = await answerOr(call, fault ?? (reason => `获取游戏列表出错啦，${reason}`));
  return { rows: await briefGames(gameIds ?? [], fault), came: gameIds?.length ?? 0 };
}
/** The first games of the ranking. */
export async function topGames(pageSize: number, what: string): Promise<GameRecord[]> {
  const order = [down('dayWeight'), up('createDate'), up('id')];
  return (await gamePage({ pageNo: 1, pageSize, order }, reason => `获取${what}游戏出错啦!(${reason})`)).rows;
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
