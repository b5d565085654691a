import { netConfig } from '../settings/net-config';

/** Server records name pictures by their file, with a folder or without. */
const contentAddress = (name: string) =>
  `${netConfig.imgAllUrl}/${name.includes('/') ? 'common' : 'imgManger'}/${name}`;

export const pictureData = {
  /** The address of a picture that a server record names; a full address stays, no name gives an empty text. */
  getPicture(name: unknown): string {
    if (typeof name !== 'string' || !name) return '';
    return name.includes('://') ? name : contentAddress(name);
  },
};

/** A person's picture; the platform's own for who has chosen none. */
export const faceUrl = (headImg: string | undefined) => pictureData.getPicture(headImg || 'icon.png');

/** The address for widgets, which also show pictures that come with the app ("assets/…"). */
export function imageUrl(name: unknown): string {
  return typeof name === 'string' && name.startsWith('assets/') ? name : pictureData.getPicture(name);
}
