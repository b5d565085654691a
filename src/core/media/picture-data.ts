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

/** What the server's records name for people who have chosen no picture: the platform's logo. */
const logo = 'icon.png';
/** A person's picture. Nobody wears the logo, and could pass for the platform: who has none gets a face without features. */
export const faceUrl = (headImg?: string) =>
  headImg && headImg !== logo ? pictureData.getPicture(headImg) : 'assets/imgs/face.svg';

/** The address for widgets, which also show pictures that come with the app ("assets/…"). */
export function imageUrl(name: unknown): string {
  return typeof name === 'string' && name.startsWith('assets/') ? name : pictureData.getPicture(name);
}
