import type { LinkType } from '../enums/app';
import { netConfig } from '../settings/net-config';
import { method, namespace } from './method';

/** A slider puzzle: three picture names, and where the piece stands. */
export interface PuzzleCaptchaRecord {
  rawBg: string;
  /** The picture with the hole. */
  puzzleBg: string;
  puzzleSlice: string;
  /** Top of the piece in CSS px, on a picture shown 300 px wide. */
  y: number;
}
/** Kind (0 start, 1 move, 2 end), left edge of the ball in CSS px, device clock in ms. */
export type SlideTrackPoint = [kind: 0 | 1 | 2, x: number, timeMS: number];

/** A banner or an icon that leads somewhere. */
export interface ImageLink {
  /** Where the app shows it, e.g. "homeBanner". */
  groupName: string;
  /** Picture name. */
  image?: string;
  name: string;
  linkType: LinkType;
  /** A page name, a game id, a method of the page or a selector, as `linkType` says. */
  link: string;
}
export interface PictureUpload {
  fileName: string;
  /** The whole data URL. */
  fileData: string;
  /** Bytes of the decoded picture, as text. */
  fileSize: string;
  /** "jpeg", "png" or "jpg". */
  fileType: string;
  type: 1;
}

export const picture = namespace('picture', {
  /** `code` is the picture's name from then on. */
  uploadPicture: method<PictureUpload, { code?: string }>({
    get rpcUrl() {
      return netConfig.uploadFileRpcUrl;
    },
  }),
  getPicture: method(),
  imageLinks: method<{}, { query?: ImageLink[] }>(),
  puzzleCaptcha: method<{}, { captcha?: PuzzleCaptchaRecord }>(),
  verifyPuzzleCaptcha: method<{ behaviors: SlideTrackPoint[] }, { verifyInfo?: { result?: boolean } }>(),
  /** The poster of an invitation to the platform (0), a game (1) or a city (2). `fontColor`: 1 black, 2 white. */
  getInviteInfo: method<{ type: 0 | 1 | 2; typeId: string }, { data?: { location: string; fontColor: 1 | 2 }[] }>(),
});
