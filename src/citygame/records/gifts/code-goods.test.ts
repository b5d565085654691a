import { goodsIn } from './code-goods';

const held = [
  { resId: 2, resName: '金币' },
  { resId: 9601, resName: '伴手礼盒' },
];
it.each([
  ['金币*888，伴手礼盒*1', '2 888, 9601 1', ''],
  ['金币*0.5', '2 0.5', ''],
  ['金币*888，神秘大奖*1', '2 888', '神秘大奖*1'],
  ['欢迎来到商途星火，祝你好运', '', '欢迎来到商途星火，祝你好运'],
  ['', '', ''],
])('reads "%s" as the goods "%s" and the words "%s"', (text, pictured, words) => {
  const { goods, rest } = goodsIn(text, held);
  expect([goods.map(({ id, num }) => `${id} ${num}`).join(', '), rest]).toEqual([pictured, words]);
});
