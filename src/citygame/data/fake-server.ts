import { vi } from 'vitest';
import { UserData } from '../../core/data/user-data';
import { CityGameData } from './city-game-data';
import { cityGameResourceConfigItems, companyResSellLimtConfigItems } from './config-items';

/**
 * For tests: answers calls by their name on the wire ("cityGameCity.getCityTax") and keeps what was asked. A method
 * that throws an `{ code, message }` refuses; one that isn't given refuses, too.
 */
export function fakeServer(methods: Record<string, (params: never) => unknown>) {
  const calls: { method: string; params: unknown }[] = [];
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string }) => {
    const { method, params } = JSON.parse(body);
    calls.push({ method, params });
    let reply: object;
    try {
      const answer = methods[method];
      if (!answer) throw { code: 1002, message: `no answer for ${method}` };
      reply = { result: await answer(params as never) };
    } catch (error) {
      reply = { error };
    }
    return new Response(JSON.stringify(reply));
  });
  return {
    /** What was asked of one method, in order. */
    asked: (method: string) => calls.filter(call => call.method === method).map(({ params }) => params),
  };
}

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
