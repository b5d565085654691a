/*
 * Plays messages, invitation codes and the WeChat binding through calls, as the app would make
 * them. The tests share one world, so what one of them changes stays for the next; balances are
 * therefore compared with what they were before.
 */
import { expect, it } from 'vitest';
import { TokenType } from '../../src/core/enums';
import { visit } from '../testing';
import { World } from '../world';

const world = new World();
const [{ phone, id }, friend] = world.accounts.all;
const held = (player: number, type: TokenType) => world.wallets.balance(player, type);

it('pays what is attached to a message once, and counts what is unread', async () => {
  const { call } = await visit(world, phone);
  const unread = async () => (await call('user.getUnReadMessageTotal', {})).result.total;
  const page = async (pageNo: number) =>
    (await call('user.getMessageList', { pageNo, pageSize: 15, type: 1 })).result.list;
  // The newest message is the one with 188 QXS attached.
  const [gift] = await page(1);
  expect([gift.attachmentId === 'null', (await page(1)).length, (await page(2)).length > 0]).toEqual([false, 15, true]);
  const before = [held(id, TokenType.QXS), await unread()];
  // Marks the same message twice: the second time must neither pay nor lower the unread count.
  for (const newsId of [[gift.id], [gift.id]]) await call('user.updateMessageStatus', { newsId });
  expect([held(id, TokenType.QXS), await unread()]).toEqual([before[0] + 188, before[1] - 1]);
});

it('rewards who enters a friend’s code, and the friend, once', async () => {
  const { call, id: newcomer } = await visit(world, '18600000009');
  const enter = (inviteCode: string) => call('user.setInviteCode', { phone: '18600000009', inviteCode });
  const before = [newcomer, friend.id].map(player => held(player, TokenType.QXT));
  // The refused attempts before and after the valid one must pay nothing, which the final sums of
  // exactly 50 more confirm.
  expect((await enter(`XH${newcomer}`)).error?.message).toBe('不能绑定自己的邀请码');
  expect((await enter(`XH${friend.id}`)).result).toEqual({ state: true, QXS: 50e6 });
  expect((await enter(`XH${id}`)).error?.message).toBe('您已经绑定过邀请码了');
  expect([newcomer, friend.id].map(player => held(player, TokenType.QXT))).toEqual(before.map(value => value + 50));
});

it('knows a player by the code that he sends to the official account', async () => {
  const { call } = await visit(world, friend.phone);
  const openId = async () => (await call('user.isBoundWeixin')).result.openId;
  await call('user.getWeixinBindCode');
  expect(await openId()).toBe('');
  // Moves the sandbox's own clock on, so the answer comes without real waiting.
  world.clock.pass(20_000);
  expect(await openId()).not.toBe('');
});
