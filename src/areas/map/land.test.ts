/*
 * Checks that withLand puts one feature made of all provinces' pieces in front of the provinces,
 * for plain and for packed coordinates alike.
 */
import type { Outline } from '../../core/data/map-files';
import { withLand } from './land';

type Ring = [x: number, y: number][];
/**
 * A closed ring: the last point repeats the first.
 */
const field: Ring = [
  [100, 30],
  [102, 30],
  [102, 32],
  [100, 30],
];
/**
 * The same shape moved away from the field, so that its first point is 108, 22.
 */
const island: Ring = field.map(([x, y]) => [x + 8, y - 8]);
const outline = (...geometries: object[]): Outline => ({
  type: 'FeatureCollection',
  features: geometries.map((geometry, i) => ({ properties: { name: `${i}` }, geometry })),
});
/** Each point as its distance from the one before, in letters. */
const packed = (ring: Ring) =>
  ring
    .flatMap(([x, y], i) => (i ? [x - ring[i - 1][0], y - ring[i - 1][1]] : [0, 0]))
    .map(way => String.fromCharCode(64 + ((way * 2048) ^ ((way * 1024) >> 31))))
    .join('');
/**
 * In the same 1024ths of a degree that packed works in. There a step of 2 becomes 4096 and one of
 * -2 becomes 4095, each plus 64 as a character code.
 */
const startOf = ([[x, y]]: Ring) => [x * 1024, y * 1024];

it.each([
  [
    'of one piece and of several',
    outline({ type: 'Polygon', coordinates: [field] }, { type: 'MultiPolygon', coordinates: [[island]] }),
  ],
  [
    'packed',
    {
      ...outline(
        { type: 'Polygon', coordinates: [packed(field)], encodeOffsets: [startOf(field)] },
        { type: 'MultiPolygon', coordinates: [[packed(island)]], encodeOffsets: [[startOf(island)]] },
      ),
      UTF8Encoding: true,
    },
  ],
])('lays the land under provinces %s', (_, provinces) => {
  const { features } = withLand(provinces);
  expect(features.map(({ properties }) => properties.name)).toEqual(['land', '0', '1']);
  expect(features[0].geometry).toEqual({ type: 'MultiPolygon', coordinates: [[field], [island]] });
  expect(withLand(provinces).features[0]).toEqual(features[0]); // the next visit has the same file
});
