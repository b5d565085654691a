/*
 * Pins down the limits and arithmetic of a loan wish, and which rates a bank may set.
 */
import { rateFault } from '../amounts';
import { interestOf, wishFault } from './request';

const limits = { maxDebt: 3360, maxRate: 10 };

// 3361 and 10.01 lie just beyond the limits; the last row meets both exactly and passes.
it.each([
  [null, 5, '贷款额须为正整数'],
  [100.5, 5, '贷款额须为正整数'],
  [3361, 5, '超出可贷款额度'],
  [100, null, '总利率为不超过2位的小数'],
  [100, 0, '总利率为不超过2位的小数'],
  [100, 3.333, '总利率为不超过2位的小数'],
  [100, 10.01, '超出最大总利率'],
  [3360, 10, ''],
])('a wish for %s at %s%%', (debtNum, debtRate, fault) =>
  expect(wishFault({ debtNum, debtRate, curDays: 3 }, limits)).toBe(fault),
);

// 7% of 1000 is 70; spread over 7 days that is 1% a day, over 3 days 2.3333%.
it('works out what is to pay back, and what that is a day', () => {
  expect(interestOf({ debtNum: 1000, debtRate: 7, curDays: 7 })).toEqual({ totalRate: 70, dayRate: 1 });
  expect(interestOf({ debtNum: 1000, debtRate: 7, curDays: 3 }).dayRate).toBe(2.3333);
  expect(interestOf({ debtNum: null, debtRate: 7, curDays: 7 }).totalRate).toBe(0);
});

// Unlike a loan wish, a bank's rate may be 0.
it.each([
  [0, ''],
  [1.25, ''],
  [null, '设置的利率为无效值'],
  [-1, '设置的利率为无效值'],
  [0.125, '请设置不超过两位小数的数值'],
])('a rate of %s%%', (rate, fault) => expect(rateFault(rate)).toBe(fault));
