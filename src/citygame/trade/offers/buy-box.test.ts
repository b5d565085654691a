/*
 * Buys 300 pieces with an answer that holds an error, then opens the box again for the same offer
 * and for another one. Code 5 is a refusal, so 300 comes back; code -1 leaves the outcome unsure,
 * so the box begins with `first`, which is 1.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { pageHelp } from '../../../framework/page-help';
import { type MarketRow, cityGameMethod } from '../../data';
import { BuyBox } from './buy-box';

it.each([
  ['keeps the number that was typed when a purchase is refused', { code: 5, message: '资金不足' }, 300],
  ['begins anew when the goods may have been bought', { code: -1, message: 'post error: lost' }, 1],
])('%s', async (_, error, num) => {
  vi.spyOn(pageHelp, 'userInfoOrToLoginPage').mockResolvedValue({ id: 7 } as never);
  vi.spyOn(cityGameMethod, 'updateResState').mockReturnValue();
  vi.spyOn(api.cityGameTrade, 'buyWithCount').mockResolvedValue({ error });
  const box = TestBed.createComponent(BuyBox).componentInstance;
  const offer = { id: 1, resId: 9102, remainNum: 500, unitPrice: 2 } as MarketRow;
  box.open(offer);
  box.shoppingNum = 300;
  await box.purchase();
  expect(box.row).toBeUndefined();
  // A copy, so the refused number has to be found by the offer's id and not by the same object.
  box.open({ ...offer });
  expect(box.shoppingNum).toBe(num);
  box.open({ ...offer, id: 2 } as MarketRow);
  expect(box.shoppingNum).toBe(1);
  vi.restoreAllMocks();
});
