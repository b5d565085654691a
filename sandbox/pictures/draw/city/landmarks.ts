import { brick, coral, cream, gold, mix, night, rose, stone, teal, wood } from './colours';
import { Solid, spread } from './geometry';
import { disc, windows } from './parts';
import { Sketch, kind, round } from './sketch';

/** What stands on the island in the middle of each city. It has no lot: the island carries it. */

function ball(sketch: Sketch, middle: Solid, radius: number, colour: string): void {
  const [x, y] = sketch.at(middle).map(value => round(value));
  const circle = (fill: string, more = '') => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;
  sketch.add(
    circle(colour) +
      circle('url(#round)') +
      `<ellipse cx="${x - radius * 0.3}" cy="${y - radius * 0.45}" rx="${radius * 0.3}" ry="${radius * 0.2}" fill="#fff" opacity=".5"/>`,
  );
}

function spot(sketch: Sketch, place: Solid, radius: number, colour: string, strength = 1): void {
  const [x, y] = sketch.at(place).map(value => round(value));
  const circle = (r: number, opacity: number) =>
    `<circle cx="${x}" cy="${y}" r="${round(r)}" fill="${colour}" opacity="${round(opacity * strength, 2)}"/>`;
  sketch.add(circle(radius * 2.4, 0.25) + circle(radius, 1));
}

/** The television tower of a port. */
export const skyTower = kind(
  70,
  70,
  '',
  sketch => {
    for (const [x, y] of [
      [-26, -10],
      [26, -10],
      [0, 26],
    ])
      sketch.line(
        [
          [x, y, 5],
          [x * 0.2, y * 0.2, 84],
        ],
        '#c9d2ff',
        6,
      );
    sketch.drum([0, 0, 5], 9, 62, '#aeb8ec');
    ball(sketch, [0, 0, 76], 25, rose);
    for (const x of [-6, 6]) sketch.drum([x, 0, 98], 3.5, 52, '#c9d2ff');
    ball(sketch, [0, 0, 160], 16, '#e85f94');
    sketch.drum([0, 0, 174], 4, 30, '#dfe6ff', 2);
    ball(sketch, [0, 0, 206], 5, rose);
    sketch.line(
      [
        [0, 0, 208],
        [0, 0, 226],
      ],
      '#f4f6ff',
      2.4,
    );
  },
  (sketch, phase) => {
    // lights run around both balls and up to the tip
    sketch.spans([-34, 0, 60], [34, 0, 234]);
    for (const [up, radius, count] of [
      [74, 25, 8],
      [159, 16, 6],
    ])
      for (const [index, share] of spread(-0.92, 0.92, count).entries()) {
        const bright = 0.35 + 0.65 * Math.max(0, Math.cos((phase - index / 4) * 2 * Math.PI));
        spot(sketch, [share * radius, 0, up - Math.sqrt(1 - share ** 2) * radius * 0.3], 2.2, '#fff3c4', bright);
      }
    spot(sketch, [0, 0, 104 + phase * 40], 2.4, teal, Math.sin(phase * Math.PI));
    spot(sketch, [0, 0, 226], 3.4, '#ff5a4a', 0.25 + 0.75 * Math.max(0, Math.cos(phase * 2 * Math.PI)));
  },
);

const storeys = [
  { up: 5, half: 31, high: 26 },
  { up: 45, half: 26, high: 20 },
  { up: 79, half: 22, high: 18 },
  { up: 110, half: 18, high: 16 },
  { up: 138, half: 14, high: 14 },
];

/** The pagoda of an old capital. */
export const pagoda = kind(
  80,
  80,
  '',
  sketch => {
    for (const { up, half, high } of storeys) {
      sketch
        .box([-half, -half, up], half * 2, half * 2, high + 6, '#b0444a')
        .front(windows(Math.round(half / 6), 1, { left: 4, top: 5, bottom: 6, gap: 0.3, share: 1 }))
        .side(windows(Math.round(half / 6), 1, { left: 4, top: 5, bottom: 6, gap: 0.3, share: 1 }));
      sketch.sweepingRoof([-half - 12, -half - 12, up + high], half * 2 + 24, half * 2 + 24, 22, '#3c4f8e', gold);
    }
    sketch.drum([0, 0, 172], 3.5, 26, gold, 1);
    ball(sketch, [0, 0, 178], 6, gold);
  },
  (sketch, phase) => {
    // the lanterns of one storey after the other shine up
    sketch.spans([-46, 44, 20], [46, 44, 190]);
    for (const [index, { up, half, high }] of storeys.entries()) {
      const bright = 0.3 + 0.7 * Math.max(0, Math.cos((phase - index / storeys.length) * 2 * Math.PI));
      for (const side of [-1, 1]) spot(sketch, [side * (half + 8), half + 10, up + high - 4], 3.6, '#ff7a4a', bright);
    }
  },
);

/** The mill of a village in the hills. */
export const waterMill = kind(
  80,
  80,
  '',
  sketch => {
    sketch
      .box([-34, -30, 5], 60, 44, 42, cream)
      .side(windows(2, 1, { top: 12, bottom: 12, share: 1 }))
      .front(
        windows(3, 1, { top: 8, bottom: 20, share: 1 }),
        () => `<path d="M0 30H60" stroke="${wood}" stroke-width="3"/>`,
      );
    sketch.sweepingRoof([-46, -42, 46], 84, 68, 42, '#3f5f7c', '#cfe0ff');
    sketch.box([-6, 14, 5], 12, 26, 30, wood, mix(wood, '#ffffff', 0.2));
    for (const [x, colour] of [
      [-30, coral],
      [26, brick],
    ] as const)
      sketch.put('lantern', [x, 26, 34], 0.8, colour);
    sketch.box([-38, 34, 3], 76, 6, 4, stone);
  },
  (sketch, turn) =>
    sketch.emblem(
      [0, 42, 32],
      36,
      () => {
        const blades = spread(0, 315, 8).map(
          angle =>
            `<g transform="rotate(${round(angle + turn * 45)})"><path d="M0 0V-32" stroke="#8a5a3a" stroke-width="3"/>` +
            `<rect x="-7" y="-37" width="14" height="6" rx="1" fill="#c99a68"/></g>`,
        );
        return (
          blades.join('') +
          `<circle r="30" fill="none" stroke="#a8744a" stroke-width="4"/><circle r="20" fill="none" stroke="${mix('#a8744a', night, 0.2)}" stroke-width="2.4"/>`
        );
      },
      disc(0, 0, 5, '#e8c08a'),
    ),
);
