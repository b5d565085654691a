/*
 * Lists the lots that ChangeAuctions opens when it is built. Each seed names a course, and
 * openingChangeLots() turns the two into an item with times counted from the clock's present, plus
 * the crowd and the early bidders, which the caller splits off again. No state is stored here,
 * because it comes out of the replay: sold lots have early bids and an end in the past, and the
 * failed one has no bids at all.
 */
import { AuctionItemType, TokenType } from '../../../src/core/enums';
import { timeHour } from '../../../src/core/util/time';
import type { LotName } from '../../pictures/draw/auction/lots';
import type { Clock } from '../../clock';
import { Crowd, NewItem, officialId } from './lot';

const minuteS = 60;
const hourS = 60 * minuteS;

/** Who has bid when the world begins, the first one first: the first player, or one of the residents. */
type Early = ('me' | number)[];
/** When it begins and ends, in seconds from then, and up to where the residents go, as a share of the limit. */
const courses = {
  running: { startS: -2 * hourS, lastsS: 9 * hourS, limit: 0.4, paceS: 1200 },
  ending: { startS: -hourS, lastsS: hourS + 12 * minuteS, limit: 0.2, paceS: 9 * hourS },
  paused: { startS: -5 * hourS, lastsS: 30 * hourS, limit: 0.4, paceS: 1200 },
  nearLimit: { startS: -hourS, lastsS: 20 * hourS, limit: 0.9, paceS: 9 * hourS },
  soon: { startS: 90, lastsS: 10 * minuteS, limit: 0.1, paceS: 60 },
  coming: { startS: 3 * hourS + 20 * minuteS, lastsS: 10 * hourS, limit: 0.3, paceS: 600 },
  far: { startS: 51 * hourS, lastsS: 10 * hourS, limit: 0.3, paceS: 600 },
  sold: { startS: -7 * hourS, lastsS: 2 * hourS, limit: 0, paceS: hourS },
  failed: { startS: -30 * hourS, lastsS: 5 * hourS, limit: 0, paceS: hourS },
};
type Course = keyof typeof courses;
type Picture = LotName | 'phone' | 'watch' | 'porcelain' | 'car' | 'toy';
type Seed = [name: string, Picture, Course, from: number, step: number, limit: number, desc: string, Early?];

/**
 * Eight bids by five residents. No two neighbours may be equal, because a bidder who already leads
 * is refused; a slice of the list keeps to that too.
 */
