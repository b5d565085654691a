import { decimal, safeAdd } from '../../core/util/decimals';
import { amountOf, numberOf } from '../../core/util/numbers';

/** `feeRatio` in 1/10000 of the amount, `feeMin` the smallest fee. */
export interface FeeConfig {
  feeRatio: number;
  feeMin: number;
}
export const maxDecimal = 6;
export const minValue = 1;

export const withdrawFee = (value: number, { feeRatio, feeMin }: FeeConfig): number =>
  Math.max(feeMin, decimal(value).times(feeRatio).div(10_000).toNumber());

/** Why it can't be withdrawn; else what is sent. */
export type Withdrawal = { obstacle: string } | { value: number; fee: number; walletAddress: string };

export function checkWithdrawal(
  address: string,
  typed: number | null,
  balance: number | undefined,
  config: FeeConfig | undefined,
): Withdrawal {
  const walletAddress = address.replace(/[\s\p{Cf}]/gu, ''); // copied out of a chat or a document, it may have some inside
  if (!walletAddress) return { obstacle: '请输入提取地址' };
  if (!(numberOf(typed) >= minValue)) return { obstacle: `提币失败，最低提币数量为${minValue}` };
  const value = amountOf(typed, maxDecimal);
  if (!value) return { obstacle: '请输入正确的金额' };
  if (balance === undefined) return { obstacle: '余额读取失败，请稍后再试' };
  if (value > balance) return { obstacle: '提币失败，提币金额超过可用余额' };
  if (!config) return { obstacle: '手续费正在计算中，请稍等...' };
  const fee = withdrawFee(value, config);
  if (safeAdd(value, fee) > balance) return { obstacle: '余额不足以支付提币手续费，请重新输入提币金额' };
  return { value, fee, walletAddress };
}
