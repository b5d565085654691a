import { expect, it } from 'vitest';
import { BlockChainWithdrawTransferState as State, TokenType } from '../../../src/core/enums';
import { visit } from '../../testing';
import { World } from '../../world';

const { QXT } = TokenType;

it('freezes a withdrawal at once and pays it out step by step, or gives it back', async () => {
  const world = new World();
  const { id, call } = await visit(world, '13812345678');
  const held = world.wallets.balance(id, QXT);
  const send = (walletAddress: string) =>
    call('blockChain.requestForWithdraw', { tokenType: QXT, value: 10, walletAddress, fee: 2 }, '123456');
  expect((await send('0x12')).error).toBeDefined();
  await send(`0x${'0'.repeat(40)}`);
  await send(`0x${'a'.repeat(40)}`);
  expect(world.wallets.balance(id, QXT)).toBe(held - 24);
  const states = async () => {
    const { list } = (await call('blockChain.getBlockWithdrawList', { pageNo: 1, pageSize: 2, type: QXT })).result;
    return list.map(({ state }: { state: State }) => state).sort();
  };
  expect(await states()).toEqual([State.WaitingVerify, State.WaitingVerify]);
  world.clock.pass(60_000);
  expect(await states()).toEqual([State.WaitingCreateBlockChainTransfer, State.Cancelled]);
  expect(world.wallets.balance(id, QXT)).toBe(held - 12);
  world.clock.pass(600_000);
  expect(await states()).toEqual([State.Successed, State.Cancelled]);
  expect(world.wallets.balance(id, QXT)).toBe(held + 0.5); // less 12, and the 12.5 that were on their way
});
