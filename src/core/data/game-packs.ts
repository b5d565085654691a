import { api } from '../api';
import type { GamePackPool } from '../api/game';
import { answerOf } from '../rpc/answer-of';
import { Failure } from '../rpc/failure';
import { sentIn } from '../rpc/gaps';

/** A gift pack as it is offered now, for whoever is about to take it: its price may be another one than the page shows. */
export async function packNow(gameId: number, id: number): Promise<GamePackPool> {
  const pageSize = 15;
  for (let pageNo = 1; ; pageNo++) {
    const { list = [] } = await answerOf(api.game.gamePacksPoolList({ pageNo, pageSize, gameId }));
    const now = list.find(pack => pack.id === id);
    if (now) return now;
    if (sentIn(list) < pageSize) throw new Failure('这个礼包已经下架');
  }
}