const crowd: Early = [1, 2, 3, 1, 4, 2, 5, 3];
const seeds: Seed[] = [
  [
    '云雀头戴式耳机',
    'headphones',
    'ending',
    60,
    10,
    1888,
    '头梁会记住你的弧度，一次充电听四十小时。',
    [1, 'me', 2, 3, 'me', 4],
  ],
  ['海风腕表 · 牛皮表带礼盒装', 'watch', 'running', 80, 10, 6600, '三针一日历，表带越戴越软。', crowd],
  ['口袋星球掌机', 'console', 'running', 120, 20, 12_800, '内置一百二十款老游戏。', crowd],
  ['小熊阿福', 'toy', 'soon', 10, 10, 990, '抱着睡觉刚刚好。'],
  ['青花海水纹瓶', 'porcelain', 'coming', 10, 10, 8800, '摆在书架上，屋里就静下来。'],
  ['云纹茶壶', 'teapot', 'nearLimit', 60, 10, 120, '离限价只差几步，谁来收下它？', [1, 2, 3]],
  ['夜班胶片相机', 'camera', 'paused', 100, 10, 9900, '夜里休息，天亮再拍。', crowd],
  ['巷口单车', 'bicycle', 'running', 200, 50, 16_800, '前筐装得下一束花。', [2, 4]],
  ['黑胶留声机', 'gramophone', 'running', 90, 10, 26_800, '附三张唱片。', crowd],
  ['折光手机', 'phone', 'coming', 100, 100, 88_800, '屏幕像一页纸。'],
  ['玩具小跑车', 'car', 'running', 10, 10, 1200, '拉一下就跑。'],
  ['礼盒装腕表', 'watch', 'far', 10, 10, 5200, '后天开拍。'],
  ['复古留声机', 'gramophone', 'sold', 10, 10, 9900, '喇叭擦得发亮，唱针是新的。', [1, 2, 1, 3, 'me']],
  ['折光手机 · 银色', 'phone', 'sold', 18_800, 20, 66_000, '全新未拆封。', crowd],
  ['旅人胶片相机', 'camera', 'sold', 9570, 10, 16_800, '成色九五新。', crowd],
  ['大红袍紫砂壶', 'teapot', 'sold', 20, 10, 6600, '宜兴原矿。', [3, 'me', 2, 4]],
  ...Array.from({ length: 9 }, (_, index): Seed => {
    const pictures: Picture[] = [
      'bicycle',
      'toy',
      'car',
      'headphones',
      'console',
      'porcelain',
      'watch',
      'camera',
      'phone',
    ];
    const names = [
      '小城单车',
      '小熊阿禄',
      '甲壳虫车模',
      '通勤耳机',
      '迷你掌机',
      '白瓷小瓶',
      '运动腕表',
      '口袋相机',
      '备用手机',
    ];
    // Prices start at 1200 and reach 3840 for the ninth lot, with a limit of three times the
    // start. The early bids shrink from eight to four, and the sixth lot has all eight again.
    const from = 1200 + index * 330;
    return [names[index], pictures[index], 'sold', from, 10, from * 3, '往期拍品。', crowd.slice(index % 5)];
  }),
  ['没人要的花瓶', 'porcelain', 'failed', 10, 10, 990, '流拍了。'],
];

export interface OpeningChangeLot extends NewItem {
  agoS: number;
  crowd: Crowd;
  early: Early;
}
/** What is up for small change when the world begins, in every state at any hour. */
export function openingChangeLots(clock: Clock): OpeningChangeLot[] {
  const hour = timeHour(clock.nowS);
  return seeds.map(
    ([name, picture, course, initialValue, minIncreaseValue, maxTopBidValue, desc, early = []], index) => {
      // With limit 0 the residents add nothing to the early bids. In 'ending' they bid only in
      // answer to a player, as their pace of 9 hours outlasts the 1 hour 12 minutes of the lot.
      const { startS, lastsS, limit, paceS } = courses[course];
      // Sold lots are set 1900 seconds apart by their place in the list, so they do not all end
      // together. The first, at index 12, began 48,000 seconds ago and ended 40,800 seconds ago.
      const startTimeS = clock.nowS + startS - (course === 'sold' ? index * 1900 : 0);
      // itemId also shifts which residents the early numbers mean. The pause starts in the present
      // hour, and one from 23 runs to 2; the paused lot began five hours ago, so its early bids
      // fall outside the pause and are taken.
      return {
        itemId: index % 3 ? index + 1 : 0,
        type: AuctionItemType.asymmetry,
        name,
        desc,
        backImg: `auction/${picture}.png`,
        tokenType: TokenType.HZM,
        supplierId: officialId,
        initialValue,
        depositValue: 0,
        startTimeS,
        endTimeS: startTimeS + lastsS,
        reduceValue: 0,
        reduceIntervalS: 0,
        minIncreaseValue,
        minIncreaseRate: 0,
        maxIncreaseRate: 0,
        bidCountTimeS: 0,
        nightBidCountTimeS: 0,
        commissionRate: 0,
        maxTopBidValue,
        pauseStartHour: course === 'paused' ? hour : 0,
        pauseEndHour: course === 'paused' ? (hour + 3) % 24 : 0,
        agoS: Math.max(clock.nowS - startTimeS, 0),
        early,
        crowd: { opensAt: maxTopBidValue * limit, limit: maxTopBidValue * limit, paceS },
      };
    },
  );
}
