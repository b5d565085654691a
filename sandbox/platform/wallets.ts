import type { TokenInfo } from '../../src/core/api/wallet';
import { BusinessReturnCode, TokenType } from '../../src/core/enums';
import type { Methods } from '../contract';
import { Refusal } from '../refusal';
import { tokenPicture } from './picture-names';

const tokens: TokenInfo[] = [
  { type: TokenType.QXT, name: 'QXT', icon: tokenPicture('qxt'), desc: '平台主通证，玩游戏、做任务获得' },
  { type: TokenType.QXS, name: 'QXS', icon: tokenPicture('qxs'), desc: '平台消费通证，100 QXS 等于 1 元' },
  { type: TokenType.QXTA, name: '贡献值', icon: tokenPicture('qxta'), desc: '参与平台建设获得，购买时可抵扣' },
  { type: TokenType.QXSA, name: 'QXSA', icon: tokenPicture('qxsa'), desc: '支付城市拍卖尾款时可用' },
  { type: TokenType.CNY, name: '人民币', icon: tokenPicture('cny'), desc: '账户余额' },
];
/** What one is worth in CNY. */
const worth: Partial<Record<TokenType, number>> = {
  [TokenType.QXT]: 0.8,
  [TokenType.QXS]: 0.01,
  [TokenType.QXSA]: 0.01,
  [TokenType.CNY]: 1,
};
const welcomeGift: Partial<Record<TokenType, number>> = {
  [TokenType.QXT]: 128.5,
  [TokenType.QXS]: 26_800,
  [TokenType.QXTA]: 360,
  [TokenType.CNY]: 50,
};

/** What every player holds. Methods that let somebody pay or gain go through `change`. */
export class Wallets {
  private readonly held = new Map<string, number>();

  balance(playerId: number, type: TokenType): number {
    return this.held.get(`${playerId} ${type}`) ?? welcomeGift[type] ?? 0;
  }
  /** Refuses a payment that the balance doesn't cover. */
  change(playerId: number, type: TokenType, by: number) {
    const balance = Math.round((this.balance(playerId, type) + by) * 1e6) / 1e6;
    if (balance < 0) throw new Refusal(BusinessReturnCode.InsufficientBalance, `${TokenType[type]}余额不足`);
    this.held.set(`${playerId} ${type}`, balance);
  }
}

export const wallet: Methods<'wallet'> = {
  getAllTokenTypes: () => ({ tokenTypes: tokens.map(({ type }) => type) }),
  getTokenInfoByTokenTypes: ({ tokenTypes }) => ({ tokens: tokens.filter(({ type }) => tokenTypes.includes(type)) }),
  getUserTokensByTokenTypes: ({ tokenTypes }, { world, session }) => ({
    tokens: tokens
      .filter(({ type }) => tokenTypes.includes(type))
      .map(({ type }) => ({ type, balance: world.wallets.balance(session.me.id, type) })),
  }),
  getTokenExchangeRateByTokenPairs: ({ pairs }) => ({
    exchangeRates: pairs.map(({ typeA, typeB }) => {
      const [a, b] = [worth[typeA as TokenType], worth[typeB as TokenType]];
      return a && b ? a / b : -1;
    }),
  }),
};
