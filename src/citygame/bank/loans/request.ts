import { safeDiv, safeMul } from '../../../core/util/decimals';
import { overDecimal, toFixed } from '../../../core/util/numbers';

/** What a company asks the banks for: 钻石, the total interest in percent, and days. Null: not typed yet. */
export interface LoanWish {
  debtNum: number | null;
  debtRate: number | null;
  curDays: number;
}
/** The most that it may ask for and offer. */
export interface LoanLimits {
  maxDebt: number;
  maxRate: number;
}

/** Why banks can't be asked for this; "" when they can. */
export function wishFault({ debtNum, debtRate }: LoanWish, { maxDebt, maxRate }: LoanLimits): string {
  if (!(debtNum! > 0) || !Number.isInteger(debtNum)) return '贷款额须为正整数';
  if (debtNum! > maxDebt) return '超出可贷款额度';
  if (!(debtRate! > 0) || overDecimal(debtRate!, 2)) return '总利率为不超过2位的小数';
  return debtRate! > maxRate ? '超出最大总利率' : '';
}

/** The interest to pay back in 钻石, and the rate of a day in percent. */
export const interestOf = ({ debtNum, debtRate, curDays }: LoanWish) => ({
  totalRate: toFixed(safeDiv(safeMul(debtNum ?? 0, debtRate ?? 0), 100), 4),
  dayRate: toFixed(safeDiv(debtRate ?? 0, curDays), 4),
});
