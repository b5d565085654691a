import { TokenData } from '../core/data/token-data';
import { TokenType } from '../core/enums';

/** What one of each token is worth in CNY, asked once for each list or page. */
export class CnyRates {
  private readonly known = new Map<TokenType, number | undefined>();

  /** Undefined while it isn't known, or when the token has none. */
  of(tokenType: TokenType): number | undefined {
    if (!this.known.has(tokenType)) void this.load(tokenType);
    return this.known.get(tokenType);
  }
  private async load(tokenType: TokenType) {
    this.known.set(tokenType, undefined);
    const exchange = { value: 1, typeA: tokenType, typeB: TokenType.CNY, digit: 8 };
    this.known.set(tokenType, await TokenData.inst.exchangeRateValue(exchange).catch(() => undefined));
  }
}
