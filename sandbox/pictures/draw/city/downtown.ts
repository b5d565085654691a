import { blossom, brick, coral, cream, ginkgo, gold, grass, leaf, mix, pavement, rose, stone, teal } from './colours';
import { Solid, pick, spread } from './geometry';
import { awning, bar, carAt, disc, door, nameSign, neon, scatter, windows } from './parts';
import { Sketch, kind, round, seams } from './sketch';

const shopWindows = (count: number, top = 10, bottom = 5) =>
  windows(count, 1, { left: 6, top, bottom, gap: 0.14, share: 1 });

export const clothesShop = kind(
  210,
  150,
  pavement,
  sketch => {
    const dresses = [
      [26, coral],
      [48, '#7c6be8'],
      [80, teal],
      [102, rose],
      [134, '#ff9a4a'],
    ].map(
      ([x, colour]) =>
        `<path ` +
        `transform="translate(${x} 54)" d="M-4 3L-9 9L-6 13L-5 12L-9 34H9L5 12L6 13L9 9L4 3Q0 7-4 3Z" fill="${sketch.lit ? colour : '#24305e'}"/>`,
    );
    sketch
      .box([-92, -60, 5], 170, 92, 92, '#e9a3bd')
      .side(windows(4, 2, { top: 12, bottom: 20 }))
      .front(windows(6, 1, { top: 12, bottom: 54 }), bar(8, 48, 154, 44, '#5a2f5e'), shopWindows(3, 52, 4), () =>
        dresses.join(''),
      );
    awning(sketch, [-92, 32, 55], 170, 16, rose);
    for (const x of [-34, 22])
      sketch.line(
        [
          [x, -20, 97],
          [x, -20, 112],
        ],
        '#8f9bd0',
        4,
      );
    scatter(
      sketch,
      'tree',
      0.8,
      [
        [-88, 62],
        [88, 62],
      ],
      blossom,
    );
    scatter(
      sketch,
      'person',
      1.2,
      [
        [-30, 60],
        [-16, 64],
        [50, 58],
      ],
      teal,
      coral,
      gold,
    );
    nameSign(sketch, [-7, 33, 57], rose, 0);
  },
  (sketch, phase) => {
    // the sign over the door breathes
    sketch.spans([-66, -20, 100], [52, -20, 190]);
    const colour = mix('#ff6aa4', '#ffd0e4', 0.5 - Math.cos(phase * 2 * Math.PI) / 2);
    const shirt = 'M38 6L6 22L18 46L30 38V78H80V38L92 46L104 22L72 6Q55 26 38 6Z';
    sketch.wall([-62, -20, 186], 110, 84, neon(shirt, colour, 5));
  },
);

const cart = 'M-21-15H-13L-5 9H17L23-9H-10M-2 19h.1M14 19h.1';

export const supermarket = kind(
  270,
  180,
  pavement,
  sketch => {
    sketch
      .box([-125, -80, 5], 215, 100, 62, '#7fd0b4')
      .side(windows(4, 1, { top: 26, bottom: 8 }))
      .front(bar(0, 0, 215, 12, '#ff9a4a'), shopWindows(9, 26), door(92, 34, 28, '#ff9a4a'))
      .roof(seams(24, 24), bar(130, 14, 26, 20, '#5a78b0'), bar(130, 44, 26, 20, '#5a78b0'));
    sketch.box([46, -60, 67], 34, 30, 62, '#ff9a4a');
    sketch.emblem([64, -28, 116], 34, disc(0, 0, 34, '#fff4dc'), neon(cart, '#ff7a3a', 5));
    awning(sketch, [-125, 20, 44], 90, 18, '#2fa58c');
    for (const [index, fruit] of [coral, gold, '#69c46a', '#ff9a4a'].entries())
      sketch.box([-116 + index * 22, 34, 5], 18, 12, 9, '#a87552', fruit);
    sketch.floor([-26, 50, 5], 156, 34, seams(26), seams(26), seams(26));
    for (const [x, colour] of [
      [-19, '#f4f6ff'],
      [7, coral],
      [59, teal],
      [85, gold],
    ] as const)
      carAt(sketch, [x, 54, 5], 'south', colour);
    sketch.put('tree', [-122, 78, 5], 0.8, leaf).put('lamp', [118, 30, 5]);
    nameSign(sketch, [-60, 20, 67], '#ff9a4a', 4);
  },
  (sketch, phase) => {
    // the sign changes its colours
    const colour = mix('#ff7a3a', '#2fa58c', 0.5 - Math.cos(phase * 2 * Math.PI) / 2);
    sketch.emblem(
      [64, -28, 116],
      34,
      disc(0, 0, 31, 'none', `stroke="${colour}" stroke-width="3"`),
      neon(cart, colour, 5),
    );
  },
);

