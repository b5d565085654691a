import type { Page } from 'playwright-core';

/**
 * Puts the phone's clock ahead, on the pages to come, too. The driver's own clock would also begin the time of touches
 * anew, by which the app tells the second half of a double tap.
 */
export async function putAhead(page: Page, ms: number) {
  await page.context().addInitScript(shift, ms);
  await page.evaluate(shift, ms);
}

function shift(ms: number) {
  const now = Date.now;
  Date.now = () => now() + ms;
  window.Date = new Proxy(Date, {
    construct: (date, args, made) => Reflect.construct(date, args.length ? args : [date.now()], made),
  });
}
