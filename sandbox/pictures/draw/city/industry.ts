import {
  brick,
  coral,
  cream,
  ginkgo,
  gold,
  grass,
  leaf,
  mix,
  night,
  pavement,
  rose,
  steel,
  teal,
  wood,
} from './colours';
import { Solid, pick, spread } from './geometry';
import { bar, carAt, crag, disc, door, fence, nameSign, puffs, scatter, windows } from './parts';
import { Sketch, kind, round, seams } from './sketch';

export const farm = kind(
  380,
  250,
  grass,
  sketch => {
    field(sketch, [-180, -115, 5], 130, 100, ginkgo);
    sketch.drum([-12, -88, 5], 3, 120, '#d5dcf6', 2);
    sketch.drum([150, -85, 5], 22, 78, '#b9c4e6').dome([150, -85, 83], 22, '#dfe6ff', 18);
    barn(sketch, [30, -95, 5], brick);
    field(sketch, [-180, 0, 5], 130, 112, '#3fae7c');
    sketch
      .box([-30, 30, 5], 90, 62, 20, '#7fe3d0')
      .front(windows(8, 1, { left: 3, top: 3, bottom: 2, gap: 0.15, share: 1, cool: true }));
    sketch.gable([-30, 30, 25], 90, 62, 20, '#58bfb4');
    field(sketch, [80, 10, 5], 104, 60, '#e8c04c');
    for (const x of spread(84, 176, 5)) sketch.put('tree', [x, 92, 5], 0.8, pick(sketch.random, [leaf, '#38a08c']));
    fence(sketch, [
      [-186, 121, 5],
      [186, 121, 5],
      [186, -120, 5],
    ]);
    nameSign(sketch, [-60, 118, 5], gold, 12);
  },
  (sketch, turn) =>
    sketch.emblem(
      [-12, -84, 126],
      45,
      () =>
        spread(0, 240, 3)
          .map(
            angle =>
              `<path d="M-2 0Q-5-13 0-44Q4-13 2 0Z" ` +
              `transform="rotate(${round(angle + turn * 120)})" fill="#f2f4ff" stroke="#8f9bd0" stroke-width=".6"/>`,
          )
          .join(''),
      disc(0, 0, 4, '#dfe5ff'),
    ),
);

function field(sketch: Sketch, [x, y, z]: Solid, width: number, depth: number, crop: string): void {
  sketch.tile([x, y, z], width, depth, '#4a3350');
  for (const row of spread(y + 5, y + depth - 14, Math.round(depth / 15))) {
    sketch.box([x + 4, row, z], width - 8, 8, 7, mix(crop, night, 0.12), mix(crop, '#ffffff', 0.12));
  }
}

function barn(sketch: Sketch, [x, y, z]: Solid, colour: string): void {
  sketch
    .box([x, y, z], 92, 76, 48, colour)
    .front(bar(0, 42, 92, 6, cream), door(30, 32, 32, cream))
    .side(windows(3, 1, { top: 14, bottom: 14 }));
  sketch.gable([x - 6, y - 6, z + 48], 104, 88, 36, mix(colour, '#ffffff', 0.15), true);
  sketch.wall([x + 36, y + 82, z + 68], 20, 12, bar(0, 0, 20, 12, sketch.lit ? '#ffe6a8' : '#24407a'));
}

export const orchard = kind(
  300,
  210,
  grass,
  sketch => {
    const trees = (y: number, last: number, count: number) => {
      for (const x of spread(-132, last, count))
        sketch.put('fruitTree', [x, y, 5], 1.05, pick(sketch.random, [leaf, '#33937f', '#3aa287']));
    };
    trees(-88, 0, 4);
    barn(sketch, [40, -96, 5], '#c98a5a');
    trees(-40, 0, 4);
    trees(12, 132, 7);
    trees(60, 132, 7);
    for (const x of [30, 52, 74])
      sketch.box([x, 82, 5], 18, 14, 10, wood, pick(sketch.random, [coral, ginkgo, '#ff9a4a']));
    fence(sketch, [
      [-146, 101, 5],
      [146, 101, 5],
      [146, -100, 5],
    ]);
    nameSign(sketch, [-60, 98, 5], '#ff9a6a', 10);
  },
  (sketch, phase) => {
    // fireflies between the trees
    for (const [index, [x, y, up]] of fireflies.entries()) {
      const around = (phase + index / fireflies.length) * 2 * Math.PI;
      const [cx, cy] = sketch.at([x + Math.cos(around) * 7, y, up + Math.sin(around) * 4]).map(value => round(value));
      const bright = round(0.35 + 0.65 * Math.max(0, Math.sin(around * 2)), 2);
      sketch.add(
        `<g fill="#f4ff9a" opacity="${bright}"><circle cx="${cx}" cy="${cy}" r="5.5" opacity=".3"/><circle cx="${cx}" cy="${cy}" r="2"/></g>`,
      );
    }
  },
);

