import { letterAt } from './letters';

// "常用" above, then groups of 500, 40 (empty) and 300 px
const groups = [
  { top: 100, height: 500 },
  { top: 600, height: 40 },
  { top: 640, height: 300 },
];

it.each([
  ['above the first group nothing changes', 50, 2, 2],
  ['inside a group it is the current one', 100, 2, 0],
  ['near its end the next letter takes over', 520, 0, 1],
  ['exactly there nothing changes', 497, 0, 0],
  ['an empty group passes the mark on', 600, 0, 2],
  ['past everything the last letter stays', 920, 0, 2],
])('%s', (_, position, marked, expected) => expect(letterAt(position, groups, marked)).toBe(expected));
