export type Point = [number, number];
export type Solid = [east: number, south: number, up: number];
export interface View {
  east: Point;
  south: Point;
}

export const mapSize: Point = [4000, 3000];
export const mapCentre: Point = [2000, 1500];

// The roads that the cars follow run towards these two points far outside the map.
const westEnd: Point = [-17800, -3700];
const northEnd: Point = [5040, -4020];

export function viewAt(place: Point): View {
  return { east: step(westEnd, place, 1), south: step(northEnd, place, 0.72) };
}

function step(from: Point, to: Point, length: number): Point {
  const scale = length / distance(from, to);
  return [(to[0] - from[0]) * scale, (to[1] - from[1]) * scale];
}

export function distance(a: Point, b: Point): number {
  return Math.hypot(a[0] - b[0], a[1] - b[1]);
}

export function between(a: Point, b: Point, share: number): Point {
  return [a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share];
}

/** Where the street that passes `column` on the middle line meets the one that passes `row` there. */
export function crossing(column: number, row: number): Point {
  const [ax, ay] = westEnd,
    [bx, by] = northEnd;
  const east: Point = [mapCentre[0] - ax, row - ay],
    south: Point = [column - bx, mapCentre[1] - by];
  const reach = ((bx - ax) * south[1] - (by - ay) * south[0]) / (east[0] * south[1] - east[1] * south[0]);
  return [ax + east[0] * reach, ay + east[1] * reach];
}

/** The column and row that cross at the given place. */
export function streetOf([x, y]: Point): Point {
  return [
    northEnd[0] + ((x - northEnd[0]) * (mapCentre[1] - northEnd[1])) / (y - northEnd[1]),
    westEnd[1] + ((y - westEnd[1]) * (mapCentre[0] - westEnd[0])) / (x - westEnd[0]),
  ];
}

export function distanceToLine(place: Point, from: Point, to: Point): number {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const share = ((place[0] - from[0]) * dx + (place[1] - from[1]) * dy) / (dx * dx + dy * dy);
  return distance(place, between(from, to, Math.min(1, Math.max(0, share))));
}

export type Random = () => number;

export function randomFrom(seed: number): Random {
  let state = (seed * 2654435761) >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

export function pick<T>(random: Random, list: readonly T[]): T {
  return list[Math.floor(random() * list.length)];
}

export function spread(from: number, to: number, count: number): number[] {
  return Array.from({ length: count }, (_, index) => from + ((to - from) * index) / Math.max(1, count - 1));
}
