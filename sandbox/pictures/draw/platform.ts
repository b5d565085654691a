import { GoodName, drawings } from './goods/goods';
import { coral, gold, grass, inShade, mix, night, pale, plum, sky, slate, teal, violet, white } from './goods/colours';
import { ball, each, flat, line, oval, picture, plate, put, slab, spark } from './goods/shapes';

const small = (good: GoodName, scale: number, y = 0) => put(drawings[good], 0, y, scale);
const letter = (text: string, size: number, colour: string) =>
  `<text y="${size * 0.36}" text-anchor="middle" font-family="Noto Sans CJK SC, sans-serif" font-weight="900" font-size="${size}" fill="${colour}">${text}</text>`;

const coins = {
  qxt: ['Q', gold],
  qxs: ['S', sky],
  qxta: ['贡', coral],
  qxsa: ['A', violet],
  cny: ['¥', grass],
} as const;
export type CoinName = keyof typeof coins;
export const coinNames = Object.keys(coins) as CoinName[];
/** One of the platform's tokens. */
export function coin(name: CoinName) {
  const [sign, colour] = coins[name];
  return picture(
    flat(oval(3, 3, 44), inShade(colour)) +
      ball(oval(-1, 0, 44), colour) +
      line(oval(-1, 0, 35), mix(colour, white, 0.6), 3) +
      put(letter(sign, 46, white), -1, 0),
    200,
  );
}

const games = {
  teahouse: ['tea', '#1f8f7a'],
  mine: ['ironOre', '#c07a3a'],
  courier: ['briefcase', '#3f78d8'],
  chess: ['wood', '#8a5ad0'],
  island: ['fish', '#2fa3c4'],
  train: ['gears', '#4a5aa8'],
  kitchen: ['noodles', '#d8573f'],
  marbles: ['grapes', '#3d9a5c'],
} as const satisfies Record<string, [GoodName, string]>;
export type GameName = keyof typeof games;
export const gameNames = Object.keys(games) as GameName[];
const rays = (colour: string) =>
  each([0, 45, 90, 135, 180, 225, 270, 315], turn =>
    put(flat('M0 0L-24-120H24Z', mix(colour, white, 0.16)), 0, 0, 1, turn),
  );

/** A partner game's icon; the app rounds its corners. */
export function gameIcon(name: GameName) {
  const [good, colour] = games[name];
  return picture(flat(plate(-50, -50, 100, 100, 0), colour) + rays(colour) + small(good, 0.78), 200);
}
export function gameBanner(name: GameName) {
  const [good, colour] = games[name];
  const content =
    flat(plate(-100, -50, 200, 100, 0), colour) +
    rays(colour) +
    small(good, 0.85) +
    each([-78, -58, 60, 80], (x, index) => spark(x, index % 2 ? 22 : -20, index % 2 ? 5 : 8));
  return picture(content, 750, [-100, -50, 200, 100]);
}

const privileges = {
  speed: 'electricity',
  storage: 'batteries',
  invite: 'letterOfAppointment',
  guild: 'furniture',
  welfare: 'giftPack',
} as const satisfies Record<string, GoodName>;
export type PrivilegeName = keyof typeof privileges;
export const privilegeNames = Object.keys(privileges) as PrivilegeName[];
export const privilege = (name: PrivilegeName) =>
  picture(flat(oval(0, 0, 48), '#dfe4fb') + small(privileges[name], 0.62), 200);

const badgeColours = {
  ordinary: slate,
  silver: '#a9b7dd',
  gold,
  platinum: '#6fc6d8',
  diamonds: '#4f8df5',
  master: teal,
  master2: plum,
  glory: coral,
  king: '#e0362f',
};
export type BadgeName = keyof typeof badgeColours;
export const badgeNames = Object.keys(badgeColours) as BadgeName[];
const shield = 'M0-40L36-28V4Q34 30 0 46Q-34 30-36 4V-28Z';
const crown = 'M-22 16L-26-12L-11 0L0-20L11 0L26-12L22 16Z';
const star = 'M0-22L6-7L22-7L9 3L14 19L0 9L-14 19L-9 3L-22-7L-6-7Z';
/** The badge of a VIP level, shown small beside names. */
export function badge(name: BadgeName) {
  const colour = badgeColours[name];
  const isHigh = badgeNames.indexOf(name) > 4;
  return picture(
    put(slab(shield, mix(colour, night, 0.35)), 0, 0, 1.05) +
      put(slab(shield, colour), 0, 0, 0.9) +
      flat(isHigh ? crown : star, isHigh ? '#ffe28a' : name === 'ordinary' ? pale : white) +
      (isHigh ? flat(plate(-20, 19, 40, 5, 2), '#ffe28a') : '') +
      line('M-26-24L0-33', mix(colour, white, 0.7), 3),
    128,
  );
}
