import { spread } from '../city/geometry';
import { bar } from '../city/parts';
import {
  brick,
  cardboard,
  coral,
  cream,
  gold,
  grass,
  ink,
  inShade,
  leaf,
  mix,
  night,
  orange,
  pale,
  plum,
  red,
  rose,
  sky,
  slate,
  stone,
  teal,
  violet,
  white,
  wood,
} from './colours';
import { barrel, bolt, cart, crate, ear, fruit, ingots, openSack, rock, sack } from './parts';
import { ball, each, flat, heart, line, lump, oval, plate, put, shadow, slab, spark, standing } from './shapes';

const drop = 'M0-20C6-10 13-3 13 6A13 13 0 0 1-13 6C-13-3-6-10 0-20Z';
const bark = '#a8683f';
const metal = '#a9bdec';
const puff = (x: number, y: number, size: number) =>
  lump(oval(x, y, size), pale) + flat(oval(x - size * 0.16, y - size * 0.2, size * 0.72), white);
const egg = (x: number, y: number, colour = '#ffe9cf') =>
  put(ball('M0-24C11-24 16-6 16 4A16 16 0 0 1-16 4C-16-6-11-24 0-24Z', colour), x, y);
const log = (x: number, y: number) =>
  line(`M${x} ${y}l20-27`, mix(bark, night, 0.3), 33) +
  line(`M${x - 4} ${y - 4}l20-27`, bark, 24) +
  flat(oval(x, y, 16.5), '#f3c98a') +
  line(oval(x, y, 10) + oval(x, y, 4), '#c98a55', 2);
const screw = (colour: string) =>
  flat('M-7-26H7V26L0 40L-7 26Z', colour) +
  line('M-8-14L8-20M-8-4L8-10M-8 6L8 0M-8 16L8 10M-8 26L8 20', inShade(colour), 3) +
  slab('M-17-28V-36Q-17-42-10-42H10Q17-42 17-36V-28Z', mix(colour, white, 0.3)) +
  line('M-8-36H8', inShade(colour), 4);
const wheel = (colour: string) =>
  each(spread(0, 135, 4), turn => put(slab(plate(-6, -26, 12, 52, 2), colour), 0, 0, 1, turn)) +
  ball(oval(0, 0, 20), colour) +
  flat(oval(0, 0, 9), ink);

