import { pick, randomFrom } from '../city/geometry';
import { coral, gold, ink, mix, rose, teal, white } from './colours';
import { bolt } from './parts';
import { ball, each, flat, heart, line, memberFor, oval, plate, put, slab, spark } from './shapes';

const paints = ['#dfe6ff', coral, teal, gold, '#9fb2ff', rose, '#8fd8c0'];
const grounds = ['#4257b8', '#2f7f9c', '#7a5fc0', '#3b4aa0', '#a8617f'];
const steel = '#8f9fd6';

const heads: [shell: string, screen: string][] = [
  [plate(-21, -35, 42, 36, 11), plate(-16, -27, 32, 21, 7)],
  ['M-21-2V-14A21 21 0 0 1 21-14V-2Q21 2 17 2H-17Q-21 2-21-2Z', plate(-17, -22, 34, 17, 8)],
  [plate(-25, -30, 50, 30, 15), plate(-19, -25, 38, 20, 10)],
  ['M-15-36H15L23-8Q23 1 14 1H-14Q-23 1-23-8Z', plate(-16, -26, 32, 20, 6)],
];
const chests = [bolt(0.24), spark(0, 0, 10, gold), flat(heart, coral), line('M-8 4V0M-3 4V-4M3 4V-1M8 4V-7', teal, 3)];
const aerials = (colour: string) => [
  line('M0-28V-42', steel, 3) + ball(oval(0, -44, 4.6), colour),
  slab('M-4-28V-42Q0-47 4-42V-28Z', colour),
  line('M-9-26L-15-42M9-26L15-42', steel, 3) + each([-16, 16], x => ball(oval(x, -43, 3.6), colour)),
];
const eyes = (light: string) => [
  flat(oval(-8, -17, 3.6, 4.6) + oval(8, -17, 3.6, 4.6), light),
  line('M-12-15Q-8-21-4-15M4-15Q8-21 12-15', light, 3),
  flat(plate(-12, -20, 8, 7, 2) + plate(4, -20, 8, 7, 2), light),
  line('M-12-17H12', light, 5) + flat(oval(5, -17, 2.4), white),
];

export function robot(seed: number): string {
  const random = randomFrom(seed + 5),
    member = memberFor(seed),
    [paint, ground, [shell, screen]] = [member(paints), member(grounds), member(heads)];
  const trim = pick(
      random,
      [gold, teal, coral, white].filter(colour => colour !== paint),
    ),
    light = pick(random, ['#5ff0e0', '#ffe08a', '#8fdcff']);
  const wires = line(
    'M-50-30H-40L-32-22V0M50-34H42L34-26V-4M-50 12H-42L-36 18M50 16H42L38 20',
    mix(ground, white, 0.4),
    2,
  );
  const arms = each(
    [-1, 1],
    side => ball(oval(side * 33, 30, 10), trim) + slab(plate(side * 34 - 7, 34, 14, 24, 6), paint),
  );
  const body =
    slab('M-27 54V24Q-27 12-15 12H15Q27 12 27 24V54Z', paint) +
    flat(plate(-15, 22, 30, 21, 5), ink) +
    put(member(chests, 4), 0, 33, 0.9);
  const head =
    member(aerials(trim)) +
    each([-1, 1], side => ball(oval(side * 23, -15, 5, 8), trim)) +
    slab(shell, paint) +
    flat(screen, ink) +
    member(eyes(light), 4) +
    line('M-4-9Q0-7 4-9', light, 2);
  return (
    flat('M-50-50H50V50H-50Z', ground) +
    flat(oval(0, -8, 40), mix(ground, white, 0.16)) +
    wires +
    flat(oval(-32, 2, 3) + oval(34, -2, 3), gold) +
    put(arms + flat(plate(-7, 0, 14, 14, 2), steel) + line('M-7 5H7M-7 9H7', ink, 1.6) + body + head, 0, 6, 1.04)
  );
}
