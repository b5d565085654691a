/*
 * Checks the figures derived from a project, each case changing a few facts of a running one.
 */
import { expect, it } from 'vitest';
import { CrowdFundingState } from '../../core/enums';
import { fundPercent, isFunding, remainDays, showsProgress, type Project } from './project';

const nowS = Math.floor(Date.now() / 1000);
const project = (facts: Partial<Project>): Project => ({
  id: 1,
  name: '纸船邮局',
  owner: '',
  icon: '',
  introduceImg: '',
  targetValue: 200,
  deadlineTimeS: nowS + 1000,
  state: CrowdFundingState.Funding,
  ...facts,
});

it.each([
  [50, 200, 25],
  [1, 3, 33.33],
  [150, 100, 150],
  [0, 0, 0],
  [undefined, 200, undefined],
])('%s of %s are %s percent', (fundTotalValue, targetValue, percent) => {
  // A sum above the target isn't capped, so 150 of 100 are 150 percent. A target of 0 gives 0
  // instead of a division by zero.
  expect(fundPercent(project({ fundTotalValue, targetValue }))).toBe(percent);
});

it('ends by the clock alone, and hides its progress by its state alone', () => {
  const past = project({ deadlineTimeS: nowS - 2 });
  expect([isFunding(past), showsProgress(past)]).toEqual([false, true]);
  const hidden = project({ state: CrowdFundingState.EndAndHideProgress });
  expect([isFunding(hidden), showsProgress(hidden)]).toEqual([true, false]);
  // Days are rounded to the nearest: 0.4 gives 0 although the project still runs, and 1.6 gives 2.
  const days = [0.4, 1.4, 1.6].map(days => remainDays(project({ deadlineTimeS: nowS + days * 86_400 })));
  expect(days).toEqual([0, 1, 2]);
});
