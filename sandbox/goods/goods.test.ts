/*
 * Plays trades through the market's calls as a signed-in player and checks what his wallet holds
 * after each stage. `beforeEach` sets up a new world, so the orders, stock and balances of one
 * test don't reach the next. His own steps take effect with the call; the residents' side follows
 * when the clock is moved past their delays. The expected sums are therefore bound to those delays
 * and to the goods the world starts with.
 */
import { beforeEach, expect, it } from 'vitest';
import { GoodsState, TokenType } from '../../src/core/enums';
import { visit } from '../testing';
import { World } from '../world';

const hourMS = 3_600_000;
let world: World;
let me: Awaited<ReturnType<typeof visit>>;
const held = () => world.wallets.balance(me.id, TokenType.QXT);
/**
 * The first one with stock that somebody else sells. His own goods are left out because buying
 * them is refused, and the tests count on finding the same item again after a purchase.
 */
const goodsNamed = (name: string) =>
  world.market.goods.find(goods => goods.name === name && goods.supplierId !== me.id && goods.numberOfRemain > 0)!;
const list = async (method: string, params = {}) =>
  (await me.call(`market.${method}`, { offset: 0, limit: 50, ...params })).result.orders;

beforeEach(async () => {
  world = new World();
  me = await visit(world, world.accounts.all[0].phone);
});

const address = { name: '沈知意', phone: '13812345678', address: '{"v":"通信账户 13812345678"}' };
/**
 * The third argument is the payment password that `buyGoods` asks for.
 */
async function buy(name: string) {
  const { id: goodsId, supplierId } = goodsNamed(name);
  const order = { goodsId, contact: '沈知意13812345678', receivingInfo: '通信账户', supplierId };
  return (await me.call('market.buyGoods', order, '123456')).result.order;
}

it('takes the price once and the unit, ships a code, and pays out on receipt', async () => {
  const before = held();
  const { price, numberOfRemain } = goodsNamed('50元电话充值卡');
  const { id } = await buy('50元电话充值卡');
  expect([held(), goodsNamed('50元电话充值卡').numberOfRemain]).toEqual([before - price, numberOfRemain - 1]);
  // A resident ships 15 seconds after the order, so 20 are enough.
  world.clock.pass(20_000);
  const [order] = await list('myUnfinishedOrders');
  expect(order).toMatchObject({ id, state: 'sent', express: expect.stringContaining('卡号') });
  // He still claims to see `place`, but the order is `sent`; a step from an outdated state is
  // refused and changes nothing.
  expect((await me.call('market.userUpdateGoodsOrder', { orderId: id, state: 'place' })).error?.message).toContain(
    '变化',
  );
  expect((await me.call('market.userUpdateGoodsOrder', { orderId: id, state: 'sent' })).error).toBeUndefined();
  expect((await list('myCompleteGoodsOrders'))[0]).toMatchObject({ id, state: 'received' });
});

it('gives the money back when the seller agrees, or after 48 hours when he never answers', async () => {
  const before = held();
  const refund = async (name: string) => {
    const { id, state } = await buy(name);
    await me.call('market.userUpdateGoodsOrder', { orderId: id, state, isRefund: true, message: '买错了' });
  };
  await refund('50元电话充值卡');
  expect(held()).toBeLessThan(before);
  // The seller agrees to the refund after 40 seconds.
  world.clock.pass(60_000);
  await list('myUnfinishedOrders');
  expect(held()).toBe(before);
  const { id: goodsId } = goodsNamed('50元电话充值卡');
  const { goods } = (await me.call('market.goodsByIds', { ids: [goodsId] })).result;
  expect(goods[0].myNumberOfSale).toBe(0);

  const slow = world.market.goods.find(({ supplierId, name }) => supplierId === 1006 && name.includes('电话'))!;
  // Empties the other sellers' stock of the same goods, so that `goodsNamed` can find only the
  // seller who doesn't answer.
  for (const goods of world.market.goods) if (goods.name === slow.name && goods !== slow) goods.numberOfRemain = 0;
  await refund(slow.name);
  const [{ id, orderId }] = await list('myUnfinishedOrders');
  // Looks for the refund by the order's number and not by the balance, which older orders can
  // change too when their deadlines pass within these two days.
  const back = () => world.wallets.ledger(me.id, TokenType.QXT).filter(({ payload }) => payload === orderId);
  world.clock.pass(47 * hourMS);
  expect((await list('myUnfinishedOrders')).find((order: { id: number }) => order.id === id).state).toBe('interrupt');
  expect(back()).toEqual([]);
  world.clock.pass(hourMS);
  expect((await list('myCompleteGoodsOrders')).find((order: { id: number }) => order.id === id).state).toBe('cancel');
  expect(back()).toMatchObject([{ value: slow.price, event: 52002, toId: me.id }]);
});

