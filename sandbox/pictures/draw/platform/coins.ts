import { GoodName, drawings } from '../goods/goods';
import { coral, gold, grass, inShade, mix, sky, violet, white } from '../goods/colours';
import { ball, flat, line, oval, picture, put } from '../goods/shapes';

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
