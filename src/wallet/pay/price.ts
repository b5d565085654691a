import type { BigNumber } from 'bignumber.js';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { failureText } from '../../core/rpc/failure';
import type { RpcResult } from '../../core/rpc/call';
import { decimal, safeSub, worthOf } from '../../core/util/decimals';
import { textOf } from '../../core/util/numbers';
import { atSeenPrice } from '../../framework/seen-price';

/** Purchases that aren't limited by the contribution points. */
const withoutPoints = ['upgradeVIP', 'officialCityAuction', 'buyGameAccount', 'redEnvelope'];

/** What something costs, beside what the player holds of that token. */
export class Price {
  /** Unknown until the server has told it. */
  balance?: number;
  qxtaBalance?: number;
  failure = '';
  /** Ends when the balance is there, or the failure; nothing after that: the next question brings a newer one. */
  reading?: Promise<void>;
  /** It may have been paid: the balance may lack that very sum, and only asking again tells. */
  isUnsettled = false;
  /** An earlier payment has turned out to have gone through: nothing is left to pay. */
  isPaid = false;
  icon = '';
  /** What one of the token is worth in yuan; null when nobody knows. */
  rate?: BigNumber | null;
  /** For contribution points that are fewer than the cost: they warn, and stop nobody. */
  readonly judgeQxtaBalance: boolean;

  /** `priceNow` reads the price anew; those that can't change while the player looks at them need none. */
  constructor(
    public cost: number,
    readonly tokenType: TokenType,
    sourceFrom = '',
    private readonly priceNow?: () => Promise<number>,
  ) {
    this.judgeQxtaBalance = !withoutPoints.includes(sourceFrom);
  }
  get ticker(): string {
    return TokenType[this.tokenType] ?? '';
  }
  /** "20000 QXS". */
  get text(): string {
    return `${textOf(this.cost)} ${this.ticker}`;
  }
  get isKnown(): boolean {
    return Number.isFinite(this.cost) && this.cost >= 0;
  }
  get isShort(): boolean {
    return !this.isUnsettled && this.balance !== undefined && decimal(this.cost).gt(this.balance);
  }
  get missing(): number {
    return safeSub(this.cost, this.balance);
  }
  get isPayable(): boolean {
    return this.isKnown && this.balance !== undefined && !this.isShort;
  }
  get lacksPoints(): boolean {
    return this.judgeQxtaBalance && decimal(this.cost).gt(this.qxtaBalance ?? Infinity);
  }
  /** In yuan. */
  get worth(): number | undefined {
    return this.rate && this.isKnown ? worthOf(this.cost, this.rate) : undefined;
  }

  /** Pays what stands here. If it costs something else by now, that stands here from then on, and nothing is paid. */
  pay<R>(send: () => Promise<RpcResult<R>>): Promise<RpcResult<R>> {
    const { priceNow } = this;
    if (!priceNow) return send();
    const now = async () => {
      this.cost = await priceNow();
      return this.text;
    };
    return atSeenPrice(this.text, now, send);
  }

  /** As it is now: whoever has just topped up comes back to pay. */
  readBalance(): Promise<void> {
    const reading = this.read().then(() => {
      if (this.reading === reading) this.reading = undefined;
    });
    return (this.reading = reading);
  }
  private async read() {
    const tokens = TokenData.inst;
    this.failure = '';
    void tokens.setAllUserTokenModified();
    void this.readLooks();
    try {
      const held = await tokens.getUserTokenInfoData(this.tokenType);
      this.balance = Number(held?.balance ?? NaN);
      if (!Number.isFinite(this.balance)) throw new Error('no balance');
    } catch (error) {
      console.error(error);
      this.balance = undefined;
      this.failure = failureText(error, '余额读取失败');
    }
  }
  private async readLooks() {
    const tokens = TokenData.inst;
    void tokens.getTokenIcon(this.tokenType).then(icon => (this.icon = icon));
    tokens.cnyRate(this.tokenType).then(
      rate => (this.rate = rate),
      () => (this.rate ??= null),
    );
    if (this.tokenType === TokenType.QXT) {
      const points = await tokens.getUserTokenInfoData(TokenType.QXTA).catch(() => null);
      this.qxtaBalance = points?.balance ?? this.qxtaBalance;
    }
  }
}