const fireflies: Solid[] = [
  [-120, -62, 26],
  [-84, -14, 40],
  [-40, -66, 34],
  [-56, 38, 24],
  [-6, 6, 40],
  [30, 40, 26],
  [70, 88, 30],
  [104, 34, 42],
  [126, 84, 24],
  [-110, 86, 30],
];

export const ranch = kind(
  310,
  210,
  '#256a62',
  sketch => {
    for (const x of [-128, -96]) sketch.drum([x, -74, 5], 14, 54, '#cfd8f6').dome([x, -74, 59], 14, '#f2f5ff', 12);
    barn(sketch, [-60, -92, 5], '#4f78b8');
    for (const [x, y] of [
      [70, -80],
      [92, -74],
      [80, -60],
    ])
      sketch.drum([x, y, 5], 11, 12, '#d9a94e', 11, '#f0cd78');
    scatter(
      sketch,
      'cow',
      1.35,
      [
        [110, -30],
        [30, 14],
        [84, 20],
        [-90, 22],
        [-30, 40],
        [126, 58],
        [60, 66],
      ],
      '#3d3357',
    );
    fence(sketch, [
      [-150, 101, 5],
      [150, 101, 5],
      [150, -100, 5],
    ]);
    scatter(
      sketch,
      'tree',
      0.8,
      [
        [-136, 78],
        [-118, 78],
      ],
      leaf,
    );
    nameSign(sketch, [-50, 98, 5], '#8fd8ff', 10);
  },
  (sketch, phase) => puffs(sketch, [-34, -70, 84], phase, 8, '#dfe3ff'),
);

export const mine = kind(
  270,
  200,
  '#454a80',
  sketch => {
    crag(sketch, [-125, -92, 5], 190, 112, 150, '#8d84bb');
    crag(sketch, [-20, -95, 5], 150, 100, 100, '#9a8fc4');
    crag(sketch, [-128, -30, 5], 96, 66, 58, '#7d77b0');
    sketch
      .box([-30, 2, 5], 54, 30, 48, wood)
      .front(
        () =>
          '<path d="M7 48V20Q7 7 27 7T47 20V48Z" fill="#120f2c"/>' +
          '<path d="M9 48V22Q9 10 27 10T45 22V48Z" fill="url(#warm)"/>',
      );
    for (const x of [-12, 2])
      sketch.line(
        [
          [x, 32, 6],
          [x, 98, 6],
        ],
        '#aab4e0',
        2,
      );
    for (const y of [44, 68])
      sketch.box([-16, y, 7], 22, 16, 11, '#5a68a8', gold).roof(disc(6, 6, 5, '#ffe08a'), disc(15, 9, 5, '#ffb63d'));
    for (const [x, y, size] of [
      [82, 62, 17],
      [104, 72, 12],
      [66, 78, 10],
    ]) {
      sketch.polygon(
        [
          [x - size, y, 5],
          [x, y, 5 + size * 2],
          [x + size, y, 5],
        ],
        teal,
      );
      sketch.polygon(
        [
          [x, y, 5 + size * 2],
          [x + size, y, 5],
          [x + 2, y, 5],
        ],
        '#1d9aa0',
      );
    }
    sketch.glow([84, 62, 6], 36, 'cool');
    for (const [x, y] of [
      [62, 30],
      [112, 30],
      [62, 0],
      [112, 0],
    ])
      sketch.line(
        [
          [x, y, 5],
          [87, 15, 122],
        ],
        '#e0a05a',
        4.5,
      );
    for (const up of [40, 75])
      sketch.line(
        [
          [70, 26, up],
          [104, 26, up],
          [104, 6, up],
        ],
        '#e0a05a',
        3,
      );
    sketch.put('lamp', [124, 90, 5]);
    nameSign(sketch, [-80, 94, 5], '#ffb05a', 4);
  },
  (sketch, turn) =>
    sketch.emblem(
      [87, 16, 124],
      21,
      () =>
        `<g transform="rotate(${round(turn * 60)})" fill="none" stroke="#ffd98a">` +
        '<circle r="19" stroke-width="4"/><path d="M-19 0H19M-9.5-16.5L9.5 16.5M9.5-16.5L-9.5 16.5" stroke-width="2.4"/></g>',
      disc(0, 0, 4, '#fff'),
    ),
);

