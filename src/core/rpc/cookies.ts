import { isOnlyHere, keepLocal, readRecord } from '../storage/local-storage';

const storageKey = 'rpcCookie';
type Entries = Record<string, { value?: string } | null | undefined>;

/** This window's. In another one somebody may have signed in or out since. */
let entries: Entries | undefined;

const stored = (): Entries => readRecord<Entries>(storageKey) ?? {};
/** The session cookies as the server sent them; they identify the signed-in user and survive restarts. */
const load = (): Entries => (entries ??= stored());

/** A server may renew a session with each answer: what it began with, by each value that it has had since. */
const beginnings = new Map<string, string>();
const beginningOf = (value?: string) => value && (beginnings.get(value) ?? value);

/** The player has signed in again in another window: this one uses that session, too. */
export const followSession = () => void (entries = undefined);

/** A reload would sign the player out. */
export const isSessionOnlyHere = () => isOnlyHere(storageKey);

/** Cookie name → value, as every call sends them. */
export const cookieValues = () =>
  Object.fromEntries(Object.entries(load()).map(([name, entry]) => [name, entry?.value]));

/**
 * `sent` are the cookies of the call that brings these: a late answer to one from before the sign-in, in whichever window,
 * must not put its session in the place of the player's. A sign-in itself names none.
 * Of answers that renew the same session the last one counts: the server may soon forget the others.
 */
export function keepCookies(fresh: Entries, sent?: Record<string, string | undefined>) {
  const held = stored();
  const news = Object.entries(fresh).filter(
    ([name]) => !sent || beginningOf(held[name]?.value) === beginningOf(sent[name]),
  );
  // without a session of its own this window uses the one that another has got meanwhile, or stays a stranger at each call
  if (!Object.values(cookieValues()).some(Boolean)) followSession();
  if (!news.length) return;
  for (const [name, entry] of news) {
    const begun = beginningOf(sent?.[name]);
    if (begun && entry?.value) beginnings.set(entry.value, begun);
  }
  entries = { ...held, ...Object.fromEntries(news) };
  keepLocal(storageKey, JSON.stringify(entries));
}
/** The player is signed out: whoever comes next gets a session that nobody has known before him. */
export const forgetCookies = () =>
  keepCookies(Object.fromEntries(Object.keys(load()).map(name => [name, null])), cookieValues());
