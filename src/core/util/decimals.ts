import { BigNumber } from 'bignumber.js';
import { numberOf, textOf } from './numbers';

// Money is added up in exact decimals: 0.1 + 0.2 is 0.3 here.
const Decimal = BigNumber.clone({ DECIMAL_PLACES: 20, ROUNDING_MODE: BigNumber.ROUND_HALF_UP });
type Operand = number | string | null | undefined;

/** The exact value; not a number for an emptied field or a field that a record lacks, where the library would throw. */
export const decimal = (x: Operand): BigNumber => new Decimal(Number.isNaN(numberOf(x)) ? NaN : x!);

// A record may lack its figure, whatever its type says: reckoning with it gives no error but no number, which reads "--".
const { prototype } = Decimal;
const { toFixed } = prototype;
prototype.toFixed = function (this: BigNumber, ...how: []) {
  return this.isNaN() ? '--' : toFixed.apply(this, how);
};
for (const name of ['plus', 'minus', 'times', 'div', 'gt'] as const) {
  const reckon = prototype[name] as (this: BigNumber, x: BigNumber) => unknown;
  const safely = function (this: BigNumber, x: BigNumber | Operand) {
    return reckon.call(this, BigNumber.isBigNumber(x) ? x : decimal(x));
  };
  Object.assign(prototype, { [name]: safely });
}

export const safeAdd = (a: Operand, b: Operand): number => decimal(a).plus(decimal(b)).toNumber();
export const safeSub = (a: Operand, b: Operand): number => decimal(a).minus(decimal(b)).toNumber();
export const safeMul = (a: Operand, b: Operand): number => decimal(a).times(decimal(b)).toNumber();
export const safeDiv = (a: Operand, b: Operand): number => decimal(a).div(decimal(b)).toNumber();

/** A rate as the server has it (0.0015) in percent (0.15), exact; "--" when there is none. */
export const percent = (rate?: number | null): string => textOf(safeMul(rate, 100));

/** An amount at a rate, cut after the fourth decimal: nothing is worth more than it is. */
export const worthOf = (amount: Operand, rate: BigNumber): number =>
  rate.times(decimal(amount)).decimalPlaces(4, BigNumber.ROUND_DOWN).toNumber();

/** An amount in units of 10^-18, as text. */
export const getEtherStringForShow = (amount: Operand, digits = 6): string =>
  `${textOf(decimal(amount).shiftedBy(-18).decimalPlaces(digits).toFixed())} ether`;
