import { faceUrl } from '../../core/media/picture-data';

/** A record of a player with the address of his picture in place of its name; with the platform's own when he has none. */
export const withPicture = <T extends { headImg: string }>(record: T): T => ({
  ...record,
  headImg: faceUrl(record.headImg),
});
