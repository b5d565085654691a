import type { Locator, Page } from 'playwright-core';

type Point = readonly [x: number, y: number];

/** What has just opened or closed takes no fingers yet. Buttons that are tapped by name wait for that by themselves. */
export const takesFingers = (page: Page) => page.locator('.second-tap').waitFor({ state: 'detached' });

/** Taps a place rather than a button. */
export async function tapAt(page: Page, x: number, y: number) {
  await takesFingers(page);
  await page.touchscreen.tap(x, y);
}

/** What the browser has its touches' times from, in milliseconds; the page's own clock may have been set. */
const browserClock = (page: Page) => page.evaluate(() => performance.timeOrigin + performance.now());

/** A double tap whose first half moves the screen: the second one lands on `then`. */
export async function doubleTap(first: Locator, then: Point) {
  const page = first.page();
  await first.tap({ trial: true }); // once it takes taps
  const { x, y, width, height } = (await first.boundingBox())!;
  const cdp = await page.context().newCDPSession(page);
  const [begin, beginHere] = [await browserClock(page), Date.now()];
  // told the times, as below
  for (const [type, ms, place] of [
    ['touchStart', 0, [x + width / 2, y + height / 2]],
    ['touchEnd', 50],
    ['touchStart', 200, then],
    ['touchEnd', 250],
  ] as const) {
    await page.waitForTimeout(Math.max(0, beginHere + ms - Date.now()));
    const touchPoints = place ? [{ x: place[0], y: place[1] }] : [];
    await cdp.send('Input.dispatchTouchEvent', { type, timestamp: (begin + ms) / 1000, touchPoints });
  }
}

/**
 * Puts fingers on the screen, moves each to its end within a fifth of a second, and lifts them after a rest. The screen
 * is told the times, so a busy machine doesn't make slow fingers of quick ones.
 */
export async function moveFingers(page: Page, fingers: readonly { from: Point; to: Point }[], restMs = 100) {
  await takesFingers(page);
  const cdp = await page.context().newCDPSession(page);
  const begin = await browserClock(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ms: number, share = 0) =>
    cdp.send('Input.dispatchTouchEvent', {
      type,
      timestamp: (begin + ms) / 1000,
      touchPoints: (type === 'touchEnd' ? [] : fingers).map(({ from, to }, id) => ({
        id,
        x: from[0] + (to[0] - from[0]) * share,
        y: from[1] + (to[1] - from[1]) * share,
      })),
    });
  await send('touchStart', 0);
  for (let step = 1; step <= 10; step++) {
    await send('touchMove', step * 20, step / 10);
    await page.waitForTimeout(20);
  }
  await page.waitForTimeout(50); // the last movement is taken with the next frame
  await send('touchEnd', 200 + restMs);
}
