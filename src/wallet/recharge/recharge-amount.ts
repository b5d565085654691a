import { BigNumber } from 'bignumber.js';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { decimal } from '../../core/util/decimals';

/** The amounts on the tiles. */
export const showRechargeTokenArray = [100, 1000, 3000, 5000, 10000, 20000, 30000, 100000];
/** The limits of an amount that the player types himself. */
const canInputMinVal = showRechargeTokenArray[0];
const canInputMaxVal = 30000;

export const withinLimits = (amount: number): number => Math.min(Math.max(amount, canInputMinVal), canInputMaxVal);

/** Yuan for one of a token that is sold for money: always the server's of now. Nothing while it doesn't say. */
export const sellingRate = async (type: TokenType): Promise<BigNumber | undefined> =>
  type === TokenType.CNY ? decimal(1) : TokenData.inst.exchangeRate(type, TokenType.CNY).catch(() => undefined);

/** In yuan and fen; nothing without a rate, or where it comes to nothing: there is no payment then. */
export function priceOf(amount: number, rate: BigNumber | undefined): string | undefined {
  const price = rate?.times(decimal(amount)).decimalPlaces(2, BigNumber.ROUND_HALF_UP);
  return price?.gt(0) ? price.toFixed(2) : undefined;
}
