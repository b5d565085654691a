/** How long the prizes turn before the one that was drawn lies under the tip. */
export const turnMS = 4000;
/** A push, the long run out, and the last bit back, as a heavy wheel does. Parts of the time: */
const pushed = 0.1;
const ranOut = 0.88;
/** By which part of a slice it runs too far. */
const over = 0.12;
const turns = 4;

export interface Turn {
  from: number;
  to: number;
  /** Degrees from the middle of one prize to the next. */
  slice: number;
}
/** From where the wheel stands now: four times around, and on until the prize is at the top. */
export function turnTo(index: number, count: number, now: number): Turn {
  const slice = 360 / count;
  const from = now % 360;
  const onward = (((-index * slice - from) % 360) + 360) % 360;
  return { from, to: from + turns * 360 + onward, slice };
}

/** Where it is after the push; from there on it slows down with the speed that it has then. */
function pushOf({ from, to, slice }: Turn) {
  const way = to + over * slice - from;
  const ratio = (3 * pushed) / (2 * (ranOut - pushed));
  return { push: (way * ratio) / (1 + ratio), way };
}
const deg = (angle: number) => ({ rotate: `${angle}deg` });

export function wheelFrames(turn: Turn): Keyframe[] {
  const { push, way } = pushOf(turn);
  return [
    { ...deg(turn.from), easing: 'cubic-bezier(0.333, 0, 0.667, 0.333)' }, // t²
    { ...deg(turn.from + push), offset: pushed, easing: 'cubic-bezier(0.333, 1, 0.667, 1)' }, // 1 − (1 − t)³
    { ...deg(turn.from + way), offset: ranOut, easing: 'ease-in-out' },
    deg(turn.to),
  ];
}
/** The moments at which the edge between two prizes passes the tip, as parts of the time. */
export function passings(turn: Turn): number[] {
  const { from, slice } = turn;
  const { push, way } = pushOf(turn);
  const moments: number[] = [];
  for (let edge = (Math.ceil(from / slice - 0.5) + 0.5) * slice; edge < from + way; edge += slice) {
    const gone = edge - from;
    const late = (gone - push) / (way - push);
    moments.push(late < 0 ? pushed * Math.sqrt(gone / push) : pushed + (ranOut - pushed) * (1 - Math.cbrt(1 - late)));
  }
  return moments;
}
/** Each edge knocks the tip aside, which springs back: a rattle at first, then single ticks. */
export function tipFrames(turn: Turn): Keyframe[] {
  const knocks = passings(turn).flatMap((offset, i, all) => {
    const gap = Math.min((all[i + 1] ?? 1) - offset, 0.04);
    return [
      { ...deg(150 * gap), offset },
      { ...deg(0), offset: offset + gap * 0.9 },
    ];
  });
  return [deg(0), ...knocks, deg(0)];
}
