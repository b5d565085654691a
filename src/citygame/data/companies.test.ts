/*
 * Tests how company types are paired with a player's companies: which items come out, in which
 * state and mode, what a refused call tells the player, and what rent and upgrades cost. The first
 * blocks work on plain records; the `loaded` block puts canned answers behind the calls, since
 * configurations and costs are fetched there.
 */
import type { CompanyConfig, PlayerCompany } from '../../core/api/city-game-company';
import { DeviceData } from '../../core/data/device-data';
import { Failure } from '../../core/rpc/failure';
import { cityDenied, companyItems, companyModeType, getPlayerCompanies, matchLevelResByLevel } from './companies';
import { ClientCompanyModeType, CompanyOpeningType } from './enums';
import { fakeServer, freshStart } from './fake-server';

const FARM = 1031;
const BANK = 101;
const rent = [{ id: 2, num: 10 }];
/**
 * Without `rents` a type has PVE rent alone. Passing `rents` replaces that default as a whole, so
 * the bank below has PVP rent alone.
 */
const config = (id: number, level: number, rents: Partial<CompanyConfig> = { pveRentCost: rent }): CompanyConfig => ({
  id,
  level,
  name: `${id}`,
  icon: '',
  ...rents,
});
const configs = [config(FARM, 1), config(FARM, 2), config(FARM, 3), config(BANK, 1, { pvpRentCost: rent })];
/**
 * A negative `rentLeftS` makes a rent that has already ended. No `playerCompanyId` is set, so
 * `companyItems` has to fall back to `id`.
 */
const company = (id: number, level: number, rentLeftS = 60): PlayerCompany => ({
  id,
  companyId: FARM,
  level,
  name: `farm ${id}`,
  mode: 0,
  rentEndTimeS: Date.now() / 1000 + rentLeftS,
});
const seen = (companies: PlayerCompany[]) =>
  companyItems(configs, companies).map(item => [item.id, item.level, item.state, item.player?.playerCompanyId]);

const { unaware, stop, open } = CompanyOpeningType;
it.each([
  ['types without a company stand at level 1', [], [[FARM, 1, unaware, undefined]]],
  ['a company stands at its own level', [company(7, 2)], [[FARM, 2, open, 7]]],
  ['its rent has run out', [company(7, 2, -1)], [[FARM, 2, stop, 7]]],
  [
    'two of the same type and level are two',
    [company(7, 2), company(8, 2)],
    [
      [FARM, 2, open, 7],
      [FARM, 2, open, 8],
    ],
  ],
  [
    'two of different levels',
    [company(7, 3), company(8, 1)],
    [
      [FARM, 1, open, 8],
      [FARM, 3, open, 7],
    ],
  ],
])('%s', (_, companies, items) => {
  // Nobody owns a bank here, so its unfounded item closes each result. Items follow the order of
  // the configurations, not of the companies: company 8 at level 1 comes before company 7 at level
  // 3.
  expect(seen(companies)).toEqual([...items, [BANK, 1, unaware, undefined]]);
});

it('is open until its rent runs out at the server’s, whatever the phone’s clock says', () => {
  const { serverTimeMSItem } = DeviceData.inst;
  const rented = company(7, 2, -60);
  // With the server a day behind, a rent that ended 60 s ago by the local clock still has 86,340 s
  // to run.
  serverTimeMSItem.setData(Date.now() - 86_400_000);
  expect(seen([rented])[0][2]).toBe(open);
  // The item is shared through `DeviceData.inst`; left set, it would shift the time for the tests
  // after this one.
  serverTimeMSItem.clear();
});

it('starts a type in the one mode that it can be rented in', () => {
  expect(companyItems(configs, []).map(({ unawareMode }) => unawareMode)).toEqual([0, 1]);
  expect(companyModeType(config(1, 1, { pveRentCost: rent, pvpRentCost: rent }))).toBe(ClientCompanyModeType.All);
  // Empty rent lists count as no rent, and a type without any rent is open to both modes.
  expect(companyModeType(config(1, 1, { pveRentCost: [], pvpRentCost: [] }))).toBe(ClientCompanyModeType.All);
  expect(companyModeType(config(1, 1, { pveRentCost: rent, pvpRentCost: [] }))).toBe(ClientCompanyModeType.PVE);
  expect(companyModeType(undefined)).toBe(ClientCompanyModeType.PVE);
});

it('says who may do what, or what else the server said', () => {
  const denied = { code: -1, message: 'Permission denied' };
  expect(cityDenied(denied, 'payRent')).toBe('需要公司董事长或总经理才能操作');
  expect(cityDenied(Failure.of(denied), 'upgrade')).toBe('需要公司董事长才能操作');
  expect(cityDenied(denied, 'digRobot')).toBe('需要公司总经理才能操作');
  // A refused method that stands in no list of `DENIED` has no text.
  expect(cityDenied(denied, 'checkCompanyName')).toBeUndefined();
  expect(cityDenied({ code: 5, message: '余额不足' }, 'payRent')).toBe('余额不足');
  // Code -1 alone doesn't make a refusal: the message must match too, or the general error text is
  // used.
  expect(cityDenied({ code: -1, message: 'post error: Failed to fetch' }, 'payRent')).toMatch('请检查网络');
});

describe('loaded', () => {
  const resInfos = [{ id: 2, name: '金币' }];
  const answers = {
    'cityGameCompany.getCompanyConfigs': () => ({ configs }),
    'cityGameResource.getResourceConfigs': () => ({ resInfos }),
  };

  it('founds nothing anew while the player’s companies can’t be had', async () => {
    fakeServer(answers);
    await freshStart();
    // The companies have no canned answer yet. The failure must reach the caller, because an empty
    // list would show each type as not founded.
    await expect(getPlayerCompanies(7)).rejects.toThrow(/^getPlayerCompanys err: /);
    fakeServer({ ...answers, 'cityGameCompany.getPlayerCompanys': () => ({ companys: [company(7, 2)] }) });
    expect((await getPlayerCompanies(7)).factories).toMatchObject([{ id: FARM, level: 2 }, { id: BANK }]);
  });

  it('knows the cost of the next level, of founding, and none at the top', async () => {
    fakeServer(answers);
    await freshStart();
    const priced = configs.map(each => ({ ...each, resCosts: [{ id: 2, num: each.level * 100 }] }));
    const farms = priced.filter(({ id }) => id === FARM);
    const costs = async (companies: PlayerCompany[]) => {
      // The farm's configurations come first, so the first item is the farm.
      const [item] = companyItems(priced, companies);
      await matchLevelResByLevel(item, farms, 0);
      return [item.rentCostRes, item.resCostRes].map(rows => rows?.map(row => row.remainNum));
    };
    // Not founded, the farm costs its own level 1 price of 100; at level 2 the price of level 3
    // counts, 300; at level 3 there is no next level, so the list is empty.
    expect(await costs([])).toEqual([[10], [100]]);
    expect(await costs([company(7, 2)])).toEqual([[10], [300]]);
    expect(await costs([company(7, 3)])).toEqual([[10], []]);
  });
});
