import { bar } from '../city/parts';
import {
  blossom,
  brick,
  coral,
  cream,
  crust,
  gold,
  grass,
  ink,
  leaf,
  night,
  orange,
  pale,
  plum,
  red,
  rose,
  sky,
  slate,
  teal,
  violet,
  white,
  wood,
} from './colours';
import { giftBox } from './gifts';
import { bottle, card, panel } from './parts';
import { ball, each, flat, heart, line, lump, oval, plate, put, shadow, slab, spark, standing } from './shapes';

const silver = '#c9d4f8';
const strap = '#a8683f';
const berry = ball(oval(0, 0, 8), red) + flat('M-6-6L0-11L6-6L0-4Z', leaf);
const shoe = (colour: string) =>
  slab('M-42 20V-14Q-42-22-35-22Q-26-12-12-18L8 0Q40 4 43 20Z', colour) +
  flat('M26 6Q40 9 43 20H22Q20 10 26 6Z', white) +
  line('M-10-12L-2-18M-2-6L6-12M6 0L14-6', white, 4) +
  line('M-34 10Q-20 12-10 4', white, 4) +
  slab('M-44 19H44Q46 31 38 31H-38Q-44 31-44 19Z', white);

export const products = {
  bread:
    shadow(42, 32) +
    lump('M-44 12C-46-12-20-30 8-30C34-30 48-12 44 8C40 28 14 34-8 34C-30 34-42 30-44 12Z', crust) +
    line('M-26-12Q-14-8-10 8M-4-20Q8-14 12 4M18-20Q30-14 32 0', '#ffe3ae', 8) +
    line('M-29-11Q-17-7-13 9M-7-19Q5-13 9 5M15-19Q27-13 29 1', '#a8622c', 2),
  noodles:
    line('M-8-30Q-16-38-8-46M6-30Q-2-38 6-46', '#dfe6ff', 3, 'opacity=".7"') +
    shadow(26, 42) +
    ball('M-42-6H42Q40 26 16 38H-16Q-40 26-42-6Z', red) +
    line('M-37 10Q0 20 37 10', gold, 3) +
    flat(oval(0, -6, 42, 14), '#ffe9cf') +
    flat(oval(0, -6, 36, 11), '#f4b54e') +
    line('M-30-6Q-22-14-12-6T6-6T26-8M-26-1Q-16-8-6 0T14 0T28-4M-16-12Q-6-16 4-12T20-13', '#ffe9a8', 3.4) +
    flat(oval(-14, -5, 9, 6), white) +
    flat(oval(-14, -5, 4.4, 3), orange) +
    line('M6-6h.1M14-2h.1M2 1h.1', grass, 5) +
    line('M10-8L44-40M17-6L48-33', '#c98058', 4),
  juice:
    shadow(22, 44) +
    ball(oval(20, -22, 16), orange) +
    line(oval(20, -22, 12), '#ffe3ae', 3) +
    line('M20-34V-10M10-28L30-16M30-28L10-16', '#ffe3ae', 2) +
    line('M-4 10L-12-44H-24', coral, 5) +
    slab('M-25-24H25L19 39Q18 44 13 44H-13Q-18 44-19 39Z', '#dff2ff', 'opacity=".45"') +
    slab('M-22-8H22L18 37Q17 41 13 41H-13Q-17 41-18 37Z', '#ff9f3f') +
    line('M-21-8H21', '#ffd27a', 4),
  wine:
    put(
      bottle(
        '#2f9a80',
        brick,
        slab(plate(-20, 4, 40, 24, 1), cream) +
          each(
            [
              [-5, 12],
              [5, 12],
              [0, 20],
            ],
            ([x, y]) => flat(oval(x, y, 5), plum),
          ),
      ),
      -15,
      0,
    ) +
    shadow(14, 44, 24) +
    line('M24 20V42M14 43H34', '#dfe6ff', 3.4) +
    flat('M10-10H38Q40 20 24 22Q8 20 10-10Z', '#dff2ff', 'opacity=".6"') +
    ball('M11 0H37Q36 18 24 19Q12 18 11 0Z', '#d8365e'),
  tea: standing(sketch =>
    sketch
      .drum([0, 0, 0], 46, 88, grass)
      .drum([0, 0, 88], 50, 14, gold)
      .drum([0, 0, 102], 24, 8, gold)
      .add(
        put(
          flat(plate(-16, -16, 32, 32, 3), cream) +
            flat('M-10 10Q-14-11 11-11Q14 11-10 10Z', leaf) +
            line('M-10 10L5-5', cream, 2),
          0,
          -10,
          1.6,
        ),
      ),
  ),
  clothes: put(
    slab('M38 6L6 22L18 46L30 38V80H80V38L92 46L104 22L72 6Q55 26 38 6Z', rose) +
      line('M38 7Q55 27 72 7', '#ffd3e0', 4) +
      line('M31 60H79M31 68H79', '#ffd3e0', 4),
    -50,
    -40,
    0.92,
  ),
  shoes: shadow(42, 40) + put(shoe('#4a9be8'), 8, -16, 0.84) + put(shoe(teal), -4, 10, 0.94),
  furniture: standing(sketch => {
    for (const [x, y] of [
      [-40, 22],
      [34, 22],
      [34, -20],
    ])
      sketch.box([x, y, 0], 6, 6, 10, wood);
    const part = (x: number, y: number, width: number, depth: number, height: number) =>
      sketch.box([x, y, 10], width, depth, height, coral, '#ffb49c');
    part(-36, -26, 72, 14, 54);
    part(-42, -26, 13, 54, 32);
    part(-29, -12, 58, 38, 17)
      .front(bar(28, 0, 2, 17, brick))
      .roof(bar(28, 0, 2, 38, brick));
    part(29, -26, 13, 54, 32);
    sketch.emblem([-8, -2, 40], 1, () => put(slab(plate(-11, -11, 22, 22, 4), gold), 0, 0, 1, 12));
  }),
  phone: standing(sketch => {
    const apps = each([coral, gold, teal, rose, white, grass, sky, orange, plum], (colour, index) =>
      flat(plate(7 + (index % 3) * 12, 30 + Math.floor(index / 3) * 12, 9, 9, 2.4), colour),
    );
    panel(
      sketch,
      [0, 0, 0],
      [46, 7, 84],
      silver,
      flat(plate(3, 3, 40, 78, 6), ink) +
        flat('M3 54Q20 40 43 60V72Q43 81 36 81H10Q3 81 3 74Z', violet) +
        line('M18 7H28', silver, 3) +
        line('M12 18H34', white, 5) +
        apps,
      9,
    );
  }),
  computer: standing(sketch => {
    sketch.tile([10, -14, 0], 56, 30, night, 'opacity=".3"').box([24, -10, 0], 30, 20, 3, '#9db3e4');
    sketch.box([34, -4, 3], 10, 6, 14, '#9db3e4');
    panel(
      sketch,
      [0, 4, 14],
      [78, 6, 54],
      silver,
      flat(plate(4, 4, 70, 42, 2), ink) +
        flat('M12 30h8v12h-8zM24 22h8v20h-8z', teal) +
        line('M10 26L26 16L40 22L66 9', gold, 3.4) +
        flat('M42 28h24v4h-24zM42 36h16v4h-16z', sky),
      4,
    );
    sketch.box([2, 30, 0], 54, 18, 4, white, '#dfe6ff').roof(() => line('M4 5H50M4 10H50M12 14H40', '#8fa2d8', 2.4));
    sketch.box([62, 32, 0], 10, 14, 5, coral);
  }),
  car:
    shadow(46, 32, 2) +
    slab(
      'M-46 20V4Q-46-5-36-7L-24-25Q-22-28-17-28H14Q18-28 21-25L34-7Q46-5 46 6V20Q46 24 42 24H-42Q-46 24-46 20Z',
      coral,
    ) +
    flat('M-30-7L-19-22H-5V-7ZM0-7V-22H13L26-7Z', '#20306c') +
    flat('M-30-7L-19-22H-13L-24-7ZM0-7V-22H6V-7Z', '#8fdcff') +
    flat('M-46 0H-38V8H-46Z', '#ffe6a8') +
    flat('M38 0H46V8H40Z', '#d8365e') +
    line('M4 0H10', white, 3) +
    each([-26, 26], x => flat(oval(x, 23, 13), ink) + flat(oval(x, 23, 7), silver) + flat(oval(x, 23, 3), slate)),
  toy:
    shadow(30, 43) +
    each(
      [-20, 20],
      x =>
        ball(oval(x, -34, 11), crust) +
        flat(oval(x, -33, 6), '#ffd3a8') +
        ball(oval(x * 1.35, 12, 10, 13), crust) +
        ball(oval(x * 0.9, 36, 13, 10), crust) +
        flat(oval(x * 0.9, 37, 7, 5.6), '#ffd3a8'),
    ) +
    ball(oval(0, 18, 23), crust) +
    flat(oval(0, 20, 14), '#ffd3a8') +
    ball(oval(0, -16, 28, 24), crust) +
    flat(oval(0, -8, 12, 9), '#ffe9cf') +
    flat(oval(0, -12, 4.6, 3.4), ink) +
    line('M0-9V-5M-5-4Q0 0 5-4', ink, 2) +
    flat(oval(-11, -20, 3.2) + oval(11, -20, 3.2), ink) +
    flat('M0 8L-13 1V15ZM0 8L13 1V15Z', coral) +
    flat(oval(0, 8, 4), red),
  medicine:
    shadow(30, 42) +
    slab(plate(-28, -22, 44, 64, 8), pale) +
    slab(plate(-25, -42, 38, 18, 4), teal) +
    slab('M-28-8H16V28H-28Z', coral) +
    flat('M-11-2H-1V5H6V15H-1V22H-11V15H-18V5H-11Z', white) +
    put(
      slab('M-11-8V-12A11 11 0 0 1 11-12V8H-11Z', gold) + slab('M-11 4H11V12A11 11 0 0 1-11 12Z', white),
      28,
      24,
      0.9,
      28,
    ),
  cosmetics:
    shadow(38, 42) +
    slab('M-28-10V-28L-10-42V-10Z', rose) +
    slab(plate(-31, -12, 24, 18, 2), '#ffe6a8') +
    slab(plate(-35, 4, 32, 38, 3), plum) +
    slab(plate(2, 6, 40, 36, 9), blossom) +
    slab(plate(0, -6, 44, 14, 4), gold) +
    put(flat(heart, white), 22, 26),
  books: standing(sketch => {
    for (const [x, up, colour] of [
      [0, 0, violet],
      [5, 16, coral],
      [-3, 32, teal],
    ] as const) {
      sketch
        .box([x, 0, up], 66, 48, 15, colour)
        .side(bar(0, 3, 46, 9, cream))
        .front(bar(8, 0, 5, 15, gold), bar(20, 5, 24, 5, '#fff3d6'));
    }
    sketch.floor([-3, 0, 47], 66, 48, () => line('M8 8H58V40H8Z', '#d8fff6', 2) + spark(33, 24, 13, gold));
  }),
  cake: standing(sketch => {
    sketch.drum([0, 0, 0], 46, 4, silver).drum([0, 0, 4], 38, 30, blossom).drum([0, 0, 26], 39, 9, white);
    for (const [x, y] of [
      [-24, -14],
      [0, -26],
      [24, -18],
      [-22, 14],
      [28, 8],
      [4, 24],
    ])
      sketch.emblem([x, y, 41], 8, () => berry);
    sketch
      .line(
        [
          [0, 0, 36],
          [0, 0, 60],
        ],
        teal,
        5,
      )
      .emblem([0, 0, 66], 8, () => flat('M0-11Q8 0 0 6Q-8 0 0-11Z', gold));
  }),
  iceCream:
    slab('M-22 2H22L2 46H-2Z', crust) +
    line('M-14 4L8 32M0 4L14 18M14 4L-8 32M0 4L-14 18', '#a8622c', 2) +
    ball(oval(-13, -8, 17), rose) +
    ball(oval(13, -8, 17), teal) +
    ball(oval(0, -25, 17), '#fff0d6') +
    flat('M-29-2Q-24 10-17 3T-4 4Q0 10 4 4T17 3Q24 10 29-2Z', '#ffe9cf') +
    put(berry, 1, -40),
  porcelain:
    shadow(22, 43) +
    slab('M-12-44H12L9-28Q32-18 32 4Q32 28 14 38L16 43H-16L-14 38Q-32 28-32 4Q-32-18-9-28Z', pale) +
    slab('M-32 4Q-22-8-10 4T12 4T32 4Q32 12 30 17Q18 8 8 16T-14 14T-30 16Q-32 10-32 4Z', '#3b6fe0') +
    line('M-10-36H10M-20-16Q0-10 20-16M-14 32H14', '#3b6fe0', 3),

  suit:
    slab('M-14-42L-36-32Q-43-28-44-18L-46 42H46L44-18Q43-28 36-32L14-42L0-8Z', '#4a6ad0') +
    flat('M-14-42L0 14L14-42Z', white) +
    flat('M-5-36H5L3-29L7 0L0 10L-7 0L-3-29Z', coral) +
    flat('M-14-42L-26-22L-18-18L-22-12L0 18L-16-36Z', '#7f9cf0') +
    flat('M14-42L26-22L18-18L22-12L0 18L16-36Z', '#2f4aa6') +
    line('M0 20V42M-30 6V42M30 6V42', '#2f4aa6', 2.4) +
    flat(oval(5, 27, 2.6) + oval(5, 37, 2.6), gold) +
    flat('M16-4H28L26 2H18Z', white),
  hat:
    shadow(44, 30) +
    lump('M-46 16Q-40 4 0 6T46 16Q40 30 0 30T-46 16Z', strap) +
    lump('M-27 14Q-30-22-20-28Q-10-34 0-27Q10-34 20-28Q30-22 27 14Q0 22-27 14Z', '#c07a4c') +
    slab('M-28 4Q0 12 28 4L27 14Q0 22-27 14Z', gold),
  glasses:
    line('M-41-8L-30-28M41-8L30-28', '#c98a24', 5) +
    each(
      [-22, 22],
      x =>
        flat(plate(x - 19, -14, 38, 32, 13), teal, 'opacity=".5"') +
        flat(`M${x - 12} 6L${x - 2}-10H${x + 6}L${x - 6} 12Z`, white, 'opacity=".6"') +
        line(plate(x - 19, -14, 38, 32, 13), gold, 5),
    ) +
    line('M-5-4Q0-9 5-4', gold, 5),
  watch:
    slab('M-13-46H13L16-16H-16ZM-16 16H16L13 46H-13Z', strap) +
    slab(plate(25, -4, 7, 8, 2), gold) +
    ball(oval(0, 0, 27), gold) +
    flat(oval(0, 0, 20), white) +
    line('M0-16V-14M0 14V16M-16 0H-14M14 0H16', slate, 3) +
    line('M0 0V-11M0 0L8 5', ink, 3.4) +
    flat(oval(0, 0, 2.4), coral),
  briefcase: standing(sketch => {
    sketch.wall([24, 0, 66], 30, 14, () => line('M0 16V4Q0 0 4 0H22Q26 0 26 4V16', gold, 5)).at([40, 0, 68]);
    sketch
      .box([0, -11, 0], 74, 22, 52, '#b8734a')
      .front(
        bar(0, 20, 74, 4, '#7a4430'),
        bar(12, 0, 7, 52, '#d08a5c'),
        bar(55, 0, 7, 52, '#d08a5c'),
        bar(31, 15, 12, 14, gold, 2),
        bar(35, 20, 4, 4, '#8a5220'),
      );
  }),
  skillBook: standing(sketch =>
    sketch
      .box([0, 0, 0], 56, 16, 72, violet)
      .side(bar(2, 3, 12, 66, cream))
      .front(
        bar(0, 0, 7, 72, '#5a48c0'),
        () => line('M13 6H50V66H13Z', gold, 2.4) + spark(31, 34, 22, gold) + spark(31, 34, 10),
      ),
  ),
  speedUpCard: card(
    sky,
    flat('M-18-22L2-6L-18 10ZM2-22L22-6L2 10Z', white) + line('M-14 22H14M-8 29H8', '#d8f0ff', 3.4),
  ),
  harvestCard: card(
    grass,
    line('M0 34V-6M0 22Q-16 18-16 4M0 22Q16 18 16 4M0 8Q-14 4-14-9M0 8Q14 4 14-9', '#fff3c4', 4) +
      flat('M0-30Q9-19 0-6Q-9-19 0-30Z', gold) +
      spark(17, -22, 9),
  ),
  giftPack: giftBox('festival'),
  letterOfAppointment:
    slab(plate(-32, -44, 64, 86, 3), '#fff3d6') +
    line('M-26-38H26V36H-26Z', gold, 2.4) +
    slab(plate(-14, -32, 28, 9, 2), red) +
    line('M-18-12H18M-18-3H18M-18 6H8', '#c9a878', 3.4) +
    flat('M8 24L4 46L14 40L24 46L20 24Z', coral) +
    ball(oval(14, 22, 12), red) +
    spark(14, 22, 9, gold),
  waste:
    shadow(40, 42) +
    slab('M-8-26Q-38-10-36 26Q-35 42-4 42Q28 42 28 26Q28-10 4-26Z', slate) +
    slab('M-6-24L-16-42L-2-36L10-42L4-24Z', '#8fa2e0') +
    line('M-7-25H5', coral, 5) +
    line('M-18-8Q-26 8-22 24M10-8Q18 4 14 20', '#42529c', 3) +
    put(
      flat('M-9-14Q0-20 9-14Q2 0 9 14Q0 20-9 14Q-2 0-9-14Z', '#ffe9cf') +
        line('M0-17V-24', wood, 3) +
        flat('M-9-14Q0-20 9-14Q7-9 5-8Q0-12-5-8ZM-9 14Q0 20 9 14Q7 9 5 8Q0 12-5 8Z', red),
      32,
      26,
      0.9,
      20,
    ),
};
