import type { CgPopupS } from '../kit';
import { overDecimal } from '../../core/util/numbers';

/** Why an amount of money can't be sent; "" when it can. */
export function amountFault(amount: number | null): string {
  if (!amount || !(amount > 0)) return '输入的金额为无效值';
  return overDecimal(amount, 2) ? '金额的数值不超过两位小数' : '';
}

/** Why a rate in percent can't be set; none at all is one, too. */
export function rateFault(rate: number | null): string {
  if (rate === null || !(rate >= 0)) return '设置的利率为无效值';
  return overDecimal(rate, 2) ? '请设置不超过两位小数的数值' : '';
}

/** The bank's word to whoever deals with it. */
export const opMsg = (notice: CgPopupS, msg: string) =>
  msg && notice.open({ msg, title: '温馨提示', btns: [{ str: '确认', flag: 0 }] });
