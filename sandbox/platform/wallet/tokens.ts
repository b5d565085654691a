import type { TokenInfo } from '../../../src/core/api/wallet';
import { TokenType } from '../../../src/core/enums';
import { tokenPicture } from '../pictures/picture-names';

/** Every token that players can hold, in the order of the wallet. */
export const tokens: TokenInfo[] = [
  { type: TokenType.QXT, name: 'QXT', icon: tokenPicture('qxt'), desc: '平台主通证，玩游戏、做任务获得' },
  { type: TokenType.QXS, name: 'QXS', icon: tokenPicture('qxs'), desc: '平台消费通证，100 QXS 等于 1 元' },
  { type: TokenType.QXTA, name: '贡献分', icon: tokenPicture('qxta'), desc: '参与平台建设获得，购买时可抵扣' },
  { type: TokenType.QXSA, name: 'QXSA', icon: tokenPicture('qxsa'), desc: '支付城市拍卖尾款时可用' },
  { type: TokenType.CNY, name: '人民币', icon: tokenPicture('cny'), desc: '账户余额，在挖矿页点 ¥ 可以提现到微信' },
  { type: TokenType.HZM, name: 'HZM', icon: tokenPicture('hzm'), desc: '零钱拍的竞拍币，分享拍品可以获得' },
  { type: TokenType.WFB, name: 'WFB', icon: tokenPicture('wfb'), desc: '竞拍实物时，每次出价用一个' },
  { type: TokenType.BTC, name: 'BTC', icon: tokenPicture('btc'), desc: '由活动发放，暂不能兑换' },
];
/** What one is worth in CNY; the others have no rate. */
const worth: Partial<Record<TokenType, number>> = {
  [TokenType.QXT]: 0.8,
  [TokenType.QXS]: 0.01,
  [TokenType.QXSA]: 0.01,
  [TokenType.HZM]: 0.01,
  [TokenType.CNY]: 1,
};
/** What one `typeA` is worth in `typeB`; -1 when they aren't exchanged. */
export function exchangeRate(typeA: TokenType, typeB: TokenType): number {
  const [a, b] = [worth[typeA], worth[typeB]];
  return a && b ? a / b : -1;
}
