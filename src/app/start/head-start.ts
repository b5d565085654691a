import { keepLocal, readLocal } from '../../core/data/local-storage';
import { waitForMS } from '../../core/util/promises';
import { overlayParts } from '../../framework/overlay-parts';
import type { PageEntry } from '../../framework/pages';

type PageList = Record<string, PageEntry>;

/** Also read by index.html, which fetches that page's files (tools/first-page.mjs). */
const storageKey = 'firstPage';
const likelyFirst = () => readLocal(storageKey) ?? 'LoginPage';
export const rememberFirstPage = (name: string) => keepLocal(storageKey, name);

/** So long the other pages wait for the first one to have all that it shows. */
const patienceMS = 30_000;
let first: Promise<void> | undefined;

/** Takes up the likely first page while the app is still booting. Ends when its files are there; the sign-in page has nothing to ask for. */
export async function fetchFirstPage(pages: PageList) {
  const name = likelyFirst();
  first = prepare(pages, name);
  if (name !== 'LoginPage') await pages[name]?.load().catch(() => undefined);
}

/** Fetches the other pages, one after another, so that they open at once and also without a network. */
export async function fetchAllPages(pages: PageList) {
  await Promise.race([first, waitForMS(patienceMS)]); // on a slow network, all of it is for what the player waits for
  await fetchIdly(Object.values(overlayParts));
  if (likelyFirst() === 'LoginPage') await prepare(pages, 'CityGameHome'); // opens as soon as the player has signed in
  await fetchIdly(Object.values(pages).map(({ load }) => load));
}
async function fetchIdly(files: (() => Promise<unknown>)[]) {
  for (const load of files) {
    await new Promise(resolve => (globalThis.requestIdleCallback ?? setTimeout)(resolve));
    await load().catch(() => undefined); // when it is opened, it is fetched again
  }
}

/** Fetches a page and what it will show. What fails is asked for again when the page opens. */
async function prepare(pages: PageList, name: string) {
  if (!Object.hasOwn(pages, name)) return;
  try {
    await (await pages[name].load()).ahead?.();
  } catch (error) {
    console.warn(name, error);
  }
}
