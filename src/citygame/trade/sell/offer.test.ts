/*
 * Runs offerFault over a table of goods, numbers, prices and productive power, with the text that
 * each must give; empty means it may be offered.
 */
import { offerFault } from './offer';

const rice = 9102;
// Order matters: 150 钻石 fail on the multiple of 100, and only 200 get as far as the refusal of 钻石.
it.each([
  ['rice', rice, 40, 10.5, undefined, ''],
  ['no number', rice, null, 10, undefined, '数量必须为正整数'],
  ['parts of a piece', rice, 2.5, 10, undefined, '数量必须为正整数'],
  ['no price', rice, 1, null, undefined, '请输入大于0且不超过4位小数的价格'],
  ['a price of 0', rice, 1, 0, undefined, '请输入大于0且不超过4位小数的价格'],
  ['five decimals', rice, 1, 1.23456, undefined, '请输入大于0且不超过4位小数的价格'],
  ['more than the people can handle', rice, 10, 1, { cost: 30, free: 25 }, '生产力不足！'],
  ['as much as they can', rice, 10, 1, { cost: 25, free: 25 }, ''],
  ['odd money', 2, 150, 1, undefined, '货币交易的数量需为100的整数倍'],
  ['money', 2, 200, 1, undefined, ''],
  ['odd 钻石', 1, 150, 1, undefined, '货币交易的数量需为100的整数倍'],
  ['钻石', 1, 200, 1, undefined, '钻石不能上架'],
])('offering %s', (_, resId, num, price, power, fault) => {
  expect(offerFault({ resId, num, price }, power)).toBe(fault);
});