export const restaurant = kind(
  220,
  160,
  '#51487e',
  sketch => {
    sketch
      .box([-80, -55, 5], 160, 100, 48, '#b0444a')
      .front(shopWindows(8), door(66, 28, 32, gold))
      .side(shopWindows(5));
    sketch.sweepingRoof([-96, -71, 50], 192, 132, 56, '#2a7590', gold);
    sketch.box([-52, -38, 76], 104, 62, 40, '#c04f50').front(shopWindows(7, 13)).side(shopWindows(4, 13));
    sketch.sweepingRoof([-66, -52, 112], 132, 90, 56, '#2a7590', gold);
    scatter(
      sketch,
      'tree',
      0.85,
      [
        [-98, 70],
        [98, 70],
      ],
      blossom,
    );
    nameSign(sketch, [0, 58, 52], gold, 0);
  },
  (sketch, phase) => {
    // lanterns in the wind
    sketch.spans([-92, 60, 16], [92, 60, 56]);
    for (const [index, x] of [-72, -48, 48, 72].entries()) {
      const sway = Math.sin((phase + index / 4) * 2 * Math.PI);
      sketch.put('lantern', [x + sway * 2, 60, 36 + Math.abs(sway)], 1 + sway * 0.08);
    }
  },
);

export const bank = kind(
  230,
  165,
  pavement,
  sketch => {
    for (const step of [0, 4, 8]) sketch.box([-96 + step, -66, 5 + step], 192 - step * 2, 132 - step * 2, 4, stone);
    sketch
      .box([-82, -60, 17], 164, 96, 76, '#b3a9c9')
      .front(shopWindows(5, 20, 14), door(66, 32, 44, gold))
      .side(windows(4, 2));
    for (const x of spread(-76, 76, 6)) sketch.drum([x, 48, 17], 6.5, 74, cream);
    sketch.box([-90, -64, 92], 180, 122, 12, stone);
    sketch.gable([-90, -64, 104], 180, 122, 42, '#d6cde6', true);
    scatter(
      sketch,
      'tree',
      0.8,
      [
        [-102, 72],
        [102, 72],
      ],
      ginkgo,
    );
    nameSign(sketch, [0, 60, 92], gold, 0);
  },
  (sketch, turn) => {
    // the coin on the roof turns
    const across = Math.cos(turn * Math.PI),
      width = Math.max(0.14, Math.abs(across));
    const face = disc(0, 0, 34, gold),
      rim = disc(0, 0, 27, 'none', 'stroke="#fff0b8" stroke-width="3"');
    sketch.emblem(
      [0, 10, 182],
      38,
      () =>
        `<g transform="translate(${round(7 * (1 - width) + 4)} 2)scale(${round(width, 3)} 1)"><circle r="34" fill="#a8692a"/></g>`,
      side =>
        `<g transform="scale(${round(width, 3)} 1)">${face(side)}${rim(side)}${bar(-9, -9, 18, 18, '#3a2a5c')(side)}</g>`,
    );
  },
);

const flagpoles = [-130, 112];

