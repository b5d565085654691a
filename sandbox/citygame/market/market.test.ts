import { describe, expect, it } from 'vitest';
import { TaxType } from '../../../src/core/enums/city-game';
import { dayOf, startOfDay } from '../../clock';
import { World } from '../../world';
import { productPower } from '../companies/companies';
import { equipment } from '../goods/goods';
import { visit } from '../../testing';

const minuteMS = 60_000;
const rice = 9102;
const suit = 9504;

async function start() {
  const world = new World();
  // Midnight delivers contracts, which count as sales, too: the day has just begun.
  world.clock.pass(startOfDay(dayOf(world.clock.nowMS) + 1) - world.clock.nowMS);
  const me = await visit(world, '13812345678');
  const other = await visit(world, '18600000001');
  const sell = (num: number, price: number, more = {}) =>
    me.call('cityGameTrade.sell', {
      resItem: { id: rice, num },
      costItem: { id: 2, num: num * price },
      tradeType: 2,
      cityId: 1,
      ...more,
    });
  const search = async (...keys: [string, number][]) => {
    const query = { cityId: 1, keys: keys.map(([key, value]) => ({ key, value })) };
    return (await me.call('cityGameTrade.search', query)).result.trades;
  };
  const mine = () => search(['state', 1], ['sellerId', me.id], ['sellerHouseType', 1]);
  return { world, me, other, sell, search, mine };
}

describe('what a player offers', () => {
  it('leaves his warehouse, is bought bit by bit at a fair price, and pays him less the tax', async () => {
    const { world, me, sell, mine } = await start();
    const [held, coins] = [me.stock(rice), me.stock(2)];
    const { sales } = world.cityGame.people.citizen(me.id);
    await sell(40, 10.5);
    // The mayor asks for more afterwards: it isn't what the seller has agreed to.
    world.cityGame.cities.setTaxes(1, [{ cityId: 1, type: TaxType.PveTrade, objectId: rice, rate: 0.2 }]);
    expect(me.stock(rice)).toBe(held - 40);
    world.clock.pass(3 * minuteMS);
    expect((await mine())[0]).toMatchObject({ resId: rice, totalNum: 40, remainNum: 30, sellername: '沈知意' });
    world.clock.pass(60 * minuteMS);
    expect(await mine()).toEqual([]);
    expect(me.stock(2) - coins).toBeCloseTo(40 * 10.5 * 0.95, 4);
    expect(world.cityGame.people.citizen(me.id).sales).toBe(sales + 420);
    const { result } = await me.call('cityGameResource.getTransferLogs', { userId: me.id, pageNum: 1, pageSize: 2 });
    expect(result.logs.map(({ desc }: { desc: string }) => desc)).toEqual(['交易税：新米', '市场交易：新米×10']);
  });

  it('waits for ever when it is too dear, and comes back when he takes it off', async () => {
    const { world, me, other, sell, mine } = await start();
    const held = me.stock(rice);
    await sell(40, 30);
    world.clock.pass(24 * 60 * minuteMS);
    const [{ id, remainNum }] = await mine();
    expect(remainNum).toBe(40);
    const { error } = await other.call('cityGameTrade.soldout', { tradeId: id });
    expect(error?.message).toBe('只能下架自己的商品');
    expect((await me.call('cityGameTrade.buyWithCount', { tradeId: id, buyNum: 1 })).error?.message).toContain('自己');
    await me.call('cityGameTrade.soldout', { tradeId: id });
    expect([me.stock(rice), (await mine()).length]).toEqual([held, 0]);
    expect((await me.call('cityGameTrade.soldout', { tradeId: id })).error?.message).toContain('已下架');
  });

  it.each([
    ['more than he has', { resItem: { id: rice, num: 5000 } }, '新米不足'],
    ['parts of a piece', { resItem: { id: rice, num: 2.5 } }, '正整数'],
    ['money in odd amounts', { resItem: { id: 2, num: 150 }, costItem: { id: 1, num: 15 } }, '100的整数倍'],
    ['钻石', { resItem: { id: 1, num: 100 } }, '无法进行交易'],
    ['for nothing', { costItem: { id: 2, num: 0 } }, '大于0'],
    ['for goods', { costItem: { id: 9101, num: 50 } }, '无法进行交易'],
    ['wholesale', { tradeType: 1 }, '无法进行交易'],
  ])('is refused: %s', async (_, offer, refusal) => {
    const { sell } = await start();
    expect((await sell(5, 10, offer)).error?.message).toContain(refusal);
  });
});

