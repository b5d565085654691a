import { UserData } from '../../core/data/user-data';
import { CityGameData } from './city-game-data';
import { cityGameResourceConfigItems, companyResSellLimtConfigItems } from './config-items';

export { fakeServer } from '../../core/rpc/fake-server';

/** Forgets what earlier tests have loaded: they share the singletons, also from file to file. */
export async function freshStart() {
  const { isLogin, userInfo } = UserData.inst;
  await Promise.allSettled([isLogin.getData(), userInfo.getData()]); // a load may still be under way
  isLogin.setData(null);
  userInfo.setData(null);
  for (const family of [cityGameResourceConfigItems, companyResSellLimtConfigItems]) family.items.clear();
  Object.assign(CityGameData.inst, new CityGameData());
  await Promise.allSettled([CityGameData.inst.userCity.init()]);
  localStorage.clear();
}