export const townHall = kind(
  290,
  185,
  '#44508c',
  sketch => {
    const wing = (x: number) =>
      sketch
        .box([x, -70, 5], 82, 80, 62, cream)
        .front(windows(5, 2, { top: 10, bottom: 8 }))
        .side(windows(5, 2));
    wing(-128);
    const hall = sketch.box([-48, -78, 5], 96, 100, 84, '#f3e4cf').side(windows(5, 2));
    wing(46);
    hall.front(windows(5, 1, { top: 12, bottom: 50, share: 1 }), door(34, 28, 36, brick));
    sketch.sweepingRoof([-62, -92, 86], 124, 128, 34, '#c04a40', gold);
    sketch
      .box([-24, -52, 100], 48, 46, 66, '#f3e4cf')
      .side(windows(2, 2))
      .front(
        disc(24, 27, 17, '#fff8e2', `stroke="${gold}" stroke-width="4"`),
        neon('M24 27V16M24 27L32 31', '#5a3a5c', 2.4),
      );
    sketch.sweepingRoof([-36, -64, 164], 72, 70, 48, '#c04a40', gold);
    for (const x of spread(-36, 36, 4)) sketch.drum([x, 30, 5], 5, 52, '#c8504a');
    sketch.box([-46, 22, 57], 92, 14, 8, '#f3e4cf');
    for (const step of [0, 7, 14]) sketch.box([-40, 36, 5], 80, 24 - step, 3 + step / 2, stone);
    scatter(
      sketch,
      'pine',
      0.8,
      [
        [-112, 40],
        [-90, 40],
        [90, 40],
        [112, 40],
      ],
      leaf,
    );
    for (const x of flagpoles)
      sketch.line(
        [
          [x, 74, 5],
          [x, 74, 92],
        ],
        '#dfe6ff',
        2.5,
      );
    nameSign(sketch, [0, 90, 5], gold, 0);
  },
  (sketch, phase) => {
    const wave = (along: number) => Math.sin((along - phase) * 2 * Math.PI) * 3 * along;
    const flag = spread(0, 1, 6).map(along => [along * 30, 92 - along * 3 + wave(along)]);
    for (const x of flagpoles)
      sketch.polygon(
        [
          ...flag.map(([far, up]): Solid => [x + far, 74, up]),
          ...flag.map(([far, up]): Solid => [x + far, 74, up - 19]).reverse(),
        ],
        '#ff5a4a',
      );
  },
);

export const talentMarket = kind(
  230,
  165,
  pavement,
  sketch => {
    const tower = (x: number, width: number, height: number, colour: string) => {
      const rooms = (columns: number, share: number) =>
        windows(columns, Math.round(height / 17), { left: 5, top: 8, gap: 0.24, cool: true, share });
      sketch
        .box([x, -68, 5], width, 62, height, colour)
        .front(rooms(6, 0.66))
        .side(rooms(5, 0.4))
        .roof(bar(8, 8, width - 16, 46, '#2b3c7a'));
    };
    tower(-96, 70, 144, '#3b76c4');
    sketch.box([-30, -56, 88], 66, 36, 20, '#c9d6ff').front(shopWindows(6, 4, 4));
    tower(30, 66, 180, '#3564b4');
    sketch.emblem(
      [2, -36, 136],
      27,
      disc(4, 2, 26, '#16705f'),
      disc(0, 0, 26, teal),
      disc(0, -7, 8, '#fff'),
      () => '<path d="M-15 16Q-14 3 0 3T15 16Z" fill="#fff"/>',
    );
    sketch
      .box([-104, -6, 5], 208, 56, 40, '#dde3fb')
      .front(shopWindows(13), door(88, 32, 28, teal))
      .side(shopWindows(4));
    scatter(
      sketch,
      'person',
      1.2,
      [
        [-60, 66],
        [-44, 70],
        [-20, 64],
        [40, 68],
        [56, 64],
      ],
      coral,
      gold,
      teal,
      rose,
      '#f4f6ff',
    );
    scatter(
      sketch,
      'tree',
      0.8,
      [
        [-104, 72],
        [104, 72],
      ],
      leaf,
    );
    nameSign(sketch, [0, 46, 45], teal, 4, 32);
  },
  (sketch, phase) => {
    // the badge calls, and the towers warn aeroplanes
    const ring = (age: number) =>
      disc(
        0,
        0,
        round(27 + age * 15),
        'none',
        `stroke="${teal}" stroke-width="3" opacity="${round(0.9 * (1 - age), 2)}"`,
      );
    sketch.emblem([2, -36, 136], 44, ring(phase), ring((phase + 0.5) % 1));
    for (const [x, up, shift] of [
      [-61, 149, 0],
      [63, 185, 0.5],
    ]) {
      const bright = Math.max(0, Math.cos((phase + shift) * 2 * Math.PI));
      sketch.emblem(
        [x, -37, up + 5],
        10,
        disc(0, 0, 9, '#ff5a4a', `opacity="${round(0.3 * bright, 2)}"`),
        disc(0, 0, 4, mix('#7a3450', '#ff6a5a', bright)),
      );
    }
  },
);

