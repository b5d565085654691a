import { BigNumber } from 'bignumber.js';
import { api } from '../api';
import type { TokenInfo, UserTokenInfo } from '../api/wallet';
import { TokenType } from '../enums/token-type';
import { pictureData } from '../media/picture-data';
import { Failure } from '../rpc/failure';
import { answerOf } from '../rpc/answer-of';
import { decimal } from '../util/decimals';
import { patiently } from '../util/promises';
import { CommonData } from './common-data';
import { DataItemBase } from './data-item';

/** The codes of all tokens, in the server's order. */
export class AllTokenTypesItem extends DataItemBase<number[]> {
  protected async loadData() {
    return (await answerOf(api.wallet.getAllTokenTypes({}), 'getAllTokenTypes err: ')).tokenTypes ?? null;
  }
}

/** Name, icon and text of one token. */
export class TokenInfoItem extends DataItemBase<TokenInfo> {
  constructor(readonly tokenType: number) {
    super();
    this.storageFlag = `TokenInfoItem_${tokenType}`;
  }
  protected async loadData() {
    const call = api.wallet.getTokenInfoByTokenTypes({ tokenTypes: [this.tokenType] });
    return (await answerOf(call, 'getTokenInfoByTokenTypes err: ')).tokens?.[0] ?? null;
  }
}

/** What the signed-in player holds of one token. Somebody else may send him some: older than a minute it isn't believed. */
export class UserTokenInfoItem extends DataItemBase<UserTokenInfo> {
  override cacheTimeMS = 60_000;
  override valiedTimeMS = 60_000;
  constructor(readonly tokenType: number) {
    super();
  }
  protected async loadData() {
    const call = api.wallet.getUserTokensByTokenTypes({ tokenTypes: [this.tokenType] });
    const { tokens } = await answerOf(call, 'getUserTokensByTokenTypes err: ');
    return tokens ? (tokens[0] ?? { type: this.tokenType, balance: 0 }) : null; // he may never have had any
  }
}

/** Tokens, balances and rates. Whoever pays or gains calls `setAllUserTokenModified()`. */
export class TokenData {
  static readonly inst = new TokenData();

  readonly allTokenTypes = new AllTokenTypesItem();
  readonly tokenInfoItems = new Map<number, TokenInfoItem>();
  readonly userTokenInfoItems = new Map<number, UserTokenInfoItem>();
  private getUserTokenInfoItemListLock: Promise<(UserTokenInfoItem | null)[]> | null = null;

  /** What one `typeA` is worth in `typeB` by the server's rate; fails when they aren't exchanged. */
  async exchangeRate(typeA: TokenType, typeB: TokenType): Promise<BigNumber> {
    const { error, result } = await api.wallet.getTokenExchangeRateByTokenPairs({ pairs: [{ typeA, typeB }] });
    if (error) throw Failure.of(error, '', error.message);
    const rate = decimal(result?.exchangeRates?.[0]);
    if (!rate.isFinite() || rate.isNegative()) throw new Error(`${typeA}对${typeB}的汇率对不存在`);
    return rate;
  }
  /**
   * What one of that token is worth in yuan, wherever a price or a balance says so. For QXS the platform's configuration
   * names it, for the others the exchange; fails when neither does.
   */
  async cnyRate(type: TokenType): Promise<BigNumber> {
    if (type === TokenType.CNY) return decimal(1);
    if (type !== TokenType.QXS) return this.exchangeRate(type, TokenType.CNY);
    const rate = decimal((await CommonData.inst.commonConfig.getData())?.rst?.RMBToQXS);
    if (!rate.gt(0)) throw new Error('RMBToQXS is missing');
    return rate;
  }
  /** What `value` of `typeA` is worth in `typeB`, rounded half up to `digit` decimals. */
  async exchangeRateValue(exchange: {
    value: number;
    typeA: TokenType;
    typeB: TokenType;
    digit?: number;
  }): Promise<number> {
    const { value, typeA, typeB, digit = 2 } = exchange;
    const rate = await (typeB === TokenType.CNY ? this.cnyRate(typeA) : this.exchangeRate(typeA, typeB));
    return rate.times(decimal(value)).decimalPlaces(digit, BigNumber.ROUND_HALF_UP).toNumber();
  }

