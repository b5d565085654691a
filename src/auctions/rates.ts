import { TokenData } from '../core/data/token-data';
import type { TokenType } from '../core/enums';
import { safeMul } from '../core/util/decimals';
import { textOf, toFixed } from '../core/util/numbers';

/** A rate that didn't come is asked for again after that. */
const againMS = 10_000;

/** In yuan, to the cent; "--" when the amount or the rate isn't known. */
export const yuanText = (amount: number, rate?: number) => textOf(toFixed(safeMul(amount, rate), 2));

/** What one of each token is worth in CNY, for templates: one rate serves every price of a list or page. */
export class CnyRates {
  private readonly known = new Map<TokenType, number>();
  private readonly askedMS = new Map<TokenType, number>();

  /** Undefined while it isn't known, or when the token has none. */
  of(tokenType: TokenType): number | undefined {
    const isDue = Date.now() - (this.askedMS.get(tokenType) ?? 0) >= againMS;
    if (!this.known.has(tokenType) && isDue) void this.load(tokenType);
    return this.known.get(tokenType);
  }
  private async load(tokenType: TokenType) {
    this.askedMS.set(tokenType, Infinity); // one question at a time
    const rate = await TokenData.inst.cnyRate(tokenType).catch(() => undefined);
    if (rate) this.known.set(tokenType, rate.toNumber());
    this.askedMS.set(tokenType, Date.now());
  }
}
