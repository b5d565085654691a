import { startAnalytics } from '../../core/analytics/td-api';
import { outsideZone } from '../../core/util/outside-zone';
import { waitForMS } from '../../core/util/promises';

/** The phone adds the analytics SDK some time after the page has begun; a browser never does. */
export async function waitForAnalytics() {
  for (let tries = 1; !startAnalytics() && tries <= 10; tries++) {
    console.warn(`no analytics SDK yet (${tries})`);
    await outsideZone(() => waitForMS(1000));
  }
}
