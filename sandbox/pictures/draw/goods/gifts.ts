import { coral, gold, grass, leaf, mix, red, rose, sky, teal, violet, white } from './colours';
import { flat, heart, line, mirror, oval, picture, put, spark, standing } from './shapes';

const packs = {
  starter: [teal, gold, spark(0, 0, 9, '#e8952f')],
  growth: [grass, '#fff0b8', flat('M-6 6Q-8-7 7-7Q9 6-6 6Z', leaf) + line('M-7 7L2-2', white, 1.6)],
  merchant: [sky, gold, flat(oval(0, 0, 7), gold) + flat('M-2.4-2.4h4.8v4.8h-4.8z', '#8a5220')],
  festival: [red, gold, flat('M0-9L9 0L0 9L-9 0Z', red) + spark(0, 0, 6, gold)],
  honour: [violet, '#ffd27a', flat('M-7 5L-8-5L-3-1L0-7L3-1L8-5L7 5Z', '#e8952f')],
  friendship: [rose, white, flat(heart, coral)],
} satisfies Record<string, [box: string, ribbon: string, tag: string]>;

export type PackName = keyof typeof packs;

export const giftBox = (name: PackName) =>
  standing(sketch => {
    const [colour, ribbon, tag] = packs[name],
      [dark, light] = [mix(ribbon, '#7a3048', 0.45), mix(ribbon, white, 0.35)];
    const band = (width: number, height: number, paint: string) => () =>
      flat(`M${width / 2 - 6} 0h12v${height}h-12z`, paint);
    const loop = (paint: string) =>
      flat('M0 0C-6-28-38-30-35-10C-33 2-14 2 0 0Z', paint) + flat('M-3-2C-10-18-28-21-27-11C-25-4-14-2-3-2Z', dark);
    sketch
      .box([-27, -27, 0], 54, 54, 38, colour)
      .front(band(54, 38, ribbon))
      .side(band(54, 38, dark));
    sketch
      .box([-31, -31, 38], 62, 62, 13, mix(colour, white, 0.14))
      .front(band(62, 13, ribbon))
      .side(band(62, 13, dark))
      .roof(band(62, 62, light), () => flat('M0 25h62v12h-62z', light));
    sketch.emblem([-1, 28, 16], 10, () => flat(oval(0, 0, 12), '#fff6e4') + tag);
    sketch.at([0, 0, 80]);
    sketch.add(put(loop(ribbon) + mirror(loop(mix(ribbon, dark, 0.4))) + flat('M-6-8h12v12h-12z', light), 0, -52));
  });

export const giftPack = (name: PackName, size = 200) => picture(giftBox(name), size);
