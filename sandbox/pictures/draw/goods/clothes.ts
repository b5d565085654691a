import { gold, inShade, mix, night, slate, white } from './colours';
import { flat, line, oval, plate, slab, spark } from './shapes';

/** The upper body below a neck that ends at 0 20; `wide` shoulders reach further. */
const torso = (colour: string, wide = false) =>
  slab(
    wide
      ? 'M-46 52Q-46 26-25 20L-9 14Q0 24 9 14L25 20Q46 26 46 52Z'
      : 'M-39 52Q-39 26-21 20L-8 14Q0 23 8 14L21 20Q39 26 39 52Z',
    colour,
  );
export type Clothes = (colour: string, accent: string) => string;
const collar = (colour: string) =>
  flat('M-9 13L-14 20L-4 28L0 21Z', colour) + flat('M9 13L14 20L4 28L0 21Z', mix(colour, night, 0.16));
const open = (shirt: string) => flat('M-10 14L0 44L10 14Q0 24-10 14Z', shirt);
const lapels = (colour: string) =>
  flat('M-10 13L-19 22L-15 27L-18 30L0 50L-9 22Z', mix(colour, white, 0.25)) +
  flat('M10 13L19 22L15 27L18 30L0 50L9 22Z', mix(colour, night, 0.28));

const tie = (colour: string) =>
  flat('M-3 22H3L2 27L5 42L0 47L-5 42L-2 27Z', colour) + flat('M-3 22H3L2 27H-2Z', mix(colour, '#7a2f58', 0.4));

export const suit: Clothes = (colour, accent) => {
  const dark = mix(colour, '#26307a', 0.55);
  return torso(dark) + open(white) + tie(accent) + lapels(dark) + collar(white);
};
export const blouse: Clothes = (colour, accent) =>
  torso(colour) +
  line('M0 24V50', inShade(colour), 1.6) +
  collar(white) +
  flat('M0 25L-8 21V31ZM0 25L8 21V31Z', accent) +
  flat(oval(0, 26, 2.2), inShade(accent));
export const jumper: Clothes = (colour, accent) =>
  torso(colour) +
  line('M-9 15Q0 26 9 15', mix(colour, white, 0.35), 4) +
  line('M-36 38L-24 44L-12 38L0 44L12 38L24 44L36 38', accent, 3.4);
export const hoodie: Clothes = (colour, accent) =>
  torso(colour) +
  slab('M-8 12Q-24 14-20 24Q-10 34 0 26Q10 34 20 24Q24 14 8 12Q0 24-8 12Z', mix(colour, white, 0.2)) +
  line('M-6 27V38M6 27V36', accent, 2.4);
export const tee: Clothes = (colour, accent) =>
  torso(colour) + line('M-9 15Q0 26 9 15', accent, 2.6) + spark(0, 40, 9, accent);
export const jacket: Clothes = (colour, accent) =>
  torso(colour) +
  flat('M-10 14L-5 52H5L10 14Q0 24-10 14Z', accent) +
  line('M-9 15Q0 26 9 15', mix(accent, white, 0.4), 2) +
  lapels(colour);
export const mandarin: Clothes = (colour, accent) =>
  torso(colour) +
  slab('M-9 11L-10 19Q0 27 10 19L9 11Q0 21-9 11Z', mix(colour, white, 0.15)) +
  line('M0 24V52', accent, 1.8) +
  line('M-6 31H6M-6 40H6M-6 49H6', accent, 2.6);

export const labCoat: Clothes = (colour, accent) =>
  torso('#eef1ff') +
  open(colour) +
  tie(accent) +
  lapels('#dfe5ff') +
  collar(colour) +
  line('M20 36H30', slate, 2) +
  line('M23 32V37M27 31V37', accent, 2.4);
export const overalls: Clothes = (colour, accent) =>
  torso(accent, true) +
  line('M-9 15Q0 26 9 15', mix(accent, white, 0.4), 3) +
  slab('M-21 54V31H21V54Z', colour) +
  line('M-25 21L-18 33M25 21L18 33', colour, 7) +
  flat(oval(-18, 33, 3) + oval(18, 33, 3), gold) +
  slab(plate(-9, 38, 18, 16, 2), mix(colour, white, 0.25));
export const tracksuit: Clothes = (colour, accent) =>
  torso(colour) +
  flat('M-39 52Q-39 26-21 20L-8 14L-6 22L-24 30Q-33 36-33 52ZM39 52Q39 26 21 20L8 14L6 22L24 30Q33 36 33 52Z', accent) +
  line('M0 22V52', white, 2) +
  slab('M-9 11L-11 20L0 28L11 20L9 11Q0 22-9 11Z', mix(colour, white, 0.25)) +
  flat(plate(-2.4, 27, 4.8, 6, 1), gold);
export const waistcoat: Clothes = (colour, accent) =>
  torso('#f1f3ff') +
  slab('M-19 19L-24 52H24L19 19L0 44Z', colour) +
  tie(accent) +
  collar(white) +
  flat(oval(-14, 40, 4.4), gold) +
  spark(-14, 40, 3.4);
