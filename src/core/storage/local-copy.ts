import { createStore, entries, get, setMany } from 'idb-keyval';
import { windowReload } from '../util/page-address';
import { patiently, waitForMS } from '../util/promises';
import { windowStorage } from './window-storage';

// Browsers write local storage to disk up to a minute late, and a phone that needs the room ends the app within seconds after it
// has gone out of sight. The database has at once what it is given: it holds a copy of all that the app keeps there.

const copies = createStore('local-copy', 'texts');
/** How often something was copied, here and there: a local storage that knows of fewer times has lost what came since. */
const counter = 'copied';
/** A database that hangs holds nobody up for longer. */
const patienceMS = 1000;
const inTime = <T>(task?: Promise<T>) => Promise.race([task, waitForMS(patienceMS)]);

/** Nothing is copied before that: it would take the place of what was lost. */
let endRecall: () => void;
const recalled = new Promise<void>(resolve => (endRecall = resolve));

const changed = new Set<string>();
let copying: Promise<void> | undefined;

/** What stands under the key now, or that nothing does. */
export function copyLocal(key: string) {
  if (!('indexedDB' in globalThis)) return;
  if (!changed.size) copying = recalled.then(copy).catch(error => console.warn('kept without a copy:', error));
  changed.add(key);
}
async function copy() {
  const texts = Array.from(changed, (key): [string, unknown] => [key, localStorage.getItem(key)]);
  changed.clear();
  const times = Number(localStorage.getItem(counter)) + 1;
  localStorage.setItem(counter, `${times}`);
  await setMany([...texts, [counter, times]], copies);
}
/** Ends when all that was kept until now would be there after a sudden end, too. */
export const keptForGood = () => inTime(copying);

/**
 * Puts back what the browser has lost, and starts the app anew with it: then it doesn't end. For when the first page stands:
 * opening the database would hold it up at each start, for what is hardly ever needed.
 */
export async function recallLocal() {
  await recall().catch(error => console.warn('nothing to recall:', error));
  endRecall();
}
async function recall() {
  const times = await inTime(get<number>(counter, copies));
  if (!times || times <= Number(localStorage.getItem(counter))) return;
  if (windowStorage.get(counter) === `${times}`) return; // what was put back is gone again: it would start anew for ever
  const texts = await patiently(entries<string, string | null>(copies), 10_000);
  windowStorage.set(counter, `${times}`);
  localStorage.setItem(counter, `${times}`); // first: if it finds no room, the next start would do the same again
  for (const [key, text] of texts)
    if (text === null) localStorage.removeItem(key);
    else localStorage.setItem(key, text);
  windowReload.reLoad();
  await new Promise(() => undefined);
}
