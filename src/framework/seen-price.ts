import { askedFirst } from '../core/rpc/answer-of';
import type { RpcResult } from '../core/rpc/call';
import { leftPayment } from '../core/rpc/error-text';
import { ignoreSecondTap } from './box/second-tap';
import { placeOfPlayer } from './on-screen';

/**
 * Pays the price that the player saw, and no other. Pages show what may have been loaded yesterday, and most calls carry no
 * price: the server takes today's. So it is read anew right before. If it has changed, nothing is sent: the page shows the
 * new one, which `now` has brought, the Deed tells him, and he decides again. Nothing is paid at a price that a record lacks.
 *
 *     const done = await this.buying.run(() => atSeenPrice('500 QXS', () => this.readPrice(), () => api.market.buy(goods)));
 */
export async function atSeenPrice<R>(
  seen: string,
  now: () => Promise<string>,
  send: () => Promise<RpcResult<R>>,
): Promise<RpcResult<R>> {
  const isHere = placeOfPlayer();
  const price = await askedFirst(now());
  if (/--|NaN|undefined/.test(price)) return refused('价格没有读到，请稍后再试');
  if (price !== seen) {
    ignoreSecondTap(); // it would pay the new one
    return refused(`价格已变为${price}，请确认后再继续`);
  }
  return isHere() ? send() : { error: { ...leftPayment } };
}
const refused = (message: string) => ({ error: { code: 0, message } });

/** For a payment that another step makes: whether the price is still the one that the player saw. */
export const isSeenPrice = (seen: string, now: () => Promise<string>) =>
  atSeenPrice(seen, now, () => Promise.resolve({}));
