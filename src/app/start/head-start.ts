import { keepLocal, readLocal } from '../../core/data/local-storage';
import type { PageEntry } from '../../framework/pages';

/** Also read by index.html, which fetches that page's files (tools/first-page.mjs). */
const storageKey = 'firstPage';

/** Takes up the likely first page while the app is still booting. */
export function fetchFirstPage(pages: Record<string, PageEntry>) {
  const likely = readLocal(storageKey) ?? 'LoginPage';
  if (Object.hasOwn(pages, likely)) pages[likely].load().catch(() => undefined);
}
export const rememberFirstPage = (name: string) => keepLocal(storageKey, name);

/** Fetches the other pages, one after another, so that they open at once and also without a network. */
export async function fetchAllPages(pages: Record<string, PageEntry>) {
  for (const { load } of Object.values(pages)) {
    await new Promise(resolve => (globalThis.requestIdleCallback ?? setTimeout)(resolve));
    await load().catch(() => undefined); // when it is opened, it is fetched again
  }
}
