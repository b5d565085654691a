/*
 * Checks how balances and their worth in yuan are written, with a fake server supplying the rates.
 */
import { TokenType } from '../core/enums/token-type';
import { fakeServer } from '../core/rpc/fake-server';
import { balanceText, cnyText } from './amounts';

// The smallest balance, 1e-7, lies beyond six decimals and becomes "0", not an exponent.
it.each([
  [1234.5678901, '1,234.56789'],
  [1e-7, '0'],
  [0, '0'],
  [undefined, '--'],
])('shows a balance of %s as %s', (balance, text) => expect(balanceText(balance)).toBe(text));

// 1234.5678901 times 0.01 is 12.345678901, rounded to 12.345679. A rate of -1 counts as unknown.
it.each([
  [TokenType.QXS, 1234.5678901, 0.01, '≈¥ 12.345679'],
  [TokenType.QXT, 12.5, 0.8, '≈¥ 10'],
  [TokenType.QXT, 0, 0.8, '≈¥ 0'],
  [TokenType.QXT, 12.5, -1, ''],
  [TokenType.QXT, 12.5, undefined, ''],
  [TokenType.BTC, 12.5, 5, ''],
])('token %s: %s at a rate of %s is worth "%s"', async (type, balance, rate, text) => {
  const config = { rst: { RMBToQXS: 0.01 } };
  fakeServer({
    'system.getCommonConfig': () => config,
    'wallet.getTokenExchangeRateByTokenPairs': () => ({ exchangeRates: [rate] }),
  });
  expect(await cnyText(type, balance)).toBe(text);
});
