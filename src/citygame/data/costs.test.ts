/*
 * Checks the arithmetic of costs on plain rows: how many runs a stock allows, whether a cost can
 * be paid, and how long a job takes.
 */
import { canProducetTime, computedCostTime, costResEnough } from './costs';

const amounts = (list: [resId: number, remainNum: number][]) =>
  list.map(([resId, remainNum]) => ({ resId, remainNum }));

// In the first case 10 / 2 allows 5 runs and 7 / 3 only 2, so the result is 2. In plain floating
// point 0.3 / 0.1 falls just below 3 and would round down to 2.
it.each([
  [
    'the scarcest input decides',
    [
      [2, 10],
      [9, 7],
    ],
    [
      [2, 2],
      [9, 3],
    ],
    2,
  ],
  ['decimals are exact', [[2, 0.3]], [[2, 0.1]], 3],
  ['large stocks', [[9, 9_000_000_000]], [[9, 0.001]], 9_000_000_000_000],
  [
    'an input that needs nothing may be missing',
    [[9, 7]],
    [
      [9, 3],
      [8, 0],
    ],
    2,
  ],
  [
    'a needed input is missing',
    [[2, 10]],
    [
      [2, 1],
      [9, 3],
    ],
    0,
  ],
  ['a recipe that needs nothing', [[9, 7]], [[9, 0]], 0],
  ['no recipe', [[9, 7]], [], 0],
  ['no stock', [], [[9, 1]], 0],
] as [string, [number, number][], [number, number][], number][])('runs: %s', (_, stock, recipe, runs) => {
  expect(canProducetTime(amounts(stock), amounts(recipe))).toBe(runs);
});

it.each([
  [5, 5, true],
  [4.99, 5, false],
])('having %d of %d needed is enough: %s', (my, cost, enough) => {
  const row = { id: 9, resId: 9, resName: '', name: '', icon: '', grade: 0, my, cost };
  // The first row has enough in both cases, so the second decides: one short row is enough to
  // fail.
  expect(costResEnough([{ ...row, my: 9 }, row])).toBe(enough);
});

it('works faster with more strength, but never below the least time', () => {
  const settings = { baseTimeS: 100, baseStrength: 10, baseIntell: 10, minTimeS: 60 };
  // 100 × 10 / 8 gives 125; with strength 20 it would be 50, which is raised to the least time of
  // 60.
  expect(computedCostTime(settings, { strength: 8, intell: 10 })).toBe(125);
  expect(computedCostTime(settings, { strength: 20, intell: 10 })).toBe(60);
});
