/*
 * Checks that a payment is sent only when the price read anew is legible and equals the one seen;
 * otherwise the error message tells why.
 */
import { atSeenPrice } from './seen-price';

it.each([
  ['5 QXS', '5 QXS', undefined],
  ['5 QXS', '6 QXS', '价格已变为6 QXS，请确认后再继续'],
  ['NaN QXS', 'NaN QXS', '价格没有读到，请稍后再试'], // the record that names it has a gap
  ['5 QXS', '-- QXS', '价格没有读到，请稍后再试'],
])('who saw %s, and it is %s, hears %s', async (seen, now, fault) => {
  const send = vi.fn(async () => ({ result: {} }));
  const { error } = await atSeenPrice(seen, async () => now, send);
  expect(error?.message).toBe(fault);
  expect(send).toHaveBeenCalledTimes(fault ? 0 : 1);
});
