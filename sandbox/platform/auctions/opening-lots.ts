/*
 * Builds the QXS lots that are up when the world begins. Each row pairs a thing with a course, and
 * put() turns the course into times counted from the clock's present and into price limits for the
 * residents. The areas must be filled before the call, and cityOf() changes them, since it writes
 * the lord into each city it offers. Sold and failed are not set here but follow from the times
 * and the crowd.
 */
import { AuctionItemType, TokenType } from '../../../src/core/enums';
import { areaData } from '../../../src/core/data/area-data';
import type { LotName } from '../../pictures/draw/auction/lots';
import { residents } from '../../citygame/people/residents';
import type { Clock } from '../../clock';
import type { Areas } from '../areas/areas';
import { Crowd, NewItem, officialId } from './lot';

const hourS = 3600;
const dayS = 24 * hourS;

/** How far along an auction is when the world begins: its start in seconds from then, and what the residents do. */
const courses = {
  /** Nobody begins; who does is outbid once. */
  waiting: { startS: -600, bidCountS: 120, opens: 0, limit: 1.1, paceS: 15 },
  falling: { startS: -2 * hourS, bidCountS: 2 * hourS, opens: 0.4, limit: 0.7, paceS: 60 },
  contested: { startS: -3 * hourS, bidCountS: hourS, opens: 1, limit: 2.4, paceS: 1500 },
  coming: { startS: dayS + 3 * hourS, bidCountS: hourS, opens: 0.9, limit: 1.4, paceS: 600 },
  sold: { startS: -2 * dayS, bidCountS: 300, opens: 1, limit: 1.3, paceS: 60 },
  failed: { startS: -4 * dayS, bidCountS: hourS, opens: 0, limit: 0, paceS: 60 },
};
type Course = keyof typeof courses;

type Thing = Pick<NewItem, 'type' | 'itemId' | 'name' | 'backImg' | 'supplierId'>;
type Price = [initial: number, deposit: number, desc: string];
export interface OpeningLot extends NewItem {
  /** It was put up that long ago. */
  agoS: number;
  crowd: Crowd;
}

/**
 * The place in this list gives the itemId, counted from 1, so a row put in the middle shifts the
 * ids after it.
 */
const goods: [name: string, picture: LotName | 'phone' | 'watch' | 'porcelain' | 'car' | 'toy', Course, ...Price][] = [
  ['复古胶片相机', 'camera', 'contested', 96_000, 0, '成色九五新，配原装皮套'],
  ['紫砂壶', 'teapot', 'falling', 26_000, 800, '宜兴原矿，手工制作'],
  ['折叠自行车', 'bicycle', 'coming', 88_000, 2000, '七速，折好可以带上地铁'],
  ['掌上游戏机', 'console', 'sold', 99_900, 2000, '全新未拆封'],
  ['黄铜留声机', 'gramophone', 'sold', 80_000, 2000, '能正常播放，附两张唱片'],
  ['降噪耳机', 'headphones', 'failed', 60_000, 1000, '全新，官方质保'],
  ['青花瓷瓶', 'porcelain', 'falling', 48_000, 1000, '景德镇当代名家作品'],
];
const cities: [code: string, Course, ...Price][] = [
  ['330400', 'waiting', 12_000, 1000, '南湖边的好地方，新城主从这里起步'],
  ['410300', 'contested', 60_000, 5000, '牡丹花开，人口稳步增长'],
  ['450300', 'falling', 180_000, 10_000, '山水之城'],
  ['532900', 'coming', 90_000, 5000, '风花雪月，等一位城主'],
  ['530700', 'sold', 50_000, 5000, '古城'],
];
/** Put up by those who own them. */
const playersCities: [code: string, Course, ...Price][] = [
  ['320500', 'contested', 80_000, 5000, '园林之城，忍痛转让'],
  ['370200', 'falling', 150_000, 8000, '海边的城，价格好谈'],
  ['610100', 'coming', 200_000, 10_000, '千年古都'],
  ['420100', 'sold', 120_000, 8000, '九省通衢'],
  ['350200', 'failed', 300_000, 20_000, '不急出，有缘人来'],
  ['430100', 'falling', 130_000, 5000, '夜里最热闹的城'],
];
const playersPits: [code: string, Course, ...Price][] = [
  ['330100', 'falling', 3000, 300, '日产稳定'],
  ['330100', 'contested', 1600, 200, '靠近市政大厅'],
  ['310000', 'falling', 5200, 500, '人多产量高'],
  ['110000', 'sold', 4800, 500, '换城市了，转手'],
  ['330100', 'sold', 1500, 200, '急出'],
  ['500000', 'coming', 3600, 300, '山城好矿'],
];

