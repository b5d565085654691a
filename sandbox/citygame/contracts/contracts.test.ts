/*
 * Plays contracts through the public calls with two farms and a clock that the tests move forward.
 * start builds both farms and one published order; each test then signs, leaves or lets days pass,
 * and compares state, money and goods. The amounts expected all follow from the margin of 300 on
 * each side and the 70 paid per delivery.
 */
import { expect, it } from 'vitest';
import { ConstractState, ContractBreachState } from '../../../src/core/enums/city-game';
import { World } from '../../world';
import { visit } from '../../testing';

const dayMS = 86_400_000;
const [coins, rice] = [2, 9102];
const { ABreach, BBreach, BothBreach } = ContractBreachState;

/** Two players' farms with money and rice, and an order of one to the other: 10 of rice a day for 100, margin 300. */
async function start({ money = 1000, goods = 100 } = {}) {
  const world = new World();
  const { companies, warehouses } = world.cityGame;
  const sides = [];
  for (const [phone, items] of [
    ['18600000002', { id: coins, num: money }],
    ['18600000003', { id: rice, num: goods }],
  ] as const) {
    const { id, call } = await visit(world, phone);
    const farm = companies.found({ companyId: 1031, cityId: 1, bossId: id, name: phone, notice: '' });
    // Each side gets 300 coins for its margin on top of its own means, so the buyer starts with
    // 1300 coins and the seller with 300 coins and 100 rice.
    warehouses.move(warehouses.system, farm.house, [items, { id: coins, num: 300 }], '');
    sides.push({ farm, call, stock: (resId: number) => farm.house.stock.get(resId) ?? 0 });
  }
  const [buyer, seller] = sides;
  // The price is for a whole day's delivery, not for one piece: 10 rice for 70, three times.
  const order = { resId: rice, allFrequency: 3, orderNum: 10, orderPrice: 70, margin: 300 };
  const published = await buyer.call('cityGameTrade.publishConstractOrder', {
    playerCompanyId: buyer.farm.id,
    ...order,
  });
  expect(published.error).toBeUndefined();
  const mine = async () => {
    const query = { publishPlayerCompanyId: buyer.farm.id };
    // The newest order comes first, which the last test needs after it has published a second one.
    return (await buyer.call('cityGameTrade.getConstractOrder', query)).result.constractDetails[0];
  };
  const { id: constractId } = await mine();
  const by = ({ call, farm }: typeof buyer, method: string) =>
    call(`cityGameTrade.${method}`, { constractId, playerCompanyId: farm.id });
  return { world, buyer, seller, mine, sign: () => by(seller, 'signConstractOrder'), by };
}

it('moves a day’s goods against a day’s money each midnight, and gives the margins back at the end', async () => {
  const { world, buyer, seller, mine, sign, by } = await start();
  // Publishing has already taken the margin: 1300 - 300.
  expect(buyer.stock(coins)).toBe(1000);
  expect((await by(buyer, 'signConstractOrder')).error?.message).toContain('自己');
  await sign();
  // The signer's margin is taken on signing, which leaves him no coins.
  expect(seller.stock(coins)).toBe(0);
  expect((await sign()).error?.message).toContain('已被接取');
  world.clock.pass(dayMS);
  await buyer.call('user.isLogin');
  expect(await mine()).toMatchObject({ deliverFrequency: 1, state: ConstractState.Execution });
  // One delivery: 1000 - 70 = 930 for the buyer, and 70 coins for 10 rice for the seller.
  expect([buyer.stock(coins), buyer.stock(rice), seller.stock(coins), seller.stock(rice)]).toEqual([930, 10, 70, 90]);
  // More days than the two deliveries left, to show that the contract stops at three.
  world.clock.pass(5 * dayMS);
  expect(await mine()).toMatchObject({ deliverFrequency: 3, state: ConstractState.NomralEnd });
  // The buyer has 1000 - 210 + 300 = 1090, the seller 210 + 300 = 510.
  expect([buyer.stock(coins), buyer.stock(rice), seller.stock(coins), seller.stock(rice)]).toEqual([1090, 30, 510, 70]);
  expect((await by(seller, 'cancelConstractOrder')).error?.message).toContain('已经结束');
});