export const steelworks = kind(
  270,
  180,
  pavement,
  sketch => {
    for (const x of [-112, -84]) {
      sketch.drum([x, -60, 5], 11, 150, '#c9c4dc', 8, night);
      for (const up of [110, 130]) sketch.drum([x, -60, up], 9.2, 9, coral, 9);
    }
    sketch.drum([60, -40, 5], 40, 66, '#8a76a6', 30).drum([60, -40, 71], 30, 44, '#9d8bb8', 18);
    sketch.drum([60, -40, 115], 20, 8, '#5b5686', 20, '#ffa04d');
    sketch.glow([60, -40, 125], 44, 'fire').line(
      [
        [60, -40, 108],
        [112, -40, 96],
        [112, -40, 8],
      ],
      '#9aa5d6',
      8,
    );
    workshop(sketch, steel, 'url(#fire)');
    for (const [x, up] of [
      [74, 5],
      [74, 13],
      [96, 5],
    ])
      sketch.box([x, 40, up], 20, 34, 7, '#ffb35c', '#ffd79a');
    carAt(sketch, [-100, 64, 5], 'east', '#e8ecff');
    nameSign(sketch, [-38, 52, 57], '#ff9a5a', 16);
  },
  (sketch, phase) => {
    for (const x of [-112, -84]) puffs(sketch, [x, -60, 158], phase, 15);
  },
);

export const machineFactory = kind(
  270,
  180,
  pavement,
  sketch => {
    sketch.box([-40, -76, 5], 150, 50, 74, '#4fa3a8').front(windows(9, 3)).side(windows(3, 3));
    workshop(sketch, '#3f8f9c', 'none');
    for (const [x, colour] of [
      [66, coral],
      [96, gold],
    ] as const) {
      sketch.drum([x, 30, 5], 9, 8, steel).line(
        [
          [x, 30, 12],
          [x - 8, 30, 44],
          [x + 16, 30, 52],
          [x + 20, 30, 34],
        ],
        colour,
        7,
      );
    }
    nameSign(sketch, [-38, 52, 57], teal, 16);
  },
  (sketch, turn) =>
    sketch.emblem(
      [62, -50, 122],
      42,
      () =>
        `<g transform="rotate(${round(turn * 45)})" fill="${gold}">` +
        spread(0, 135, 4)
          .map(angle => `<rect x="-7" y="-40" width="14" height="80" rx="3" transform="rotate(${angle})"/>`)
          .join('') +
        '<circle r="31"/></g>',
      disc(0, 0, 23, '#c98428'),
      disc(0, 0, 11, '#fff1c4'),
    ),
);

function workshop(sketch: Sketch, colour: string, light: string): void {
  sketch
    .box([-125, -20, 5], 170, 70, 52, colour)
    .side(windows(3, 1, { top: 10, bottom: 24 }))
    .front(windows(9, 1, { top: 8, bottom: 30, share: 0.9 }), door(66, 40, 26, '#39457c'), bar(60, 14, 52, 40, light));
  for (const x of spread(-125, 2.5, 4)) {
    sketch.polygon(
      [
        [x, -20, 80],
        [x + 42, -20, 57],
        [x + 42, 50, 57],
        [x, 50, 80],
      ],
      mix(colour, '#bcd0ff', 0.35),
    );
    sketch.polygon(
      [
        [x, 50, 57],
        [x + 42, 50, 57],
        [x, 50, 80],
      ],
      colour,
    );
  }
}

export const foodFactory = kind(
  250,
  170,
  pavement,
  sketch => {
    for (const [index, colour] of ['#ffd9a0', '#ffc37a', '#ffae62'].entries()) {
      sketch.drum([-98 + index * 36, -52, 5], 17, 96, colour).dome([-98 + index * 36, -52, 101], 17, '#fff0d8', 12);
    }
    sketch.box([0, -75, 5], 112, 60, 62, '#f0c9a4').side(windows(3, 3)).front(windows(6, 3));
    const hall = sketch.box([-112, -22, 5], 190, 62, 50, cream).side(windows(3, 1, { top: 9, bottom: 22 }));
    hall.front(bar(0, 40, 190, 5, coral), windows(9, 1, { top: 9, bottom: 22, share: 0.95 }), door(132, 30, 24, coral));
    sketch.drum([50, -46, 67], 18, 8, '#b63f4d').drum([50, -46, 75], 22, 26, '#e2574f', 44, '#ffe3a6');
    sketch.floor(
      [14, -82, 102],
      72,
      72,
      () =>
        [26, 19, 12]
          .map(radius => `<circle cx="36" cy="36" r="${radius}" fill="none" stroke="#f4b54e" stroke-width="3.5"/>`)
          .join(''),
      disc(24, 26, 8, '#fff8e8'),
      disc(24, 26, 4, '#ffb02e'),
      disc(50, 44, 5, '#4fc08a'),
      disc(42, 54, 4, '#4fc08a'),
    );
    sketch
      .line(
        [
          [60, -46, 103],
          [116, -66, 141],
        ],
        '#9c5b4a',
        4,
      )
      .line(
        [
          [54, -40, 103],
          [112, -54, 139],
        ],
        '#b56f58',
        4,
      );
    for (const x of [-100, -80, -60]) sketch.box([x, 58, 5], 15, 13, 11, '#d9a066');
    carAt(sketch, [90, 46, 5], 'south', '#f4f6ff');
    nameSign(sketch, [-36, 38, 55], coral, 6);
  },
  (sketch, phase) => puffs(sketch, [46, -46, 106], phase, 12, '#fff3e0'),
);

