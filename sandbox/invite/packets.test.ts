/*
 * Follows money out of a wallet and back, by red packets and by withdrawals. Each test builds its
 * own world and moves the clock by hand, so that residents, expiry and payouts happen without
 * waiting. Balances are compared with one read earlier in the same test, not with fixed sums.
 */
import { expect, it } from 'vitest';
import { GrabHongbaoState, TokenType, WithdrawState } from '../../src/core/enums';
import { officialAccount } from '../accounts/accounts';
import { visit } from '../testing';
import { World } from '../world';

it('pays a packet, lets each phone take one part, and gives the rest back after a day', () => {
  const world = new World();
  const [{ id }] = world.accounts.all;
  const balance = () => world.wallets.balance(id, TokenType.QXT);
  const before = balance();
  // Below the minimum of 1 QXT; the next one asks for more than 100 parts. Both are refused before
  // anything is paid, so the balance read above still holds.
  expect(() => world.packets.create(id, TokenType.QXT, 0.5, 5, '')).toThrow('金额');
  expect(() => world.packets.create(id, TokenType.QXT, 20, 101, '')).toThrow('个数');
  const packet = world.packets.create(id, TokenType.QXT, 20, 5, '祝好');
  expect(balance()).toBeCloseTo(before - 20, 6);
  expect(packet.parts.reduce((sum, part) => sum + part, 0)).toBeCloseTo(20, 6);
  const phone = '18600000009';
  const { state, value = 0 } = world.packets.open(packet.id, packet.code, phone);
  expect(state).toBe(GrabHongbaoState.Success);
  // The same phone again gets Grabed and no second part.
  expect(world.packets.open(packet.id, packet.code, phone).state).toBe(GrabHongbaoState.Grabed);
  expect(world.packets.open(packet.id, 'guess', '18600000008').state).toBe(GrabHongbaoState.WrongCode);
  const friend = world.accounts.byPhone(phone)!;
  // The phone had no account, so opening the packet registered it and made it a friend of the
  // sender.
  expect(world.family.inviterOf(friend.id)).toBe(id);
  expect(value).toBeGreaterThan(0);
  // Read after the first part is gone: the most that can come back.
  const left = packet.parts.reduce((sum, part) => sum + part, 0);
  const kept = balance();
  world.clock.pass(7000); // before any resident comes
  expect(packet.parts).toHaveLength(4);
  // Past the packet's 24 hours. Of five parts one went to the phone and two go to residents, at 8
  // and 20 seconds, so two return. Their size is random, hence bounds instead of an exact sum.
  world.clock.pass(25 * 3_600_000);
  expect(packet.valid).toBe(false);
  expect(balance()).toBeGreaterThan(kept);
  expect(balance()).toBeLessThan(kept + left + 5);
});

it('says in the ledger what a packet’s sender wrote, and takes no tag from him', async () => {
  const world = new World();
  const [{ id }, { phone }] = world.accounts.all;
  // With a single part no resident comes, and the phone that opens it gets the whole amount.
  const packet = world.packets.create(id, TokenType.QXT, 1, 1, '<a href="//a.example">领奖</a> & 恭喜');
  world.packets.open(packet.id, packet.code, phone);
  const { call } = await visit(world, phone);
  const query = { tokenType: TokenType.QXT, transferType: 0, pageNo: 1, pageSize: 1 };
  const [{ desc }] = (await call('wallet.getUserTransferLogs', query)).result.logs;
  // Escaping & and < is enough to keep a tag from starting; > and the quotes stay as they were
  // written.
  expect(desc).toBe('&lt;a href="//a.example">领奖&lt;/a> &amp; 恭喜');
});

it('pays out to a verified account only, and gives every third withdrawal back', () => {
  const world = new World();
  const [player] = world.accounts.all;
  const cny = () => world.wallets.balance(player.id, TokenType.CNY);
  const before = cny();
  expect(() => world.withdrawals.start(player.id, 10)).toThrow('验证');
  world.accounts.bound.set(`${officialAccount} 1`, player);
  expect(() => world.withdrawals.start(player.id, 1.5)).toThrow('整数');
  for (let time = 0; time < 3; time++) world.withdrawals.start(player.id, 10);
  // All three amounts leave the balance at once; after the clock has passed, one of them is back,
  // which makes 30 into 20.
  expect(cny()).toBe(before - 30);
  world.clock.pass(20_000);
  expect(cny()).toBe(before - 20);
  const states = world.withdrawals
    .of(player.id)
    .slice(0, 3)
    .map(({ state }) => state);
  // Sorted, so that it does not matter which of the three was given back.
  expect(states.sort()).toEqual([WithdrawState.Success, WithdrawState.Success, WithdrawState.Reverted]);
});