export const materials = {
  diamond:
    shadow(20, 44) +
    flat('M-22-32H22L44-8L0 42L-44-8Z', '#3f9ff0') +
    flat('M-22-32L-44-8H-18ZM-18-8H18L0 42Z', '#8fdcff') +
    flat('M-22-32H0L-18-8Z', '#e4f9ff') +
    flat('M0-32L-18-8H18Z', '#b5ecff') +
    flat('M0-32H22L18-8Z', '#74c8fa') +
    flat('M18-8H44L0 42Z', '#2a6fd0') +
    spark(-24, -30, 12, '#fff'),
  coin:
    ball(oval(5, 3, 41), bark) +
    flat(oval(-2, 0, 41), gold) +
    flat(oval(-2, 0, 33), '#f0a836') +
    flat(oval(-2, 0, 41), 'url(#shiny)') +
    line(oval(-2, 0, 33), '#fff0b8', 3) +
    flat(plate(-13, -11, 22, 22, 2), '#fff0b8') +
    flat(plate(-10, -8, 19, 19, 1), '#8a5220'),
  stamina: put(ball(heart, '#e2466e'), 0, 5, 5) + put(bolt(0.56), 0, 2),

  wheat:
    put(ear(gold), -10, 12, 1, -26) +
    put(ear(gold), 10, 12, 1, 26) +
    put(ear('#ffd670'), 0, 8, 1.02) +
    slab(plate(-13, 22, 26, 9, 3), coral),
  corn: put(
    ball('M0-46C16-46 20-20 18 8C16 28 8 38 0 38S-16 28-18 8C-20-20-16-46 0-46Z', '#f0a836') +
      line(
        each(spread(-38, 30, 9), (y, row) => each(row ? [-11, 0, 11] : [-5, 5], x => `M${x} ${y}h.1`)),
        '#ffdc7a',
        7.4,
      ) +
      ball('M-2 44C-32 38-34 4-22-16C-16 6-6 16-2 44Z', grass) +
      ball('M0 44C32 38 34 10 25-8C16 10 4 18 0 44Z', leaf),
    0,
    0,
    1,
    24,
  ),
  rice:
    openSack(cardboard, pale, put(ear(grass), 0, 4, 0.36)) +
    line('M-14-20l4-2M0-30l3 2M8-18l4 1M-4-14l4 1M-20-12l3 1M18-13l3 2M-8-29l2-2', '#b9b0e0', 3) +
    line('M24 43l6-2M36 40l5 2M30 36l4 1', white, 5),
  vegetables: crate(
    put(ball(oval(0, 0, 20), grass) + line('M-10-12Q0 0-2 16M10-10Q2 2-2 16', '#bff0c0', 2.6), -16, -36) +
      put(ball(oval(0, 0, 15), red) + flat('M0-16L4-9L12-10L4-4L0 2L-4-4L-12-10L-4-9Z', leaf), 15, -24) +
      put(line('M0 0L-5-15M0 0L5-16M0 0V-18', grass, 5) + ball('M-9 0Q0-6 9 0L1 34Z', orange), 38, -26, 1, 14),
  ),
  apples: put(fruit(red), 17, -8, 0.72) + put(fruit('#ff7059'), -12, 10, 0.84),
  grapes:
    line('M0-24Q-2-38 8-46', wood, 4) +
    ball('M2-28Q10-48 36-42Q34-20 2-28Z', grass) +
    each(
      [
        [-27, -14],
        [-9, -16],
        [9, -16],
        [27, -14],
        [-18, 2],
        [0, 0],
        [18, 2],
        [-9, 18],
        [9, 18],
        [0, 34],
      ],
      ([x, y], index) => ball(oval(x, y, 11.5), index % 3 ? violet : plum),
    ),
  cotton:
    line('M0 46Q-2 30 0 14', wood, 5) +
    lump('M0 36Q20 22 40 32Q26 48 0 36Z', leaf) +
    puff(-20, -2, 19) +
    puff(20, -2, 19) +
    puff(0, -24, 20) +
    puff(0, 4, 17) +
    lump('M0 32Q-34 30-40 4Q-26 16-14 14Q-6 8 0-2Q6 8 14 14Q26 16 40 4Q34 30 0 32Z', bark),
  wood: shadow(40, 42) + log(-24, 24) + log(12, 28) + log(-6, -4),
  milk: standing(sketch => {
    sketch
      .box([-24, -20, 0], 48, 40, 48, white)
      .side(bar(0, 34, 40, 14, inShade(sky)))
      .front(bar(0, 34, 48, 14, sky), () => flat('M0 4Q18 0 18 10T4 22L0 20ZM48 12Q32 10 34 20T48 28Z', ink));
    sketch.gable([-24, -20, 48], 48, 40, 18, sky).box([-24, -2, 64], 48, 4, 8, white);
  }),
  eggs:
    egg(-15, -14, '#f6cfa6') +
    egg(15, -14) +
    egg(-30, 4) +
    egg(0, 4) +
    egg(30, 4, '#f6cfa6') +
    slab('M-47 8Q-39 2-30 12Q-15 20 0 12Q15 20 30 12Q39 2 47 8L41 32Q40 36 36 36H-36Q-40 36-41 32Z', '#7f8cc4'),
  beef: put(
    each(
      [
        ['#8a2f4c', 7],
        ['#ffe3d2', 0],
      ] as const,
      ([colour, y]) =>
        put(flat('M-40 8C-44-14-24-30 2-30C28-32 46-16 42 6C38 30 10 34-8 30C-24 26-38 26-40 8Z', colour), 0, y),
    ) +
      lump('M-33 6C-36-12-20-23 2-24C24-25 39-13 35 4C32 23 10 27-6 23C-20 19-32 20-33 6Z', '#ee5b60') +
      line('M-20-6Q-8-14 4-10M-14 10Q2 2 18 8M10-8Q20-8 26-2', '#ffc2b8', 3.4) +
      flat(oval(-18, 2, 6, 5), '#ffe3d2') +
      flat(oval(-18, 2, 3), '#e9a3b0'),
    0,
    0,
    1,
    -8,
  ),
  fish: put(
    ball('M26 0L46-20Q42 0 46 20Z', coral) +
      ball('M-8-16Q6-36 20-14ZM-4 16Q6 30 14 14Z', coral) +
      ball('M-46 2Q-22-24 6-19Q22-16 32 0Q22 17 4 20Q-24 22-46 2Z', '#58b9d8') +
      flat('M-46 2Q-24 6-2 8T32 0Q22 17 4 20Q-24 22-46 2Z', '#dff7fa', 'opacity=".75"') +
      line('M-16-14Q-8 0-16 13M-2-8q6 4 0 8M10-8q6 4 0 8', '#22619a', 2.4) +
      flat(oval(-28, -3, 5), white) +
      flat(oval(-29, -3, 2.8), night),
    0,
    0,
    1.04,
    -14,
  ),
  ironOre:
    shadow(42, 40) +
    each(
      [
        [6, -14, 1.2],
        [-21, 19, 1.2],
        [22, 21, 1.1],
      ],
      ([x, y, size]) =>
        put(
          rock('#8f8bb4') +
            flat('M-15-3l5-4l5 3l-3 5l-6 1zM-5 5l5-2l1 5l-5 2zM-3-13l6-2l3 3l-6 2z', '#ff9d62') +
            flat('M8-1l5-3l4 4l-4 5l-4-1zM5 8l4-1l0 4l-4 1z', '#b8603f'),
          x,
          y,
          size,
        ),
    ),
  coal: cart(
    each(
      [
        [-26, -10, 1],
        [24, -12, 1],
        [-2, -22, 1.2],
      ],
      ([x, y, size]) => put(rock('#3d4784', line('M-10-8L1-13', '#b9c6ff', 2.4)), x, y, size),
    ),
  ),
  copper: ingots('#e8804f'),
  oil: barrel(coral, flat(oval(0, 0, 17), cream) + put(flat(drop, night), 0, 3, 0.72)),
  stone: standing(sketch => {
    for (const [x, y, z] of [
      [0, 0, 0],
      [40, 0, 0],
      [16, 2, 26],
    ]) {
      sketch
        .box([x, y, z], 38, 32, 24, stone)
        .roof(() => line('M10 8h6M24 20h5M8 22h.1', '#9aa0d0', 2.4))
        .front(
          () =>
            line('M0 9L9 12L15 10M27 24L25 18', '#9a92b8', 2) + line('M20 5h.1M8 19h.1M31 8h.1M18 17h.1', '#a59dc4', 3),
        );
    }
  }),
  sand:
    shadow(44, 36) +
    lump('M-46 36Q-30 26-18 2Q-4-24 10-6Q24 26 46 36Q0 42-46 36Z', '#f7cb7c') +
    line('M-22 24h.1M-6 8h.1M4 26h.1M18 20h.1M-4 30h.1', '#c98a3c', 4) +
    put(line('M0-44V-8M-8-44H8', wood, 6) + slab('M-13-10H13V10Q10 22 0 24Q-10 22-13 10Z', '#7fa0e0'), 20, 2, 0.9, 24),
  water: put(ball(drop, '#4fb6f2'), -6, 6, 2.1) + put(ball(drop, '#8fdcff'), 31, 20, 0.9),
  electricity: ball(oval(0, 0, 44), '#2f57b8') + line(oval(0, 0, 38), teal, 3, 'stroke-dasharray="30 10"') + bolt(0.84),

  flour: sack(cream, put(ear(gold), 0, 8, 0.5)) + lump('M10 44Q18 30 28 36Q40 32 44 44Z', white),
  cloth:
    slab('M-38-20L30-2V40Q18 32 6 36T-18 28T-38 28Z', rose) +
    line('M-28 0h.1M-10 6h.1M10 10h.1M-20 16h.1M0 22h.1M20 24h.1', '#ffd3e0', 6) +
    line('M-34-24L28-8', mix(rose, night, 0.25), 27) +
    line('M-34-27L28-11', rose, 20) +
    line('M-34-33L26-17', '#ff9cbc', 3) +
    flat(oval(30, -7, 12, 14), '#ffd3e0') +
    line(oval(30, -7, 7, 9), rose, 2.4) +
    flat(oval(30, -7, 3, 4), wood),
  steel: standing(sketch => {
    for (const [x, z] of [
      [0, 0],
      [44, 0],
      [22, 36],
    ]) {
      sketch.box([x, 0, z], 40, 58, 8, metal, ink);
      sketch.box([x + 15, 0, z + 8], 10, 58, 19, metal, ink);
      sketch.box([x, 0, z + 27], 40, 58, 8, metal, '#dbe5ff');
    }
  }),
  glass: standing(sketch => {
    sketch.box([-5, -8, 0], 80, 46, 9, cardboard);
    for (const y of [0, 15, 30]) {
      sketch.at([0, 0, 76]);
      sketch.wall(
        [0, y, 76],
        70,
        67,
        () =>
          flat('M0 0H70V67H0Z', '#6fdcec', 'opacity=".42"') +
          flat('M10 40L40 6H54L16 50ZM30 54L62 18V30L41 54Z', '#e4fdff', 'opacity=".6"') +
          line('M0 0H70V67H0Z', '#d8fff6', 2.4),
      );
    }
  }),
  cement:
    shadow(36, 42) +
    slab('M-33-38L-28-42L-20-38L-10-42L0-38L10-42L20-38L28-42L33-38V36Q33 42 27 42H-27Q-33 42-33 36Z', '#bdb8d6') +
    slab('M-33-28H33V-18H-33Z', coral) +
    each(
      [
        [-22, -8],
        [-6, -8],
        [10, -8],
        [-14, 2],
        [2, 2],
        [-22, 12],
        [-6, 12],
        [10, 12],
      ],
      ([x, y]) => flat(plate(x, y, 14, 8, 1), brick),
    ) +
    put(
      flat('M0-24L15 8H-15Z', '#dfe6ff') +
        flat('M0-24L15 8H0Z', '#8fa2d8') +
        line('M0 8V16', '#8fa2d8', 4) +
        line('M0 18V32', wood, 8),
      28,
      22,
      0.86,
      200,
    ),
  plastic:
    shadow(38, 42) +
    slab(
      'M-22-20V-30Q-22-42-8-42H8Q22-42 22-30L28-12V34Q28 42 20 42H-20Q-28 42-28 34V-12Z' +
        'M-12-22H12V-28Q12-33 6-33H-6Q-12-33-12-28Z',
      teal,
      'fill-rule="evenodd"',
    ) +
    slab(plate(14, -46, 16, 12, 3), coral) +
    line('M-14 4H14M-14 14H14M-14 24H6', '#d8fff6', 4) +
    each(
      [
        [-34, 36, gold],
        [-24, 40, coral],
        [32, 38, sky],
        [22, 42, gold],
        [40, 42, rose],
      ] as const,
      ([x, y, colour]) => ball(oval(x, y, 5), colour),
    ),
  paper: standing(sketch => {
    const sheets = (width: number) => () => line(`M0 6H${width}M0 12H${width}M0 18H${width}`, '#a9b4e0', 1.4);
    sketch
      .box([0, 0, 0], 64, 60, 24, pale, '#f4f6ff')
      .front(sheets(64))
      .side(sheets(60))
      .roof(() => line('M10 12H52M10 22H52M10 32H52M10 42H34', '#9db3e4', 3));
    sketch.polygon(
      [
        [52, 60, 24],
        [64, 60, 24],
        [64, 44, 24],
        [54, 52, 32],
      ],
      '#c9d4f8',
    );
  }),
  leather:
    lump(
      'M-12-42Q0-36 12-42L20-30Q34-34 44-24L34-9Q30 8 34 18L46 30L34 40L22 29Q10 32 0 44' +
        'Q-10 32-22 29L-34 40L-46 30L-34 18Q-30 8-34-9L-44-24Q-34-34-20-30Z',
      '#c07a4c',
    ) +
    line(
      'M-9-33Q0-29 9-33L16-22Q28-26 34-20L26-7Q22 8 27 20Q10 24 0 34Q-10 24-27 20Q-22 8-26-7L-34-20Q-28-26-16-22Z',
      '#ffd3a0',
      2,
      'stroke-dasharray="5 5"',
    ),
  chips: standing(sketch => {
    const places = spread(5, 53, 5),
      pins = (x: number, y: number) =>
        places.forEach(place => sketch.box(x ? [x, place, 0] : [place, y, 0], x ? 10 : 6, x ? 6 : 10, 4, gold));
    pins(0, -10);
    pins(-10, 0);
    sketch
      .box([0, 0, 2], 64, 64, 11, slate, '#4a63c8')
      .roof(bar(14, 14, 36, 36, '#9db3ff', 3), bar(20, 20, 24, 24, '#e4ecff', 2), () => spark(32, 32, 12, gold));
    pins(64, 0);
    pins(0, 64);
  }),
  screws:
    put(screw('#9fb2e6'), -16, -2, 0.98, -24) +
    put(screw(gold), 14, -4, 0.98, 18) +
    put(
      slab('M-18 0L-9-16H9L18 0L9 16H-9ZM-7 0A7 7 0 0 0 7 0A7 7 0 0 0-7 0Z', '#c9d4f8', 'fill-rule="evenodd"'),
      18,
      30,
      0.86,
    ),
  batteries:
    shadow(40, 40, 6) +
    standing(sketch => {
      for (const [x, y] of [
        [66, -46],
        [0, 20],
      ])
        sketch.drum([x, y, 0], 35, 92, teal).drum([x, y, 92], 35, 28, gold).drum([x, y, 120], 14, 12, white);
      sketch.add(put(bolt(0.9), -6, -14));
    }),
  gears: put(wheel('#9fb2e6'), 16, 12, 1.1) + put(wheel(gold), -18, -16, 0.92),
};
