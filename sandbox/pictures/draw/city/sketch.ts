import { inShade, mix, night, onTop } from './colours';
import { Point, Random, Solid, View, mapCentre, randomFrom, spread, viewAt } from './geometry';
import { definitions } from './definitions';

export interface Kind {
  /** Without a colour nothing is drawn of it: the building stands on what the land has there. */
  lot: [width: number, depth: number, colour: string];
  draw: (sketch: Sketch) => void;
  move?: Move;
}
/** Draws the part that moves; `phase` runs from 0 to 1 and then starts again without a jump. */
export type Move = (sketch: Sketch, phase: number) => void;

/** A kind of building that stands on ground of the given size and colour, whose middle is [0, 0]. */
export const kind = (width: number, depth: number, colour: string, draw: Kind['draw'], move?: Move): Kind => ({
  lot: [width, depth, colour],
  draw,
  move,
});

interface Face {
  width: number;
  height: number;
  lit: boolean;
  random: Random;
}
export type Paint = (face: Face) => string;
export interface SketchOptions {
  place?: Point;
  seed?: number;
  lit?: boolean;
  sign?: string;
}

/**
 * A drawing in the map's own slant. East runs to the lower right, south to the lower left, up is up.
 * Draw from back to front: what is drawn later covers what was drawn before.
 */
export class Sketch {
  readonly lit: boolean;
  readonly sign: string;
  readonly random: Random;
  private view!: View;
  private origin: Point = [0, 0];
  private parts: string[] = [];
  private low: Point = [Infinity, Infinity];
  private high: Point = [-Infinity, -Infinity];

  constructor({ place = mapCentre, seed = 1, lit = true, sign = '' }: SketchOptions = {}) {
    this.lit = lit;
    this.sign = sign;
    this.random = randomFrom(seed);
    this.view = viewAt(place);
  }

  moveTo(place: Point): this {
    this.view = viewAt(place);
    this.origin = place;
    return this;
  }

  at([east, south, up]: Solid): Point {
    const point = this.origin.map(
      (start, axis) => start + east * this.view.east[axis] + south * this.view.south[axis],
    ) as Point;
    point[1] -= up;
    this.low = [Math.min(this.low[0], point[0]), Math.min(this.low[1], point[1])];
    this.high = [Math.max(this.high[0], point[0]), Math.max(this.high[1], point[1])];
    return point;
  }

  /** Makes room for what lies between two corners, where the drawing itself doesn't tell its size. */
  spans(...corners: [Solid, Solid]): this {
    for (const [east, south] of corners) for (const [, , up] of corners) this.at([east, south, up]);
    return this;
  }

  add(svg: string): this {
    this.parts.push(svg);
    return this;
  }

  polygon(corners: Solid[], fill: string, more = ''): this {
    return this.add(`<path d="M${corners.map(corner => this.text(corner)).join('L')}Z" fill="${fill}" ${more}/>`);
  }

  line(corners: Solid[], colour: string, width: number, more = ''): this {
    return this.add(
      `<path d="M${corners.map(corner => this.text(corner)).join('L')}" fill="none" stroke="${colour}" ` +
        `stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`,
    );
  }

  /** Paints a flat rectangle that starts at its upper left corner and runs along the two given directions. */
  plane(start: Solid, right: Solid, down: Solid, width: number, height: number, paints: Paint[]): this {
    const [x, y] = this.at(start);
    const slant = [right, down].flatMap(([east, south, up]) =>
      [0, 1].map(axis => round(east * this.view.east[axis] + south * this.view.south[axis] - (axis ? up : 0), 4)),
    );
    const face = { width, height, lit: this.lit, random: this.random };
    return this.add(
      `<g transform="matrix(${slant} ${round(x)} ${round(y)})">${paints.map(paint => paint(face)).join('')}</g>`,
    );
  }

  wall(start: Solid, width: number, height: number, ...paints: Paint[]): this {
    return this.plane(start, [1, 0, 0], [0, 0, -1], width, height, paints);
  }

  floor(start: Solid, width: number, depth: number, ...paints: Paint[]): this {
    return this.plane(start, [1, 0, 0], [0, 1, 0], width, depth, paints);
  }

  /** Paints upright around a middle point, for signs and wheels. */
  emblem([x, y, z]: Solid, radius: number, ...paints: Paint[]): this {
    for (const side of [-radius, radius]) for (const up of [-radius, radius]) this.at([x + side, y, z + up]);
    return this.wall([x, y, z], 0, 0, ...paints);
  }

