import { BigNumber } from 'bignumber.js';
import { decimal } from '../../core/util/decimals';

/** The amounts on the tiles. */
export const showRechargeTokenArray = [100, 1000, 3000, 5000, 10000, 20000, 30000, 100000];
/** The limits of an amount that the player types himself. */
const canInputMinVal = showRechargeTokenArray[0];
const canInputMaxVal = 30000;

/** What an input keeps of what was typed or pasted: whole amounts only, so "12.55" is 12, and "-5" nothing. */
export const wholeAmount = (typed: string): string => /^\s*0*(\d{0,9})/.exec(typed)?.[1] ?? '';

export const withinLimits = (amount: number): number => Math.min(Math.max(amount, canInputMinVal), canInputMaxVal);

/** In yuan and fen; nothing without a rate, or where it comes to nothing: there is no payment then. */
export function priceOf(amount: number, rate: BigNumber | undefined): string | undefined {
  const price = rate?.times(decimal(amount)).decimalPlaces(2, BigNumber.ROUND_HALF_UP);
  return price?.gt(0) ? price.toFixed(2) : undefined;
}
