/*
 * Pins how `levelsOf` tells a level that is open from one that is merely listed.
 */
import { fakeServer } from '../../../core/rpc/fake-server';
import { CityGameData } from '../../data';
import { levelsOf } from './next-level';

it('offers no level that has no cost yet', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const farm = { id: 1031, name: '农场', icon: 'farm' };
  const cost = [{ id: 2, num: 300 }];
  // Level 3 is listed, but with an empty `resCosts`, so a company at level 2 gets no `next`.
  const configs = [1, 2, 3].map(level => ({ ...farm, level, resCosts: level < 3 ? cost : [] }));
  vi.spyOn(CityGameData.inst.companyConfigs, 'getData').mockResolvedValue(configs);
  fakeServer({
    'cityGameCompany.getCompanyDetailInfo': () => ({ companyDetail: { id: 5, companyId: farm.id, level: 2 } }),
  });
  expect(await levelsOf(5)).toMatchObject({ cur: { level: 2 }, next: undefined });
});
