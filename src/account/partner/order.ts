import { BigNumber } from 'bignumber.js';
import { TokenType } from '../../core/enums/token-type';
import type { LoginRequestBy3rd, PayRequestBy3rd } from '../../core/partner/partner-bridge';
import { decimal, worthOf } from '../../core/util/decimals';
import { numberOf } from '../../core/util/numbers';

/** What a partner game asks the player to pay. */
export interface Order {
  type: TokenType;
  ticker: keyof typeof TokenType;
  value: number;
}

/** Nothing when it names no token or no amount that can be paid: it comes from outside. */
export function orderOf({ qxt, payType, payValue }: PayRequestBy3rd): Order | undefined {
  const [name, asked] = qxt == null ? [payType, payValue] : ['QXT', qxt];
  const ticker = name as Order['ticker'];
  const [type, value]: [unknown, number] = [TokenType[ticker], numberOf(asked)];
  return typeof type === 'number' && Number.isFinite(value) && value > 0 ? { type, ticker, value } : undefined;
}
/** The whole id has to be a number: part of it would name another game. */
export const gameIdOf = ({ appId }: LoginRequestBy3rd): number | undefined =>
  /^\d+$/.test(String(appId)) ? Number(appId) : undefined;

/** Tokens are sold by the hundred. */
export const tokensToBuy = (value: number, balance: number): number =>
  decimal(value).minus(balance).div(100).integerValue(BigNumber.ROUND_CEIL).times(100).toNumber();
/** In whole yuan; nothing without a rate. */
export function yuanFor(tokens: number, rate: BigNumber | undefined): number | undefined {
  const price = decimal(rate && worthOf(tokens, rate));
  return price.gt(0) ? price.integerValue(BigNumber.ROUND_CEIL).toNumber() : undefined;
}
