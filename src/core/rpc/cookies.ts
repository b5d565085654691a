import { isOnlyHere, keepLocal, readRecord } from '../data/local-storage';

const storageKey = 'rpcCookie';
type Entries = Record<string, { value?: string } | null | undefined>;

let entries: Entries | undefined;

/** The session cookies as the server sent them; they identify the signed-in user and survive restarts. */
const load = (): Entries => (entries ??= readRecord<Entries>(storageKey) ?? {});

/** A reload would sign the player out. */
export const isSessionOnlyHere = () => isOnlyHere(storageKey);

/** Cookie name → value, as every call sends them. */
export const cookieValues = () =>
  Object.fromEntries(Object.entries(load()).map(([name, entry]) => [name, entry?.value]));

/**
 * `sent` are the cookies of the call that brings these: a late answer to one from before the sign-in must not put its
 * session in the place of the player's.
 */
export function keepCookies(fresh: Entries, sent = cookieValues()) {
  const held = cookieValues();
  const news = Object.entries(fresh).filter(([name]) => held[name] === sent[name]);
  entries = { ...load(), ...Object.fromEntries(news) };
  keepLocal(storageKey, JSON.stringify(entries));
}