  tile([x, y, z]: Solid, width: number, depth: number, colour: string, more = ''): this {
    return this.polygon(
      [
        [x, y, z],
        [x + width, y, z],
        [x + width, y + depth, z],
        [x, y + depth, z],
      ],
      colour,
      more,
    );
  }

  /** A block whose back left corner is given; the result paints its three visible faces. */
  box([x, y, z]: Solid, width: number, depth: number, height: number, colour: string, top = onTop(colour)) {
    const [right, front, up] = [x + width, y + depth, z + height];
    if (z < 8 && height > 12)
      this.tile([x, y + 4, z], width + Math.min(26, height * 0.4), depth, night, 'opacity=".38"');
    const side: Solid[] = [
      [right, front, z],
      [right, y, z],
      [right, y, up],
      [right, front, up],
    ];
    const face: Solid[] = [
      [x, front, up],
      [x, front, z],
      [right, front, z],
      [right, front, up],
    ];
    this.polygon(side, inShade(colour)).polygon(face, colour);
    if (height > 30) this.polygon([...face.slice(0, 3), ...side.slice(1)], 'url(#dusk)');
    this.tile([x, y, up], width, depth, top).line(
      [face[0], face[3], side[2]],
      mix(top, '#ffffff', 0.35),
      Math.min(1.2, height / 14),
    );
    const block = {
      front: (...paints: Paint[]) => (this.wall(face[0], width, height, ...paints), block),
      side: (...paints: Paint[]) => (this.plane(face[3], [0, -1, 0], [0, 0, -1], depth, height, paints), block),
      roof: (...paints: Paint[]) => (this.floor([x, y, up], width, depth, ...paints), block),
    };
    return block;
  }

  /** A gable roof over the given rectangle; the ridge runs east unless it is turned. */
  gable([x, y, z]: Solid, width: number, depth: number, rise: number, colour: string, turned = false): this {
    const [right, front, up, slope] = [x + width, y + depth, z + rise, Math.hypot(depth / 2, rise)];
    const [a, b, c, d]: Solid[] = [
      [x, y, z],
      [right, y, z],
      [right, front, z],
      [x, front, z],
    ];
    if (turned) {
      const [start, end]: Solid[] = [
        [x + width / 2, y, up],
        [x + width / 2, front, up],
      ];
      return this.polygon([a, start, end, d], onTop(colour))
        .polygon([b, start, end, c], inShade(colour))
        .polygon([d, end, c], colour);
    }
    const [start, end]: Solid[] = [
      [x, y + depth / 2, up],
      [right, y + depth / 2, up],
    ];
    return this.polygon([a, b, c, end, start], inShade(colour))
      .polygon([d, c, end, start], onTop(colour))
      .plane(start, [1, 0, 0], [0, depth / 2 / slope, -rise / slope], width, slope, [seams(9, 0, night)])
      .line([start, end, c], mix(colour, '#ffffff', 0.4), 1.5);
  }

  /** A Chinese hip roof with lifted corners. */
  sweepingRoof([x, y, z]: Solid, width: number, depth: number, rise: number, colour: string, trim: string): this {
    const [right, front, middle, lift, inset] = [
      x + width,
      y + depth,
      y + depth / 2,
      rise * 0.24,
      Math.min(width, depth) * 0.34,
    ];
    const ridgeOver = (corner: Solid): Solid => [corner[0] === x ? x + inset : right - inset, middle, z + rise];
    const bend = (from: Solid, to: Solid, sag: number) =>
      `Q${this.text(from.map((value, axis) => (value + to[axis]) / 2 - (axis === 2 ? sag : 0)) as Solid)} ${this.text(to)}`;
    const slope = (from: Solid, to: Solid, fill: string, edge = 'none') =>
      this.add(
        `<path d="M${this.text(from)}${bend(from, to, lift * 1.3)}` +
          `${bend(to, ridgeOver(to), rise * 0.22)}L${this.text(ridgeOver(from))}${bend(ridgeOver(from), from, rise * 0.22)}" fill="${fill}" ` +
          `stroke="${edge}" stroke-width="2.6" stroke-linejoin="round"/>`,
      );
    const [a, b, c, d]: Solid[] = [
      [x, y, z + lift],
      [right, y, z + lift],
      [right, front, z + lift],
      [x, front, z + lift],
    ];
    slope(a, b, mix(colour, night, 0.3));
    slope(d, a, mix(colour, night, 0.3));
    slope(b, c, inShade(colour), trim);
    slope(c, d, colour);
    for (const share of spread(0.06, 0.94, Math.round(width / 10))) {
      const from: Solid = [x + width * share, front, z + lift * ((2 * share - 1) ** 2 * 1.2 - 0.3)];
      const to: Solid = [x + inset + (width - 2 * inset) * share, middle, z + rise];
      this.add(
        `<path d="M${this.text(from)}${bend(from, to, rise * 0.18)}" fill="none" stroke="${night}" opacity=".22"/>`,
      );
    }
    return slope(c, d, 'url(#dusk)', trim);
  }

