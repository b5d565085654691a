/*
 * Checks the game's data caches against a fake server: what is asked together, what is not asked
 * twice, and what is asked again after a wipe, a failure or a change. The tests share the one
 * `CityGameData.inst`, except for the price test with its own cache, so `freshStart` runs before
 * each.
 */
import { clearAllDataItemsCache } from '../../core/data/data-item';
import { CityGameData } from './city-game-data';
import { ResAvePriceCache } from './city-caches';
import { fakeServer, freshStart } from './fake-server';

const data = CityGameData.inst;
beforeEach(freshStart);

it('loads the resources of a lookup in one call, and an unknown id costs the others nothing', async () => {
  const server = fakeServer({
    'cityGameResource.getResourceConfigs': ({ resIds }: { resIds: number[] }) => ({
      resInfos: resIds.filter(id => id < 1000).map(id => ({ id, name: `r${id}` })),
    }),
  });
  const names = async (...ids: number[]) =>
    (await data.resConfigs.getDatasByKeys(ids.map(String))).map(config => config?.name);
  expect(await names(11, 1001, 12)).toEqual(['r11', undefined, 'r12']);
  expect(await names(13, 1001, 12, 11)).toEqual(['r13', undefined, 'r12', 'r11']);
  // The second lookup asks for 13 alone: 11 and 12 are known, and 1001 is not tried again although
  // nothing came for it.
  expect(server.asked('cityGameResource.getResourceConfigs')).toEqual([{ resIds: [11, 1001, 12] }, { resIds: [13] }]);
});

it('asks anew for a resource after the caches were wiped without a reload', async () => {
  fakeServer({ 'cityGameResource.getResourceConfigs': () => ({ resInfos: [{ id: 11, name: '小麦' }] }) });
  // The item is held across the wipe and not looked up again, so it must be able to load by itself
  // afterwards.
  const [item] = await data.resConfigs.getItemsByKeys(['11']);
  clearAllDataItemsCache();
  expect(await item.getData()).toMatchObject({ name: '小麦' });
});

it('takes no trade permissions from an answer that doesn’t match the question', async () => {
  // One list for two keys can't be assigned, so the lookup must fail; the same keys then succeed,
  // which shows that the bad answer wasn't kept.
  const configs = vi.fn((): object[] => [[{ resId: 1 }]]);
  fakeServer({ 'cityGameCompany.getCompanyTradeOrWorkConfigs': () => ({ configs: configs() }) });
  await expect(data.companyTradesConfig.getDatasByKeys(['31', '32'])).rejects.toThrow('getDatasByKeys接口未按期望返回');
  configs.mockReturnValue([[{ resId: 1 }], [{ resId: 2 }]]);
  expect(await data.companyTradesConfig.getDatasByKeys(['31', '32'])).toEqual([[{ resId: 1 }], [{ resId: 2 }]]);
});

it('asks the price of a resource once, also when there is none', async () => {
  const prices = new ResAvePriceCache();
  // Resource 100 gets no price here, which tests that a key counts as asked even when nothing came
  // for it.
  const server = fakeServer({
    'cityGameTrade.getResAvePrice': ({ cityId, resIds }: { cityId: number; resIds: number[] }) => ({
      aveRess: resIds.filter(resId => resId < 100).map(resId => ({ cityId, resId })),
    }),
  });
  expect(await prices.getDatasByKeys([])).toEqual([]);
  expect(await prices.getDatasByKeys(['3_11', '3_100'])).toEqual([{ cityId: 3, resId: 11 }, undefined]);
  expect(await prices.getDatasByKeys(['3_12', '3_100', '3_11'])).toMatchObject([
    { resId: 12 },
    undefined,
    { resId: 11 },
  ]);
  // Resource 11 is known for city 3 only, so city 4 needs its own call.
  expect(await prices.getDatasByKeys(['4_11'])).toEqual([{ cityId: 4, resId: 11 }]);
  expect(server.asked('cityGameTrade.getResAvePrice')).toEqual([
    { cityId: 3, resIds: [11, 100] },
    { cityId: 3, resIds: [12] },
    { cityId: 4, resIds: [11] },
  ]);
});

it('asks again for prices and production lines that couldn’t be loaded', async () => {
  // With no method answered, both loads fail; the keys `3_11` and `57_2_0` are asked again below
  // and must not have been marked as known.
  fakeServer({});
  await expect(data.resPriceItems.getDatasByKeys(['3_11', '3_12'])).rejects.toThrow('invaild resId: 11,12');
  await expect(data.companyPorductConfigs.getDataByKey(57, 2, 0)).rejects.toThrow(/^getCompanyProductionConfigs err: /);

  const server = fakeServer({
    'cityGameTrade.getResAvePrice': () => ({ aveRess: [{ cityId: 3, resId: 11 }] }),
    'cityGameCompany.getCompanyProductionConfigs': () => ({ productionConfigs: [{ id: 1 }] }),
  });
  expect(await data.resPriceItems.getDatasByKeys(['3_11'])).toEqual([{ cityId: 3, resId: 11 }]);
  // Four reads but three keys, as the second `[2, 0]` repeats the first: hence three calls.
  for (const [level, mode] of [
    [2, 0],
    [2, 0],
    [3, 0],
    [3, 1],
  ])
    // prettier-ignore
    expect(await data.companyPorductConfigs.getDataByKey(57, level, mode)).toEqual([{ id: 1 }]);
  expect(server.asked('cityGameCompany.getCompanyProductionConfigs')).toHaveLength(3);
});

it('reloads a company’s warehouse only when it was read before', async () => {
  const server = fakeServer({ 'cityGameResource.getCompanyResources': () => ({ resources: [], house: { id: 4 } }) });
  // Nothing was read yet, so this mark has no effect, and the two reads after it share one call.
  data.CompanyResources.setModifiedByKey(15);
  await data.CompanyResources.getDatasByKey(15);
  await data.CompanyResources.getDatasByKey(15);
  expect(server.asked('cityGameResource.getCompanyResources')).toEqual([{ companyId: 15 }]);
  data.CompanyResources.setModifiedByKey(15);
  await data.CompanyResources.getDatasByKey(15);
  expect(server.asked('cityGameResource.getCompanyResources')).toHaveLength(2);
});
