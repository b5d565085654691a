import { api } from '../core/api';
import { TokenType } from '../core/enums/token-type';
import { decimal } from '../core/util/decimals';
import { numberToComputeString, textOf } from '../core/util/numbers';

/** "12,860.5", with six decimals at most; "--" while the balance isn't known. */
export const balanceText = (balance?: number | null): string =>
  numberToComputeString(decimal(balance).decimalPlaces(6).toNumber());

/** "≈¥ 10": what a balance in QXT or QXS is worth by the server's rate; empty for other tokens, or without a rate. */
export async function cnyText(type: TokenType, balance: number): Promise<string> {
  if (type !== TokenType.QXT && type !== TokenType.QXS) return '';
  const pairs = [{ typeA: type, typeB: TokenType.CNY }];
  const { error, result } = await api.wallet.getTokenExchangeRateByTokenPairs({ pairs });
  if (error) console.warn('获取汇率失败', error.message);
  const rate = decimal(result?.exchangeRates?.[0]);
  if (!rate.isFinite() || rate.isNegative()) return '';
  return `≈¥ ${textOf(decimal(balance).times(rate).decimalPlaces(6).toNumber())}`;
}
