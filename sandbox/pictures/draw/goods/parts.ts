import { Solid } from '../city/geometry';
import { bar } from '../city/parts';
import { Sketch } from '../city/sketch';
import { cardboard, coral, gold, grass, inShade, mix, night, white, wood } from './colours';
import { ball, each, flat, line, lump, mirror, oval, plate, put, shadow, slab, standing } from './shapes';

export const fruit = (colour: string) =>
  line('M0-20Q0-32 7-40', wood, 4) +
  ball('M3-26Q12-44 33-38Q26-20 3-26Z', grass) +
  ball(
    'M0-18C-10-28-39-25-39 5C-39 27-20 42-10 42C-4 42-3 39 0 39S4 42 10 42C20 42 39 27 39 5C39-25 10-28 0-18Z',
    colour,
  );

/** An ear of grain that grows up from 0 0. */
export function ear(colour: string): string {
  const dark = mix(colour, '#a05a1e', 0.45),
    grain = 'M0 0Q-13-4-11-18Q1-13 0 0Z';
  return (
    line('M0 34V-40', dark, 3) +
    each([0, -10, -20, -30], y => put(flat(grain, colour) + mirror(flat(grain, dark)), 0, y)) +
    flat('M0-34Q-7-44 0-54Q7-44 0-34Z', colour)
  );
}

export const sack = (cloth: string, print = '', string = coral) =>
  shadow(36) +
  slab('M-13-24L-21-42Q-11-37 0-42Q11-37 21-42L13-24Z', mix(cloth, night, 0.12)) +
  slab('M-13-22Q-38-6-36 26Q-35 43 0 43Q35 43 36 26Q38-6 13-22Z', cloth) +
  put(print, 0, 14) +
  slab(plate(-16, -27, 32, 7, 3), string);

export const openSack = (cloth: string, filling: string, print = '') =>
  shadow(38) +
  slab('M-33-8Q-40 20-32 38Q-16 44 0 44T32 38Q40 20 33-8Z', cloth) +
  put(print, 0, 22) +
  slab('M-38-10Q-38-20 0-20T38-10Q38 0 0 0T-38-10Z', mix(cloth, white, 0.3)) +
  lump('M-31-11Q-16-38 0-38T31-11Q16-5 0-5T-31-11Z', filling);

/** A wooden crate; what lies in it stands on 0 0, behind the front wall. */
export const crate = (content: string, colour = cardboard) =>
  standing(sketch => {
    const [width, depth, height, gap] = [74, 34, 32, mix(colour, night, 0.5)];
    const slats = (length: number, paint: string) => [
      bar(0, 0, length, height, gap),
      ...[0, 11, 22].map(y => bar(0, y, length, 9, paint)),
    ];
    sketch
      .tile([-37, -17, 2], width + 12, depth + 3, night, 'opacity=".38"')
      .tile([-37, -17, 14], width, depth, gap)
      .add(content);
    sketch.at([0, 0, 62]);
    const post = (x: number) => bar(x, 0, 7, height, mix(colour, white, 0.3));
    sketch
      .wall([-37, 17, height], width, height, ...slats(width, colour), post(3), post(64))
      .plane([37, 17, height], [0, -1, 0], [0, 0, -1], depth, height, slats(depth, inShade(colour)));
  });

export const cart = (content: string, colour = '#7f98d0') =>
  shadow(40, 42) +
  content +
  slab('M-46-2H46L36 32H-36Z', colour) +
  slab(plate(-48, -6, 96, 9, 3), gold) +
  each([-20, 20], x => ball(oval(x, 34, 9), '#c9d4f8'));

export const barrel = (colour: string, print: string) =>
  shadow(36, 40, 8) +
  standing(sketch => {
    for (const up of [0, 28, 56])
      sketch.drum([0, 0, up], 36, 24, colour).drum([0, 0, up + 24], 38, 4, mix(colour, white, 0.25));
    sketch.drum([-10, -8, 84], 6, 3, mix(colour, night, 0.5)).add(put(print, -2, -20, 1.3));
  });

export const bottle = (glass: string, cap: string, label = '') =>
  slab('M-7-45H7V-22Q20-14 20 0V38Q20 44 14 44H-14Q-20 44-20 38V0Q-20-14-7-22Z', glass) +
  slab(plate(-9, -47, 18, 12, 2), cap) +
  label;

/** Bars of metal as they leave the foundry. */
export const ingots = (colour: string) =>
  standing(sketch => {
    const [width, depth, height, slope] = [46, 70, 18, 8];
    for (const [x, z] of [
      [0, 0],
      [50, 0],
      [25, 19],
    ]) {
      const [right, up, light]: [number, number, string] = [x + width, z + height, mix(colour, white, 0.42)];
      const top: Solid[] = [
        [x + slope, slope, up],
        [right - slope, slope, up],
        [right - slope, depth - slope, up],
        [x + slope, depth - slope, up],
      ];
      if (!z) sketch.tile([x, 0, 0], width + 12, depth + 3, night, 'opacity=".35"');
      sketch
        .polygon([[right, 0, z], [right, depth, z], top[2], top[1]], inShade(colour))
        .polygon([[x, depth, z], [right, depth, z], top[2], top[3]], colour)
        .polygon(top, light)
        .line([top[3], top[2], top[1]], mix(colour, white, 0.75), 1.6)
        .line(
          [
            [x + 16, 16, up],
            [right - 16, 16, up],
            [right - 16, depth - 16, up],
            [x + 16, depth - 16, up],
            [x + 16, 16, up],
          ],
          colour,
          2,
        );
    }
  });

export const rock = (colour: string, vein = '') =>
  flat('M-20 6L-14-12L2-19L17-11L21 6L10 17H-12Z', colour) +
  flat('M-14-12L2-19L17-11L3-5Z', mix(colour, white, 0.4)) +
  flat('M3-5L17-11L21 6L10 17L2 8Z', mix(colour, night, 0.45)) +
  flat('M-20 6L2 8L10 17H-12Z', mix(colour, night, 0.22)) +
  vein;

export const card = (colour: string, print: string, frame = gold) =>
  put(slab(plate(-30, -42, 60, 84, 7), frame) + slab(plate(-25, -37, 50, 74, 4), colour) + print, 0, 0, 1, 8);

/** A thin upright thing with round corners, such as a phone; its front is drawn from its upper left corner. */
export function panel(
  sketch: Sketch,
  [x, y, z]: Solid,
  [width, thick, height]: Solid,
  colour: string,
  front: string,
  corner = 5,
): void {
  const shape = plate(0, 0, width, height, corner);
  for (let back = thick; back > 0; back--)
    sketch.wall([x, y - back, z + height], width, height, () => flat(shape, inShade(colour)));
  for (const [right, up] of [
    [0, 0],
    [width, 0],
    [0, height],
    [width, height],
  ])
    sketch.at([x + right, y, z + up]);
  sketch.wall([x, y, z + height], width, height, () => flat(shape, colour) + front);
}

export const bolt = (size = 1) =>
  put(
    flat('M6-44L-26 6H-4L-10 44L26-10H6L16-44Z', gold) +
      flat('M6-44L-26 6H-4L-1-2L-8-4Z', '#ffe9a8') +
      flat('M26-10H6L1 2L-10 44Z', '#e08f2c'),
    0,
    0,
    size,
  );
