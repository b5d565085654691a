/*
 * Checks the arithmetic of the cut square: where it starts, how it follows fingers, and where it
 * stops.
 */
import { dragged, firstCut } from './cut';

const size = { width: 1000, height: 600 };
const middle = { x: 0.5, y: 0.5 };

it('begins with the largest square in the middle', () => {
  expect(firstCut(size)).toEqual({ x: 200, y: 0, side: 600 });
});

// A tenth to the right: x = 350 + 0.5 * 100 - 0.6 * 100 = 340. Twice the spread: side 50, x = 350
// + 50 - 25 = 375.
it.each([
  ['a finger to the right by a tenth of the frame', { x: 0.6, y: 0.5 }, 1, { x: 340, y: 200, side: 100 }],
  ['fingers twice as far apart', middle, 2, { x: 375, y: 225, side: 50 }],
  ['fingers apart without end', middle, 1000, { x: 390, y: 240, side: 20 }],
  ['fingers together without end', middle, 0.001, { x: 100, y: 0, side: 600 }],
  ['a finger beyond the picture', { x: 99, y: -99 }, 1, { x: 0, y: 500, side: 100 }],
])('follows %s, never past the picture', (_, to, spread, cut) => {
  expect(dragged({ x: 350, y: 200, side: 100 }, middle, to, spread, size)).toEqual(cut);
});