export const serviceCentre = kind(
  260,
  180,
  '#43528f',
  sketch => {
    ring(sketch, [0, -24, 5], 90, 54, '#dfe7ff', 26);
    sketch.drum([0, -24, 59], 98, 7, '#f6f8ff', 98, '#86a5e0');
    ring(sketch, [0, -24, 66], 58, 32, '#bcd0fb', 18);
    sketch.drum([0, -24, 98], 65, 6, '#f6f8ff', 65, '#86a5e0').dome([0, -24, 104], 42, '#49d3cf', 38);
    scatter(
      sketch,
      'tree',
      0.85,
      [
        [-112, 30],
        [112, 20],
        [112, 56],
      ],
      leaf,
      ginkgo,
    );
    nameSign(sketch, [-6, 88, 5], teal, 0);
  },
  (sketch, phase) => {
    // lights run around both roofs
    for (const [radius, up, count] of [
      [98, 63, 28],
      [65, 101, 20],
    ])
      for (const [index, angle] of spread(-0.5, 2.4, count).entries()) {
        const bright = Math.max(0, Math.cos((phase - index / 4) * 2 * Math.PI));
        const [x, y] = sketch
          .at([Math.cos(angle) * radius, -24 + Math.sin(angle) * radius, up])
          .map(value => round(value));
        sketch.add(
          `<circle cx="${x}" cy="${y}" r="${round(1.6 + bright * 1.6)}" fill="${mix('#5fa8c8', '#f4fff8', bright)}"/>`,
        );
      }
  },
);

function ring(sketch: Sketch, [x, y, z]: Solid, radius: number, height: number, colour: string, panes: number): void {
  sketch.drum([x, y, z], radius, height, colour);
  for (const angle of spread(-0.45, 2.35, panes)) {
    const corner = (turn: number, up: number): Solid => [x + Math.cos(turn) * radius, y + Math.sin(turn) * radius, up];
    const [next, low, high] = [angle + 2 / panes, z + 6, z + height - 8];
    sketch.polygon(
      [corner(next, low), corner(angle, low), corner(angle, high), corner(next, high)],
      sketch.lit ? pick(sketch.random, ['#ffe6a8', '#a8f4ea', '#ffd27a']) : '#24407a',
    );
  }
}

