import { expect, it, vi } from 'vitest';
import { api } from '../../core/api';
import { TokenType } from '../../core/enums/token-type';
import { Levels, priceOf, suggestedLevel } from './prices';

const { QXS, QXT } = TokenType;
const levels = (prices: [value: number, type: TokenType, originCNY: number][]) =>
  prices.map(([value, type, originCNY], level) => ({ level, value, type, originCNY })) as unknown as Levels;
const sameToken = levels([
  [0, QXS, 0],
  [98.1, QXS, 1],
  [298.3, QXS, 3],
  [1000, QXS, 10],
]);

it('charges what two levels differ by', async () => {
  expect(await priceOf(sameToken, 1, 2)).toEqual({ price: 200.2, full: 298.3, type: QXS });
  await expect(priceOf(sameToken, 1, 9)).rejects.toThrow();
  const gap = [sameToken[0], { ...sameToken[1], value: undefined }] as unknown as Levels;
  await expect(priceOf(gap, 0, 1)).rejects.toThrow('这个等级还没有价格');
});

it('goes by their worth in yuan when the tokens differ, and names no price without a rate', async () => {
  const mixed = levels([
    [0, QXS, 0],
    [9800, QXS, 98],
    [400, QXT, 298],
  ]);
  const rate = vi.spyOn(api.wallet, 'getTokenExchangeRateByTokenPairs');
  rate.mockResolvedValueOnce({ result: { exchangeRates: [1.2525] } });
  expect(await priceOf(mixed, 1, 2)).toEqual({ price: 251, full: 400, type: QXT });
  rate.mockResolvedValueOnce({ result: { exchangeRates: [-1] } });
  await expect(priceOf(mixed, 1, 2)).rejects.toThrow();
});

it.each([
  [0, 0, 1],
  [0, 500, 2],
  [1, 50, 2],
  [1, 5000, 3],
  [3, 5000, 3],
])('offers a member of level %i who holds %i the level %i', (current, balance, offered) => {
  expect(suggestedLevel(sameToken, current, type => (type === QXS ? balance : 1e9))).toBe(offered);
});
