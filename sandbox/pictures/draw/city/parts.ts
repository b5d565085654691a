import { coolLight, gold, inShade, lamplight, mix, night, wood } from './colours';
import { Solid, pick, spread } from './geometry';
import { Paint, Sketch, round, seams } from './sketch';

interface WindowOptions {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  gap?: number;
  share?: number;
  cool?: boolean;
}

export function windows(columns: number, rows: number, options: WindowOptions = {}): Paint {
  const { left = 8, right = left, top = 9, bottom = 6, gap = 0.36, share = 0.72, cool = false } = options;
  return ({ width, height, lit, random }) => {
    const [stepX, stepY] = [(width - left - right) / columns, (height - top - bottom) / rows];
    const panes: Record<string, string> = {};
    for (let row = 0; row < rows; row++) {
      for (let column = 0; column < columns; column++) {
        const light =
          lit && random() < share ? pick(random, cool ? coolLight : lamplight) : pick(random, ['#24407a', '#1d3366']);
        const [w, h] = [round(stepX * (1 - gap)), round(stepY * (1 - gap))];
        panes[light] =
          (panes[light] ?? '') +
          `M${round(left + stepX * (column + gap / 2))} ${round(top + stepY * (row + gap / 2))}h${w}v${h}h${-w}z`;
      }
    }
    return Object.entries(panes)
      .map(([light, path]) => `<path d="${path}" fill="${light}"/>`)
      .join('');
  };
}

export const bar =
  (x: number, y: number, width: number, height: number, colour: string, radius = 0): Paint =>
  () =>
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${colour}"/>`;

export const disc =
  (x: number, y: number, radius: number, colour: string, more = ''): Paint =>
  () =>
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}" ${more}/>`;

/** A shining tube along the given path, dark when the lights are off. */
export const neon =
  (path: string, colour: string, width = 3): Paint =>
  ({ lit }) => {
    const stroke = (paint: string, size: number, opacity: number) =>
      `<path d="${path}" fill="none" stroke="${paint}" ` +
      `stroke-width="${size}" opacity="${opacity}" stroke-linecap="round" stroke-linejoin="round"/>`;
    return lit
      ? stroke(colour, width * 3.2, 0.22) + stroke(colour, width, 1) + stroke('#ffffff', width * 0.35, 0.8)
      : stroke(mix(colour, night, 0.55), width, 1);
  };

export const door =
  (x: number, width: number, height: number, frame = wood): Paint =>
  face => {
    const wing = (left: number) => `M${left} ${face.height}v${-height}h${width / 2 - 1}v${height}z`;
    return (
      `<path d="M${x - 3} ${face.height}v${-height - 3}h${width + 6}v${height + 3}z" fill="${frame}"/>` +
      `<path d="${wing(x)}${wing(x + width / 2 + 1)}" fill="${face.lit ? '#ffe9b5' : '#24407a'}"/>`
    );
  };

const letters = (text: string) => [...text].reduce((sum, letter) => sum + (letter > '\u2000' ? 1 : 0.64), 0);
const escape = (text: string) => text.replace(/[&<>]/g, sign => `&#${sign.charCodeAt(0)};`);

/** The name of the building on a lit board; the middle of its lower edge is given. */
export function nameSign(sketch: Sketch, [x, y, z]: Solid, colour = gold, posts = 8, size = 30): void {
  if (!sketch.sign) return;
  const [width, height] = [letters(sketch.sign) * size + 24, size + 14];
  const [left, right, low, up] = [x - width / 2, x + width / 2, z + posts, z + posts + height];
  for (const post of [left + 16, right - 16])
    sketch.line(
      [
        [post, y, z],
        [post, y, low],
      ],
      '#7f8cc4',
      4,
    );
  sketch.polygon(
    [
      [right, y, low],
      [right, y - 8, low],
      [right, y - 8, up],
      [left, y - 8, up],
      [left, y, up],
    ],
    inShade(colour),
  );
  sketch.wall(
    [left, y, up],
    width,
    height,
    bar(0, 0, width, height, '#101a48', 5),
    neon(`M4 4H${width - 4}V${height - 4}H4Z`, colour, 2.6),
    () =>
      `<text x="${width / 2}" y="${height / 2 + size * 0.36}" text-anchor="middle" fill="${sketch.lit ? '#fff6dc' : '#98a2cc'}" ` +
      `font-family="Noto Sans CJK SC,PingFang SC,Microsoft YaHei,sans-serif" font-size="${size}" font-weight="700">${escape(sketch.sign)}</text>`,
  );
}

/** Stands a thing from the shared definitions on each spot of the lot, the colours taking turns. */
export function scatter(
  sketch: Sketch,
  name: string,
  scale: number,
  spots: [east: number, south: number][],
  ...colours: string[]
): void {
  for (const [index, [x, y]] of spots.entries()) sketch.put(name, [x, y, 5], scale, colours[index % colours.length]);
}