it('lets a company sell what its people can handle, and only those who run it', async () => {
  const { world, me, other, sell } = await start();
  const { companies, market, warehouses } = world.cityGame;
  const farm = companies.of(me.id)[0];
  warehouses.move(warehouses.system, farm.house, [{ id: rice, num: 1000 }], '');
  const power = productPower(farm);
  const asCompany = { playerCompanyId: farm.id };
  expect((await sell(power + 1, 10, asCompany)).error?.message).toBe('生产力不足！');
  expect((await sell(power, 10, asCompany)).error).toBeUndefined();
  expect(market.powerOf(farm)).toBe(power);
  const order = { resItem: { id: rice, num: 1 }, costItem: { id: 2, num: 1 }, tradeType: 2, cityId: 1, ...asCompany };
  expect((await other.call('cityGameTrade.sell', order)).error?.message).toBe('Permission denied');
  world.clock.pass(60 * minuteMS);
  expect(market.powerOf(farm)).toBe(0);
});

it('leaves every company power to produce and to sell, each day anew', async () => {
  const { world } = await start();
  const { companies, market } = world.cityGame;
  const stuck = () =>
    companies.all.filter(company => company.employees.length && market.freePower(company) < productPower(company) / 2);
  expect(stuck().map(({ name }) => name)).toEqual([]);
  world.clock.pass(3 * 24 * 60 * minuteMS);
  expect(stuck().map(({ name }) => name)).toEqual([]);
});

it('sells wholesale only to companies that deal in it', async () => {
  const { world, me, search } = await start();
  const [{ id: tradeId, resId }] = await search(['type', 1], ['resId', 9402]);
  const restaurant = world.cityGame.companies.of(me.id).find(({ companyId }) => companyId === 1053)!;
  const buy = (more: object) => me.call('cityGameTrade.buyWithCount', { tradeId, buyNum: 1, ...more });
  expect((await buy({ userId: me.id })).error?.message).toContain('特定销售公司');
  expect((await buy({ companyId: world.cityGame.companies.of(me.id)[0].id })).error?.message).toContain('特定');
  expect((await buy({ companyId: restaurant.id })).error).toBeUndefined();
  expect(restaurant.house.stock.get(resId)).toBe(1);
});

it('has skill books and something to wear for every part of the body, each day anew', async () => {
  const { world, me, search } = await start();
  const books = () => search(['state', 1], ['resId', 9603], ['costResId', 2]);
  for (const { id: tradeId, remainNum: buyNum } of await books())
    expect((await me.call('cityGameTrade.buyWithCount', { tradeId, buyNum })).error).toBeUndefined();
  expect(await books()).toEqual([]);
  world.clock.pass(24 * 60 * minuteMS);
  expect((await books()).length).toBeGreaterThan(2);
  const retail: { resId: number }[] = await search(['state', 1], ['type', 2]);
  expect(new Set(retail.flatMap(({ resId }) => equipment.get(resId)?.part ?? [])).size).toBe(14);
});

describe('the system shop', () => {
  it('sells dearly and buys back cheaply, each good for its money only', async () => {
    const { me } = await start();
    const coins = me.stock(2);
    await me.call('cityGameTrade.systemBuy', { resItem: { id: rice, num: 10 }, buyType: 2, cityId: 1 });
    await me.call('cityGameTrade.systemBuyBack', { resItem: { id: rice, num: 10 }, sellType: 2, cityId: 1 });
    expect(me.stock(2)).toBe(coins - 130 + 60);
    const free = { resItem: { id: suit, num: 1 }, buyType: 2, cityId: 1 };
    expect((await me.call('cityGameTrade.systemBuy', free)).error?.message).toContain('系统商店');
    const diamonds = { resItem: { id: rice, num: 1 }, sellType: 1, cityId: 1 };
    expect((await me.call('cityGameTrade.systemBuyBack', diamonds)).error?.message).toContain('系统商店');
  });
});
