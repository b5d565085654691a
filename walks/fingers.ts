import type { Page } from 'playwright-core';

type Point = readonly [x: number, y: number];

/**
 * Puts fingers on the screen, moves each to its end within a fifth of a second, and lifts them after a rest. The screen
 * is told the times, so a busy machine doesn't make slow fingers of quick ones.
 */
export async function moveFingers(page: Page, fingers: readonly { from: Point; to: Point }[], restMs = 100) {
  const cdp = await page.context().newCDPSession(page);
  const begin = Date.now();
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
