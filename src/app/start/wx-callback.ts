import { compileUrlBySearch } from '../../core/util/page-address';

export interface WXCallback {
  code: string;
  state: string;
}

/**
 * What WeChat's web authorization put into the address. Taken out of it at once, before the browser's history keeps
 * it: the code works only once, and a reload or a shared address must not send it again.
 */
export function checkIsWXCallback(): WXCallback | undefined {
  const { code, state } = compileUrlBySearch();
  if (!code || !state) return undefined;
  const rest = location.search.slice(1).split('&');
  const kept = rest.filter(part => !/^(code|state)(=|$)/.test(part)).join('&');
  history.replaceState(history.state, '', location.pathname + (kept && `?${kept}`) + location.hash);
  return { code, state };
}
