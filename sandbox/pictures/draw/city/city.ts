import { KindName } from './buildings';
import { Point, crossing } from './geometry';

/** The points of the car routes, by their ids. */
const roadPoints: Record<number, Point> = {
  1: [1372, 977],
  2: [2710, 1310],
  3: [2789, 1065],
  4: [2063, 900],
  5: [2097, 840],
  6: [1559, 718],
  7: [1249, 1138],
  8: [971, 1501],
  9: [1107, 1548],
  10: [989, 1734],
  11: [1460, 1878],
  12: [1317, 2127],
  13: [1849, 2291],
  14: [2194, 1644],
  15: [1686, 1506],
  16: [1924, 1117],
  17: [1799, 1085],
  18: [1685, 1243],
  19: [2846, 1342],
  20: [2404, 1233],
  24: [2500, 2163],
};
const via = (...ids: number[]) => ids.map(id => roadPoints[id]);

/** Streets from west to east; cars use the stretches between road points. */
export const eastStreets: Point[][] = [
  [crossing(-2000, 420), crossing(3180, 420)],
  [crossing(-900, 800), ...via(6, 5)],
  [...via(4, 3), crossing(3180, 886)],
  [crossing(-1500, 1134), ...via(1, 17, 16, 20, 2, 19), crossing(3180, 1134)],
  via(7, 18),
  via(8, 9),
  via(15, 14),
  [crossing(-200, 2030), ...via(10, 11, 24), crossing(3180, 2020)],
  [crossing(1145, 2336), ...via(12, 13), crossing(2772, 2336)],
  [crossing(300, 2860), crossing(3180, 2860)],
  [crossing(700, 3300), crossing(3180, 3300)],
];

/** Streets from north to south. */
export const southStreets: Point[][] = [
  [crossing(984, -250), ...via(6, 1, 7, 8)],
  via(9, 10),
  via(17, 18),
  [crossing(1697, 420), ...via(5, 4)],
  [...via(16, 15, 11, 12), crossing(1696, 3900)],
  [...via(20, 14, 13), crossing(2248, 3900)],
  [crossing(2610, -300), ...via(3, 2)],
  [...via(19, 24), crossing(2772, 3900)],
  [crossing(250, 420), crossing(250, 2030)],
  [crossing(1145, 2030), crossing(1145, 3900)],
  [crossing(-450, 420), crossing(-450, 1134)],
  [crossing(3180, 420), crossing(3180, 2020)],
];

export interface Site {
  name: string;
  kind: KindName;
  ground: Point;
}

const site = (name: string, kind: KindName, column: number, row: number): Site => ({
  name,
  kind,
  ground: crossing(column, row),
});

export const sites: Site[] = [
  site('农场', 'farm', 1157, 304),
  site('果园', 'orchard', 600, 625),
  site('矿场', 'mine', -90, 660),
  site('牧场', 'ranch', 2160, 625),
  site('银行', 'bank', 1190, 1050),
  site('财经中心', 'exchange', 1470, 1050),
  site('公共服务中心', 'serviceCentre', 1796, 1060),
  site('研究院', 'institute', 2120, 1050),
  site('超市', 'supermarket', 2430, 1052),
  site('学校', 'school', 1190, 1530),
  site('服装店', 'clothesShop', 1520, 1500),
  site('食品厂', 'foodFactory', 1440, 1945),
  site('市政厅', 'townHall', 1980, 1495),
  site('BOSS亲聘', 'talentMarket', 2543, 1294),
  site('酒楼', 'restaurant', 2030, 2190),
  site('游乐园', 'funfair', 480, 1930),
  site('钢铁厂', 'steelworks', 620, 1330),
  site('机械厂', 'machineFactory', -60, 1330),
  site('港口物流', 'port', 3040, 2335),
  site('启明星港', 'starHarbour', 1862, 1925),
  // each city has one of these on the island
  site('地标', 'skyTower', 2040, 1760),
  site('地标', 'pagoda', 2040, 1760),
  site('地标', 'waterMill', 2040, 1760),
];