export const exchange = kind(
  220,
  160,
  pavement,
  sketch => {
    const [left, right, front, back, low, high] = [-78, 58, 40, -48, 172, 236];
    const candles = [
      [14, 80, 22, 0],
      [30, 68, 30, 1],
      [46, 74, 20, 0],
      [62, 56, 34, 1],
      [78, 46, 30, 1],
      [94, 54, 22, 0],
      [112, 24, 40, 1],
    ];
    sketch.box([-95, -60, 5], 190, 112, 34, '#4a559c').front(shopWindows(12)).side(shopWindows(6));
    sketch
      .polygon(
        [
          [right, front, 39],
          [right, back, 39],
          [right, back, high],
          [right, front, high],
        ],
        '#1d2f6c',
      )
      .polygon(
        [
          [left, front, 39],
          [right, front, 39],
          [right, front, high],
          [left, front, low],
        ],
        '#234b94',
      )
      .polygon(
        [
          [left, front, low],
          [right, front, high],
          [right, back, high],
          [left, back, low],
        ],
        '#7fb4f0',
      )
      .plane([right, front, high], [0, -1, 0], [0, 0, -1], 88, high - 39, [
        windows(5, 12, { gap: 0.2, cool: true, share: 0.5 }),
      ]);
    sketch.wall([left, front, high], 136, high - 39, ({ lit }) =>
      candles
        .map(([x, y, height, up]) => {
          const colour = lit ? (up ? '#ff6a5a' : '#35e0b0') : '#31427c';
          return `<path d="M${x} ${y + 22}v${height + 20}M${x - 4} ${y + 33}h8v${height - 2}h-8z" stroke="${colour}" stroke-width="2" fill="${colour}"/>`;
        })
        .join(''),
    );
    scatter(
      sketch,
      'tree',
      0.8,
      [
        [-98, 70],
        [98, 70],
      ],
      ginkgo,
    );
    nameSign(sketch, [-6, 52, 30], gold, 0);
  },
  (sketch, phase) => {
    // the curve of the day is drawn again and again
    sketch.spans([-78, 40, 100], [58, 40, 236]);
    const curve = ['M8 104L38 88', 'L54 96', 'L84 58', 'L100 66L126 24'].slice(0, 1 + Math.round(phase * 4)).join('');
    sketch.wall([-78, 40, 236], 136, 197, neon(curve, gold, 3.5));
  },
);

export const school = kind(
  300,
  220,
  grass,
  sketch => {
    sketch
      .box([-140, -105, 5], 230, 56, 66, '#e8a27c')
      .front(windows(14, 3, { top: 8 }))
      .side(windows(3, 3));
    sketch.gable([-145, -110, 71], 240, 66, 22, '#a8485a');
    sketch
      .box([-56, -92, 5], 62, 56, 92, cream)
      .side(windows(3, 4))
      .front(
        disc(31, 24, 13, '#fff', `stroke="${gold}" stroke-width="3"`),
        neon('M31 24V16M31 24H37', '#5a3a5c', 2),
        door(19, 24, 32, brick),
      );
    sketch.gable([-62, -98, 97], 74, 68, 26, '#c0565e', true);
    sketch.floor(
      [-128, -22, 5.5],
      240,
      112,
      bar(0, 0, 240, 112, '#c4615a', 56),
      bar(22, 22, 196, 68, '#2f9a7a', 34),
      () =>
        '<g fill="none" stroke="#ffe9dc" stroke-width="1.5" opacity=".8"><rect x="7" y="7" width="226" height="98" rx="49"/>' +
        '<rect x="14" y="14" width="212" height="84" rx="42"/><path d="M56 30h128v52h-128zM120 30v52"/><circle cx="120" cy="56" r="11"/></g>',
    );
    for (const x of [116, 138]) for (const y of [-92, -50, -8]) sketch.put('tree', [x, y, 5], 0.85, ginkgo);
    nameSign(sketch, [-90, 106, 5], '#ff9a6a', 2);
  },
  (sketch, phase) => {
    // the evening run; each of them comes to where the next one was
    const [straight, bend, runners] = [128, 42 * Math.PI, 9];
    const lane = (way: number): [number, number] => {
      if (way < straight) return [-64 + way, -42];
      if (way < straight + bend)
        return [64 + Math.sin((way - straight) / 42) * 42, -Math.cos((way - straight) / 42) * 42];
      const [x, y] = lane(way - straight - bend);
      return [-x, -y];
    };
    const around = Array.from({ length: runners }, (_, index) =>
      lane((((index + phase) % runners) / runners) * 2 * (straight + bend)),
    );
    const inSight = around.filter(([x, y]) => x > 14 || y < -14); // the others run behind the sign
    for (const [x, y] of inSight.sort((a, b) => a[1] - b[1]))
      sketch.put('person', [-8 + x, 34 + y, 6], 0.85, '#ffe08a');
  },
);

