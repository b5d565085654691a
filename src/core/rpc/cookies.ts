import { isOnlyHere, keepLocal, readRecord } from '../storage/local-storage';

const storageKey = 'rpcCookie';
interface Entry {
  value?: string;
  /** A server may renew a session with each answer: what it began with tells it from that of another sign-in. */
  began?: string;
}
type Entries = Record<string, Entry | null | undefined>;

/** This window's. In another one somebody may have signed in or out since. */
let entries: Entries = {};
/**
 * The player is signed out here, and this window is about to start anew. What it still gets is a stranger's, and not to be
 * shared: browsers tell a window late what another one has stored, and it would take the place of who has just signed in there.
 */
let isLeft = false;

const stored = (): Entries => readRecord<Entries>(storageKey) ?? {};
const beginningOf = (entry?: Entry | null) => entry?.began ?? entry?.value;

/**
 * The session cookies as the server sent them; they identify the signed-in user and survive restarts. All windows share
 * what renews them, and one without a session uses what another has got, or stays a stranger at each call.
 */
export function cookiesNow(): Entries {
  const held = stored();
  const isSame = Object.entries(entries).every(
    ([name, entry]) => !entry?.value || beginningOf(entry) === beginningOf(held[name]),
  );
  return isSame ? (entries = held) : entries;
}

/** The player has signed in again in another window: this one uses that session, too. */
export function followSession() {
  entries = {};
  isLeft = false;
}

/** The window hasn't started anew after all, and somebody signs in here: the server may make the session it has his. */
export function beforeSignIn() {
  if (isLeft) keepLocal(storageKey, JSON.stringify(cookiesNow()));
  isLeft = false;
}

/** A reload would sign the player out. */
export const isSessionOnlyHere = () => isOnlyHere(storageKey);

/** Cookie name → value, as every call sends them. */
export const cookieValues = (cookies = cookiesNow()) =>
  Object.fromEntries(Object.entries(cookies).map(([name, entry]) => [name, entry?.value]));

/**
 * `sent` are the cookies of the call that brings these: a late answer to one from before the sign-in, in whichever window,
 * must not put its session in the place of the player's. A sign-in itself names none.
 * Of answers that renew the same session the last one counts: the server may soon forget the others.
 */
export function keepCookies(fresh: Entries, sent?: Entries) {
  const held = stored();
  const news = Object.entries(fresh)
    .filter(([name]) => !sent || beginningOf(held[name]) === beginningOf(sent[name]))
    .map(([name, entry]) => [name, entry && { ...entry, began: beginningOf(sent?.[name]) }]);
  if (!news.length) return;
  entries = { ...held, ...Object.fromEntries(news) };
  if (!sent) isLeft = false;
  if (!isLeft) keepLocal(storageKey, JSON.stringify(entries));
}
/** The player is signed out: whoever comes next gets a session that nobody has known before him. */
export function forgetCookies() {
  keepCookies(Object.fromEntries(Object.keys(cookiesNow()).map(name => [name, null])), cookiesNow());
  isLeft = true;
}
