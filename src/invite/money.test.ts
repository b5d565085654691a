/*
 * Checks how withdrawals, red packets and weighted texts treat limits and odd input.
 */
import type { RedPacketTokenRule } from '../core/api/system-x';
import type { WithdrawLogRecord } from '../core/api/wallet';
import { WithdrawState } from '../core/enums/wallet';
import { withdrawRow, withdrawalOf } from './bonus/withdraw-rows';
import { clampPacket, packetFault } from './packets/packet-rules';
import { prizeRand } from './poster/share-texts';

// `0x10` and `2e1` would pass as 16 and 20 if simply converted, so they prove that only plain
// digits count. `1.5` against 1.2 shows that the balance is judged before wholeness, and ` 10 `
// that blanks are trimmed and the whole balance may go.
it.each([
  ['0', 10, '提现金额不能为空'],
  ['-3', 10, '提现金额不能小于1 元'],
  ['1.5', 1.2, '提现金额不能大于余额'],
  ['1.5', 10, '提现金额必须为整数'],
  ['0x10', 100, '提现金额必须为整数'],
  ['2e1', 100, '提现金额必须为整数'],
  [' 10 ', 10, 10],
])('judges a withdrawal of "%s" with %s yuan there', (typed, balance, outcome) =>
  expect(withdrawalOf(typed, balance)).toBe(outcome),
);

it('says why a withdrawal failed, and lists one whose reason can’t be read', async () => {
  const log = { id: 1, value: 5, state: WithdrawState.Exception, createTimeMS: 0 } as WithdrawLogRecord;
  const desc = '<xml><err_code_des>真实姓名不一致</err_code_des></xml>';
  expect(await withdrawRow({ ...log, desc })).toMatchObject({
    stateExplain: '提现异常真实姓名不一致',
    stateType: 'fail',
  });
  // Broken text must cost only the reason, not the row.
  expect((await withdrawRow({ ...log, desc: 'timeout <' })).stateExplain).toBe('提现异常');
});

it('moves a packet into its limits, and refuses parts that aren’t whole', () => {
  const rule = { minValue: 1, maxValue: 200, minSize: 1, maxSize: 100, maxDecimal: 2 } as RedPacketTokenRule;
  const moved = (value: string, size = '5') => clampPacket({ value, size }, rule);
  expect(['', '1.236', '1.234', '999'].map(value => moved(value).value)).toEqual([1, 1.24, 1.23, 200]);
  // 500 parts shrink to 100, but 2.5 is left as typed for `packetFault` to refuse.
  expect([moved('5', '500').size, moved('5', '2.5').size]).toEqual([100, 2.5]);
  expect(packetFault({ value: '5', size: '2.5' })).toBe('请输入正确的红包个数');
  for (const value of ['', '0x10', '2e1']) expect(packetFault({ value, size: '2' })).toBe('请输入正确的红包金额');
});

it('draws a text in proportion to its weight', () => {
  const texts = { 0: { content: 'a', weight: 3 }, 1: { content: 'b', weight: 1 } };
  // Of a total weight of 4, `a` has 3, so it takes the draws below 0.75 and `b` those from 0.75
  // on.
  expect([0, 0.74, 0.75, 0.999].map(random => prizeRand(texts, random))).toEqual(['a', 'a', 'b', 'b']);
});
