import { expect, it } from 'vitest';
import { TokenType } from '../../../src/core/enums';
import { visit } from '../../testing';
import { dayOf, startOfDay } from '../../clock';
import { World } from '../../world';

const { QXS, QXT } = TokenType;
const world = new World();
const { accounts, clock, wallets } = world;
const [me, friend] = accounts.all;
const atHour = (hour: number) => clock.pass(startOfDay(dayOf(clock.nowMS) + 1) + hour * 3_600_000 - clock.nowMS);
world.areas.city('330600').lordId = 0; // her city would bring her something every night
const held = (type = QXS) => [me, friend].map(({ id }) => wallets.balance(id, type));

it('sends a token to a friend: both ledgers have it, and the fee apart', async () => {
  atHour(10);
  const { call } = await visit(world, me.phone);
  const order = { tokenType: QXS, value: 120.5, toPhone: friend.phone, timeMS: clock.nowMS };
  const before = held();
  expect((await call('wallet.transferAccount', order)).error?.message).toBe('需要验证支付密码');
  expect(held()).toEqual(before);
  expect((await call('wallet.transferAccount', order, '123456')).error).toBeUndefined();
  expect(held()).toEqual([before[0] - 121.71, before[1] + 120.5]); // 1 % of it is 1.205

  const logs = async (player: { call: typeof call }, query: object) => {
    const all = { tokenType: QXS, pageNo: 1, pageSize: 3, transferType: 0, ...query };
    return (await player.call('wallet.getUserTransferLogs', all)).result.logs;
  };
  const sent = { value: 120.5, event: 51, fromPhone: me.phone, toPhone: friend.phone };
  expect(await logs({ call }, { transferType: 2 })).toMatchObject([sent, { value: 1.21, event: 52 }, {}]);
  expect(await logs({ call }, { events: [51] })).toMatchObject([sent, { event: 51 }, { event: 51 }]);
  expect((await logs({ call }, { transferType: 1 }))[0]).not.toMatchObject(sent);
  expect((await logs(await visit(world, friend.phone), { transferType: 1 }))[0]).toMatchObject(sent);
});

it.each<[string, { hour?: number; tokenType?: TokenType; value?: number; toPhone?: string }, string]>([
  ['nobody’s number', { toPhone: '13700000000' }, '该手机未注册QXORA账号'],
  ['the sender himself', { toPhone: me.phone }, '不能给自己转账'],
  ['a token that stays', { tokenType: TokenType.QXTA }, '该币种不支持转账'],
  ['less than nothing', { value: -5 }, '转账金额须在'],
  ['what the fee no longer finds room in', { tokenType: QXT, value: held(QXT)[0] }, 'QXT余额不足'],
  ['the hour of the books', { hour: 5 }, '只能在6:00-次日5:00时间段进行转账'],
])('refuses %s', async (_, { hour = 12, ...wrong }: { hour?: number }, message) => {
  atHour(hour);
  const { call } = await visit(world, me.phone);
  const before = [held(QXS), held(QXT)];
  const order = { tokenType: QXS, value: 10, toPhone: friend.phone, timeMS: clock.nowMS, ...wrong };
  expect((await call('wallet.transferAccount', order, '123456')).error?.message).toContain(message);
  expect([held(QXS), held(QXT)]).toEqual(before);
});
