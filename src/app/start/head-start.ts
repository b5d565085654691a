import { keepLocal, readLocal } from '../../core/data/local-storage';
import { overlayParts } from '../../framework/overlay-parts';
import type { PageEntry } from '../../framework/pages';

type PageList = Record<string, PageEntry>;

/** Also read by index.html, which fetches that page's files (tools/first-page.mjs). */
const storageKey = 'firstPage';
const likelyFirst = () => readLocal(storageKey) ?? 'LoginPage';
export const rememberFirstPage = (name: string) => keepLocal(storageKey, name);

/** Takes up the likely first page while the app is still booting. */
export const fetchFirstPage = (pages: PageList) => prepare(pages, likelyFirst());

/** Fetches the other pages, one after another, so that they open at once and also without a network. */
export async function fetchAllPages(pages: PageList) {
  if (likelyFirst() === 'LoginPage') void prepare(pages, 'CityGameHome'); // opens as soon as the player has signed in
  const files = [...Object.values(overlayParts), ...Object.values(pages).map(({ load }) => load)];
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
