import { gold, grass, ground, mix } from './colours';
import { definitions } from './definitions';
import { Point, Random, between, crossing, distance, mapSize, pick, spread, streetOf } from './geometry';
import {
  Land,
  Stretch,
  beside,
  coast,
  eastStretches,
  isFree,
  landAt,
  onStreet,
  parks,
  ponds,
  riverBank,
  riverWidth,
  southStretches,
  streetWidth,
  stretches,
} from './land';
import { crag, windows } from './parts';
import { Sketch, round } from './sketch';
import { Town } from './towns';

const asphalt = '#2a3570';
const shallows = '#1b6f9f';
const deep = '#0e4a80';
const quay = '#7f8cc8';

const text = (points: Point[]) => points.map(point => point.map(value => round(value)).join(' ')).join('L');
const shape = (points: Point[], fill: string) => `<path d="M${text(points)}Z" fill="${fill}"/>`;
const block = (west: number, north: number, east: number, south: number, fill: string) =>
  shape([crossing(west, north), crossing(east, north), crossing(east, south), crossing(west, south)], fill);

export function background(town: Town): string {
  const sketch = new Sketch({ seed: town.seed }),
    walks = new Sketch(),
    { random } = sketch,
    lamps = lampPlaces();
  for (const stretch of eastStretches) for (const other of southStretches) crossWalks(walks, stretch, other);
  standingThings(sketch, lamps, town)
    .sort((a, b) => a.south - b.south)
    .forEach(({ draw }) => draw());
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${mapSize[0]}" height="${mapSize[1]}" viewBox="0 0 ${mapSize.join(' ')}">${definitions}${evening(town)}
<rect width="100%" height="100%" fill="${ground}"/>${paving()}${block(-2000, -400, 3600, 800, '#1c4a5c')}${fields(random, town.crops)}${greens(town)}
${parks.map(([west, north, east, south]) => block(west, north, east, south, grass)).join('')}${waters(random)}${streets()}${walks}
<g opacity=".8">${lamps.map(([x, y]) => `<use href="#pool" x="${round(x)}" y="${round(y)}"/>`).join('')}</g>${sketch}
<rect width="100%" height="100%" fill="url(#evening)" style="mix-blend-mode:overlay"/></svg>`;
}

function paving(): string {
  const lines = [
    ...spread(-1900, 4200, 130).map(column => [crossing(column, 800), crossing(column, 3800)]),
    ...spread(800, 3800, 66).map(row => [crossing(-1900, row), crossing(3230, row)]),
  ];
  return `<path d="${lines.map(line => `M${text(line)}`).join('')}" stroke="#8fa2f0" opacity=".1" stroke-width="1.5"/>`;
}

const evening = ({ light: [near, middle, far] }: Town) =>
  `<linearGradient id="evening" x1="0" y1="0" x2=".62" y2=".72"><stop offset="0" stop-color="${near}" stop-opacity=".7"/>` +
  `<stop offset=".45" stop-color="${middle}" stop-opacity=".3"/><stop offset="1" stop-color="${far}" stop-opacity="0"/></linearGradient>`;

/** Woods and tea gardens that take the place of town. */
function greens({ woods, gardens }: Town): string {
  const hedges = gardens.map(([west, north, east, south]) => {
    const rows = spread(north + 30, south - 30, Math.round((south - north) / 26));
    const lines = rows.map(row => {
      const bends = spread(west + 24, east - 24, Math.round((east - west) / 60));
      return `M${text(bends.map(column => crossing(column, row + Math.sin(column / 90) * 9)))}`;
    });
    return `<path d="${lines.join('')}" stroke="#1c5a54" stroke-width="13" stroke-linecap="round" fill="none"/>
<path d="${lines.join('')}" stroke="#3fa37c" stroke-width="8" stroke-linecap="round" fill="none" transform="translate(0 -4)"/>`;
  });
  const patch = (colour: string) => (area: number[]) => {
    const [west, north, east, south] = area;
    return block(west, north, east, south, colour);
  };
  return woods.map(patch('#1c4a5c')).join('') + gardens.map(patch('#23655c')).join('') + hedges.join('');
}

function fields(random: Random, colours: string[]): string {
  const crops = colours.map(crop => mix(crop, '#1d3f66', 0.24));
  return spread(330, 3130, 15)
    .flatMap(west =>
      spread(-370, 740, 9).map(north => {
        const [east, south] = [west + 190, Math.min(north + 130, 790)];
        const crop = crops[Math.floor(Math.sin(west / 230 + 2) * Math.cos(north / 180) * 2.6 + 2.6 + random() * 1.8)];
        const furrows = spread(north + 12, south - 12, 8)
          .map(row => `M${text([crossing(west + 8, row), crossing(east - 8, row)])}`)
          .join('');
        return east > coast(north)
          ? ''
          : block(west, north, east, south, crop) +
              `<path d="${furrows}" stroke="${mix(crop, '#ffffff', 0.12)}" stroke-width="5"/>`;
      }),
    )
    .join('');
}

function waters(random: Random): string {
  const columns = spread(-2000, 3300, 140),
    rows = spread(-400, 3800, 120),
    circle = spread(0, Math.PI * 2 - 0.13, 48);
  const sea = (shift: number, beach = 0) => [
    ...rows.map(row => crossing(coast(row) + shift - (row < 1060 ? beach : 0), row)),
    crossing(4400, 3800),
    crossing(4400, -400),
  ];
  const river = (shift: number) => [
    ...columns.map(column => crossing(column, riverBank(column) + shift)),
    ...columns.map(column => crossing(column, riverBank(column) + riverWidth - shift)).reverse(),
  ];
  const pond = ([column, row, width, height]: number[], size: number) =>
    circle.map(angle => {
      const reach = size + Math.sin(angle * 3 + column) * 0.1 + Math.sin(angle * 2 + row) * 0.12;
      return crossing(column + Math.cos(angle) * width * reach, row + Math.sin(angle) * height * reach);
    });
  const waves = Array.from({ length: 1100 }, (_, index): Point =>
    index % 3 ? [3240 + random() * 1000, random() * 4000 - 400] : [random() * 5000 - 1800, 2400 + random() * 190],
  )
    .filter(spot => landAt(spot) === 'water')
    .map(spot => `M${text([crossing(...spot)])}l${round(14 + random() * 26)} ${round(4 + random() * 5)}`);
  const lights = [
    ...spread(-1400, 3000, 64).map(column => crossing(column, riverBank(column) + 12)),
    ...spread(1100, 3300, 40).map(row => crossing(coast(row) + 34, row)),
  ];
  const leaves = ponds
    .flatMap(place => pond(place, 0.78))
    .filter(() => random() < 0.6)
    .map(([x, y]) => `M${round(x + random() * 20)} ${round(y + random() * 16)}h.1`);
  return (
    [
      shape(sea(-10, 46), '#b39a8e'),
      shape(river(-9), quay),
      ...ponds.flatMap(place => [shape(pond(place, 1.3), '#4a6a8e'), shape(pond(place, 1.1), quay)]),
      ...[sea(0), river(0), ...ponds.map(place => pond(place, 1))].map(points => shape(points, shallows)),
      ...[sea(60), river(24), ...ponds.map(place => pond(place, 0.8))].map(points => shape(points, deep)),
      shape(sea(260), '#0b3c70'),
    ].join('') +
    `<g stroke-linecap="round"><path d="${waves.join('')}" stroke="#63cfe6" stroke-width="2" opacity=".4"/>` +
    `<path d="${leaves.join('')}" stroke="#2f9a80" stroke-width="11"/>` +
    `<path d="${leaves.filter((_, index) => index % 3 < 1).join('')}" stroke="#f59ac0" stroke-width="5"/></g>` +
    `<g opacity=".7">${lights.map(([x, y]) => `<use href="#shine" x="${round(x)}" y="${round(y + 20)}"/>`).join('')}</g>`
  );
}

function streets(): string {
  const layer = (width: number, colour: string) =>
    stretches
      .map(([from, to, across]) => {
        const more = (width * 0.4) / distance(from, to),
          [start, end] = [between(from, to, -more), between(from, to, 1 + more)];
        const side = (half: number) => [beside(start, across, half), beside(end, across, half)];
        return shape([...side(width / 2), ...side(-width / 2).reverse()], colour);
      })
      .join('');
  const lanes = stretches.flatMap(([from, to, across]) =>
    [-9, 9].map(shift => `M${text([beside(from, across, shift), beside(to, across, shift)])}`),
  );
  return (
    layer(streetWidth + 30, '#3a4988') +
    layer(streetWidth + 5, '#8a98d6') +
    layer(streetWidth, asphalt) +
    `<path d="${lanes.join('')}" stroke="#9aa8e6" stroke-width="1.5" stroke-dasharray="13 17" opacity=".55" fill="none"/>`
  );
}

function crossWalks(sketch: Sketch, [a, b]: Stretch, [c, d]: Stretch): void {
  const [ab, cd] = [
      [b[0] - a[0], b[1] - a[1]],
      [d[0] - c[0], d[1] - c[1]],
    ],
    turn = ab[0] * cd[1] - ab[1] * cd[0];
  const [share, other] = [cd, ab].map(way => ((c[0] - a[0]) * way[1] - (c[1] - a[1]) * way[0]) / turn);
  if (Math.min(share, other) < -0.03 || Math.max(share, other) > 1.03) return;
  const place = between(a, b, share),
    half = streetWidth / 2;
  const arms = [
    [1, 0],
    [-1, 0],
    [0, 1],
    [0, -1],
  ].filter(([x, y]) => onStreet(beside(beside(place, 'east', x * 75), 'south', y * 75), 9));
  if (arms.length < 3) return;
  sketch.moveTo(place).tile([-half, -half, 0], streetWidth, streetWidth, asphalt);
  for (const [x, y] of arms) {
    const bars = spread(4, streetWidth - 9, 6)
      .map(start => (x ? `M0 ${round(start)}h13v5h-13z` : `M${round(start)} 0v13h5v-13z`))
      .join('');
    const start = (side: number) => (side ? side * (half + 11) - 6 : -half);
    sketch.floor([start(x), start(y), 0], 0, 0, () => `<path d="${bars}" fill="#dbe3ff" opacity=".75"/>`);
  }
}

function lampPlaces(): Point[] {
  return stretches.flatMap(stretch => {
    const [from, to, across] = stretch,
      count = Math.floor(distance(from, to) / 118),
      others = stretches.filter(other => other !== stretch);
    return spread(0.5 / count, 1 - 0.5 / count, count)
      .map(share => beside(between(from, to, share), across, across === 'south' ? -36 : 36))
      .filter(place => !onStreet(place, streetWidth / 2 + 5, others));
  });
}

/** Like `landAt`, with what this town has made of its blocks. */
function landOf({ woods, gardens }: Town, [column, row]: Point): Land {
  const land = landAt([column, row]);
  const within = ([west, north, east, south]: number[]) => column > west && column < east && row > north && row < south;
  if (land !== 'town') return land;
  return woods.some(within) ? 'wood' : gardens.some(within) ? 'fields' : land;
}

/** Everything that rises from the ground, to be drawn from north to south. */
function standingThings(sketch: Sketch, lamps: Point[], town: Town): { south: number; draw: () => void }[] {
  const { random } = sketch,
    things: { south: number; draw: () => void }[] = [];
  const add = (place: Point, draw: (place: Point) => void) => things.push({ south: place[1], draw: () => draw(place) });
  const plant = (name: string, colours: string[]) => (place: Point) => {
    if (landAt(streetOf(place)) === 'water' || !isFree(place, 9) || !isFree([place[0], place[1] - 34], 4)) return;
    sketch.moveTo(place).put(name, [0, 0, 0], 0.8 + random() * 0.4, pick(random, colours));
  };
  for (const row of spread(-350, 3790, 91)) {
    for (const column of spread(-1900, 4250, 94)) {
      const place = crossing(column, row),
        loose = crossing(column + random() * 50, row + random() * 36),
        land = landOf(town, [column, row]);
      if (place[0] < -90 || place[0] > 4060 || place[1] < -20 || place[1] > 3150) continue;
      if (town.wall && Math.abs(row - riverBank(column) + 40) < 60) continue;
      const tall =
        Math.sin(column / 310 + 1) * Math.cos(row / 230) + Math.sin(column / 130 + row / 170) * 0.5 > town.low;
      const floors = tall ? 6 + Math.floor(random() * 5) : 2 + Math.floor(random() * 2);
      if (land === 'wood') add(loose, plant('pine', town.pines));
      else if (land === 'town' && (tall ? Math.round((row + 350) / 46) % 2 : random() < 0.86)) {
        add(place, () => house(sketch, place, floors, town) || plant('tree', town.trees)(loose));
      } else if (land === 'town' || random() < (land === 'park' ? 0.85 : 0.07)) add(loose, plant('tree', town.trees));
    }
  }
  if (town.wall) townWall(town.wall, add, sketch);
  for (const lamp of lamps) add(lamp, place => sketch.moveTo(place).put('lamp', [0, 0, 0], 0.9));
  for (const [index, [column, row]] of ponds.entries())
    add(crossing(column, row), place => {
      island(sketch, place);
      if (index) pavilion(sketch); // on the first one stands the city's landmark
    });
  for (const [column, row, length] of [
    [3420, 900, 60],
    [3600, 1500, 90],
    [3380, 1900, 50],
    [3560, 2500, 70],
    [600, 2490, 40],
    [2500, 2480, 44],
  ]) {
    add(crossing(column, row), place => boat(sketch, place, length));
  }
  for (const [column, row, size] of [
    [-1250, 640, 1.5],
    [-900, 560, 1.1],
    [-1000, 130, 1.3],
    [-600, 60, 1.6],
    [-250, 180, 1.2],
    [-700, 640, 0.9],
  ]) {
    add(crossing(column, row), place =>
      crag(sketch.moveTo(place), [-120 * size, -90 * size, 0], 230 * size, 130 * size, 130 * size, '#5d63a6'),
    );
  }
  return things;
}

type Add = (place: Point, draw: (place: Point) => void) => void;

/** Follows the river, open where a street comes through. */
function townWall(colour: string, add: Add, sketch: Sketch): void {
  const [length, height] = [38, 22];
  for (const [index, column] of spread(-1900, 3150, 134).entries()) {
    const place = crossing(column, riverBank(column) - 18);
    if (!isFree(place, 14) || !isFree([place[0], place[1] - height], 6)) continue;
    add(place, () => {
      const tower = index % 9 === 4;
      const [deep, high] = tower ? [24, height + 12] : [14, height];
      sketch
        .moveTo(place)
        .box([-length / 2, -deep / 2, 0], length + 2, deep, high, colour, mix(colour, '#ffd9a0', 0.25))
        .front(
          () => `<path d="M0 ${high * 0.35}H${length}M0 ${high * 0.7}H${length}" stroke="${ground}" opacity=".35"/>`,
        );
      for (const x of spread(-length / 2, length / 2 - 8, 4))
        sketch.box([x, deep / 2 - 4, high], 6, 4, 6, mix(colour, '#ffffff', 0.12));
      if (tower) sketch.sweepingRoof([-24, -20, high + 8], 48, 40, 22, '#7a4450', gold).put('lantern', [0, 18, high]);
    });
  }
}

/** Builds only where the whole house, up to its roof, hides neither a street nor a building. */
function house(sketch: Sketch, place: Point, floors: number, town: Town): boolean {
  const { random } = sketch.moveTo(place),
    [width, depth, height] = [floors > 5 ? 48 : 54 + random() * 8, 42, floors * 16 + 5];
  const corners = [
    [0, 0],
    [width, 0],
    [width, depth],
    [0, depth],
  ].map(([east, south]) => sketch.at([east, south, 0]));
  if (
    !corners.every(
      ([x, y]) =>
        landOf(town, streetOf([x, y])) === 'town' && spread(0, height, 5).every(up => isFree([x, y - up], 14)),
    )
  )
    return false;
  const [wall, roofs] = pick(
    () => Math.sin(place[0] / 420) * Math.cos(place[1] / 350) * 0.45 + 0.45 + random() * 0.1,
    town.districts,
  );
  const colour = mix(wall, '#5a78e0', random() * 0.2);
  const rooms = (columns: number, share: number) =>
    windows(columns, floors, { left: 4, top: 5, bottom: 3, gap: 0.44, share });
  sketch
    .box([0, 0, 0], width, depth, height, colour, mix(colour, '#8ea4f0', 0.22))
    .front(rooms(4, 0.5))
    .side(rooms(3, 0.3));
  if (floors < 5) sketch.gable([-3, -3, height], width + 6, depth + 6, 15, pick(random, roofs));
  else sketch.box([10, 10, height], 16, 14, 8, '#4c5eb4');
  return true;
}

function island(sketch: Sketch, place: Point): void {
  sketch
    .moveTo(place)
    .line(
      [
        [0, 30, 3],
        [0, 150, 3],
      ],
      '#98a4de',
      12,
    )
    .line(
      [
        [0, 30, 5],
        [0, 150, 5],
      ],
      '#c9b8c8',
      7,
    );
  sketch.drum([0, 0, 0], 42, 5, '#6b78b8').glow([0, 0, 6], 70);
}

function pavilion(sketch: Sketch): void {
  for (const [x, y] of [
    [-20, -18],
    [20, -18],
    [-20, 18],
    [20, 18],
  ])
    sketch.line(
      [
        [x, y, 5],
        [x, y, 36],
      ],
      '#d8604f',
      4,
    );
  sketch.sweepingRoof([-30, -28, 34], 60, 56, 34, '#2a7590', gold);
}

function boat(sketch: Sketch, place: Point, length: number): void {
  const half = length / 2;
  sketch
    .moveTo(place)
    .glow([0, 0, 0], length * 0.8)
    .polygon(
      [
        [-half, -8, 9],
        [half, -8, 9],
        [half + 14, 0, 11],
        [half, 9, 9],
        [-half, 9, 9],
      ],
      '#c9d2ff',
    )
    .polygon(
      [
        [-half + 4, 9, 0],
        [half - 4, 9, 0],
        [half + 14, 0, 11],
        [half, 9, 9],
        [-half, 9, 9],
      ],
      '#b8505c',
    );
  sketch
    .box([8 - half, -5, 9], half, 10, 12, '#f2ecff')
    .front(windows(Math.round(length / 14), 1, { left: 2, top: 3, bottom: 3, share: 1 }));
}
