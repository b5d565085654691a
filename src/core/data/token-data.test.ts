/*
 * Runs `TokenData` against a fake server and a fake clock, to check conversion, the age of
 * balances and how few requests are made. `answers` builds its replies from the types asked and
 * from `balance`, which a test changes to tell a fresh read from a kept one. Each test makes its
 * own `TokenData`, so no balance items carry over.
 */
import { TokenType } from '../enums/token-type';
import { fakeServer } from '../rpc/fake-server';
import { TokenData } from './token-data';

const { QXT, QXS, CNY, WFB } = TokenType;
/**
 * Not reset between tests: it is 3 after the test of ages, so later tests compare types and
 * identity, not amounts.
 */
let balance = 5;
const answers = {
  'wallet.getUserTokensByTokenTypes': ({ tokenTypes }: { tokenTypes: number[] }) => ({
    tokens: tokenTypes.map(type => (type === WFB ? null : { type, balance })),
  }),
  'wallet.getTokenInfoByTokenTypes': ({ tokenTypes }: { tokenTypes: number[] }) => ({
    tokens: tokenTypes.filter(type => type !== WFB).map(type => ({ type, name: TokenType[type] })),
  }),
};
beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

// The last column counts exchange requests. QXS to CNY takes its rate from the configuration,
// hence 0, while CNY to QXS asks the exchange: 1.5 × 100 = 150. Half is rounded up: 0.5 × 0.01 =
// 0.005 gives 0.01. The row with 1.005 needs decimal arithmetic, as the binary number lies just
// below it and would round to 1.
it.each([
  [{ value: 150, typeA: QXS, typeB: CNY }, 1.5, 0],
  [{ value: 0.5, typeA: QXS, typeB: CNY }, 0.01, 0],
  [{ value: 1.5, typeA: CNY, typeB: QXS }, 150, 1],
  [{ value: 1.005, typeA: QXT, typeB: CNY }, 1.01, 1],
  [{ value: 2.5, typeA: QXT, typeB: CNY, digit: 0 }, 3, 1],
])('converts %o to %d', async (exchange, expected, calls) => {
  const { asked } = fakeServer({
    'system.getCommonConfig': () => ({ rst: { RMBToQXS: 0.01 } }),
    'wallet.getTokenExchangeRateByTokenPairs': () => ({ exchangeRates: [exchange.typeA === CNY ? 100 : 1] }),
  });
  expect(await new TokenData().exchangeRateValue(exchange)).toBe(expected);
  expect(asked('wallet.getTokenExchangeRateByTokenPairs')).toHaveLength(calls);
});
it('says which pair has no rate', async () => {
  // A negative rate means that the pair isn't exchanged, and `exchangeRate` throws.
  fakeServer({ 'wallet.getTokenExchangeRateByTokenPairs': () => ({ exchangeRates: [-1] }) });
  await expect(new TokenData().exchangeRateValue({ value: 1, typeA: QXT, typeB: WFB })).rejects.toThrow(
    '1对30001的汇率对不存在',
  );
});

it('never gives a balance that is older than a minute or was just spent', async () => {
  fakeServer(answers);
  const tokens = new TokenData();
  const read = async () => (await tokens.getUserTokenInfoData(QXT))?.balance;
  expect(await read()).toBe(5);
  balance = 4;
  vi.setSystemTime(Date.now() + 60_000);
  expect(await read()).toBe(5);
  // At exactly 60000 ms the kept 5 still counted; one more millisecond makes it too old.
  vi.setSystemTime(Date.now() + 1);
  expect(await read()).toBe(4);
  balance = 3;
  await tokens.setAllUserTokenModified();
  expect(await read()).toBe(3);
});

it('loads a balance once for everybody who asks for it, and tells who listens', async () => {
  const { calls: asked } = fakeServer(answers);
  const tokens = new TokenData();
  const heard = vi.fn();
  tokens.getUserTokenInfoItem(QXT).onUpdatedEvent.addListener('test', heard);
  const [first, second] = await Promise.all([tokens.getUserTokenInfoData(QXT), tokens.getUserTokenInfoData(QXT)]);
  expect(first).toBe(second);
  expect(asked).toHaveLength(1);
  expect(heard).toHaveBeenCalledExactlyOnceWith(first);
});

it('fetches several balances in one call, and what a second caller needs only once', async () => {
  const { calls: asked } = fakeServer(answers);
  const tokens = new TokenData();
  // The second batch waits for the first, then finds nothing stale and sends no request, yet
  // answers in its own order.
  const [first, second] = await Promise.all([
    tokens.getUserTokenListByTokenTypes([QXT, QXS]),
    tokens.getUserTokenListByTokenTypes([QXS, QXT]),
  ]);
  expect(first.map(({ type }) => type)).toEqual([QXT, QXS]);
  expect(second.map(({ type }) => type)).toEqual([QXS, QXT]);
  expect(asked).toEqual([
    { method: 'wallet.getUserTokensByTokenTypes', params: { tokenTypes: [QXT, QXS] } },
    { method: 'wallet.getTokenInfoByTokenTypes', params: { tokenTypes: [QXT, QXS] } },
  ]);
  expect((await tokens.getTokenInfoData(QXS))?.name).toBe('QXS');
  expect(await tokens.getUserTokenListByTokenTypes([WFB])).toEqual([]);
  // Two calls from before and two for WFB, so reading the name of QXS cost none.
  expect(asked).toHaveLength(4);
});
