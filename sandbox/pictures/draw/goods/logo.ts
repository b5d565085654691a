import { spread } from '../city/geometry';
import { round } from '../city/sketch';
import { gold } from './colours';
import { each, flat, line, oval, picture, put, spark } from './shapes';

/** A way that winds from the foot of the picture up to the star and narrows as it goes. */
function way(left: number, right: number): string {
  const edge = (side: number, from: number, to: number) =>
    spread(from, to, 30)
      .map(
        near => `${round(12 * Math.sin(near * 5.2) * near ** 0.7 + side * 21 * near ** 1.3)} ${round(11 + near * 42)}`,
      )
      .join('L');
  return `M${edge(left, 1, 0)}L${edge(right, 0, 1)}Z`;
}

const dark = '#e8952f';
const star =
  flat('M0-32Q5-5 34 0Q5 5 0 32Q-5 5-34 0Q-5-5 0-32Z', gold) +
  flat('M0-32Q5-5 34 0Q5 5 0 32Z', dark) +
  spark(0, 0, 15, '#fff6dc');
const sign = flat(way(-1, 1), gold) + flat(way(0.05, 1), dark) + put(star, 0, -12, 0.94);

const night =
  flat('M-50-50H50V50H-50Z', '#1b2a78') + flat(oval(0, -14, 46), '#2a3f9c') + flat(oval(0, -14, 31), '#3b56c4');
export const appIcon = (size = 200) => picture(night + sign, size);

const letters = [
  'M50 3V16M6 18H94M32 25L38 35M68 25L62 35M14 96V40H86V86Q86 95 76 95M42 47L35 57M58 47L65 57M36 68H64V85H36Z',
  'M60 4L32 28M60 4L92 28M44 33H78M34 50H90M61 33V72Q61 79 53 79M46 59L37 72M76 59L86 72M10 8L19 19M4 38H20V74L5 93M20 76Q34 93 56 93H96',
  'M26 6H74V42H26ZM26 24H74M25 50L9 68M18 61H88M51 50V94M24 77H80M5 94H95',
  'M19 30L28 50M50 6V40Q48 78 8 95M50 44Q60 80 93 95',
];

export function logo(size = 600): string {
  const ring = oval(0, 0, 47),
    emblem = `<clipPath id="emblem"><path d="${ring}"/></clipPath><g clip-path="url(#emblem)">${night}${sign}</g>`;
  const word = each(['#b8701f', gold], (colour, up) =>
    each(letters, (letter, index) => put(line(letter, colour, 9.6), 6 + index * 112, 3 - up * 3)),
  );
  return picture(
    put(emblem + line(ring, gold, 3), 50, 50) + put(word + spark(418, 36, 15, gold), 116, 20, 0.6),
    size,
    [0, 0, 400, 100],
  );
}
