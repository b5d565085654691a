/*
 * Runs the real loader and frame against faked server answers, with the stock replaced by a stub.
 * The tests call `updateAll` and then read the outcome from the frame: the roles, the detail and
 * what `may` allows.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../core/api';
import type { CompanyConfig, CompanyDetail } from '../../core/api/city-game-company';
import { UserData } from '../../core/data/user-data';
import { CityGameData, type CompanyItem } from '../data';
import { CompanyFrame } from './company-frame';
import { CompanyLoader } from './company-loader';
import { CompanyStock } from './company-stock';

const { userInfo } = UserData.inst;

/** The screen of a farm of level 2 whose chairman is user 7. */
function setUp(configs: CompanyConfig[] = []) {
  const company = { id: 5, companyId: 1031, level: 2, bossId: 7 } as CompanyDetail;
  vi.spyOn(api.cityGameCompany, 'getCompanyDetailInfo').mockResolvedValue({ result: { companyDetail: company } });
  vi.spyOn(CityGameData.inst.companyConfigs, 'getData').mockResolvedValue(configs);
  // `updateAll` calls both after a successful load; the stubs keep it from loading goods and
  // money.
  const stock = { initResource: vi.fn(), getGold: vi.fn() };
  TestBed.configureTestingModule({
    providers: [CompanyFrame, CompanyLoader, { provide: CompanyStock, useValue: stock }],
  });
  const frame = TestBed.inject(CompanyFrame);
  const loader = TestBed.inject(CompanyLoader);
  // No `state` is given, which differs from `unaware`, so the frame takes the company as founded
  // and `updateAll` goes on to load it.
  frame.source = { id: 1031, level: 2, player: company } as unknown as CompanyItem;
  return { frame, loader };
}

it('leaves the chairman his rights when the answer to who plays gets lost', async () => {
  const { frame, loader } = setUp();
  // The company's detail does arrive. With no stored user to fall back on, the load still counts
  // as failed and `detail` stays unset.
  vi.spyOn(userInfo, 'getData').mockRejectedValue(new Error('no answer in time'));
  await loader.updateAll();
  expect([loader.failed, frame.detail]).toEqual(['获取数据失败', undefined]);
  // `getData` still rejects in the second round; the loader now falls back on the stored user 7,
  // who matches `bossId`.
  userInfo.setData({ id: 7 } as NonNullable<typeof userInfo.data>);
  await loader.updateAll();
  expect([loader.failed, frame.roles.isBoss]).toEqual(['', true]);
});

it.each([
  ['what it costs is known', [{ id: 2, num: 300 }], true],
  ['it has no cost yet', [], false],
])('opens the next level once %s', async (_, resCosts, opens) => {
  // Level 3 is the company's level 2 plus one, so this record becomes `frame.next`. An empty
  // `resCosts` makes `hasNext` false, and the upgrade is refused although the record exists.
  const { frame, loader } = setUp([{ id: 1031, level: 3, name: '农场', icon: 'farm', resCosts }]);
  vi.spyOn(userInfo, 'getData').mockResolvedValue({ id: 7 } as typeof userInfo.data);
  await loader.updateAll();
  expect(frame.may('upgrade')).toBe(opens);
});
