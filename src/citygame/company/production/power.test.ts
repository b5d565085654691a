import { freePower, whyNotStart } from './power';

// 2.9 counts as 2 and -5 as 0, so 40 leaves 38; too much typed gives a negative rest.
it.each([
  [40, [30, null], 10],
  [40, [50], -10],
  [40, [2.9, -5], 38],
])('of %i, %o leave %i', (unused, typed, rest) => expect(freePower(unused, typed)).toBe(rest));

// Without competition a line's own power isn't looked at, so 0 passes.
it.each([
  [false, 0, 0, 0, '公司没有任何生产力，请招募员工维持公司运行'],
  [false, 9, 0, 0, undefined],
  [true, 9, 2.5, 1, '请设置正整数的生产力'],
  [true, 9, 0, 9, '请设置正整数的生产力'],
  [true, 9, 10, -1, '生产力不足或未设置生产力！'],
  [true, 9, 9, 0, undefined],
])('competitive %s, company %i, line %d, left %i: %s', (isPvp, productPower, power, rest, refusal) =>
  expect(whyNotStart({ isOpen: true, isPvp, productPower }, power, rest)).toBe(refusal),
);
