/*
 * Checks which city the app opens in: the one viewed last, if it was stored within twelve hours,
 * else the player's home. Each test fills `localStorage` or changes the answer of `getPlayer`,
 * starts a `UserCityData`, and compares the city it reports with what is stored and what the
 * server was asked. City 1 stands in while home is unknown.
 */
import { fakeServer, freshStart } from './fake-server';
import { UserData } from '../../core/data/user-data';
import { UserCityData } from './user-city';

const HOME = 5;
const now = Date.UTC(2026, 0, 1);
const hours = (count: number) => count * 3_600_000;
/**
 * Shared by all tests, so an answer changed with `mockImplementation` or `mockReturnValue` stays
 * until it is set back.
 */
const getPlayer = vi.fn(() => ({ player: { userId: 7, cityId: HOME } }));
let server: ReturnType<typeof fakeServer>;

const stored = () => JSON.parse(localStorage.getItem('LocalCityData') ?? 'null');
/**
 * Writes the same shape that `UserCityData` stores, dated `ageMS` before the fixed present; a
 * negative age lies in the future.
 */
const store = (cityId: number, ageMS: number) =>
  localStorage.setItem('LocalCityData', JSON.stringify({ updatedTimeMS: now - ageMS, data: { localCityId: cityId } }));
/** A start of the app, once it knows where the player is. */
async function start() {
  const city = new UserCityData();
  await city.init();
  return city;
}

beforeEach(async () => {
  // Only `Date` is faked: it stands still at `now`, which makes ages exact to the millisecond,
  // while real timers go on running.
  vi.useFakeTimers({ toFake: ['Date'], now });
  server = fakeServer({
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 7 } }),
    'cityGamePlayer.getPlayer': getPlayer,
    'cityGamePlayer.getCityConfigS': () => ({ list: [1, 3, HOME].map(cityId => ({ cityId, cityName: `c${cityId}` })) }),
    'cityGamePlayer.enterCity': () => ({}),
    'cityGameSystem.getMainPageConfig': () => ({ mainPageConfigs: [{ name: '市场', entry: '3' }] }),
  });
  await freshStart();
});
afterEach(() => vi.useRealTimers());

// Twelve hours exactly still count, one millisecond more doesn't. A time in the future and text
// that isn't JSON are treated as if nothing were stored.
it.each([
  ['stored just now', () => store(3, 0), 3],
  ['stored twelve hours ago', () => store(3, hours(12)), 3],
  ['stored longer ago', () => store(3, hours(12) + 1), HOME],
  ['stored before the clock was set back', () => store(3, -1), HOME],
  ['nothing stored', () => undefined, HOME],
  ['something else stored', () => localStorage.setItem('LocalCityData', '[3'), HOME],
])('opens in the viewed city, else at home: %s', async (_, prepare, cityId) => {
  prepare();
  const city = await start();
  expect(city.getLocalCityId()).toBe(cityId);
  expect(await city.curLocalCity()).toMatchObject({ cityId });
  expect(await city.curUserCity()).toMatchObject({ cityId: HOME });
  // The city opened in is stored in each case, also when it is home.
  expect(stored().data).toEqual({ localCityId: cityId });
});

it('uses city 1 for the moment while home can’t be loaded, and asks again at the next reading', async () => {
  getPlayer.mockImplementation(() => {
    throw { code: 5, message: 'busy' };
  });
  const city = await start();
  expect(city.getLocalCityId()).toBe(1);
  expect(await city.curLocalCity()).toMatchObject({ cityId: 1 });
  expect(await city.getCityInfo()).toBeUndefined();
  // City 1 is a stopgap: entering must not report it to the server, and it must not be stored, or
  // the next start would take it for the city viewed last.
  await city.enterCity();
  expect(server.asked('cityGamePlayer.enterCity')).toEqual([]);
  expect(stored()).toBeNull();

  // Home can be loaded again, and the same object must pick it up without another `init`.
  getPlayer.mockImplementation(() => ({ player: { userId: 7, cityId: HOME } }));
  expect(await city.curLocalCity()).toMatchObject({ cityId: HOME });
  await city.enterCity();
  expect(server.asked('cityGamePlayer.enterCity')).toEqual([{ cityId: HOME }]);
});

it('keeps the stored city also while home can’t be loaded', async () => {
  getPlayer.mockImplementationOnce(() => {
    throw { code: 5, message: 'busy' };
  });
  // The city is stored after construction and `init` is left out, so the reading itself has to
  // find it.
  const city = new UserCityData();
  store(3, 0);
  expect(await city.curLocalCity()).toMatchObject({ cityId: 3 });
});

it('goes home at a second start-up after the stored city has run out', async () => {
  const city = await start();
  city.setLocalCityId(3);
  vi.setSystemTime(now + hours(13));
  // The same object still holds city 3 in memory; at thirteen hours `init` has to let go of that
  // too.
  await city.init();
  expect(city.getLocalCityId()).toBe(HOME);
});

it('opens in the next player’s own city, though the app starts anew in between', async () => {
  (await start()).setLocalCityId(3);
  getPlayer.mockReturnValue({ player: { userId: 8, cityId: 1 } });
  // By its age the stored city 3 would still count. It belongs to the player before, so the change
  // of user has to discard it.
  UserData.inst.userChanged();
  expect((await start()).getLocalCityId()).toBe(1);
  // Sets the shared answer back, as the tests below expect `HOME`.
  getPlayer.mockReturnValue({ player: { userId: 7, cityId: HOME } });
});

it('takes only numbers for a city', async () => {
  const city = await start();
  // The text '3', `undefined` and `NaN` are ignored and leave the city as it was.
  for (const value of ['3', undefined, NaN]) city.setLocalCityId(value as number);
  expect(city.localCityId).toBe(HOME);
  // 0 is a number and is taken, but as city 1, which is also what gets stored.
  city.setLocalCityId(0);
  expect(stored()).toEqual({ updatedTimeMS: now, data: { localCityId: 1 } });
});

it('reads what a building opens as a number', async () => {
  expect(await (await start()).updateCityBuidding()).toEqual([{ name: '市场', entry: 3 }]);
});
