import type { GameRecord } from '../../../src/core/api/game';
import { FileType, TokenType } from '../../../src/core/enums';
import type { GameName } from '../../pictures/draw/games';
import { titles } from '../../pictures/draw/games/titles';
import { gameBannerPicture, gamePicture, gameShotPicture } from '../pictures/picture-names';

const gameNames = Object.keys(titles) as GameName[];
const kinds = [...new Set(gameNames.flatMap(name => titles[name][1].split(',')))];
/** What games are sorted by. */
export const labels = ['手游', ...kinds].map((name, id) => ({ id, name }));
const labelIds = (text: string) =>
  text
    .split(',')
    .map(kind => kinds.indexOf(kind) + 1)
    .join();

/** What the rankings are made from. */
interface Weights {
  dayWeight: number;
  downloadNum: number;
  searchNum: number;
  createDate: number;
}
/** The same for each game at every start, and no two rankings alike. */
const some = (index: number, salt: number, below: number) => ((index + 3) * salt * 7919) % below;

/** Further accounts in a game are free in some, and have a price in others. */
const accountPrices = [
  { createUserCostType: TokenType.QXS, createUserCostValue: 120 },
  {},
  { createUserCostType: TokenType.QXS, createUserCostValue: 0 },
  { createUserCostType: TokenType.QXT, createUserCostValue: 2.5 },
];
/** Some makers say more than a line about their game. */
const praise = [
  '没有体力限制，断线后从原处继续。每天打开十分钟，就能跟上所有人的进度。',
  '<b>本周更新</b>：新增三张地图、一位会唱歌的店员和雨天的声音；修复了存档偶尔变慢的问题。',
  '支持单手操作、大字和色弱模式。所有外观只改变样子，不改变强弱。',
];

const sources = (...list: { src: string; type?: string }[]) => JSON.stringify(list);
/** One maker has a film. */
const filmed: GameName = 'pixelMine';
const film = sources({ src: `{url}video/${filmed}.webm`, type: 'video/webm' });

/** Runs on iOS only: who has collected it doesn't find it on his Android phone. */
export const hiddenOnAndroid = 11;

/** Every partner game, the one that earns most first. */
export const catalogue = gameNames.map((picture, index): GameRecord & Weights => {
  const [name, kind, introduction] = titles[picture];
  const dailyQxt = Math.round(900 * 0.9 ** index);
  const aUserNum = Math.round(12_400 * 0.93 ** index);
  const createDate = Date.UTC(2026, some(index, 5, 11), 1 + some(index, 3, 28));
  return {
    id: index + 1,
    name,
    icon: gamePicture(picture),
    introduceImg: gameBannerPicture(picture),
    backImg: gameBannerPicture(picture),
    detailImg: [0, 1, 2].map(shot => `${gameShotPicture(picture, shot)};`).join(''),
    introduce: [introduction, ...(index % 3 ? [] : praise)].map(line => `<p>${line}</p>`).join(''),
    qxtWei: dailyQxt * 1e6,
    yesDayQxtWei: Math.round(dailyQxt * 0.95) * 1e6,
    monthQxtWei: dailyQxt * 30e6,
    aUserNum,
    labelIds: labelIds(kind),
    android: index + 1 !== hiddenOnAndroid,
    ios: index % 5 !== 4,
    timeMS: createDate,
    ...(picture === filmed
      ? { propagandaType: FileType.Video, propagandaPoster: gameBannerPicture(picture), propagandaSrc: film }
      : { propagandaType: FileType.Image, propagandaSrc: sources({ src: gameBannerPicture(picture) }) }),
    ...accountPrices[index % accountPrices.length],
    dayWeight: dailyQxt,
    downloadNum: aUserNum * 3 + some(index, 11, 40_000),
    searchNum: some(index, 17, 9000),
    createDate,
  };
});
/** The platform's own games; the others belong to partners. */
export const isOwn = (gameId: number) => gameId % 4 === 1;

export function gamesInOrder(order: { key: string; desc: boolean }[] = []): typeof catalogue {
  const value = (game: object, key: string) => Number((game as Record<string, unknown>)[key] ?? 0);
  return [...catalogue].sort(
    (a, b) => order.map(({ key, desc }) => (value(a, key) - value(b, key)) * (desc ? -1 : 1)).find(Boolean) ?? 0,
  );
}
export const gameById = (gameId: number) => catalogue.find(({ id }) => id === gameId);
