import type { PuzzleCaptchaRecord, SlideTrackPoint } from '../../src/core/api/picture';
import type { Methods } from '../contract';

/** Where the hole is in each prepared picture, in CSS px of a picture shown 300 px wide. */
const holes = [
  { x: 172, y: 46 },
  { x: 118, y: 78 },
  { x: 206, y: 30 },
  { x: 146, y: 92 },
];
/** How far beside the hole a piece may be dropped. */
const tolerance = 6;

/** The puzzle that a browser was last given. */
export interface Puzzle {
  x: number;
  solved: boolean;
}

/** Whether a finger can have drawn this track, ending on the hole. */
export function fits(track: SlideTrackPoint[], x: number) {
  if (!Array.isArray(track) || track.length < 3) return false;
  const kinds = track.map(([kind]) => kind).join('');
  const inTime = track.every(([, , time], i) => !i || time >= track[i - 1][2]);
  const end = track[track.length - 1][1];
  return /^01+2$/.test(kinds) && inTime && end === track[track.length - 2][1] && Math.abs(end - x) <= tolerance;
}

export const picture: Methods<'picture'> = {
  puzzleCaptcha(_, { session }) {
    const i = Math.floor(Math.random() * holes.length);
    session.puzzle = { x: holes[i].x, solved: false };
    const name = (part: string) => `puzzle/${i + 1}-${part}.webp`;
    const captcha: PuzzleCaptchaRecord = {
      rawBg: name('whole'),
      puzzleBg: name('hole'),
      puzzleSlice: name('piece'),
      y: holes[i].y,
    };
    return { captcha };
  },
  verifyPuzzleCaptcha({ behaviors }, { session }) {
    const solved = !!session.puzzle && fits(behaviors, session.puzzle.x);
    if (session.puzzle) session.puzzle.solved = solved;
    return { verifyInfo: { result: solved } };
  },
};
