import { installed } from '../../core/device/phone-bridge';
import { keepLocal, readLocal } from '../../core/storage/local-storage';
import { getJSON, isAppThere } from '../../core/util/http';
import { outsideZone } from '../../core/util/outside-zone';
import { idle, waitForMS } from '../../core/util/promises';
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

/**
 * Fetches what the other pages need, so that they open at once and also without a network. Their code doesn't run before
 * they open: all of it together would keep a phone busy for seconds.
 */
export async function fetchAllPages(pages: PageList) {
  await Promise.race([first, waitForMS(patienceMS)]); // on a slow network, all of it is for what the player waits for
  for (const load of Object.values(overlayParts)) {
    await idle();
    await load().catch(() => undefined); // when it is opened, it is fetched again
  }
  if (likelyFirst() === 'LoginPage') await prepare(pages, 'CityGameHome'); // opens as soon as the player has signed in
  if (installed()) return; // the files lie on the phone
  const { data: files = [] } = await getJSON<string[]>('scripts.json'); // by tools/first-page.mjs; a developer's build has none
  const waiting = files.values();
  const fetchSome = async () => {
    for (const file of waiting) {
      await idle();
      const came = await fetchScript(file);
      while (!came && !(await isAppThere())) await waitForMS(3000); // or the others would be lost, too
    }
  };
  await outsideZone(() => Promise.all([fetchSome(), fetchSome(), fetchSome(), fetchSome()]));
}

/**
 * The document keeps the file for whoever imports it, whatever the server says of keeping files; in most browsers also as
 * lost, when it didn't arrive. Tells whether it did.
 */
async function fetchScript(href: string): Promise<boolean> {
  const link = Object.assign(document.createElement('link'), { rel: 'modulepreload', fetchPriority: 'low', href });
  if (!link.relList.supports('modulepreload')) return !!(await fetch(href).catch(() => undefined)); // an older iPhone
  document.head.append(link);
  const came = await new Promise<boolean>(resolve => {
    link.addEventListener('load', () => resolve(true));
    link.addEventListener('error', () => resolve(false));
  });
  link.remove();
  return came;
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
