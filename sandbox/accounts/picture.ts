import type { PuzzleCaptchaRecord, SlideTrackPoint } from '../../src/core/api/picture';
import type { Methods } from '../contract';
import { puzzles } from './puzzles';

/** A piece may be dropped this far beside its hole. */
const tolerance = 6;

/** Whether a finger can have drawn this track, ending on the hole. */
function fits(track: SlideTrackPoint[], x: number) {
  if (!Array.isArray(track) || track.length < 3) return false;
  const kinds = track.map(([kind]) => kind).join('');
  const inTime = track.every(([, , time], i) => !i || time >= track[i - 1][2]);
  const end = track[track.length - 1][1];
  return /^01+2$/.test(kinds) && inTime && end === track[track.length - 2][1] && Math.abs(end - x) <= tolerance;
}

export const picture: Methods<'picture'> = {
  puzzleCaptcha(_, { session }) {
    const i = Math.floor(Math.random() * puzzles.length);
    const [x, y] = puzzles[i].hole;
    session.puzzle = { x, solved: false };
    const name = (part: string) => `puzzle/${i + 1}-${part}.png`;
    const captcha: PuzzleCaptchaRecord = {
      rawBg: name('whole'),
      puzzleBg: name('hole'),
      puzzleSlice: name('piece'),
      y,
    };
    return { captcha };
  },
  verifyPuzzleCaptcha({ behaviors }, { session }) {
    const solved = !!session.puzzle && fits(behaviors, session.puzzle.x);
    if (session.puzzle) session.puzzle.solved = solved;
    return { verifyInfo: { result: solved } };
  },
};
