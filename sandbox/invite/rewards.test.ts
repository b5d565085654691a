/*
 * Checks invitation rewards from both ends: new ones through a chain of three fresh players, and
 * the made-up past of a player who was there from the start. Either way the wallet has to agree
 * with the reward book.
 */
import { expect, it } from 'vitest';
import { TokenType, TransferEventCode } from '../../src/core/enums';
import type { Call } from '../contract';
import { Session } from '../session';
import { World } from '../world';
import { inviteGame, inviteUser, inviteWallet } from './invite-methods';

it('writes one reward for what a friend spends: wallet, log, day and totals agree', async () => {
  const world = new World();
  const [inviter, friend, below] = ['18600000001', '18600000002', '18600000003'].map(phone =>
    world.accounts.register(phone),
  );
  // The chain is inviter, friend, below: the last one stands at distance 2 from the inviter and at
  // distance 1 from the friend.
  world.family.bind(friend.id, world.family.codeOf(inviter.id));
  world.family.bind(below.id, world.family.codeOf(friend.id));
  const session = new Session();
  session.player = inviter;
  const call: Call = { world, session, request: { method: '' } };
  const before = world.wallets.balance(inviter.id, TokenType.QXT);
  const spend = (id: number, value: number, payload: string) =>
    world.wallets.change(id, TokenType.QXT, -value, { event: TransferEventCode.COST_CP_GAME, payload, desc: '礼包' });
  spend(friend.id, 20, '1');
  spend(below.id, 50, '3');
  // 5 % of the friend's 20 is 1, and 2 % of the 50 spent at distance 2 is 1 again.
  expect(world.wallets.balance(inviter.id, TokenType.QXT)).toBe(before + 1 + 1);
  const page = { offset: 0, limit: 10 };
  expect(await inviteGame.dayGapRewardLogs!({ offset: 0, limit: 3 }, call)).toEqual({ logs: [{ 1: 1, 2: 1 }, {}, {}] });
  expect(await inviteWallet.totalRewardValue!({}, call)).toEqual({ value: 2 });
  // The payload of a purchase becomes the game's id, so game 3 finds only the second purchase.
  expect(await inviteGame.invitedCpOrderLogs!({ ...page, gameId: 3 }, call)).toMatchObject({
    logs: [{ gap: 2, payValue: 50, rewardValue: 1 }],
  });
  const asked = { invitedIds: [below.id, friend.id] };
  expect(await inviteGame.rewardValuesByInvitedIds!(asked, call)).toEqual({ rewardValues: [1, 1] });
  expect(await inviteUser.inviteds!({ ...page, invitedId: friend.id, gap: 2 }, call)).toMatchObject({
    users: [{ id: below.id, phone: '186*****003' }],
  });
  session.player = below;
  // The refusal is thrown at once and not through a promise, hence the wrapping function and no
  // `await`.
  expect(() => inviteUser.inviteds!({ ...page, invitedId: friend.id, gap: 2 }, call)).toThrow('不是您邀请的');
});

it('gives those who were here before a past that their wallets hold, too', () => {
  const world = new World();
  const [{ id }] = world.accounts.all;
  // Energy and spending are left out: energy goes to the game collections, and spending is paid in
  // QXS, while the ledger below is read for QXT.
  const paid = world.rewards.of(id, 'game', 'platform', 'mining').length;
  const events = [10, 11, 15, 16];
  const entries = world.wallets.ledger(id, TokenType.QXT).filter(({ event }) => events.includes(event));
  expect(entries.length).toBe(paid);
  expect(paid).toBeGreaterThan(20);
});