it('gives the margin back for an order that nobody has signed', async () => {
  const { buyer, seller, mine, sign, by } = await start();
  // Somebody who is not a party to the order can't cancel it.
  expect((await by(seller, 'cancelConstractOrder')).error).toBeDefined();
  await by(buyer, 'cancelConstractOrder');
  expect([(await mine()).state, buyer.stock(coins)]).toEqual([ConstractState.cancel, 1300]);
  expect((await sign()).error).toBeDefined();
});

// The last column has the coins of buyer and seller at the end. The faithful side gets 600, its
// own margin and the other's; if both fail, each just gets his 300 back. A side that is short pays
// or delivers nothing at all: the buyer keeps his 20 coins.
it.each([
  ['the publisher leaves', {}, 'buyer', ABreach, [1000, 600]],
  ['the signer leaves', {}, 'seller', BBreach, [1600, 0]],
  ['the publisher can’t pay', { money: 20 }, '', ABreach, [20, 600]],
  ['the signer can’t deliver', { goods: 5 }, '', BBreach, [1600, 0]],
  ['neither can do his part', { money: 20, goods: 5 }, '', BothBreach, [320, 300]],
] as const)('pays both margins to the faithful side when %s', async (_, means, leaver, breachState, money) => {
  const game = await start(means);
  await game.sign();
  // With no leaver, a day passes instead, so that the first delivery falls due and fails.
  if (leaver) await game.by(game[leaver], 'cancelConstractOrder');
  else game.world.clock.pass(dayMS);
  expect(await game.mine()).toMatchObject({ state: ConstractState.BreachConstract, breachState });
  expect([game.buyer.stock(coins), game.seller.stock(coins)]).toEqual(money);
});

it('has an order for a new farm’s rice that it can fulfil, and takes one for water', async () => {
  const { world, buyer, seller } = await start();
  const { contracts } = world.cityGame;
  // Takes the last match in the list; the seller's 300 coins and 100 rice must cover its margin
  // and its deliveries.
  const [small] = contracts.find(({ state, resId }) => state === ConstractState.NoSign && resId === rice).slice(-1);
  expect([small.orderNum, small.margin <= 200]).toEqual([10, true]);
  const sign = { constractId: small.id, playerCompanyId: seller.farm.id };
  expect((await seller.call('cityGameTrade.signConstractOrder', sign)).error).toBeUndefined();
  // Nobody signs this in the test itself, so the 80 water at the end, 2 times 40, show that a
  // resident took it and delivered.
  const water = { resId: 9208, allFrequency: 2, orderNum: 40, orderPrice: 20, margin: 20 };
  await buyer.call('cityGameTrade.publishConstractOrder', { playerCompanyId: buyer.farm.id, ...water });
  world.clock.pass(4 * dayMS);
  // small is the contract itself and not a copy of its details, so its state is up to date after
  // the days have passed.
  expect([small.state, buyer.stock(9208)]).toEqual([ConstractState.NomralEnd, 80]);
});

it('has orders of residents to sign, who sign and keep what a player publishes', async () => {
  const { world, buyer, mine } = await start();
  const market = async (pageNo: number) =>
    (await buyer.call('cityGameTrade.getConstractOrder', { state: 0, pageSize: 10, pageNo })).result.constractDetails;
  // Fifteen orders in all: a full page of ten and a second one with the remaining five.
  expect([(await market(1)).length, (await market(2)).length]).toEqual([10, 5]);
  world.clock.pass(180_000);
  // 70 for what is worth 100: nobody makes that bargain.
  expect((await mine()).state).toBe(ConstractState.NoSign);
  // 20 for 2 rice is 10 apiece, against 7 in the first order, so this time somebody signs.
  const order = { resId: rice, allFrequency: 2, orderNum: 2, orderPrice: 20, margin: 30 };
  await buyer.call('cityGameTrade.publishConstractOrder', { playerCompanyId: buyer.farm.id, ...order });
  // Leaves time for the signing and both deliveries.
  world.clock.pass(3 * dayMS);
  expect(await mine()).toMatchObject({ deliverFrequency: 2, state: ConstractState.NomralEnd });
});
