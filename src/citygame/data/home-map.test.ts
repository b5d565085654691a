/*
 * Checks the home map mostly from plain values: cars get a fixed Math.random and are driven by
 * calling move, while cityScene and cityLandmark read one shared set of building records. Only the
 * last test goes through the fake server, where it counts the requests.
 */
import { fakeServer, freshStart } from './fake-server';
import { cityLandmark, cityScene, getBuiddingAhead, getBuiddingByData, getCarConifg } from './home-map';
import type { BuildingConfig } from './user-city';

const picture = (car: { curImg: HTMLImageElement | null }) => car.curImg?.src.match(/car\d/)?.[0];

describe('cars', () => {
  it.each([
    [0.3, 0.8, [1372.78, 977.19]],
    [0.5, 1, [1372.97, 977.24]],
    [0.7, 1.2, [1373.16, 977.29]],
  ])('a first step after drawing %d', (luck, speed, pos) => {
    // Both bounds count: 0.3 gives speed 0.8 and 0.7 gives 1.2. The way to 2710,1310 is 1338 by
    // 333, about 1378.8 long, hence the rates 0.97 and 0.24; at speed 0.8 the step is 0.78 and
    // 0.19.
    vi.spyOn(Math, 'random').mockReturnValue(luck);
    const [car] = getCarConifg();
    expect(car).toMatchObject({ speed, direct: [1, 1], lineRate: [0.97, 0.24], range: 20 });
    expect(picture(car)).toBe('car4');
    const drawn = car.move();
    expect(car.pos).toEqual(pos);
    expect(drawn.pos).toEqual(pos.map(value => Number((value - 10).toFixed(2))));
  });

  it('stay on their loop for good and turn at every point', () => {
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    const cars = getCarConifg();
    const visited = cars.map(() => new Set<number>());
    // A lap of the longest loop is roughly 4,600 pixels, so 8000 steps at speed 1 take every car
    // round.
    for (let i = 0; i < 8000; i++)
      cars.forEach((car, n) => {
        car.move();
        visited[n].add(car.curPoint!.id);
      });
    // The last two loops meet: points 15 and 22 share one spot, 14 and 21 lie 3 pixels apart on
    // each axis. A car keeps to its loop because `next` holds ids, not places.
    const [small, big, crossing] = [
      [1, 2, 3, 4, 5, 6],
      [7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18],
      [19, 20, 21, 22, 23, 24],
    ];
    expect(visited.map(ids => [...ids].sort((a, b) => a - b))).toEqual([small, small, big, big, crossing]);
  });

  it('show the way they are heading', () => {
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    const [car] = getCarConifg();
    const seen: Record<number, string | undefined> = {};
    for (let i = 0; i < 5000; i++) {
      car.move();
      // Point and picture change in the same move, so each point is paired with the leg that
      // leaves it. From point 2 that is 79 right and 245 up: the longer axis wins, which gives
      // car1.
      seen[car.curPoint!.id] = picture(car);
    }
    expect(seen).toEqual({ 1: 'car4', 2: 'car1', 3: 'car2', 4: 'car1', 5: 'car2', 6: 'car3' });
  });
});

describe('buildings', () => {
  const building = (record: Partial<BuildingConfig>): BuildingConfig => ({
    name: '银行',
    bg: 'bank',
    posi: '100,200',
    size: '30,40',
    configId: 101,
    cityId: 0,
    entry: 2,
    ...record,
  });
  // The first two, with cityId 0, belong to every city. City 3 replaces the bank, names a building
  // without a counterpart there, which is left out, and sets its background through configId 0.
  const records = [
    building({}),
    building({ name: '市场', bg: 'market', animation: 'market_on;1,2;3,4', dynamic: '2;5,6;7,8;m1,m2,m3' }),
    building({ cityId: 3, bg: 'bank_3', posi: '7,8' }),
    building({ cityId: 3, name: '新楼' }),
    building({ cityId: 3, name: '城市', configId: 0, bg: 'city_3' }),
  ];

  it('of a city take the place of those that every city has', () => {
    const { build, citybg } = cityScene(records, 3);
    expect(citybg).toBe('city_3.jpg');
    expect(build.map(({ name, bg, posi }) => [name, bg, posi])).toEqual([
      ['银行', 'bank_3', [7, 8]],
      ['市场', 'market', [100, 200]],
    ]);
  });

  it('tell cities apart by what looks different in each', () => {
    expect([1, 3].map(city => cityLandmark(records, city)?.bg)).toEqual(['bank', 'bank_3']);
    expect(cityLandmark(records.slice(0, 2), 1)).toBeUndefined();
  });

  it('stand without the one that has no place', () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const noPlace = { ...building({ name: '塔' }), posi: undefined } as never;
    expect(cityScene([noPlace, ...records], 1).build.map(({ name }) => name)).toEqual(['银行', '市场']);
  });

  it('have frames and a picture for being touched', () => {
    const { build, citybg } = cityScene(records, 1);
    expect(citybg).toBe('citygamehome_2.jpg');
    expect(build[0]).toMatchObject({ bg: 'bank', size: [30, 40] });
    expect(build[0]).not.toHaveProperty('dynamics');
    // Rate 2 with three pictures gives ceil(60 / (2 * 3)) = 10 draws a frame; all frames share one
    // place and size.
    expect(build[1]).toMatchObject({
      animation: { name: 'market_on', pos: [1, 2], size: [3, 4] },
      dynamics: [{ index: 0, name: 'm1', pos: [5, 6], size: [7, 8] }, { name: 'm2' }, { index: 2, name: 'm3' }],
      dynamicCycle: { index: 0, max: 10, n: 0 },
    });
  });
});

it('serves the first city with what was asked for ahead, and asks again when that failed or for the next city', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let refuses = false;
  const { asked } = fakeServer({
    'user.isLogin': () => ({ state: false }),
    'cityGameSystem.getMainPageConfig': () => {
      if (refuses) throw { code: 5, message: 'busy' };
      return { mainPageConfigs: [{ name: '银行', bg: 'bank', posi: '1,2', size: '3,4', configId: 1, cityId: 0 }] };
    },
  });
  await freshStart();
  const calls = () => asked('cityGameSystem.getMainPageConfig').length;
  const scene = await getBuiddingAhead();
  expect(await getBuiddingByData()).toEqual(scene);
  expect([scene.build.length, calls()]).toEqual([1, 1]);
  await getBuiddingByData();
  expect(calls()).toBe(2);

  refuses = true;
  // The third request leaves its rejected promise behind as the early one; the next call catches
  // that and sends the fourth.
  await expect(getBuiddingAhead()).rejects.toThrow('busy');
  refuses = false;
  expect(await getBuiddingByData()).toEqual(scene);
  expect(calls()).toBe(4);
});
