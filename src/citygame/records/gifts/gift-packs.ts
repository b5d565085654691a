import type { GamePackPool } from '../../../core/api/game';
import { pictureData } from '../../../core/media/picture-data';

export interface GiftPackRow extends GamePackPool {
  img: string;
  /** What the last copy came to, shown for a moment. */
  copy?: string;
}

export const toGiftPackRow = (pack: GamePackPool): GiftPackRow => ({
  ...pack,
  img: pictureData.getPicture(`cityGame/cdks/${pack.name}.jpg`),
});
