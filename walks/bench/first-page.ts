import { Browser } from 'playwright-core';
import { median, openSlowPhone } from './slow-phone';

/** From nothing to a sign-in page that takes the phone number. */
export async function firstPage(browser: Browser, url: string) {
  const times: number[] = [];
  const sizes: number[] = [];
  for (let run = 0; run < 5; run++) {
    const { page, bytes, close } = await openSlowPhone(browser);
    // Noted inside the page, at the first frame that shows the field: asking from outside would cost the phone time.
    await page.addInitScript(() => {
      const look = () =>
        document.querySelector('ion-app input[aria-label="手机号"]')?.checkVisibility({ visibilityProperty: true })
          ? performance.mark('usable')
          : requestAnimationFrame(look);
      look();
    });
    await page.goto(url, { waitUntil: 'commit' });
    const usable = await page.waitForFunction(() => performance.getEntriesByName('usable')[0]?.startTime);
    times.push((await usable.jsonValue()) ?? NaN);
    sizes.push(bytes());
    await close();
  }
  return {
    'first page usable': `${Math.round(median(times))} ms`,
    'transferred until then': `${Math.round(median(sizes) / 1000)} kB`,
  };
}
