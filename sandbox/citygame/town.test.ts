import { expect, it } from 'vitest';
import { World } from '../world';
import { upgradeCosts } from './cities/cities';
import { goodOf } from './goods/goods';
import { visit } from '../testing';

const mayor = '13812345678';

it('raises a city for its mayor and his goods, once, which opens a building', async () => {
  const world = new World();
  const { cities, people, warehouses } = world.cityGame;
  const { id, call, stock } = await visit(world, mayor);
  const stranger = await visit(world, '18600000001');
  const shanghai = cities.byId(1)!;
  const isOpen = async (name: string) => {
    const { mainPageConfigs } = (await call('cityGameSystem.getMainPageConfig')).result;
    return !mainPageConfigs.some(
      (building: { name: string; cityId: number; open: boolean }) =>
        building.name === name && building.cityId === 1 && !building.open,
    );
  };
  expect(await isOpen('游乐园')).toBe(false);

  const upgrade = { cityId: 1, curLevel: shanghai.level };
  expect((await stranger.call('cityGameCity.upgrade', upgrade)).error?.message).toBe('Permission denied');
  const { resCosts } = (await call('cityGameCity.getCityUpgradeConfig', { cityId: 1 })).result;
  expect((await call('cityGameCity.upgrade', upgrade)).error?.message).toMatch(/不足$/);
  warehouses.move(warehouses.system, people.citizen(id).house, resCosts, '');
  const before = stock(9303);
  expect((await call('cityGameCity.upgrade', upgrade)).error).toBeUndefined();
  expect((await call('cityGameCity.upgrade', upgrade)).error).toBeDefined();
  expect([shanghai.level, before - stock(9303)]).toEqual([6, 60]);
  expect(await isOpen('游乐园')).toBe(true);
  expect(upgradeCosts({ ...shanghai, level: 8 })).toEqual([]);
});

it('lets a mayor set taxes, all that he sends or none', async () => {
  const world = new World();
  const { call } = await visit(world, mayor);
  const tax = (type: number, rate: number) => ({ cityId: 1, type, objectId: 9102, rate });
  const set = async (...taxList: object[]) =>
    (await call('cityGameCity.updateCityTax', { cityId: 1, taxList })).error?.message;
  const rates = () => [1, 3].map(type => world.cityGame.cities.taxRate(1, type, 9102));
  const before = rates();
  expect(await set(tax(1, 0.07), tax(3, 0.51))).toBe('税率有误');
  expect(rates()).toEqual(before);
  expect(await set(tax(1, 0.07), tax(3, 0.07))).toBeUndefined();
  expect(rates()).toEqual([0.07, 0.07]);
  expect((await call('cityGameCity.updateCityTax', { cityId: 2, taxList: [] })).error?.message).toBe(
    'Permission denied',
  );
});

it('tells how a city has changed since the day began', async () => {
  const world = new World();
  const { companies } = world.cityGame;
  const { call } = await visit(world, mayor);
  const rise = async () =>
    (await call('cityGameCity.getCityReportForms', { cityId: 1 })).result.report.compare.onJobRobotNumRise;
  expect(await rise()).toBe(0);
  companies.all.find(({ cityId, employees }) => cityId === 1 && employees.length)!.employees.pop();
  expect(await rise()).toBe(-1);
  world.clock.pass(24 * 3_600_000);
  expect(await rise()).toBe(0);
});

it('wants other goods for life than for business', async () => {
  const { call } = await visit(new World(), mayor);
  const wanted = async (type: string): Promise<string[]> => {
    const { resAndPrices } = (await call('cityGameTrade.getResPriceOfRobot', { cityId: 1, type })).result;
    return resAndPrices.map(({ resId }: { resId: number }) => goodOf(resId)!.name);
  };
  const [life, business] = [await wanted('life'), await wanted('product')];
  expect(Math.min(life.length, business.length)).toBeGreaterThan(3);
  expect(life.filter(name => business.includes(name))).toEqual([]);
});
