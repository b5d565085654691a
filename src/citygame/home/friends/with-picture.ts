import type { UserBrief } from '../../../core/api/friend';
import { pictureData } from '../../../core/media/picture-data';

/** A player as the rows show him: with the address of his picture. */
export const withPicture = <T extends UserBrief>(player: T): T => ({
  ...player,
  headImg: pictureData.getPicture(player.headImg),
});
