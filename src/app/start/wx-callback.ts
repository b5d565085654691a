import { wechatTrip } from '../../account/outside/wechat-trip';
import { compileUrlBySearch } from '../../core/util/page-address';

export interface WXCallback {
  code: string;
  state: string;
  /** The server has had it: another try would be refused. */
  isSpent?: boolean;
}

/**
 * What WeChat's web authorization put into the address. Taken out of it at once, before the browser's history keeps
 * it: the code works only once, and a reload or a shared address must not send it again. A share link that went along
 * as `state` is back in its place, for the first page to open once the player is known.
 */
export function checkIsWXCallback(): WXCallback | undefined {
  const { code, state, trip } = compileUrlBySearch();
  if (!code || !state) return undefined;
  const rest = location.search.slice(1).split('&');
  const kept = rest.filter(part => !/^(code|state|trip)(=|$)/.test(part));
  if (state !== 'QXORAWX') kept.push(`shareinto=${state}`);
  const query = kept.length ? `?${kept.join('&')}` : '';
  history.replaceState(history.state, '', location.pathname + query + location.hash);
  return wechatTrip.end(trip) ? { code, state } : undefined;
}
