import { TokenType, TransferEventCode } from '../../../src/core/enums';
import type { Wallets } from './wallets';

/** What some gift codes bring into the wallet, besides their goods. */
const codeTokens: Record<string, [type: TokenType, num: number][]> = {
  XINGHUO2026: [
    [TokenType.QXT, 500],
    [TokenType.QXS, 300],
  ],
};

/** For a code that has just been used up. */
export function redeemTokens(wallets: Wallets, playerId: number, typed: string) {
  const code = String(typed).trim().toUpperCase();
  const tokens = Object.hasOwn(codeTokens, code) ? codeTokens[code] : [];
  const reason = { event: TransferEventCode.ACTIVITY_CDK_AWARD, payload: code, desc: `兑换码 ${code}` };
  for (const [type, num] of tokens) wallets.change(playerId, type, num, reason);
  return tokens.map(([type, num]) => ({ type, text: `${TokenType[type]}*${num}` }));
}
