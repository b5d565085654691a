import type { CommonConfig, TransferTokenRule } from '../../core/api/system-x';
import { decimal, safeAdd } from '../../core/util/decimals';
import { formatValidPeriods } from '../../core/util/hour-periods';
import { amountOf, decimalDigit, numberOf } from '../../core/util/numbers';

type TransferConfig = NonNullable<CommonConfig['transfer']>;

/** What the platform takes for a transfer, beside its amount. */
export function feeOf(amount: number, { feeRate, maxDecimal, minFeeValue }: TransferTokenRule): number {
  const share = decimal(amount).times(decimal(feeRate)).decimalPlaces(maxDecimal);
  return Math.max(minFeeValue, share.toNumber());
}

export interface AmountCheck {
  /** What can be sent; nothing while it can't. */
  value?: number;
  /** For what has been typed so far, also when it is too much. */
  fee?: number;
  /** Why it can't. An empty field needs no words. */
  hint: string;
}

/** The largest amount is left to the server, which may allow some players more. */
export function checkAmount(
  typed: string,
  ticker: string,
  rule?: TransferTokenRule,
  balance?: number | null,
): AmountCheck {
  if (!rule) return { hint: '该币种暂不支持转账' };
  if (!typed.trim()) return { hint: '' };
  const { maxDecimal, minValue } = rule;
  if (decimalDigit(typed) > maxDecimal) return { hint: `请将小数位限制在${maxDecimal}位以内` };
  if (numberOf(typed) < minValue) return { hint: `最小转账金额为${minValue}${ticker}` };
  const amount = amountOf(typed, maxDecimal);
  if (!amount) return { hint: '请输入正确的金额' };
  const fee = feeOf(amount, rule);
  if (balance == null) return { fee, hint: '' };
  if (balance < amount) return { fee, hint: '余额不足' };
  if (balance < safeAdd(amount, fee)) return { fee, hint: '余额不足以支付手续费' };
  return { value: amount, fee, hint: '' };
}

/** "6:00-22:00": when transfers are possible. */
export function transferHours({ validPeriods, startTimeH = 6, endTimeH = 22 }: TransferConfig): string {
  if (validPeriods?.length) return formatValidPeriods(validPeriods);
  return `${startTimeH}:00 - ${startTimeH > endTimeH ? '次日' : ''}${endTimeH}:00`;
}
