import { describe, expect, it } from 'vitest';
import { ProductState, TransferEventCode } from '../../src/core/enums/city-game';
import { World } from '../world';
import { companyConfigs } from './companies/company-configs';
import { companyTypes } from './companies/company-types';
import { goods, resItems } from './goods/goods';
import { amountIn } from './goods/warehouses';
import { visit } from '../testing';

const hourMS = 3_600_000;

/** All that there is of every good; what the system owes is what everybody else has. */
function balance({ cityGame }: World) {
  const { all, system } = cityGame.warehouses;
  const total = (id: number) => all.reduce((sum, house) => sum + amountIn(house, id), 0);
  return {
    unbalanced: goods.filter(({ id }) => Math.abs(total(id)) > 1e-6).map(({ name }) => name),
    inDebt: all.filter(house => house !== system && [...house.stock.values()].some(num => num < 0)),
  };
}

it('neither makes nor loses money or goods, whatever players do over ten days', async () => {
  const world = new World();
  const { call, id } = await visit(world, '13812345678');
  const beginner = await visit(world, '18600000001');
  const company = world.cityGame.companies.of(id)[0];
  const [{ company: bank }] = world.cityGame.banks.open;
  for (let day = 0; day < 10; day++) {
    for (const player of [call, beginner.call]) {
      await player('cityGameResource.luckDraw');
      const { result } = await player('cityGameMission.getMissionList');
      for (const { missionId } of result.missionList) await player('cityGameMission.gainMissionAwards', { missionId });
      const drawn = await player('game.drawPacks', { poolId: 1 + (day % 6) });
      if (drawn.result) await player('activity.useCDK', { cdk: drawn.result.key });
      await player('activity.useCDK', { cdk: 'SHANGTU888' });
      await player('cityGameCompany.saveMoneyToBank', { playerCompanyId: bank.id, amount: 2.5 });
    }
    const gift = { objectId: id, storeHouseType: 1, actionObjectId: 1002, actionStoreHouseType: 1 };
    await call('cityGameCompany.useProps', { ...gift, resItem: { id: 9601, num: 1 } });
    const offer = { resItem: { id: 9102, num: 3 }, costItem: { id: 2, num: 31.7 }, tradeType: 2, cityId: 1 };
    await call('cityGameTrade.sell', offer);
    const { trades } = (await call('cityGameTrade.search', { cityId: 1, keys: [{ key: 'state', value: 1 }] })).result;
    for (const { id } of trades.slice(day * 10, day * 10 + 5))
      await call('cityGameTrade.buyWithCount', { tradeId: id, buyNum: 1 });
    const { result } = await call('cityGameCompany.getCompanyProductions', { playerCompanyId: company.id });
    for (const production of result.productions)
      await call('cityGameCompany.collectAwaitCollectRes', {
        playerCompanyId: company.id,
        productionId: production.id,
      });
    world.clock.pass(24 * hourMS);
  }
  expect(balance(world)).toEqual({ unbalanced: [], inDebt: [] });
});

describe('warehouses', () => {
  const { warehouses } = new World().cityGame;

  it('move everything or nothing, and count a good twice that is asked for twice', () => {
    const [giver, taker] = [warehouses.open(10), warehouses.open(10)];
    warehouses.move(warehouses.system, giver, resItems('2,10;9102,1'), '');
    expect(() => warehouses.move(giver, taker, resItems('2,6;2,6'), '')).toThrow('金币不足');
    expect(() => warehouses.move(giver, taker, resItems('2,6;9102,2'), '')).toThrow('新米不足');
    expect(() => warehouses.move(giver, taker, [{ id: 2, num: -5 }], '')).toThrow('数量有误');
    expect([...giver.stock, ...taker.stock]).toEqual([
      [2, 10],
      [9102, 1],
    ]);
  });

  it('settle a price and its goods together or not at all', () => {
    const [buyer, seller] = [warehouses.open(10), warehouses.open(10)];
    const grant = (to: typeof buyer, items: string) => warehouses.move(warehouses.system, to, resItems(items), '');
    grant(buyer, '2,10');
    const leg = { desc: '', code: TransferEventCode.SYSTEM_GRANT };
    const trade = () =>
      warehouses.settle([
        { from: buyer, to: seller, items: resItems('2,10'), ...leg },
        { from: seller, to: buyer, items: resItems('9102,1'), ...leg },
      ]);
    expect(trade).toThrow('新米不足');
    expect(amountIn(buyer, 2)).toBe(10);
    grant(seller, '9102,1');
    trade();
    expect([amountIn(buyer, 2), amountIn(buyer, 9102), amountIn(seller, 2)]).toEqual([0, 1, 10]);
  });
});

it('sells nothing for less than the system pays for it', () => {
  for (const { name, systemPveSellPrice = 0, systemPveBuyBackPrice = 0 } of goods)
    if (systemPveSellPrice) expect(systemPveSellPrice, name).toBeGreaterThan(systemPveBuyBackPrice);
});

it('names only goods that exist in its costs, lines and rewards', () => {
  const known = new Set(goods.map(({ id }) => id));
  const named = [
    ...companyConfigs.flatMap(({ resCosts = [], pveRentCost = [], pvpRentCost = [] }) => [
      ...resCosts,
      ...pveRentCost,
      ...pvpRentCost,
    ]),
    ...companyTypes.flatMap(({ recipes }) => recipes.flatMap(({ makes, uses }) => [...makes, ...uses])),
  ];
  expect(named.filter(({ id }) => !known.has(id))).toEqual([]);
  expect(
    companyTypes.flatMap(({ retail, wholesale }) => [...retail, ...wholesale]).filter(id => !known.has(id)),
  ).toEqual([]);
});

describe('a production line', () => {
  const start = async () => {
    const world = new World();
    const { cityGame } = world;
    const { id } = await visit(world, '18600000002');
    const farm = cityGame.companies.found({ companyId: 1031, cityId: 1, bossId: id, name: '试验田', notice: '' });
    cityGame.staff.settle(farm, 1, 1);
    const give = (items: string) =>
      cityGame.warehouses.move(cityGame.warehouses.system, farm.house, resItems(items), '');
    cityGame.productions.start(farm, 10_311);
    return { world, farm, give, production: farm.productions[0] };
  };

  it('makes as much as its materials allow, and goes on when there are more', async () => {
    const { world, give, production } = await start();
    give('9208,50;9209,100');
    world.clock.pass(5 * hourMS);
    expect(production).toMatchObject({ runs: 2, made: [{ id: 9102, num: 20 }], state: ProductState.Producing });
    give('9208,20');
    // Nothing is made up for the hours without water.
    world.clock.pass(hourMS);
    expect(production.runs).toBe(3);
  });

  it('stands while its goods have no room, while nobody works, and once the rent has run out', async () => {
    const { world, farm, give, production } = await start();
    give('9208,9000;9209,9000');
    world.clock.pass(24 * hourMS);
    expect(production.runs).toBe(20);
    world.cityGame.productions.collect(farm, production);
    farm.employees = [];
    world.clock.pass(hourMS);
    expect(production.runs).toBeLessThan(2);
    world.cityGame.staff.settle(farm, 1, 1);
    world.clock.pass(24 * hourMS);
    world.cityGame.productions.collect(farm, production);
    farm.rentEndTimeS = world.clock.nowS;
    world.clock.pass(24 * hourMS);
    expect(production.runs).toBe(0);
  });
});
