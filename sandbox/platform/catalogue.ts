import type { GameRecord } from '../../src/core/api/game';
import type { GameName } from '../pictures/draw/games';
import { titles } from '../pictures/draw/games/titles';
import { gameBannerPicture, gamePicture } from './picture-names';

const gameNames = Object.keys(titles) as GameName[];
const kinds = [...new Set(gameNames.flatMap(name => titles[name][1].split(',')))];
/** What games are sorted by. */
export const labels = ['手游', ...kinds].map((name, id) => ({ id, name }));
const labelIds = (text: string) => [0, ...text.split(',').map(kind => kinds.indexOf(kind) + 1)].join();

/** Every partner game, the one that earns most first. */
export const catalogue = gameNames.map((picture, index): GameRecord => {
  const [name, kind, introduction] = titles[picture];
  const dailyQxt = Math.round(900 * 0.9 ** index);
  return {
    id: index + 1,
    name,
    icon: gamePicture(picture),
    introduceImg: gameBannerPicture(picture),
    introduce: `<p>${introduction}</p>`,
    qxtWei: dailyQxt * 1e6,
    yesDayQxtWei: Math.round(dailyQxt * 0.95) * 1e6,
    monthQxtWei: dailyQxt * 30e6,
    aUserNum: Math.round(12_400 * 0.93 ** index),
    labelIds: labelIds(kind),
    android: true,
    ios: index % 3 !== 2,
    timeMS: Date.UTC(2026, index % 12, 1 + (index % 28)),
  };
});
