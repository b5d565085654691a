import { TokenData } from '../core/data/token-data';
import { TokenType } from '../core/enums/token-type';
import { decimal, safeAdd } from '../core/util/decimals';
import { numberToComputeString, textOf } from '../core/util/numbers';

/** "12,860.5", with six decimals at most; "--" while the balance isn't known. */
export const balanceText = (balance?: number | null): string =>
  numberToComputeString(decimal(balance).decimalPlaces(6).toNumber());

/** "102 QXS（含手续费2 QXS）": what is paid when an amount is sent. */
export const sumWithFee = (value: number, fee: number, ticker: string) =>
  `${textOf(safeAdd(value, fee))} ${ticker}（含手续费${textOf(fee)} ${ticker}）`;

/** "≈¥ 10": what a balance in QXT or QXS is worth; empty for other tokens, or while nobody knows. */
export async function cnyText(type: TokenType, balance: number): Promise<string> {
  if (![TokenType.QXT, TokenType.QXS].includes(type)) return '';
  const rate = await TokenData.inst.cnyRate(type).catch(error => void console.warn('获取汇率失败', error));
  return rate ? `≈¥ ${textOf(decimal(balance).times(rate).decimalPlaces(6).toNumber())}` : '';
}
