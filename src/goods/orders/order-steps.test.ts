/*
 * Checks `stepOf` against a table of user, action and state: who may take which step, and whether
 * it needs a message or a question. Titles must match exactly, while a question may be any string.
 */
import type { GoodsOrder } from '../../core/api/goods-records';
import { GoodsOrderState } from '../../core/enums/market';
import { type Action, stepOf } from './order-steps';

/**
 * Only `supplierId` makes 7 the seller; any other id, here 8, is treated as the buyer.
 */
const [seller, buyer] = [7, 8];
const { place, sent, interrupt, received } = GoodsOrderState;

it.each<[number, Action, GoodsOrderState, object | undefined]>([
  [buyer, 'goOn', sent, { question: expect.any(String) }],
  [buyer, 'goOn', place, undefined],
  [buyer, 'refund', place, { title: '申请退款', isRefund: true }],
  [buyer, 'refund', interrupt, { title: '申请退款', isRefund: true }],
  [seller, 'goOn', place, { title: '确认发货' }],
  [seller, 'goOn', sent, undefined],
  [seller, 'refund', place, { title: '直接退款', isRefund: true }],
  [seller, 'refund', interrupt, { question: expect.any(String) }],
  [seller, 'refund', sent, undefined],
  [seller, 'refund', received, undefined],
])('user %i, %s while "%s"', (user, action, state, step) =>
  expect(stepOf({ supplierId: seller, state } as GoodsOrder, user, action)).toEqual(step),
);
