/*
 * Changes a valid order one case at a time and expects the matching message; where two fields are
 * wrong, the earlier check wins.
 */
import { type Order, orderFault } from './order';

const order: Order = { resId: 9123, name: '牛肉', times: 7, num: 30, price: 640, deposit: 0.5 };

it.each<[Partial<Order>, string]>([
  [{}, ''],
  [{ resId: 0 }, '无效的资源'],
  [{ times: 2.5, num: null }, '采购时限为正整数'],
  [{ num: 0 }, '采购数量为正整数'],
  [{ price: 0.1234567 }, '请输入大于0且不超过6位小数的价格'],
  [{ deposit: null }, '请输入大于0且不超过6位小数的保证金'],
])('an order with %o', (change, fault) => expect(orderFault({ ...order, ...change })).toBe(fault));
