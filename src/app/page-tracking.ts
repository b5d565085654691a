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
}
