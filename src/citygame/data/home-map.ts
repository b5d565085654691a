import { patiently } from '../../core/util/promises';
import { rowsOf } from '../../core/util/records';
import { CityGameData } from './city-game-data';
import { ClientCarDirection, type RoviVora } from './enums';
import { CarPicture, CityGameHomeBgCar, Point, RoadPoint } from './home-car';
import type { BuildingConfig } from './user-city';

/** One building to draw on the home map. */
export interface HomeBuilding {
  name: string;
  /** What a tap opens, with its parameters. */
  entry: RoviVora.BuildEntryType;
  params?: string;
  /** Picture name. */
  bg: string;
  /** The frames as the server sent them; `dynamics` holds them read. */
  dynamic?: string;
  /** Whether the city's level lets a tap open it. */
  open?: boolean;
  size: Point;
  posi: Point;
  /** Drawn over the building while it is touched. */
  animation?: { name: string; pos: Point; size: Point };
  /** Frames drawn over the building one after the other. */
  dynamics?: { index: number; name: string; pos: Point; size: Point }[];
  /** Which frame is on, for how many draws each stays, and how many it has had. */
  dynamicCycle?: { index: number; max: number; n: number };
}

/** Loads the viewed city's buildings and the file name of its background. */
export async function getBuiddingByData(): Promise<{ build: HomeBuilding[]; citybg: string }> {
  const { userCity } = CityGameData.inst;
  const records = await buildingRecords();
  return cityScene(records, userCity.getLocalCityId());
}

/** So long the player waits for the newest; then, or without a connection, what is known of all cities serves. */
const PATIENCE_MS = 10_000;

/** Asked for while the app was still starting. */
let early: Promise<BuildingConfig[]> | undefined;
const EARLY_MS = 10_000;

/** The same before any page can show it; who asks next doesn't have to wait for another answer. */
export async function getBuiddingAhead(): ReturnType<typeof getBuiddingByData> {
  const { userCity } = CityGameData.inst;
  early = userCity.updateCityBuidding();
  setTimeout(() => (early = undefined), EARLY_MS);
  const [records] = await Promise.all([early, userCity.init()]);
  return cityScene(records, userCity.getLocalCityId());
}

async function buildingRecords(): Promise<BuildingConfig[]> {
  const { userCity } = CityGameData.inst;
  const known = userCity.buildings;
  const newest = early?.catch(() => userCity.updateCityBuidding()) ?? userCity.updateCityBuidding();
  early = undefined;
  if (!known.length) return newest;
  return patiently(newest, PATIENCE_MS).catch(() => known);
}

/** A city's own buildings replace those of the same name that every city has. */
export function cityScene(records: BuildingConfig[], cityId: number): { build: HomeBuilding[]; citybg: string } {
  const ofCity = records.filter(record => record.cityId === cityId);
  const background = ofCity.find(({ configId }) => !configId);
  const buildings = records
    .filter(record => !record.cityId && record.configId)
    .map(base => ofCity.find(({ name, configId }) => configId && name === base.name) ?? base);
  const build = rowsOf(buildings, toHomeBuilding);
  return { build, citybg: `${background?.bg ?? 'citygamehome_2'}.jpg` };
}

/** What a city is known by: the building that looks different from city to city. */
export function cityLandmark(records: BuildingConfig[], cityId: number): HomeBuilding | undefined {
  const differs = ({ name, bg }: HomeBuilding) =>
    records.some(other => other.configId && other.name === name && other.bg !== bg);
  return cityScene(records, cityId).build.find(differs);
}

function toHomeBuilding(record: BuildingConfig): HomeBuilding {
  const { name, entry, params, bg, dynamic, open } = record;
  const building: HomeBuilding = {
    name,
    entry,
    params,
    bg,
    dynamic,
    open,
    size: toPoint(record.size),
    posi: toPoint(record.posi),
  };
  if (record.animation) {
    const [picture, pos, size] = record.animation.split(';');
    building.animation = { name: picture, pos: toPoint(pos), size: toPoint(size) };
  }
  if (dynamic) {
    const [rate, pos, size, pictures] = dynamic.split(';');
    const frames = pictures.split(',');
    building.dynamics = frames.map((frame, index) => ({
      index,
      name: frame,
      pos: toPoint(pos),
      size: toPoint(size),
    }));
    building.dynamicCycle = { index: 0, max: Math.ceil(DRAWS_A_SECOND / (Number(rate) * frames.length)), n: 0 };
  }
  return building;
}

const DRAWS_A_SECOND = 60;

function toPoint(text: string): Point {
  const [x, y] = text.split(',').map(Number);
  return [x, y];
}

/** Three closed loops, so that a car stays on the one it starts on. */
const LOOPS: Point[][] = [
  [
    [1372, 977],
    [2710, 1310],
    [2789, 1065],
    [2063, 900],
    [2097, 840],
    [1559, 718],
  ],
  [
    [1249, 1138],
    [971, 1501],
    [1107, 1548],
    [989, 1734],
    [1460, 1878],
    [1317, 2127],
    [1849, 2291],
    [2194, 1644],
    [1686, 1506],
    [1924, 1117],
    [1799, 1085],
    [1685, 1243],
  ],
  [
    [2846, 1342],
    [2404, 1233],
    [2191, 1641],
    [1686, 1506],
    [1461, 1876],
    [2500, 2163],
  ],
];

function roadPoints(): RoadPoint[] {
  let first = 1;
  return LOOPS.flatMap(loop => {
    const start = first;
    first += loop.length;
    return loop.map((pos, i) => ({ id: start + i, pos, next: [start + ((i + 1) % loop.length)] }));
  });
}

function carPicture(name: string, dic: ClientCarDirection, size: Point): CarPicture {
  const img = new Image(...size);
  img.src = `./assets/imgs/cityGame/dynamic/${name}.png`;
  return { dic, img, size };
}

/** Ids of the points on which the cars start. */
const STARTS = [1, 5, 7, 14, 19];

/** Five cars on the roads of the home map. */
export function getCarConifg(): CityGameHomeBgCar[] {
  const points = roadPoints();
  const imgs = [
    carPicture('car1', ClientCarDirection.top, [24, 27]),
    carPicture('car2', ClientCarDirection.left, [30, 21]),
    carPicture('car3', ClientCarDirection.bottom, [20, 29]),
    carPicture('car4', ClientCarDirection.right, [27, 22]),
  ];
  return STARTS.map(id => {
    const luck = Math.random();
    const speed = luck <= 0.3 ? 0.8 : luck >= 0.7 ? 1.2 : 1;
    return new CityGameHomeBgCar({ pos: [...points[id - 1].pos], points, imgs, speed });
  });
}
