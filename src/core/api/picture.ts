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

export const picture = namespace('picture', {
  uploadPicture: method({ rpcUrl: netConfig.uploadFileRpcUrl }),
  getPicture: method(),
  imageLinks: method(),
  puzzleCaptcha: method<{}, { captcha?: PuzzleCaptchaRecord }>(),
  verifyPuzzleCaptcha: method<{ behaviors: SlideTrackPoint[] }, { verifyInfo?: { result?: boolean } }>(),
  getInviteInfo: method(),
});
