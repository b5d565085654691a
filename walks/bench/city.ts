import { Browser, CDPSession, Page } from 'playwright-core';
import { median, openSlowPhone } from './slow-phone';

/**
 * Figures of the city on the home screen. Each takes a page whose player is signed in; how slow its phone is decides
 * whoever opened it (openSlowPhone).
 */

const at = (values: number[], share: number) =>
  [...values].sort((a, b) => a - b)[Math.min(values.length - 1, Math.floor(values.length * share))] ?? NaN;
const ms = (value: number) => `${value.toFixed(1)} ms`;

/** All figures of the city, for a player whom `enter` signs in. */
export async function cityFigures(browser: Browser, url: string, enter: (page: Page) => Promise<void>) {
  const { page, close } = await openSlowPhone(browser);
  page.setDefaultTimeout(60_000);
  await page.goto(url);
  await enter(page);
  await cityAnswers(page);
  const figures = { ...(await cityStart(page)), ...(await cityPan(page)), ...(await cityAway(page)) };
  await close();
  return figures;
}

/** Waits for the moment at which the city takes touches; in milliseconds since the page was asked for. */
export async function cityAnswers(page: Page): Promise<number> {
  const look = () => {
    const map = document.querySelector('home-map');
    if (!map?.querySelector('img')) return 0;
    const { left, top, width, height } = map.getBoundingClientRect();
    return map.contains(document.elementFromPoint(left + width / 2, top + height / 2)) ? performance.now() : 0;
  };
  // not in every frame: the question itself takes time
  const handle = await page.waitForFunction(look, undefined, { polling: 50 });
  return handle.jsonValue();
}

/** What follows the first sight of the city arrives. */
const rest = (page: Page) => page.waitForTimeout(3000);

/** From a signed-in start to a city that answers touches: the first time, and with what the browser kept. */
export async function cityStart(page: Page) {
  const cdp = await page.context().newCDPSession(page);
  const start = async () => {
    await page.reload({ waitUntil: 'commit' });
    return cityAnswers(page);
  };
  const cold: number[] = [];
  const warm: number[] = [];
  for (let run = 0; run < 3; run++) {
    await cdp.send('Network.clearBrowserCache');
    cold.push(await start());
    await rest(page); // the city answers before all its pictures are there, and a new start would break them off
    warm.push(await start());
  }
  return {
    'city answers touches, cold': `${Math.round(median(cold))} ms`,
    'city answers touches, warm': `${Math.round(median(warm))} ms`,
  };
}

/** Pans the city for some seconds and reads from the browser's own record what each frame cost. */
export async function cityPan(page: Page, seconds = 4) {
  await cityAnswers(page);
  await rest(page);
  const cdp = await page.context().newCDPSession(page);
  const { scripts, tasks, frames } = costs(await record(page, () => pan(page, cdp, seconds)));
  return {
    'script a frame while panning': `${ms(median(scripts))}, 95 % below ${ms(at(scripts, 0.95))}`,
    'a frame while panning': ms(median(frames)),
    'longest task while panning': ms(Math.max(...tasks)),
  };
}

export async function pan(page: Page, cdp: CDPSession, seconds: number) {
  const { width, height } = page.viewportSize()!;
  const [x, y] = [width / 2, height * 0.55];
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', turn = 0) =>
    cdp.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + Math.sin(turn) * 150, y: y + Math.sin(turn * 1.7) * 200 }],
    });
  await touch('touchStart');
  const begin = Date.now();
  for (let past = 0; past < seconds * 1000; past = Date.now() - begin) {
    await touch('touchMove', past / 400);
    await page.waitForTimeout(8);
  }
  await touch('touchEnd');
}

interface TraceEvent {
  name: string;
  ph: string;
  ts: number;
  /** How long it took, and how long of that the processor worked for it and for no other program. */
  dur?: number;
  tdur?: number;
  tid: number;
  pid: number;
}

/** What the browser notes of the page while something happens. */
async function record(page: Page, happening: () => Promise<unknown>): Promise<TraceEvent[]> {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: ['devtools.timeline', 'disabled-by-default-devtools.timeline'] });
  await happening();
  const { traceEvents } = JSON.parse(String(await browser.stopTracing())) as { traceEvents: TraceEvent[] };
  return traceEvents;
}

function activity(events: TraceEvent[]): string {
  const kinds = { FireAnimationFrame: 'frames', TimerFire: 'timers', ResourceSendRequest: 'requests' };
  const counts = Object.entries(kinds).map(([name, kind]) => {
    return `${events.filter(event => event.name === name).length} ${kind}`;
  });
  return counts.join(', ');
}

/** Milliseconds of the processor's time for script between one frame and the next, of each frame, and of each task, on the page's main thread. */
function costs(events: TraceEvent[]) {
  const drawn = events.filter(({ name }) => name === 'FireAnimationFrame');
  const { pid, tid } = drawn[0];
  const main = events.filter(event => event.pid === pid && event.tid === tid).sort((a, b) => a.ts - b.ts);
  const starts = drawn.filter(event => event.tid === tid && event.pid === pid).map(({ ts }) => ts);
  const scripts = starts.map(() => 0);
  let frame = 0;
  let busyUntil = 0;
  for (const { name, ts, dur = 0, tdur = dur } of main) {
    if (name !== 'FunctionCall' || ts < busyUntil) continue; // what runs inside another call is counted with it
    busyUntil = ts + dur;
    while (frame + 1 < starts.length && starts[frame + 1] <= ts) frame++;
    scripts[frame] += tdur / 1000;
  }
  return {
    scripts,
    frames: starts.slice(1).map((start, index) => (start - starts[index]) / 1000),
    tasks: main.filter(({ name }) => name === 'RunTask').map(({ dur = 0, tdur = dur }) => tdur / 1000),
  };
}

/**
 * Opens another page over the city and comes back, many times: what stays in memory, and what the covered screen still
 * does. `away` and `back` change the page; by default to the missions and back.
 */
export async function cityAway(page: Page, { away = openMissions, back = goBack, times = 20 } = {}) {
  const cdp = await page.context().newCDPSession(page);
  const heap = async () => {
    await cdp.send('Runtime.discardConsoleEntries'); // kept for whoever measures, not for the player
    await cdp.send('HeapProfiler.collectGarbage');
    return (await cdp.send('Runtime.getHeapUsage')).usedSize;
  };
  const once = async () => {
    await away(page);
    await back(page);
    await cityAnswers(page);
    await page.waitForTimeout(300); // what a return loads anew has arrived
  };
  // until the engine has compiled what is used often, and the files of all pages have come
  for (let warmUp = 0; warmUp < 10; warmUp++) await once();
  const before = await heap();
  for (let time = 0; time < times; time++) await once();
  const grown = (await heap()) - before;

  await away(page);
  await rest(page);
  // by then the app has asked often enough whether it is updated
  await page.waitForFunction(() => performance.now() > 55_000, undefined, { timeout: 60_000, polling: 1000 });
  const events = await record(page, () => page.waitForTimeout(6000));
  await back(page);
  return {
    [`heap after ${times} times away and back`]: `${(grown / 1e6).toFixed(1)} MB more`,
    'while covered, in 6 s': activity(events),
  };
}
const openMissions = async (page: Page) => {
  await page.getByRole('button', { name: '任务' }).click();
  await page.locator('page-city-game-home.ion-page-hidden').waitFor({ state: 'attached' });
};
const goBack = async (page: Page) => {
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.locator('page-city-game-home:not(.ion-page-hidden)').waitFor();
};