  getTokenInfoItem(tokenType: number): TokenInfoItem {
    const item = this.tokenInfoItems.get(tokenType) ?? new TokenInfoItem(tokenType);
    this.tokenInfoItems.set(tokenType, item);
    return item;
  }
  getTokenInfoData(tokenType: number): Promise<TokenInfo | null> {
    return this.getTokenInfoItem(tokenType).getData();
  }
  /** The address of its picture; empty while nobody knows it. */
  async getTokenIcon(tokenType: number): Promise<string> {
    const info = await this.getTokenInfoData(tokenType).catch(() => null);
    return pictureData.getPicture(info?.icon);
  }

  getUserTokenInfoItem(tokenType: number): UserTokenInfoItem {
    const item = this.userTokenInfoItems.get(tokenType) ?? new UserTokenInfoItem(tokenType);
    this.userTokenInfoItems.set(tokenType, item);
    return item;
  }
  getUserTokenInfoData(tokenType: number): Promise<UserTokenInfo | null> {
    return this.getUserTokenInfoItem(tokenType).getData();
  }
  /** Every balance is fetched again at once; the next reads wait for it. */
  async setAllUserTokenModified(): Promise<void> {
    for (const [, item] of [...this.userTokenInfoItems].sort(([a], [b]) => a - b)) item.setModified();
  }

  /**
   * The balances, in the order asked; null for a token that the server doesn't know. One such batch runs at a time.
   * `anew`: also those read a moment ago, as somebody else may have sent something.
   */
  async getUserTokenInfoItemList(
    tokenTypes: readonly number[],
    { isLoadTokenInfoData = true, anew = false } = {},
  ): Promise<(UserTokenInfoItem | null)[]> {
    while (this.getUserTokenInfoItemListLock) await this.getUserTokenInfoItemListLock;
    const load = this.__getUserTokenInfoItemList(tokenTypes, isLoadTokenInfoData, anew);
    this.getUserTokenInfoItemListLock = patiently(load).finally(() => (this.getUserTokenInfoItemListLock = null));
    return this.getUserTokenInfoItemListLock;
  }
  /** The player's records of those tokens; what the server doesn't know is left out. */
  async getUserTokenListByTokenTypes(tokenTypes: readonly number[]): Promise<UserTokenInfo[]> {
    const records = [];
    for (const item of await this.getUserTokenInfoItemList(tokenTypes)) {
      const record = await item?.getData();
      if (record) records.push(record);
    }
    return records;
  }

  private async __getUserTokenInfoItemList(tokenTypes: readonly number[], isLoadTokenInfoData: boolean, anew: boolean) {
    const stale = tokenTypes.filter(type => anew || (this.userTokenInfoItems.get(type)?.isOutdated() ?? true));
    if (stale.length) {
      const answered = new Map(stale.map(type => [type, this.getUserTokenInfoItem(type).asking()]));
      const { error, result } = await api.wallet.getUserTokensByTokenTypes({ tokenTypes: stale });
      if (error) throw Failure.of(error, '获取token列表错误: ', `code:${error.code} msg:${error.message}`);
      for (const record of result?.tokens ?? []) {
        // spent or gained meanwhile: the balance of now is on its way
        if (record && answered.get(record.type)?.(record) === false)
          await this.getUserTokenInfoItem(record.type).getData();
      }
    }
    if (stale.length && isLoadTokenInfoData) {
      const { error, result } = await api.wallet.getTokenInfoByTokenTypes({ tokenTypes: stale });
      if (error) throw Failure.of(error, '获取token信息错误: ', `code:${error.code} msg:${error.message}`);
      for (const record of result?.tokens ?? []) if (record) this.getTokenInfoItem(record.type).setData(record);
    }
    return tokenTypes.map(type => this.getUserTokenInfoItem(type)).map(item => (item.data ? item : null));
  }
}
