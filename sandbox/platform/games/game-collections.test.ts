import { expect, it } from 'vitest';
import { TokenType } from '../../../src/core/enums';
import { safeSub } from '../../../src/core/util/decimals';
import { visit } from '../../testing';
import { World } from '../../world';

const dayMS = 86_400_000;
const minMS = 60_000;

async function player(phone = '13812345678') {
  const world = new World();
  const visitor = await visit(world, phone);
  const recordOf = async (gId: number) =>
    (await visitor.call('game.getMyGameInfoByIds', { gameIds: [gId] })).result.myGames[0];
  return { world, ...visitor, recordOf };
}

it('turns play into energy, and energy into QXT and experience over night', async () => {
  const { world, id, call, recordOf } = await player();
  expect((await call('game.startGame', { gId: 3 })).result.appActivate).toEqual({ packageName: 'sandbox.game3' });
  world.clock.pass(20 * minMS);
  await call('energy.switchApp');
  const { result } = await call('energy.runTime');
  expect(result.totalTime.find(({ gId }: { gId: number }) => gId === 3).totalTimeMS / minMS).toBeCloseTo(20, 1);

  expect((await call('energy.setOneEnergy', { gId: 3 })).error).toBeUndefined();
  expect((await call('energy.setOneEnergy', { gId: 3 })).error?.code).toBe(-2);
  const before = await recordOf(3);
  // 80 minutes in the slot at 1, 20 of play at 5, twice as fast as it is collected, and 5 % for the VIP level
  expect(before.energyInfo).toBe(80 + 200 + 14);
  const [log] = (await call('energy.getGameEnergyLog', { gId: 3, pageNo: 1, pageSize: 10 })).result.energyLog;
  expect(log.energy).toBe(before.energyInfo);
  expect(Math.round(before.remainMineTimeMS / minMS)).toBe(360 - 20 - 45); // all games share the day's play

  const held = world.wallets.balance(id, TokenType.QXT);
  world.clock.pass(dayMS);
  const after = await recordOf(3);
  expect(after).toMatchObject({ energyInfo: 0, gameRuntimeMS: 0 });
  expect(after.totalIncome - before.totalIncome).toBe(after.yesTotalQXT);
  expect(after.experience - before.experience).toBe(after.yesTotalQXT);
  expect(safeSub(world.wallets.balance(id, TokenType.QXT), held)).toBeGreaterThanOrEqual(after.yesTotalQXT / 1e6);
});

it('launches nothing for a player without an account elsewhere', async () => {
  const { call } = await player('13900000001');
  expect((await call('game.startGame', { gId: 1 })).error?.code).toBe(2001);
});

it('sells a level only at the price of now', async () => {
  const { world, id, call, recordOf } = await player();
  const held = world.wallets.balance(id, TokenType.QXS);
  const upgrade = async (value: number) => (await call('game.myGameUpgrade', { gId: 1, value })).error?.code;
  expect([await upgrade(0), await upgrade(549)]).toEqual([-1, -1]);
  expect(await upgrade(550)).toBeUndefined(); // 1000 less 45 % for the experience
  expect(await recordOf(1)).toMatchObject({ level: 3, experience: 40e6 });
  expect(world.wallets.balance(id, TokenType.QXS)).toBe(held - 550);
});

it('ranks games differently by each key', async () => {
  const { call } = await player();
  const top = async (key: string) => {
    const order = [{ key, desc: true }];
    return (await call('game.getGameIdList', { pageNo: 1, pageSize: 15, search: '', order })).result.gameIds.join();
  };
  const keys = ['dayWeight', 'downloadNum', 'createDate', 'searchNum'];
  expect(new Set(await Promise.all(keys.map(top))).size).toBe(keys.length);
});
