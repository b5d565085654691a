/*
 * Runs CnyRates on a fake clock against a fake server, counting how often reads lead to a request.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { TokenType } from '../core/enums';
import { fakeServer } from '../core/rpc/fake-server';
import { CnyRates } from './rates';

afterEach(() => void vi.useRealTimers());

it('asks for a rate once, and after a while again when it did not come', async () => {
  vi.useFakeTimers();
  // CnyRates.of is expected to give undefined for this answer.
  let rate = -1;
  const { calls } = fakeServer({ 'wallet.getTokenExchangeRateByTokenPairs': () => ({ exchangeRates: [rate] }) });
  const rates = new CnyRates();
  /** As often as a template reads it. */
  const read = async (afterMS: number) => {
    for (let i = 0; i < 3; i++) rates.of(TokenType.QXT);
    await vi.advanceTimersByTimeAsync(afterMS);
    return rates.of(TokenType.QXT);
  };
  expect(await read(1000)).toBeUndefined();
  rate = 0.8;
  // The last read, at 11 s, itself starts the second request, so 0.8 shows only in the next round.
  expect(await read(10_000)).toBeUndefined();
  expect(await read(1000)).toBe(0.8);
  expect(await read(60_000)).toBe(0.8);
  expect(calls).toHaveLength(2);
});
