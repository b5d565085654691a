import { expect, it } from 'vitest';
import { TokenType, TransferEventCode } from '../../../src/core/enums';
import { visit } from '../../testing';
import { World } from '../../world';

it('spins once a day for nothing, then for QXT, and gives what it shows', async () => {
  const world = new World();
  const { id, call, stock } = await visit(world, '13812345678');
  const spin = (isFree: boolean) => call('activity.playLuckyTurntable', { activityId: 1, isFree });
  const held = () => [TokenType.QXT, TokenType.QXS].map(type => world.wallets.balance(id, type));
  const [qxt, qxs] = held();
  world.turntable.luck = () => 0.3; // 50 QXS
  expect((await spin(true)).result.award.name).toBe('50 QXS');
  expect(held()).toEqual([qxt, qxs + 50]);
  expect((await spin(true)).error?.message).toBe('今天的免费次数已经用完');
  const diamonds = stock(1);
  world.turntable.luck = () => 0.9;
  expect((await spin(false)).result.award.name).toBe('88 钻石');
  expect([stock(1) - diamonds, ...held()]).toEqual([88, qxt - 10, qxs + 50]);
  await spin(false);
  expect((await spin(false)).error?.message).toBe('没有抽奖次数');
  const { logs } = (await call('activity.getLuckyTurntableLogs', { activityId: 1 })).result;
  expect(logs.slice(0, 3).map(({ awardName }: { awardName: string }) => awardName)).toEqual([
    '88 钻石',
    '88 钻石',
    '50 QXS',
  ]);
  world.clock.pass(86_400_000);
  expect((await spin(true)).error).toBeUndefined();
});

it('counts every backing, and gives the money back when a project misses its target', async () => {
  const world = new World();
  const { id, call } = await visit(world, '13812345678');
  const { payPassword } = world.accounts.all[0];
  const before = world.wallets.balance(id, TokenType.QXS);
  const project = world.funding.items.find(({ name }) => name === '像素矿山·地心篇')!;
  const back = () => call('wallet.fundForCrowdFunding', { gearId: project.id * 10 }, payPassword);
  const { fundTotalNumber, fundTotalValue } = world.funding.statistics(project.id);
  await back();
  await back();
  expect(world.wallets.balance(id, TokenType.QXS)).toBe(before - 160);
  const [entry] = world.wallets.ledger(id, TokenType.QXS);
  expect(entry).toMatchObject({ value: 80, event: TransferEventCode.CROWD_FUNDING });
  const { statistics } = (await call('game.crowdFundingItemsStatisticsByIds', { ids: [project.id] })).result;
  expect(statistics[0]).toMatchObject({
    fundTotalNumber: fundTotalNumber + 2,
    fundTotalValue: fundTotalValue + 160,
  });
  world.clock.pass(3_600_000);
  expect(world.wallets.balance(id, TokenType.QXS)).toBe(before);
  expect((await back()).error?.message).toBe('众筹已结束');
});