/** The ground a building stands on, lit from its doors, with a kerb so that nothing floats. */
export function lot(sketch: Sketch, width: number, depth: number, colour: string): void {
  const [x, y] = [-width / 2, -depth / 2];
  sketch.tile([x, y, 0], width, depth, inShade(colour)).tile([x, y, 5], width, depth, colour);
  sketch.floor([x, y, 5], width, depth, seams(20, 20), ({ lit }) =>
    lit
      ? `<svg width="${width}" height="${depth}">` +
        `<ellipse cx="${width / 2}" cy="${depth * 0.8}" rx="${width * 0.46}" ry="${depth * 0.4}" fill="url(#warm)"/></svg>`
      : '',
  );
  sketch.line(
    [
      [x, -y, 5],
      [-x, -y, 5],
      [-x, y, 5],
    ],
    mix(colour, '#ffffff', 0.4),
    1.6,
  );
}

export function awning(
  sketch: Sketch,
  [x, y, z]: Solid,
  width: number,
  reach: number,
  colour: string,
  other = '#fff4e2',
): void {
  const drop = reach * 0.55,
    length = Math.hypot(reach, drop),
    count = Math.round(width / 13),
    stripe = width / count;
  const stripes: Paint = () =>
    spread(0, width - stripe, count)
      .map(
        (left, index) =>
          `<path d="M${round(left)} 0h${round(stripe)}` +
          `v${round(length)}a${round(stripe / 2)} 5 0 0 1 ${round(-stripe)} 0z" fill="${index % 2 ? other : colour}"/>`,
      )
      .join('');
  sketch.polygon(
    [
      [x + width, y, z],
      [x + width, y + reach, z - drop],
      [x + width, y, z - drop],
    ],
    inShade(colour),
  );
  sketch.plane([x, y, z], [1, 0, 0], [0, reach / length, -drop / length], width, length, [stripes]);
}

export function fence(sketch: Sketch, corners: Solid[], colour = '#b99a86'): void {
  corners.slice(1).forEach((end, index) => {
    const start = corners[index],
      posts = Math.max(2, Math.round(Math.hypot(end[0] - start[0], end[1] - start[1]) / 18));
    for (const share of spread(0, 1, posts)) {
      const [x, y, z] = start.map((value, axis) => value + (end[axis] - value) * share);
      sketch.line(
        [
          [x, y, z],
          [x, y, z + 11],
        ],
        colour,
        2.4,
      );
    }
    for (const up of [5, 9])
      sketch.line(
        [start, end].map(([x, y, z]): Solid => [x, y, z + up]),
        colour,
        1.6,
      );
  });
}

/** A small car whose lights are on the end that the viewer sees. */
export function carAt(
  sketch: Sketch,
  [x, y, z]: Solid,
  street: 'east' | 'south',
  colour: string,
  lights = '#fff3c4',
): void {
  const turn = <T>(along: T, across: T): [T, T] => (street === 'east' ? [along, across] : [across, along]);
  const [length, width] = turn(23, 11),
    [cabinLength, cabinWidth] = turn(12, 8),
    [left, back] = turn(5, 1.5);
  sketch.tile([x, y, z], length + 3, width + 2, night, 'opacity=".45"');
  const body = sketch.box([x, y, z + 2], length, width, 5.5, colour, mix(colour, '#ffffff', 0.2));
  body[street === 'east' ? 'side' : 'front'](bar(0.8, 1, 2.8, 2.4, lights), bar(7.4, 1, 2.8, 2.4, lights));
  sketch.box([x + left, y + back, z + 7.5], cabinLength, cabinWidth, 4, '#20306c', mix(colour, '#ffffff', 0.5));
}

/** A faceted rock with a snowy top. */
export function crag(
  sketch: Sketch,
  [x, y, z]: Solid,
  width: number,
  depth: number,
  height: number,
  colour: string,
): void {
  const [right, front, foot]: [number, number, Solid] = [x + width, y + depth, [x + width * 0.5, y + depth, z]];
  const peak: Solid = [x + width * 0.45, y + depth * 0.45, z + height];
  const ledge: Solid = [x + width * 0.7, y + depth * 0.7, z + height * 0.55];
  const shoulder: Solid = [x + width * 0.2, y + depth * 0.75, z + height * 0.5];
  const towards = (end: Solid): Solid => peak.map((value, axis) => value + (end[axis] - value) * 0.36) as Solid;
  sketch
    .polygon([[x, front, z], shoulder, foot], mix(colour, night, 0.2))
    .polygon([[x, y, z], [x, front, z], shoulder, peak], colour)
    .polygon([shoulder, peak, ledge, foot], mix(colour, '#ffc9a0', 0.3))
    .polygon([foot, ledge, [right, front, z]], mix(colour, night, 0.3))
    .polygon([peak, ledge, [right, front, z], [right, y, z]], inShade(colour))
    .polygon(
      [peak, towards(shoulder), towards(foot), towards(ledge), towards([right, y, z])],
      '#f1ecff',
      'opacity=".85"',
    );
}

export function puffs(sketch: Sketch, [x, y, z]: Solid, phase: number, size: number, colour = '#c9cdf0'): void {
  sketch.at([x, y, z + size * 5.4]);
  for (let index = 0; index < 5; index++) {
    const age = (index + phase) / 5,
      [cx, cy] = sketch.at([x + age * size * 2.2, y, z + age * size * 4.4]);
    sketch.add(
      `<circle cx="${round(cx)}" cy="${round(cy)}" r="${round(size * (0.35 + age * 0.8))}" fill="${colour}" ` +
        `opacity="${round(0.62 * (1 - age) * Math.min(1, age * 6), 2)}"/>`,
    );
  }
}
