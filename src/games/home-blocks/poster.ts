import type { GameRecord } from '../../core/api/game';
import { pictureData } from '../../core/media/picture-data';

/** The first source in the JSON text of full records; brief ones have the address itself. */
function firstSource(text: string): string | undefined {
  try {
    const [first] = Object.values(JSON.parse(text) as Record<string, { src?: string }>);
    return first?.src;
  } catch {
    return text;
  }
}

/** The address of a game's promotional picture; its wide one where it has none. */
export const posterOf = ({ propagandaPoster, propagandaSrc, backImg }: GameRecord): string =>
  pictureData.getPicture(propagandaPoster || firstSource(propagandaSrc ?? '') || backImg);
