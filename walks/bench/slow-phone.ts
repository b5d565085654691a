/*
 * Opens a page in a browser context of its own, shaped like a phone and slowed down, so that a
 * measurement starts with an empty cache. One CDP session both sets the throttling and feeds the
 * byte counter.
 */
import { Browser, CDPSession, Page } from 'playwright-core';

/** A mid-range phone on a weak network: four times slower processor, 10 Mbit/s, 100 ms. */
export const slowness = { processor: 4, bitsPerSecond: 10_000_000, latencyMs: 100 };

export interface SlowPhone {
  page: Page;
  cdp: CDPSession;
  /** What came over the network so far, headers included. */
  bytes(): number;
  close(): Promise<void>;
}

export async function openSlowPhone(browser: Browser): Promise<SlowPhone> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
  });
  const page = await context.newPage();
  const cdp = await context.newCDPSession(page);
  let bytes = 0;
  cdp.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));
  await cdp.send('Network.enable');
  // CDP counts throughput in bytes a second, hence the division: 10,000,000 bits become 1,250,000
  // bytes.
  await cdp.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: slowness.latencyMs,
    downloadThroughput: slowness.bitsPerSecond / 8,
    uploadThroughput: slowness.bitsPerSecond / 8,
  });
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: slowness.processor });
  return { page, cdp, bytes: () => bytes, close: () => context.close() };
}

/**
 * Sorts a copy. With an even count it takes the upper of the two middle values: of 4 values, index
 * 2.
 */
export const median = (values: number[]) => [...values].sort((a, b) => a - b)[values.length >> 1];
