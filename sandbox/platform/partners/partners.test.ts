import { expect, it } from 'vitest';
import { TokenType } from '../../../src/core/enums';
import { visit } from '../../testing';
import { World } from '../../world';

const { QXT, QXS } = TokenType;

it('charges a partner game’s order once, and makes one account for one wish', async () => {
  const world = new World();
  const { id, call } = await visit(world, '13812345678');
  const held = world.wallets.balance(id, QXT);
  const request = { appId: '2', cpOrderId: 'a1', qxt: 100, payType: 'QXS', payValue: 5 };
  expect((await call('user.payFor3rdApp', { request })).error?.code).toBe(3001);
  const paid = await call('user.payFor3rdApp', { request }, '123456');
  expect(paid.result.result.code).toBe(0);
  expect((await call('user.payFor3rdApp', { request })).result).toEqual(paid.result);
  expect(world.wallets.balance(id, QXT)).toBe(held - 100);
  const next = { ...request, cpOrderId: 'a2' };
  expect((await call('user.payFor3rdApp', { request: next }, '123456')).result.result.code).toBe(1);

  const money = world.wallets.balance(id, QXS);
  const wish = { gameId: 5, createdNum: 0 };
  const { gameUser } = (await call('user.createGameUser', wish, '123456')).result;
  expect((await call('user.createGameUser', wish, '123456')).error).toBeDefined();
  expect(world.wallets.balance(id, QXS)).toBeLessThan(money);
  const { gameUserId } = gameUser;
  const signedIn = await call('user.loginFor3rdApp', { request: { appId: 5 }, gameUserId });
  expect(signedIn.result.result).toMatchObject({ code: 0, gameUserId });
});