/** What is up for auction when the world begins: every kind in every state. */
export function openingLots(clock: Clock, areas: Areas): OpeningLot[] {
  const put = (thing: Thing, course: Course, [initialValue, depositValue, desc]: Price): OpeningLot => {
    const { startS, bidCountS, opens, limit, paceS } = courses[course];
    const startTimeS = clock.nowS + startS;
    const isPit = thing.type === AuctionItemType.minePit;
    // A pit loses a hundredth of its first price at each step, other things about a sixtieth. The
    // teapot at 26,000 loses 433 every 600 seconds, so two hours after its start priceOf() gives
    // 26,000 less 12 times 433, which is 20,804.
    const reduceValue = isPit ? initialValue / 100 : Math.round(initialValue / 60);
    // A failed lot lasted one day, and its residents wait for somebody else to begin, so it ran
    // out with no bid. A sold lot has its endTimeS still ahead and closes by the 300 second
    // countdown after the last bid. Day and night countdowns are equal, so the hour makes no
    // difference. agoS puts a lot up one minute before its start, or one minute ago if the start
    // is still to come.
    return {
      ...thing,
      desc,
      tokenType: TokenType.QXS,
      initialValue,
      depositValue,
      startTimeS,
      endTimeS: startTimeS + (course === 'failed' ? dayS : 5 * dayS),
      reduceValue,
      reduceIntervalS: 600,
      minIncreaseValue: 1,
      minIncreaseRate: 0.05,
      maxIncreaseRate: 0.5,
      bidCountTimeS: bidCountS,
      nightBidCountTimeS: bidCountS,
      commissionRate: thing.supplierId === officialId ? 0 : 0.05,
      agoS: Math.max(-startS, 0) + 60,
      crowd: { opensAt: initialValue * opens, limit: initialValue * limit, paceS },
    };
  };
  // A lordId of 0 leaves the city without a lord, and the platform becomes the seller. Any deputy
  // is cleared in both cases.
  const cityOf = (code: string, lordId: number): Thing => {
    const city = areas.city(code);
    Object.assign(city, { lordId, deputyLordId: 0 });
    const [name, backImg] = [`城市 - ${city.name}`, 'auction/auction-mine.png'];
    return { type: AuctionItemType.mine, itemId: city.id, name, backImg, supplierId: lordId || officialId };
  };
  const pits = new Set<number>();
  // Takes the last pit of the area that is not used yet; the set keeps the three rows for 330100
  // from offering the same one. The seller is whoever owns the pit, and an area with too few pits
  // ends in an error.
  const pitIn = (code: string): Thing => {
    const pit = areas.pits.all.filter(({ id, areaCode }) => areaCode === code && !pits.has(id)).pop();
    if (!pit) throw new Error(`no pit left in ${code}`);
    pits.add(pit.id);
    const name = `矿井 - ${areaData.nameForCode(code)}`;
    const backImg = 'auction/auction-mine-pit.png';
    return { type: AuctionItemType.minePit, itemId: pit.id, name, backImg, supplierId: pit.ownerId };
  };
  // The six players' cities go to the residents at places 3 to 8, so that list needs at least
  // nine.
  return [
    ...cities.map(([code, course, ...price]) => put(cityOf(code, 0), course, price)),
    ...goods.map(([name, picture, course, ...price], index) =>
      put(
        {
          type: AuctionItemType.entity,
          itemId: index + 1,
          name,
          backImg: `auction/${picture}.png`,
          supplierId: officialId,
        },
        course,
        price,
      ),
    ),
    ...playersCities.map(([code, course, ...price], index) =>
      put(cityOf(code, residents[index + 3].id), course, price),
    ),
    ...playersPits.map(([code, course, ...price]) => put(pitIn(code), course, price)),
  ];
}
