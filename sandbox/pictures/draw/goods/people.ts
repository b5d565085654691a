import { pick, randomFrom } from '../city/geometry';
import {
  Clothes,
  blouse,
  hoodie,
  jacket,
  jumper,
  labCoat,
  mandarin,
  overalls,
  suit,
  tee,
  tracksuit,
  waistcoat,
} from './clothes';
import { coral, gold, grass, ink, mix, night, orange, plum, rose, sky, teal, violet, white } from './colours';
import { head, inSkinShade, spectacles } from './faces';
import { longHair, shortHair } from './hair';
import { robot } from './robots';
import { each, flat, line, memberFor, oval, picture, plate, put, slab, spark } from './shapes';

type Sex = 'female' | 'male';
export type Role = 'player' | 'intellect' | 'strength' | 'stamina' | 'allRound' | 'robot';
export interface PortraitOptions {
  sex?: Sex;
  role?: Role;
  size?: number;
}

const skins = ['#ffdfc4', '#f9cda6', '#ffd5b2', '#e9b384', '#fbd9bd', '#c98a5c', '#f4c39a'];
const hairColours = ['#2c2f5e', '#4b3150', '#33293f', '#6e4038', '#263a63', '#8a4d3a', '#3a2f66', '#9a5a30'];
const clothColours = [sky, coral, teal, violet, gold, rose, '#4a6ad0', grass, plum, orange, '#35518f'];
const grounds = ['#6f7fd8', '#e58a8a', '#4fa8b8', '#b583d0', '#e8a765'];

interface Work {
  wear: Clothes;
  cloth: string[];
  ground: string;
  behind: string;
  trims?: string[];
  hat?: (colour: string) => string;
}
const works: Record<Exclude<Role, 'player' | 'robot'>, Work> = {
  intellect: {
    wear: labCoat,
    cloth: [sky, '#8fd8c0', violet],
    trims: [coral, gold, ink],
    ground: '#7a86e0',
    behind:
      each([28, -28], turn => line(oval(0, 0, 46, 16), '#c9d4ff', 2, `transform="translate(0 -8)rotate(${turn})"`)) +
      flat(oval(-41, -29, 4) + oval(41, -29, 4) + oval(41, 13, 3), gold),
  },
  strength: {
    wear: overalls,
    cloth: ['#3f62b8', '#35518f', '#4a7ab8'],
    trims: [gold, teal, sky, white],
    ground: '#ee8a6c',
    behind:
      flat(oval(0, -6, 38), '#f9a78a') +
      each([0, 45, 90, 135], turn =>
        flat(plate(-8, -47, 16, 94, 3), '#f9a78a', `transform="translate(0 -6)rotate(${turn})"`),
      ),
    hat: colour =>
      slab('M-19-17Q-20-42 0-42Q20-42 19-17Z', colour) +
      slab(plate(-4, -44, 8, 24, 3), mix(colour, white, 0.3)) +
      slab('M-22-16Q-22-21 0-22Q22-21 22-16Q0-20-22-16Z', mix(colour, white, 0.3)),
  },
  stamina: {
    wear: tracksuit,
    cloth: [coral, sky, violet],
    ground: '#3fb8ae',
    behind: line('M-50-4H-32L-26-20L-18 14L-12-4H12L20-26L27 12L33-4H50', '#a8f4ea', 4),
    hat: colour => slab('M-17.4-16Q0-27 17.4-16L17-22Q0-32-17-22Z', colour),
  },
  allRound: {
    wear: waistcoat,
    cloth: ['#4a6ad0', violet, '#2a8c80'],
    trims: [coral, teal, gold],
    ground: '#eeb04e',
    behind: spark(0, -8, 58, '#ffd98a'),
  },
};

const skyline = (colour: string) =>
  flat(oval(0, -8, 40), mix(colour, white, 0.28)) +
  flat('M-50 50V-6H-38V-18H-28V2H-22V-26H-4V0H12V-22H26V-8H32V-30H42V4H50V50Z', mix(colour, night, 0.3)) +
  line(
    'M-34-12h.1M-34-4h.1M-18-20h.1M-18-12h.1M16-16h.1M22-16h.1M36-24h.1M36-16h.1M38-8h.1M46 10h.1M-44 2h.1M-44 10h.1',
    '#ffe6a8',
    3,
  );

/** The same seed and options always give the same person; neighbouring seeds differ in face, hair and clothes. */
export function portrait(
  seed: number,
  { sex = seed % 2 ? 'female' : 'male', role = 'player', size = 200 }: PortraitOptions = {},
): string {
  if (role === 'robot') return picture(robot(seed), size);
  const random = randomFrom(seed + 1),
    member = memberFor(seed),
    woman = sex === 'female',
    old = random() < 0.08;
  const work = role === 'player' ? undefined : works[role],
    cloth = member(work?.cloth ?? clothColours);
  const trims = (work?.trims ?? [gold, white, coral, teal]).filter(colour => colour !== cloth),
    trim = member(trims, trims.length);
  const wear =
    work?.wear ??
    member(
      woman ? [blouse, jumper, suit, tee, jacket, hoodie, mandarin] : [suit, hoodie, jacket, mandarin, tee, jumper],
    );
  const styles = woman ? longHair.slice(0, old ? 2 : 8) : shortHair,
    [front, back = ''] = member(work?.hat ? styles.slice(0, 4) : styles);
  const skin = member(skins),
    hair = old ? '#c3c7e6' : member(hairColours),
    ground = work?.ground ?? member(grounds);
  const glasses =
    random() < (role === 'intellect' ? 0.75 : 0.16) ? spectacles(pick(random, [ink, '#6a3fb0', '#c8454a'])) : '';
  const person =
    flat(back, mix(hair, night, 0.25)) +
    flat('M-7 2V15Q0 25 7 15V2Z', inSkinShade(skin)) +
    wear(cloth, trim) +
    head(skin, hair, woman, random) +
    flat(front, hair) +
    line('M-10-30Q-5-34 3-34', mix(hair, white, 0.3), 2.4) +
    glasses +
    (work?.hat?.(trim) ?? '');
  return picture(
    flat('M-50-50H50V50H-50Z', ground) + (work?.behind ?? skyline(ground)) + put(person, 0, 3, 1.08),
    size,
  );
}
