import { createStore, entries, getMany, keys, setMany } from 'idb-keyval';
import { windowReload } from '../util/page-address';
import { patiently, waitForMS } from '../util/promises';
import { windowStorage } from './window-storage';

// Browsers write local storage to disk up to a minute late, and a phone that needs the room ends the app within seconds after it
// has gone out of sight. The database has at once what it is given: it holds a copy of all that the app keeps there.

const copies = createStore('local-copy', 'texts');
/** How often something was copied, here and there: a local storage that knows of fewer times has lost what came since. */
const counter = 'copied';
/** Who has signed in here last, and the keys of what belongs to him. */
export const playerKey = 'player';
export const playersKeysKey = 'ofPlayer';
/** When somebody has last signed in or out; other windows listen to it. */
export const signedInOrOut = 'playerChanged';
/** A database that hangs holds nobody up for longer. */
const patienceMS = 1000;
/** While a slow phone brings the city, the database's answer waits for seconds. */
const recallMS = 10_000;

/** Nothing is copied before that: it would take the place of what was lost. */
let endRecall: () => void;
const recalled = new Promise<void>(resolve => (endRecall = resolve));

/** What the database doesn't have yet; also what it refused. */
const changed = new Set<string>();
/** What it didn't have yet when this window started the app anew, as it does after each sign-in. */
const storageKey = 'uncopied';
const left = (windowStorage.get(storageKey) ?? '').split(',').filter(Boolean);
const noteChanged = () => windowStorage.set(storageKey, [...left, ...changed].join());
let copying = recalled;

/** What stands under the key now, or that nothing does. */
export function copyLocal(key: string) {
  if (!('indexedDB' in globalThis)) return;
  changed.add(key);
  noteChanged();
  // a new session never without its player: he would find what the last one has left
  copying = copying
    .then(whileNobodySignsIn)
    .then(copy)
    .catch(error => console.warn('kept without a copy:', error));
}
async function copy() {
  if (!changed.size) return;
  localStorage.setItem(counter, `${Number(localStorage.getItem(counter)) + 1}`);
  const texts = Array.from(changed.add(counter), (key): [string, string | null] => [key, localStorage.getItem(key)]);
  await setMany(texts, copies);
  for (const [key, text] of texts) if (localStorage.getItem(key) === text) changed.delete(key);
  noteChanged();
}
/** Ends when all that was kept until now would be there after a sudden end, too. */
export const keptForGood = () => Promise.race([copying, waitForMS(patienceMS)]);

/**
 * Puts back what the browser has lost, and starts the app anew with it: then it doesn't end. For when the first page stands:
 * opening the database would hold it up at each start, for what is hardly ever needed.
 */
export async function recallLocal() {
  await recall().catch(error => {
    console.warn('nothing to recall:', error);
    followAll(); // or what is left there of the last player would come back for the next one
  });
  left.splice(0).forEach(copyLocal);
  endRecall();
}
let signingIn: Promise<unknown> = Promise.resolve();
/** While somebody signs in, the app doesn't start anew for the last player, or for one of another window. */
export const whileNobodySignsIn = () => signingIn;
export function noteSignIn(answer: Promise<unknown>) {
  signingIn = answer.then(() => waitForMS(1)); // whoever gets the answer first notes the player
}

async function recall() {
  const noted = await patiently(getMany<string | null | undefined>([counter, signedInOrOut], copies), recallMS);
  const [times, signIn] = noted.map(text => Number(text ?? 0));
  const here = Number(localStorage.getItem(counter));
  // as often, but the app ended before the last sign-in was copied: then the copies follow what stands here
  if (times === here && signIn === Number(localStorage.getItem(signedInOrOut))) return;
  const isGoneAgain = windowStorage.get(counter) === `${times}`; // it would start anew for ever
  if (times <= here || isGoneAgain) return followAll();
  const texts = new Map(await patiently(entries<string, string | null>(copies), recallMS));
  await whileNobodySignsIn();
  const changedMS = pastMS(texts.get(signedInOrOut));
  if (changed.has(signedInOrOut) || pastMS(localStorage.getItem(signedInOrOut)) > changedMS) {
    // somebody has signed in since, in whichever window: he stays, and finds what was his
    if (texts.get(playerKey) === localStorage.getItem(playerKey)) putBackMissing(texts);
    return follow([...texts.keys()]);
  }
  windowStorage.set(counter, `${times}`);
  localStorage.setItem(counter, `${times}`); // first: if it finds no room, the next start would do the same again
  texts.delete(signedInOrOut);
  for (const [key, text] of texts)
    if (text === null) localStorage.removeItem(key);
    else localStorage.setItem(key, text);
  localStorage.setItem(signedInOrOut, `${changedMS || Date.now()}`); // last: another window hasn't found the player either
  windowReload.reLoad();
  await new Promise(() => undefined);
}
/** What lies ahead was noted before the clock was set back: whoever has signed in since came later. */
const pastMS = (text?: string | null) => (Number(text ?? 0) > Date.now() ? 0 : Number(text ?? 0));
/** The copies become what stands here. */
const follow = (known: string[]) => known.forEach(copyLocal);
const followAll = () =>
  void keys<string>(copies).then(known => follow([...known, ...Object.keys(localStorage)]), console.warn);

function putBackMissing(texts: Map<string, string | null>) {
  const ofPlayer = [texts.get(playersKeysKey), localStorage.getItem(playersKeysKey)].filter(Boolean).join();
  for (const [key, text] of texts)
    if (text !== null && localStorage.getItem(key) === null && !changed.has(key)) localStorage.setItem(key, text);
  localStorage.setItem(playersKeysKey, ofPlayer);
}