export const port = kind(
  310,
  210,
  '#46548e',
  sketch => {
    const colours = [coral, teal, gold, '#5d8ef0', rose, '#f2f4ff'];
    const container = (x: number, y: number, z: number) =>
      sketch.box([x, y, z], 36, 17, 15, pick(sketch.random, colours)).front(seams(5, 0, night));
    for (const [y, most] of [
      [-95, 3],
      [-70, 2],
    ]) {
      for (const x of spread(-145, 45, 6))
        for (let level = 0; level <= sketch.random() * most; level++) container(x, y, 5 + level * 15);
    }
    sketch.tile([-155, 30, 5], 310, 75, '#1b6f9f').tile([-155, 30, 5], 310, 8, '#0d3765');
    for (const [x, y] of [
      [-140, 98],
      [-40, 101],
      [70, 99],
      [120, 52],
    ])
      sketch.line(
        [
          [x, y, 6],
          [x + 30, y, 6],
        ],
        '#8fe6f0',
        1.8,
        'opacity=".7"',
      );
    nameSign(sketch, [-70, -36, 5], teal, 34);
    const leg = (x: number, y: number) =>
      sketch.line(
        [
          [x, y, 5],
          [x, y, 112],
        ],
        '#ff8a4a',
        7,
      );
    leg(60, -30);
    leg(112, -30);
    sketch.polygon(
      [
        [-122, 54, 24],
        [100, 54, 24],
        [122, 68, 24],
        [94, 84, 24],
        [-122, 84, 24],
      ],
      '#8d9ad0',
    );
    sketch
      .polygon(
        [
          [-116, 84, 6],
          [86, 84, 6],
          [94, 84, 24],
          [-122, 84, 24],
        ],
        '#d8505c',
      )
      .polygon(
        [
          [86, 84, 6],
          [122, 68, 24],
          [94, 84, 24],
        ],
        '#8a2f4c',
      );
    sketch.box([-116, 57, 24], 24, 24, 36, '#f2f0ff').front(windows(3, 2, { left: 3, top: 5, share: 1 }));
    for (const x of spread(-84, 36, 4))
      for (const level of [0, 1]) if (level < sketch.random() * 2.4) container(x, 61, 24 + level * 15);
    leg(60, 24);
    leg(112, 24);
    for (const y of [-34, 20]) sketch.box([56, y, 104], 60, 9, 10, '#ff9a56');
    sketch
      .line(
        [
          [60, 24, 58],
          [112, 24, 58],
        ],
        '#ff8a4a',
        5,
      )
      .box([78, -70, 114], 15, 172, 9, '#ffb06a')
      .front(bar(0, 0, 15, 9, '#ffe0b0'));
    sketch
      .line(
        [
          [86, -62, 123],
          [86, 0, 162],
          [86, 96, 123],
        ],
        '#ffd0a0',
        2.4,
      )
      .line(
        [
          [86, 0, 162],
          [86, 0, 123],
        ],
        '#ff9a56',
        5,
      );
  },
  (sketch, phase) => {
    // a container comes from the quay, goes down to the ship, and the hook returns
    const out = 0.5 - Math.cos(phase * 2 * Math.PI) / 2,
      low = 58 - Math.max(0, out - 0.6) * 40;
    const y = 30 + out * 44;
    sketch
      .spans([60, 20, 20], [112, 90, 116])
      .line(
        [
          [86, y, 114],
          [86, y, low + 14],
        ],
        '#dfe6ff',
        1.6,
      )
      .box([79, y - 5, 112], 14, 10, 5, '#dfe6ff');
    sketch.box([68, y - 8, low], 36, 17, 15, coral).front(seams(5, 0, night));
  },
);
