import type { WithdrawLogRecord } from '../../core/api/wallet';
import { WithdrawState } from '../../core/enums/wallet';
import { formatDateMS } from '../../core/util/format-date';
import { amountOf, numberOf } from '../../core/util/numbers';
import { getObjFromXmlString } from '../../core/util/xml';

export interface WithdrawLogRow {
  id: number;
  value: number;
  state: WithdrawState;
  createTime: string;
  stateType: 'wait' | 'success' | 'fail';
  stateExplain: string;
}
const labels: Partial<Record<WithdrawState, string>> = {
  [WithdrawState.Waiting]: '等待中',
  [WithdrawState.Success]: '提现成功',
  [WithdrawState.Reverted]: '提现已取消',
  [WithdrawState.Exception]: '提现异常',
  [WithdrawState.WaitingRevert]: '等待取消',
};
const types: Partial<Record<WithdrawState, WithdrawLogRow['stateType']>> = {
  [WithdrawState.Waiting]: 'wait',
  [WithdrawState.Success]: 'success',
};

export async function withdrawRow(log: WithdrawLogRecord): Promise<WithdrawLogRow> {
  const { id, value, createTimeMS } = log;
  return { id, value, createTime: formatDateMS(createTimeMS, 'yyyy-MM-dd hh:mm:ss'), ...(await standing(log)) };
}
/** What changes in a row while the withdrawal is on its way. */
export const standing = async ({ state, desc }: Pick<WithdrawLogRecord, 'state'> & Partial<WithdrawLogRecord>) => ({
  state,
  stateType: types[state] ?? ('fail' as const),
  stateExplain: (labels[state] ?? '') + (await reasonOf(desc)),
});
/** Why the payment channel refused; a text that isn't XML gives no reason. */
async function reasonOf(desc?: string): Promise<string> {
  if (!desc) return '';
  try {
    const { xml } = (await getObjFromXmlString(desc)) as { xml?: { err_code_des?: unknown[] } };
    const reason = xml?.err_code_des?.[0];
    return typeof reason === 'string' ? reason : '';
  } catch {
    return '';
  }
}

export const minWithdrawal = 1;
/** The amount to withdraw, or why what was typed is none. */
export function withdrawalOf(typed: string, balance: number): number | string {
  const value = numberOf(typed);
  if (!value) return '提现金额不能为空';
  if (value < minWithdrawal) return `提现金额不能小于${minWithdrawal} 元`;
  if (value > balance) return '提现金额不能大于余额';
  const amount = amountOf(typed, Infinity); // none for "2e1": nobody means 20 by that
  return amount && Number.isInteger(amount) ? amount : '提现金额必须为整数';
}
