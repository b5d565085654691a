import { keepLocal, readLocal } from '../../core/data/local-storage';
import { UserData } from '../../core/data/user-data';
import { plugin } from '../../core/device/plugins';
import type { PageEntry } from '../../framework/pages';

/** Also read by index.html, which fetches that page's files (tools/first-page.mjs). */
const storageKey = 'firstPage';

/** Asks who is signed in and fetches the likely first page while the app is still booting. */
export function headStart(pages: Record<string, PageEntry>) {
  // an installed app first has to learn from the phone what it tells the server; a return from WeChat signs in first
  const tooEarly = plugin('bridge') || /[?&]code=/.test(location.search);
  if (!tooEarly) UserData.inst.userInfo.getData().catch(() => undefined); // asked again when the answer is needed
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
