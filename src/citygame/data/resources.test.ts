/*
 * Checks how resource texts are read, which names and tags count as waste, and how a configuration
 * and an amount become a row. The functions work on their arguments alone, so no server is faked.
 */
import { isWaste, parseResStr, toResourceRow } from './resources';

it.each([
  [
    '101,5;102,2.5',
    [
      { id: 101, num: 5 },
      { id: 102, num: 2.5 },
    ],
  ],
  [
    '101,1,0.3;102,4',
    [
      { id: 101, num: 1, random: 0.3 },
      { id: 102, num: 4 },
    ],
  ],
  [' 101,5; ;', [{ id: 101, num: 5 }]],
  ['  ', []],
  [undefined, []],
])('reads the resource text %j', (text, entries) => {
  expect(parseResStr(text)).toEqual(entries);
});

// The names with 回收 or 处理 contain a waste word too but mean a service; 矿渣 has none and counts
// through its tag.
it.each([
  ['工业垃圾', [], true],
  ['生活污水', undefined, true],
  ['垃圾回收', [], false],
  ['污水处理服务', [], false],
  ['矿渣', ['污水'], true],
  ['小麦', ['粮食'], false],
])('tells whether %s is waste', (resName, tags, waste) => {
  expect(isWaste({ resName, tags })).toBe(waste);
});

it('rounds money to four decimals and leaves goods alone', () => {
  const config = { name: '', icon: '', grade: 0, effectActionType: '2', effectActionLimit: '1' };
  expect(toResourceRow({ ...config, id: 2 }, 12.345678).remainNum).toBe(12.3457);
  expect(toResourceRow({ ...config, id: 4 }, 12.345678)).toMatchObject({
    remainNum: 12.345678,
    actionType: 2,
    actionLimit: 1,
  });
});
