import type { ResourceConfig } from '../../core/api/city-game-resource';
import { CityGameData } from './city-game-data';
import { fakeServer, freshStart } from './fake-server';
import { WarehouseCell, getGold, getResourcesAndConifgs, updateResState, warehouseAddblank } from './warehouse';

const config = (id: number, name: string, rest: Partial<ResourceConfig> = {}) => ({ id, name, ...rest });
const configs = [
  config(1, '钻石'),
  config(2, '金币'),
  config(11, '小麦', { canPersonSell: true, systemPveBuyBackPrice: 3, systemPvpBuyBackPrice: 5 }),
  config(12, '礼物', { canUse: true, effectActionType: '1', effectActionLimit: '2', systemPvpBuyBackPrice: 5 }),
  config(13, '药水', { canUse: true, effectActionType: '1', effectActionLimit: '0' }),
  config(14, '肥料', { canUse: true, effectActionType: '2', effectActionLimit: '0' }),
];
const goods = [11, 12, 13, 14, 99].map(resId => ({ resId, num: 2.123456 }));
const tax = (type: number, objectId: number, rate: number) => ({ cityId: 1, type, objectId, rate });

let server: ReturnType<typeof fakeServer>;
beforeEach(async () => {
  server = fakeServer({
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 7 } }),
    'cityGameResource.getPlayerResources': () => ({
      resources: [{ resId: 2, num: 12.345678 }, ...goods],
      house: { id: 4, curSize: 10, totalSize: 100 },
    }),
    'cityGameResource.getCompanyResources': () => ({ resources: goods, house: { id: 5 } }),
    'cityGameResource.getResourceConfigs': ({ resIds }: { resIds: number[] }) => ({
      resInfos: configs.filter(({ id }) => resIds.includes(id)),
    }),
    'system.getCommonConfig': () => ({ cityGame: { systemTradeTaxRate: 0.02 } }),
    'cityGameCity.getCityTax': ({ type }: { type: number }) => ({
      taxList: type === 3 ? [tax(3, 11, 0.07)] : [tax(1, 11, 0.0123), tax(1, 1, 0.5)],
    }),
    'cityGameTrade.getResAvePrice': () => ({
      aveRess: [{ cityId: 1, resId: 11, pveStandardPrice: 1.236, pvpStandardPrice: 0 }],
    }),
    'cityGameResource.getResRelationConfig': () => ({
      resRelationConfigs: [
        { resId1: 12, resId2: 11 },
        { resId1: 11, resId2: 13 },
      ],
    }),
  });
  await freshStart();
});

it('says of the player’s goods what they are worth and what may be done with them', async () => {
  const { res, house } = await getResourcesAndConifgs();
  expect(house).toEqual({ id: 4, curSize: 10, totalSize: 100 });
  expect(res.map(({ resId, remainNum }) => [resId, remainNum])).toEqual([
    [2, 12.35],
    ...[11, 12, 13, 14].map(resId => [resId, 2.123456]),
    [1, 0],
  ]);
  const [, wheat, gift, potion, manure, diamonds] = res;
  expect(wheat).toMatchObject({
    rate: 9,
    diamondRate: 3.23,
    pveStandardPrice: 1.24,
    pvpStandardPrice: 0,
    pveSevenDaysAvePrice: 0,
    relationIds: [12, 13],
    buyBack: { can: true, price: 3, type: 2 },
    canSell: true,
    useLimit: false,
  });
  expect(gift).toMatchObject({ buyBack: { can: true, price: 5, type: 1 }, useLimit: false });
  expect([potion.useLimit, manure.useLimit]).toEqual([true, false]);
  for (const field of ['rate', 'diamondRate', 'buyBack', 'canSell', 'useLimit'])
    expect(diamonds).not.toHaveProperty(field);
  expect(diamonds.pveStandardPrice).toBe(0);
});

it('gives the same rows twice and leaves the kept warehouse alone', async () => {
  expect(await getResourcesAndConifgs()).toEqual(await getResourcesAndConifgs());
  const kept = await CityGameData.inst.PlayerResources.getData();
  expect(kept?.resources).toEqual([{ resId: 2, num: 12.345678 }, ...goods]);
});

it('reads a company’s warehouse anew each time', async () => {
  const { res } = await getResourcesAndConifgs(15);
  expect(res.map(({ resId, useLimit }) => [resId, useLimit])).toEqual([
    [11, false],
    [12, false],
    [13, false],
    [14, true],
    [2, undefined],
    [1, undefined],
  ]);
  expect(await getGold(15)).toEqual({ pve: 0, pvp: 0 });
  expect(server.asked('cityGameResource.getCompanyResources')).toEqual([{ companyId: 15 }, { companyId: 15 }]);
});

it('reloads the player’s warehouse after a change in it', async () => {
  await getGold();
  const before = server.asked('cityGameResource.getPlayerResources').length;
  updateResState(15);
  await getGold();
  expect(server.asked('cityGameResource.getPlayerResources')).toHaveLength(before);
  updateResState();
  expect(await getGold()).toEqual({ pve: 12.35, pvp: 0 });
  expect(server.asked('cityGameResource.getPlayerResources')).toHaveLength(before + 1);
});

it('never keeps a warehouse as it was before the last change', async () => {
  const coins = [5, 3];
  fakeServer({
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 7 } }),
    'cityGameResource.getPlayerResources': () => {
      if (coins.length > 1) updateResState(); // bought something while this answer is on its way
      return { resources: [{ resId: 2, num: coins.shift() }] };
    },
  });
  expect((await CityGameData.inst.PlayerResources.getData())?.resources).toEqual([{ resId: 2, num: 3 }]);
});

it.each([
  ['empty', 0, 0, false, 30],
  ['one short of the least', 29, 0, false, 1],
  ['full', 30, 0, false, 5],
  ['past the least', 31, 0, false, 4],
  ['a full row', 35, 0, false, 5],
  ['a player’s hidden diamonds', 12, 1, false, 19],
  ['a company’s hidden money', 12, 2, true, 20],
])('blank cells of a grid: %s', (_, rows, money, isCompany, blanks) => {
  const cells = Array.from({ length: rows }, (_, i) => ({ resId: i < money ? i + 1 : 11, remainNum: 1, grade: 0 }));
  const list = cells as WarehouseCell[];
  warehouseAddblank(list, isCompany);
  expect(list.slice(rows)).toEqual(Array(blanks).fill({ grade: -1 }));
});