  /** A standing cylinder, or a cone when the top has another radius. */
  drum(
    [x, y, z]: Solid,
    radius: number,
    height: number,
    colour: string,
    topRadius = radius,
    top = onTop(colour),
  ): this {
    const widest = Math.atan2(this.view.south[0], this.view.east[0]);
    const ring = (size: number, up: number, from: number, to: number) =>
      spread(widest + from, widest + to, radius > 30 ? 40 : 16).map((angle): Solid => [
        x + Math.cos(angle) * size,
        y + Math.sin(angle) * size,
        up,
      ]);
    const body = [...ring(radius, z, 0, Math.PI), ...ring(topRadius, z + height, Math.PI, 0)];
    return this.polygon(body, colour)
      .polygon(body, 'url(#round)')
      .polygon(ring(topRadius, z + height, 0, Math.PI * 2), top, `stroke="${mix(top, '#ffffff', 0.35)}"`);
  }

  dome(base: Solid, radius: number, colour: string, height = radius): this {
    const [x, y] = this.at(base).map(value => round(value));
    const shape = `M${x - radius} ${y}a${radius} ${height} 0 0 1 ${radius * 2} 0a${radius} ${radius * 0.62} 0 0 1 ${-radius * 2} 0`;
    return this.add(`<path d="${shape}" fill="${colour}"/><path d="${shape}" fill="url(#round)"/>`);
  }

  glow([x, y, z]: Solid, radius: number, light: 'warm' | 'cool' | 'fire' = 'warm'): this {
    return this.lit ? this.floor([x, y, z], 0, 0, () => `<circle r="${radius}" fill="url(#${light})"/>`) : this;
  }

  /** A small standing thing from the shared definitions, such as a tree, a lamp or a person. */
  put(name: string, [x, y, z]: Solid, scale = 1, colour = '#ffffff'): this {
    this.at([x, y, z + 40 * scale]);
    return this.add(
      `<use href="#${name}" color="${colour}" transform="translate(${this.text([x, y, z])})scale(${round(scale, 2)})"/>`,
    );
  }

  wrap(change: (drawing: string) => string): this {
    this.parts = [change(this.toString())];
    return this;
  }

  toString(): string {
    return this.parts.join('\n');
  }

  /** The drawing as a picture of the given width; `frame` is the part of the drawing plane that it shows. */
  picture(width?: number, frame = this.frame()): string {
    const scale = width ? width / frame[2] : 1;
    return (
      `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(frame[2] * scale)}" height="${Math.round(frame[3] * scale)}" ` +
      `viewBox="${frame.join(' ')}">${definitions}${this}</svg>`
    );
  }

  frame(margin = 10): number[] {
    const [x, y] = this.low.map(value => Math.floor(value - margin));
    return [x, y, Math.ceil(this.high[0] + margin) - x, Math.ceil(this.high[1] + margin) - y];
  }

  private text(corner: Solid): string {
    return this.at(corner)
      .map(value => round(value))
      .join(' ');
  }
}

export const round = (value: number, digits = 1) => Number(value.toFixed(digits));

/** Thin lines at equal steps across a face, and along it when the second step is given. */
export const seams =
  (across: number, along = 0, colour = '#ffffff'): Paint =>
  ({ width, height }) => {
    const steps = (length: number, step: number) =>
      Array.from({ length: step && Math.ceil(length / step) - 1 }, (_, index) => step + index * step);
    const lines = [
      ...steps(width, across).map(x => `M${x} 0V${round(height)}`),
      ...steps(height, along).map(y => `M0 ${y}H${round(width)}`),
    ];
    return `<path d="${lines.join('')}" stroke="${colour}" opacity=".15"/>`;
  };