it('takes exactly what a request costs, gives back the difference, and brings the goods', async () => {
  world.vip.buy(me.id, 2, world.accounts.all[0]);
  await me.call('market.saveGoodsAddress', address);
  const [{ id: demandAddress }] = (await me.call('market.getDefaultUserGoodsAddress', { uId: 1 })).result.list;
  const form = {
    name: '求购50元电话卡',
    desc: '微信',
    backImg: 'a.jpeg',
    price: 9.7,
    numberOfRemain: 5,
    demandAddress,
  };
  const before = held();
  const save = (goods: object) => me.call('market.userSaveDemandGoods', { goods });
  expect((await save(form)).error).toBeUndefined();
  // 5 pieces at 9.7 are paid in advance: 48.5.
  expect(held()).toBeCloseTo(before - 48.5, 6);
  const [{ id }] = (await me.call('market.getMyGoods', { offset: 0, limit: 10, searchKey: '' })).result.goods;
  await save({ ...form, id, numberOfRemain: 3, numberOfSale: 99 });
  // 3 × 9.7 = 29.1 stay paid, so 19.4 came back.
  expect(held()).toBeCloseTo(before - 29.1, 6);
  await me.call('market.putawayMyGoods', { id, type: 'up' });
  expect((await save({ ...form, id })).error?.message).toContain('下架');
  // A visitor comes after 25 seconds and ships 15 later, so the order is `sent` after 40.
  world.clock.pass(60_000);
  expect((await list('myUnfinishedOrders'))[0]).toMatchObject({ state: 'sent', contact: '沈知意13812345678' });
  expect(held()).toBeCloseTo(before - 29.1, 6);
});

it('pays a player 97 % of what a resident bought', async () => {
  const form = { name: '20元电话充值卡', desc: '微信', backImg: 'a.jpeg', price: 40, numberOfRemain: 1 };
  await me.call('market.userSaveGoods', { goods: form });
  const goods = world.market.goods.at(-1)!;
  expect(goods).toMatchObject({ state: GoodsState.hide, supplierId: me.id });
  await me.call('market.putawayMyGoods', { id: goods.id, type: 'up' });
  world.clock.pass(30_000);
  const [order] = await list('myUnfinishedOrders', { sold: true });
  const before = held();
  const ship = { orderId: order.id, state: 'place', message: '卡号 1' };
  await me.call('market.userUpdateGoodsOrder', ship);
  // The buyer confirms 20 seconds after shipping. Of the price the seller gets 40 × 0.97 = 38.8.
  world.clock.pass(30_000);
  await list('mySoldGoodsOrders');
  expect(held()).toBeCloseTo(before + 38.8, 6);
});

it('lets nobody touch what belongs to others', async () => {
  const other = await visit(world, '18600000001');
  await me.call('market.saveGoodsAddress', address);
  // The order is still in `place`, so the refusal below is due to the wrong player and not to an
  // outdated state.
  const { id } = await buy('50元电话充值卡');
  const own = world.market.goods.find(({ supplierId }) => supplierId === me.id)!;
  const tries: [string, object][] = [
    ['userUpdateGoodsOrder', { orderId: id, state: 'place', isRefund: true, message: '我的' }],
    ['putawayMyGoods', { id: own.id, type: 'down' }],
    ['userSaveGoods', { goods: { ...own, price: 1 } }],
    ['setDefaultGoodsAddres', { id: world.market.addresses.of(me.id)[0].id, uId: me.id }],
  ];
  for (const [method, params] of tries) expect((await other.call(`market.${method}`, params)).error).toBeDefined();
  // The foreign `uId` is ignored: he gets his own list, which is empty, and no error.
  expect((await other.call('market.getGoodsAddressByUid', { uId: me.id })).result.list).toEqual([]);
  expect(
    (await me.call('market.buyGoods', { goodsId: own.id, contact: 'a', receivingInfo: 'b' }, '123456')).error?.code,
  ).toBe(2232);
});
