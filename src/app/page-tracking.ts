import { tdApi } from '../core/analytics/td-api';
import type { PageLife } from '../framework/page-life';
import { interceptSubscribe } from './back/browser-history';

/** Tells the analytics and the browser's history which page is in front. */
export function trackPages(life: PageLife) {
  life.reports.push((pageName, entered) => {
    console.log(entered ? 'tdin:' : 'tdout:', pageName);
    if (entered) tdApi.onPageBegin(pageName);
    interceptSubscribe(pageName, entered ? 'in' : undefined);
    if (!entered) tdApi.onPageEnd(pageName);
  });
  // loadings count as pages of the action that they belong to, but there is no going back from them
  const label = ({ target }: Event) => (target as HTMLElement).dataset['page'];
  document.addEventListener('ionLoadingDidPresent', event => tdApi.onPageBegin(label(event)));
  document.addEventListener('ionLoadingWillDismiss', event => tdApi.onPageEnd(label(event)));
}
