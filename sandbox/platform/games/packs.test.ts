import { expect, it } from 'vitest';
import { TokenType } from '../../../src/core/enums';
import { visit } from '../../testing';
import { World } from '../../world';

it('gives a free pack once, sells one as often as it is paid, and keeps the codes', async () => {
  const world = new World();
  const { id, call } = await visit(world, '13812345678');
  const { list } = (await call('game.gamePacksPoolList', { gameId: 1, pageNo: 1, pageSize: 15 })).result;
  const [free, paid] = list;
  const draw = async (poolId: number) => (await call('game.drawPacks', { poolId })).result?.key;
  expect(await draw(free.id)).toBe(await draw(free.id));
  const held = world.wallets.balance(id, TokenType.QXS);
  const codes = [await draw(paid.id), await draw(paid.id)];
  expect(world.wallets.balance(id, TokenType.QXS)).toBe(held - 2 * paid.consume);
  const { keys } = (await call('game.gamePackKeys', { poolId: paid.id })).result;
  expect(keys.map(({ key }: { key: string }) => key)).toEqual(codes);
  const refused = await Promise.all(
    list.slice(3).map((pool: { id: number }) => call('game.drawPacks', { poolId: pool.id })),
  );
  expect(refused.map(({ error }) => error?.message)).toEqual([
    '游戏中的充值金额不足',
    '该礼包已经领完了',
    '活动已经结束',
    '活动还没有开始',
  ]);
});
