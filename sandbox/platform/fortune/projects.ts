import type { CrowdFundingGear, CrowdFundingItem } from '../../../src/core/api/crowd-funding';
import { CrowdFundingState as State } from '../../../src/core/enums';
import { gameBannerPicture, gamePicture } from '../pictures/picture-names';

export interface Project extends Omit<CrowdFundingItem, 'deadlineTimeS' | 'id'> {
  /** Days from the sandbox's start to the deadline. */
  days: number;
  gears: (Omit<CrowdFundingGear, 'id'> & { backed: number })[];
}
const drawn = (name: string) => ({ icon: `funding/${name}-icon.png`, introduceImg: `funding/${name}.png` });
const list = (...gifts: string[]) => `<ul>${gifts.map(gift => `<li>${gift}</li>`).join('')}</ul>`;
const story = (title: string, text: string) =>
  `<h3>${title}</h3><p>${text}</p><p>众筹所得将用于手绘场景、配乐和三个月的测试。达到目标后，所有支持者都能提前一个月进入游戏。</p>`;
const supportNote = '<p>众筹未达目标时，已支付的QXS将在截止后全额退回。</p>';
const minute = 1 / 1440;

/** In every state that a project can be in; one ends while one looks on. */
export const projects: Project[] = [
  {
    ...drawn('paperBoats'),
    name: '纸船邮局',
    owner: '晚风工作室',
    targetValue: 200_000,
    days: 6.2,
    state: State.Funding,
    supportNote,
    payload: story(
      '把说不出口的话，折成一只纸船',
      '黄昏的河上有一间邮局，只收用纸船寄来的信。你要替寄信人选一条水路，避开漩涡和贪玩的鸭子，在天黑前送到对岸。',
    ),
    gears: [
      { name: '船票', value: 60, gifts: list('提前一个月进入游戏', '限定邮戳 × 1'), backed: 806 },
      {
        name: '邮差套餐',
        value: 300,
        gifts: list('船票的全部内容', '纸船皮肤“月光”', '在邮局墙上留下你的名字'),
        backed: 241,
      },
      {
        name: '馆长套餐',
        value: 3000,
        gifts: list('邮差套餐的全部内容', '与你同名的河湾一处', '手绘原稿明信片一套（寄送）'),
        backed: 2,
      },
    ],
  },
  {
    ...drawn('kites'),
    name: '风筝山谷',
    owner: '青禾游戏',
    targetValue: 250_000,
    days: 2.1,
    state: State.Funding,
    supportNote,
    payload: story('风有多大，故事就有多长', '在山谷里收集布料和竹骨，做一只自己的风筝，顺着风去看别人放飞的心愿。'),
    gears: [
      { name: '线轴', value: 100, gifts: list('提前一个月进入游戏', '彩色线轴 × 3'), backed: 1625 },
      { name: '风筝匠套餐', value: 500, gifts: list('线轴的全部内容', '凤凰风筝图纸'), backed: 300 },
    ],
  },
  {
    ...drawn('bento'),
    name: '月台便当',
    owner: '站台三号',
    targetValue: 150_000,
    days: 21.3,
    state: State.Funding,
    payload: story(
      '火车进站前，还有三分钟',
      '经营一家月台上的便当铺。记住每位旅客的口味，在汽笛响起前把热饭递进车窗。',
    ),
    gears: [
      { name: '便当', value: 30, gifts: list('提前一个月进入游戏'), backed: 414 },
      { name: '双人便当', value: 60, gifts: list('两份便当的全部内容', '站长制服'), backed: 100 },
    ],
  },
  {
    ...drawn('lighthouse'),
    name: '深海灯塔',
    owner: '北纬十九度',
    targetValue: 300_000,
    days: 12.3,
    state: State.HideProgress,
    supportNote,
    payload: story(
      '灯亮着，船就回得来',
      '你是海底最后一位守塔人。每晚点灯，听水母讲它们去过的地方，把迷路的潜水艇一艘艘接回家。',
    ),
    gears: [{ name: '守塔人', value: 188, gifts: list('提前一个月进入游戏', '灯塔的备用钥匙'), backed: 530 }],
  },
  {
    icon: gamePicture('pixelMine'),
    introduceImg: gameBannerPicture('pixelMine'),
    name: '像素矿山·地心篇',
    owner: '八位元小队',
    targetValue: 50_000,
    days: 12 * minute,
    state: State.Funding,
    supportNote,
    payload: story('再往下挖一层', '矿山的最深处传来了敲击声。和朋友带上镐子，去看看是谁在回应。'),
    gears: [{ name: '矿灯', value: 80, gifts: list('地心篇抢先体验', '会发光的矿灯'), backed: 617 }],
  },
  {
    ...drawn('clocks'),
    name: '巷口修表匠',
    owner: '慢一分钟',
    targetValue: 80_000,
    days: -9,
    state: State.End,
    payload: story(
      '每一只停下的表，都停在某个人的某一刻',
      '拆开旧表，找到让它停下的那段回忆，再决定要不要让时间继续。',
    ),
    gears: [{ name: '发条', value: 120, gifts: list('提前一个月进入游戏', '黄铜发条'), backed: 800 }],
  },
  {
    icon: gamePicture('pixelMine'),
    introduceImg: gameBannerPicture('pixelMine'),
    name: '像素矿山·序章',
    owner: '八位元小队',
    targetValue: 30_000,
    days: -40,
    state: State.EndAndHideProgress,
    gears: [{ name: '矿工帽', value: 50, gifts: list('序章抢先体验'), backed: 640 }],
  },
];
