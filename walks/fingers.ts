import type { Page } from 'playwright-core';

type Point = [x: number, y: number];

/** Puts fingers on the screen, moves each to its end, and lifts them. */
export async function moveFingers(page: Page, ...fingers: { from: Point; to: Point }[]) {
  const cdp = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', share = 0) =>
    cdp.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: (type === 'touchEnd' ? [] : fingers).map(({ from, to }, id) => ({
        id,
        x: from[0] + (to[0] - from[0]) * share,
        y: from[1] + (to[1] - from[1]) * share,
      })),
    });
  await send('touchStart');
  for (let step = 1; step <= 10; step++) {
    await send('touchMove', step / 10);
    await page.waitForTimeout(20);
  }
  await page.waitForTimeout(50); // the last movement is taken with the next frame
  await send('touchEnd');
}