export const institute = kind(
  240,
  170,
  pavement,
  sketch => {
    const floors = windows(1, 4, { gap: 0.3, share: 1, cool: true });
    sketch.box([-108, -72, 5], 130, 80, 84, '#cfd6f6').front(floors).side(floors);
    sketch.wall(
      [-88, -30, 162],
      80,
      70,
      neon(
        'M40 35m-34 0a34 12 0 1 0 68 0a34 12 0 1 0-68 0M23 5.5a34 12 60 1 0 34 59a34 12 60 1 0-34-59' +
          'M57 5.5a34 12 120 1 0-34 59a34 12 120 1 0 34-59M40 35h.1',
        '#5ff0e0',
        3,
      ),
    );
    sketch.drum([68, -22, 5], 44, 62, '#b9c3ec').dome([68, -22, 67], 46, '#e6ebff', 46);
    sketch
      .polygon(
        [
          [60, 10, 78],
          [76, 10, 78],
          [72, -20, 114],
          [64, -20, 114],
        ],
        '#26305f',
      )
      .line(
        [
          [68, 0, 92],
          [84, 30, 128],
        ],
        '#ffd98a',
        7,
      );
    scatter(
      sketch,
      'pine',
      0.8,
      [
        [-104, 40],
        [-80, 40],
        [100, 40],
      ],
      leaf,
    );
    nameSign(sketch, [-20, 80, 5], '#8fd8ff', 0);
  },
  (sketch, phase) =>
    // electrons, two on each of the three paths
    sketch.emblem([-48, -30, 127], 40, () =>
      [0, 60, 120]
        .map((tilt, path) =>
          [0, 0.5]
            .map(half => {
              const angle = (phase / 2 + half + path / 6) * 2 * Math.PI;
              const place = `cx="${round(Math.cos(angle) * 34)}" cy="${round(Math.sin(angle) * 12)}"`;
              return `<g transform="rotate(${tilt})"><circle ${place} r="7" fill="#5ff0e0" opacity=".35"/><circle ${place} r="3.6" fill="#fff"/></g>`;
            })
            .join(''),
        )
        .join(''),
    ),
);

export const funfair = kind(
  260,
  190,
  '#4b4a8a',
  sketch => {
    for (const [x, colour] of [
      [-90, coral],
      [-46, gold],
    ] as const) {
      sketch.drum([x, -50, 5], 20, 26, cream).drum([x, -50, 31], 26, 26, colour, 1);
    }
    sketch.line(
      [
        [8, -30, 5],
        [40, -30, 118],
        [72, -30, 5],
      ],
      '#c9d2ff',
      6,
    );
    sketch.drum([-70, 34, 5], 40, 5, rose).drum([-70, 34, 10], 6, 32, gold).drum([-70, 34, 40], 46, 28, teal, 2);
    scatter(
      sketch,
      'person',
      1.2,
      [
        [10, 40],
        [24, 46],
        [60, 30],
        [90, 50],
        [0, 70],
      ],
      coral,
      gold,
      teal,
      rose,
      '#f4f6ff',
    );
    scatter(
      sketch,
      'tree',
      0.9,
      [
        [112, -70],
        [112, 20],
        [112, 70],
      ],
      blossom,
    );
    const circle = (radius: number) =>
      `M${-radius} 0a${radius} ${radius} 0 1 0 ${radius * 2} 0a${radius} ${radius} 0 1 0 ${-radius * 2} 0`;
    sketch.emblem([40, -26, 118], 98, neon(circle(84) + circle(66), '#8f7bff'));
    nameSign(sketch, [10, 90, 5], rose, 0);
  },
  (sketch, turn) => {
    const cabins = spread(0, 330, 12).map((angle, index) => {
      const direction = ((angle + turn * 60) * Math.PI) / 180,
        [x, y] = [Math.cos(direction) * 84, Math.sin(direction) * 84].map(value => round(value));
      return (
        `<path d="M0 0L${x} ${y}" stroke="#aeb6f2" stroke-width="1.6"/><path d="M${x - 9} ${y + 2}q9-10 18 0" fill="#fff1cf"/>` +
        `<path d="M${x - 9} ${y + 2}h18v7q0 6-9 6t-9-6z" fill="${[coral, teal][index % 2]}"/>`
      );
    });
    sketch.emblem([40, -26, 118], 98, () => cabins.join(''), disc(0, 0, 8, gold));
  },
);
