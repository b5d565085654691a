import { BigNumber } from 'bignumber.js';
import { CommonData } from '../../core/data/common-data';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { failureText } from '../../core/rpc/failure';
import { decimal, safeSub } from '../../core/util/decimals';
import { cnyRate } from '../amounts';

/** Purchases that aren't limited by the contribution points. */
const withoutPoints = ['upgradeVIP', 'officialCityAuction', 'buyGameAccount', 'redEnvelope'];

/** What something costs, beside what the player holds of that token. */
export class Price {
  /** Unknown until the server has told it. */
  balance?: number;
  qxtaBalance?: number;
  failure = '';
  /** It may have been paid: the balance may lack that very sum, and only asking again tells. */
  isUnsettled = false;
  icon = '';
  /** For contribution points that are fewer than the cost: they warn, and stop nobody. */
  readonly judgeQxtaBalance: boolean;

  constructor(
    readonly cost: number,
    readonly tokenType: TokenType,
    sourceFrom = '',
  ) {
    this.judgeQxtaBalance = !withoutPoints.includes(sourceFrom);
  }
  get ticker(): string {
    return TokenType[this.tokenType] ?? '';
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

  /** As it is now: whoever has just topped up comes back to pay. */
  async readBalance() {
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
    if (this.tokenType === TokenType.QXT) {
      const points = await tokens.getUserTokenInfoData(TokenType.QXTA).catch(() => null);
      this.qxtaBalance = points?.balance ?? this.qxtaBalance;
    }
  }

  /** In yuan, with four decimals at most and never rounded up; nothing without a rate. */
  async worth(): Promise<number | undefined> {
    if (this.tokenType !== TokenType.QXS) return this.worthBy(await cnyRate(this.tokenType), 4, BigNumber.ROUND_DOWN);
    const config = await CommonData.inst.commonConfig.getData();
    return this.worthBy(decimal(config?.rst?.RMBToQXS), 4, BigNumber.ROUND_DOWN);
  }
  /** In yuan and fen, by the server's rate for QXS, too. */
  async worthByRate(): Promise<number | undefined> {
    return this.worthBy(await cnyRate(this.tokenType), 2, BigNumber.ROUND_HALF_UP);
  }
  private worthBy(rate: BigNumber | undefined, digits: number, rounding: BigNumber.RoundingMode) {
    return rate?.gt(0) && this.isKnown ? rate.times(this.cost).decimalPlaces(digits, rounding).toNumber() : undefined;
  }
}
