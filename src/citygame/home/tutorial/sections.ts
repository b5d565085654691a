import { ClientGuidePageType as Guide } from '../../data';

/** Where the tutorial stands: at a text that waits to be read (`…Text`), or at a finger on what is to be tapped. */
export enum Step {
  welcomeText = 0,
  exploreText = 1,
  exploreButton = 2,
  startButton = 2.1,
  farmText = 6,
  farm = 6.1,
  farmInList = 7,
  farmAgainText = 8,
  talentsText = 9,
  talents = 10,
  rewardText = 11,
  missionButton = 12,
  servicesText = 14,
  services = 15,
  friendsText = 16,
  friendButton = 16.1,
  lastText = 100,
}

/** A part of the tutorial that runs on the home screen in one go. */
export interface Section {
  gid: Guide;
  /** Where it begins. */
  step: Step;
  text: string;
  /** Counts as finished as soon as its text is shown; else a later step says so. */
  atOnce?: boolean;
}

const firstExploration: Section = {
  gid: Guide.homeExp,
  step: Step.welcomeText,
  text: '欢迎来到《商途星火》，这是一个经济生态自循环的开放世界，几乎所有的物品都是由玩家生产创造出来的，您可以在这里虚拟创业，成为一名商业大亨，也可以选择做一个有巨大影响力的金领，甚至可以成为一个不问凡尘俗事，只是偶尔上来到处转转的世外高人（游客），总之，别有压力，我们只是希望你快乐地游戏。',
};
/** How the first exploration goes on, also for who was interrupted before it. */
export const exploration: Section = {
  gid: Guide.homeExp,
  step: Step.exploreText,
  text: '首先，每天都可以进行探险，探险可以获得一些基础物资，玩家影响力越大，获得的物资品质越高或数量越多。现在，请点击【探险】。',
};
export const taskGuide: Section = {
  gid: Guide.task,
  step: Step.rewardText,
  text: '恭喜你完成首次探险，请点击【任务中心】领取奖励。',
};
export const expToCom: Section = {
  gid: Guide.homeCom,
  step: Step.farmText,
  text: '继续我们的商业之旅，先去创建一个【农场】体验一下吧。',
  atOnce: true,
};
/** For who was interrupted on the way to his first sale: the farm's own screens go on where he stopped. */
export const backToFarm: Section = {
  gid: Guide.compSell,
  step: Step.farmAgainText,
  text: '你的商业之旅还没有走完，回【农场】继续吧。',
};
const companyListGuide: Section = {
  gid: Guide.companyList,
  step: Step.servicesText,
  text: '在拓展自己的商业帝国之前，有必要先对各个行业有所了解，点击【公共服务中心】，到企业百科中看下各行业的数量分布，再决定自己要入手哪些行业，不要光从企业数量判断行业的竞争程度，多维度的参考可以做更准确判断。',
  atOnce: true,
};
const bossInviteGuide: Section = {
  gid: Guide.homeInT,
  step: Step.talentsText,
  text: '咱们到人才市场去看看吧，请点击【BOSS亲聘】。去逛一逛说不定有你喜欢的企业在招聘。',
  atOnce: true,
};
const socialGuide: Section = {
  gid: Guide.homeSocial,
  step: Step.friendsText,
  text: '人脉不是必须的，但有好的人脉可以让你的事业更加顺风顺水，交几个朋友吧，各处转转，找到你可能会从事的行业，在行业上下游找几个不错的企业，尝试加一加企业的负责人，也许会有意想不到的收获哦',
  atOnce: true,
};
const closing: Section = {
  gid: Guide.end,
  step: Step.lastText,
  text: '引导已经完成啦，去缔造你的商业帝国，释放你的野心吧。',
  atOnce: true,
};

/** What the choice depends on; other screens finish `compSell`. */
export const guideIds = [
  Guide.homeExp,
  Guide.homeCom,
  Guide.homeInT,
  Guide.compSell,
  Guide.end,
  Guide.task,
  Guide.homeSocial,
  Guide.companyList,
];

/** The section that is next for a player who hasn't finished these. */
export function nextSection(unfinished: readonly number[]): Section | undefined {
  const open = (guide: Guide) => unfinished.includes(guide);
  if (!open(Guide.end)) return undefined;
  if (open(Guide.homeExp)) return firstExploration;
  if (open(Guide.task)) return taskGuide;
  if (open(Guide.homeCom)) return expToCom;
  if (open(Guide.companyList) && !open(Guide.compSell)) return companyListGuide;
  if (open(Guide.homeInT) && !open(Guide.companyList)) return bossInviteGuide;
  if (open(Guide.homeSocial)) return open(Guide.homeInT) ? backToFarm : socialGuide;
  return closing;
}
