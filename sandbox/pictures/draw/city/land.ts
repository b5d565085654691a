import { kinds } from './buildings';
import { eastStreets, sites, southStreets } from './city';
import { Point, distanceToLine, viewAt } from './geometry';

export type Land = 'town' | 'park' | 'fields' | 'wood' | 'water';
export type Direction = 'east' | 'south';
/** A straight piece of street; `across` is the direction in which it is wide. */
export type Stretch = [from: Point, to: Point, across: Direction];

const stretchesOf = (streets: Point[][], across: Direction) =>
  streets.flatMap(street => street.slice(1).map((to, index): Stretch => [street[index], to, across]));
export const eastStretches = stretchesOf(eastStreets, 'south');
export const southStretches = stretchesOf(southStreets, 'east');
export const stretches = [...eastStretches, ...southStretches];
export const streetWidth = 54;

// The land is laid out by street column and row, so that it follows the streets.
export const parks = [
  [1694, 1590, 2256, 2030],
  [250, 1480, 984, 2030],
];
export const ponds = [
  [2040, 1760, 130, 84],
  [700, 1700, 170, 100],
];
export const riverWidth = 150;
export const riverBank = (column: number) => 2412 + Math.sin(column / 290) * 26;
export const coast = (row: number) => 3240 + (row < 1060 ? (1060 - row) * 0.3 + Math.sin(row / 120) * 40 : 0);

export function landAt([column, row]: Point): Land {
  const inPond = ponds.some(([x, y, width, height]) => ((column - x) / width) ** 2 + ((row - y) / height) ** 2 < 1.9);
  if (inPond || column > coast(row) || (row > riverBank(column) && row < riverBank(column) + riverWidth))
    return 'water';
  if (row < 800) return column < 330 ? 'wood' : 'fields';
  return parks.some(([west, north, east, south]) => column > west && column < east && row > north && row < south)
    ? 'park'
    : 'town';
}

export function beside(place: Point, direction: Direction, reach: number): Point {
  const way = viewAt(place)[direction];
  return [place[0] + way[0] * reach, place[1] + way[1] * reach];
}

export function onStreet(place: Point, reach: number, among = stretches): boolean {
  return among.some(([from, to, across]) => distanceToLine(place, from, to) < reach * (across === 'east' ? 0.95 : 0.7));
}

/** Whether nothing that the game draws over the background, a car or a building, can come to lie on this spot. */
export function isFree(place: Point, margin: number): boolean {
  return (
    !onStreet(place, streetWidth / 2 + margin) &&
    !sites.some(({ kind, ground }) => {
      const { east, south } = viewAt(ground),
        [dx, dy] = [place[0] - ground[0], place[1] - ground[1]],
        [width, depth] = kinds[kind].lot;
      const area = east[0] * south[1] - east[1] * south[0];
      return (
        Math.abs(dx * south[1] - dy * south[0]) / area < width / 2 + margin &&
        Math.abs(dy * east[0] - dx * east[1]) / area < depth / 2 + margin
      );
    })
  );
}
