/*
 * Compares the output text with and without a manager.
 */
import { expect, it } from 'vitest';
import { outputText } from './output-text';

const steel = { resName: '钢材', remainNum: 10, tags: [] };
const sewage = { resName: '污水', remainNum: 5, tags: [] };

it('doubles what a run makes under a general manager, but not its waste', () => {
  // Puts green pieces in angle brackets, so one string shows both wording and colour.
  const said = (hasManage: boolean) =>
    outputText([steel, sewage], hasManage)
      .map(({ str, g }) => (g ? `<${str}>` : str))
      .join('');
  expect(said(true)).toBe('钢材（10<+10>），污水（5）');
  expect(said(false)).toBe('钢材（10），污水（5）');
});
