import { coral, cream, gold, leaf, mix, pavement, stone, teal } from './colours';
import { spread } from './geometry';
import { bar, disc, door, nameSign, scatter, windows } from './parts';
import { Sketch, kind, round, seams } from './sketch';

const ray = (size: number) =>
  `M0${-size}Q${size * 0.15}${-size * 0.15} ${size} 0Q${size * 0.15} ${size * 0.15} 0 ${size}` +
  `Q${-size * 0.15} ${size * 0.15} ${-size} 0Q${-size * 0.15}${-size * 0.15} 0${-size}Z`;
const star = (size: number, colour: string, more = '') => `<path d="${ray(size)}" fill="${colour}" ${more}/>`;
/** Where the star stands, over the lantern of the lighthouse. */
const top: [number, number, number] = [56, -34, 246];

function lighthouse(sketch: Sketch): void {
  const [x, y] = top;
  sketch.drum([x, y, 5], 42, 12, stone).drum([x, y, 17], 34, 16, cream);
  const storeys = spread(31, 20, 7);
  for (const [index, radius] of storeys.slice(0, -1).entries())
    sketch.drum([x, y, 33 + index * 23], radius, 23, index % 2 ? '#3f5fc0' : '#f4efff', storeys[index + 1]);
  for (const up of [52, 98, 144])
    sketch.wall([x - 5, y + 24, up + 12], 10, 16, bar(0, 0, 10, 16, sketch.lit ? '#ffe08a' : '#24407a', 5));
  sketch.drum([x, y, 171], 30, 6, gold).drum([x, y, 177], 15, 24, sketch.lit ? '#fff1c0' : '#8fa2d8');
  for (const side of [-12, 0, 12])
    sketch.line(
      [
        [x + side, y + 12, 177],
        [x + side, y + 12, 201],
      ],
      '#a8692a',
      2.4,
    );
  sketch.drum([x, y, 201], 21, 4, gold).dome([x, y, 206], 18, '#2f63c8', 20);
}

/** A small sailing ship with the star in its sail. */
function ship(sketch: Sketch, x: number, y: number): void {
  sketch.polygon(
    [
      [x - 30, y, 18],
      [x + 34, y, 20],
      [x + 22, y + 6, 6],
      [x - 24, y + 6, 6],
    ],
    '#f6f8ff',
  );
  sketch.line(
    [
      [x - 30, y, 18],
      [x + 34, y, 20],
    ],
    coral,
    3,
  );
  sketch.line(
    [
      [x, y, 18],
      [x, y, 78],
    ],
    '#a8692a',
    3,
  );
  sketch
    .polygon(
      [
        [x + 3, y, 74],
        [x + 3, y, 26],
        [x + 34, y, 28],
      ],
      gold,
    )
    .polygon(
      [
        [x - 3, y, 66],
        [x - 3, y, 26],
        [x - 25, y, 28],
      ],
      '#fff3d0',
    );
}

/** The way to the platform around the game: a harbour under a lighthouse that carries its star. */
export const starHarbour = kind(
  270,
  190,
  pavement,
  sketch => {
    sketch
      .box([-122, -82, 5], 132, 74, 50, '#dfe6ff')
      .side(windows(4, 2))
      .front(
        windows(7, 1, { left: 6, top: 24, bottom: 4, gap: 0.14, share: 1 }),
        bar(0, 0, 132, 10, '#3f5fc0'),
        door(52, 28, 32, gold),
      )
      .roof(seams(22, 18), bar(12, 14, 108, 46, '#8fd8f0', 8), seams(22));
    sketch.emblem([-56, -8, 78], 22, disc(0, 0, 21, '#14205c', `stroke="${gold}" stroke-width="3"`), () =>
      star(16, gold),
    );
    lighthouse(sketch);
    sketch.tile([-126, 22, 5], 252, 64, '#1b6f9f').tile([-126, 22, 5], 252, 7, '#0d3765');
    for (const [x, y] of [
      [-108, 44],
      [-40, 76],
      [24, 46],
      [92, 74],
    ])
      sketch.line(
        [
          [x, y, 6],
          [x + 26, y, 6],
        ],
        '#8fe6f0',
        1.8,
        'opacity=".7"',
      );
    sketch.box([-8, 20, 5], 16, 46, 4, '#c99a68').roof(seams(0, 8));
    ship(sketch, 62, 56);
    scatter(
      sketch,
      'person',
      1.1,
      [
        [-100, 10],
        [-84, 14],
        [2, 48],
        [-30, 8],
      ],
      coral,
      teal,
      gold,
    );
    scatter(
      sketch,
      'tree',
      0.8,
      [
        [-122, 6],
        [112, 8],
      ],
      leaf,
    );
    sketch.put('lamp', [-44, 16, 5]).put('lamp', [100, 16, 5]);
    nameSign(sketch, [-62, 94, 5], gold, 2);
  },
  (sketch, phase) => {
    // the star shines out over the city
    const bright = 0.5 - Math.cos(phase * 2 * Math.PI) / 2;
    sketch.emblem(top, 52, ({ lit }) =>
      lit
        ? `<circle r="${round(30 + bright * 16)}" fill="${gold}" opacity="${round(0.1 + bright * 0.1, 2)}"/>` +
          star(round(40 + bright * 9), gold, `opacity="${round(0.3 + bright * 0.25, 2)}"`) +
          star(34, gold) +
          star(15, mix('#ffe9a8', '#ffffff', bright)) +
          `<g transform="rotate(45)">${star(round(14 + bright * 8), '#fff6dc', 'opacity=".7"')}</g>`
        : star(34, '#8a7445'),
    );
  },
);
