import { BigNumber } from 'bignumber.js';

// Money is added up in exact decimals: 0.1 + 0.2 is 0.3 here.
const Decimal = BigNumber.clone({ DECIMAL_PLACES: 20, ROUNDING_MODE: BigNumber.ROUND_HALF_UP });
type Operand = number | string;

export const safeAdd = (a: Operand, b: Operand): number => new Decimal(a).plus(b).toNumber();
export const safeSub = (a: Operand, b: Operand): number => new Decimal(a).minus(b).toNumber();
export const safeMul = (a: Operand, b: Operand): number => new Decimal(a).times(b).toNumber();
export const safeDiv = (a: Operand, b: Operand): number => new Decimal(a).div(b).toNumber();

/** An amount in units of 10^-18, as text. */
export const getEtherStringForShow = (amount: Operand, digits = 6): string =>
  `${new Decimal(amount).shiftedBy(-18).decimalPlaces(digits).toFixed()} ether`;
