import { checkAmount, feeOf, transferHours } from './transfer-rules';

const rule = { tokenType: 1, maxDecimal: 2, minValue: 1, maxValue: 100, feeRate: 0.01, minFeeValue: 0.1 };

it.each([
  ['', {}],
  ['1.03', { value: 1.03 }], // with the fee exactly the balance
  ['1.04', { hint: '余额不足以支付手续费' }],
  ['1.14', { hint: '余额不足' }],
  ['1.234', { hint: '请将小数位限制在2位以内' }],
  ['0.5', { hint: '最小转账金额为1QXT' }],
  ['0', { hint: '最小转账金额为1QXT' }],
  ['-5', { hint: '最小转账金额为1QXT' }],
  ['1e3', { hint: '请输入正确的金额' }],
  ['1.0.3', { hint: '请输入正确的金额' }],
])('checks the amount "%s" against a balance of 1.13', (typed, expected) => {
  const { value, hint } = checkAmount(typed, 'QXT', rule, 1.13);
  expect({ value, hint }).toEqual({ hint: '', ...expected });
});

it('lets nothing go without a rule or a known balance', () => {
  expect(checkAmount('5', 'QXT', undefined, 100)).toEqual({ hint: '该币种暂不支持转账' });
  expect(checkAmount('5', 'QXT', rule)).toEqual({ fee: 0.1, hint: '' });
});

it.each([
  [100, 1],
  [1000, 5],
  [1035, 5.18],
])('takes the larger of share and smallest fee of %s', (amount, fee) =>
  expect(feeOf(amount, { ...rule, feeRate: 0.005, minFeeValue: 1 })).toBe(fee),
);

it('names the hours', () => {
  expect(transferHours({ validPeriods: [[22, 6]], startTimeH: 8 })).toBe('22:00-次日6:00');
  expect(transferHours({ validPeriods: [], startTimeH: 20, endTimeH: 8 })).toBe('20:00 - 次日8:00');
});
