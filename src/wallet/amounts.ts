import type { BigNumber } from 'bignumber.js';
import { TokenData } from '../core/data/token-data';
import { TokenType } from '../core/enums/token-type';
import { decimal } from '../core/util/decimals';
import { numberToComputeString, textOf } from '../core/util/numbers';

/** "12,860.5", with six decimals at most; "--" while the balance isn't known. */
export const balanceText = (balance?: number | null): string =>
  numberToComputeString(decimal(balance).decimalPlaces(6).toNumber());

/** What one of that token is worth in yuan by the server's rate; nothing when it isn't exchanged, or while nobody knows. */
export const cnyRate = (type: TokenType): Promise<BigNumber | undefined> =>
  TokenData.inst.exchangeRate(type, TokenType.CNY).catch(error => void console.warn('获取汇率失败', error));

/** "≈¥ 10": what a balance in QXT or QXS is worth by the server's rate; empty for other tokens, or without a rate. */
export async function cnyText(type: TokenType, balance: number): Promise<string> {
  const rate = [TokenType.QXT, TokenType.QXS].includes(type) && (await cnyRate(type));
  return rate ? `≈¥ ${textOf(decimal(balance).times(rate).decimalPlaces(6).toNumber())}` : '';
}
