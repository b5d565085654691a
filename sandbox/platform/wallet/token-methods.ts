import type { Methods } from '../../contract';
import { exchangeRate, tokens } from './tokens';

export const tokenMethods: Methods<'wallet'> = {
  getAllTokenTypes: () => ({ tokenTypes: tokens.map(({ type }) => type) }),
  getTokenInfoByTokenTypes: ({ tokenTypes }) => ({ tokens: tokens.filter(({ type }) => tokenTypes.includes(type)) }),
  getUserTokensByTokenTypes: ({ tokenTypes }, { world, session }) => ({
    tokens: tokens
      .filter(({ type }) => tokenTypes.includes(type))
      .map(({ type }) => ({ type, balance: world.wallets.balance(session.me.id, type) })),
  }),
  getTokenExchangeRateByTokenPairs: ({ pairs }) => ({
    exchangeRates: pairs.map(({ typeA, typeB }) => exchangeRate(typeA, typeB)),
  }),
};
