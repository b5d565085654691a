import { cityGameMethods } from '../../citygame';
import { cityGameId } from '../../citygame/days/gifts';
import { page } from '../../list-query';
import type { Methods } from '../../contract';

/** The city game's packs cost its own goods, and are its own business. */
const city = cityGameMethods.game;
const isCityPool = (poolId: number) => poolId < 100;

export const gamePacks: Methods<'game'> = {
  gamePacksPoolList(params, call) {
    const { world, session } = call;
    if (Number(params.gameId) === cityGameId) return city.gamePacksPoolList!(params, call);
    const list = world.packs.of(Number(params.gameId)).map(({ gameId: _, ...pool }) => ({
      ...pool,
      key: pool.consume ? undefined : world.packs.codesOf(session.player?.id ?? 0, pool.id)[0]?.key,
    }));
    return { list: page(list, params.pageNo, params.pageSize) };
  },
  drawPacks(params, call) {
    if (isCityPool(Number(params.poolId))) return city.drawPacks!(params, call);
    return { key: call.world.packs.draw(call.session.me.id, Number(params.poolId)) };
  },
  gamePackKeys: ({ poolId }, { world, session }) => ({ keys: world.packs.codesOf(session.me.id, Number(poolId)) }),
};
