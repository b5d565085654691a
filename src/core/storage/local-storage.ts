import { isObjOrArray } from '../util/records';
import { copyLocal, playerKey, playersKeysKey, signedInOrOut } from './local-copy';
import { TextStore } from './text-store';

const store = new TextStore(() => localStorage);
/** What was cleared, or belongs to another player by now, is kept for this run, too. */
const { refused } = store;

/** Stores a text for later runs, also when the phone ends this one at once. */
export function keepLocal(key: string, text: string) {
  store.set(key, text);
  copyLocal(key);
}
export const readLocal = (key: string) => store.get(key);
/** Whether it would be lost when the app starts anew. */
export const isOnlyHere = (key: string) => refused.has(key);
/** A record or list that was stored as JSON. Whatever else stands there is damaged: it is forgotten, and none. */
export function readRecord<T extends object>(key: string): Partial<T> | undefined {
  const text = readLocal(key);
  if (!text) return undefined;
  try {
    const value: unknown = JSON.parse(text);
    if (isObjOrArray(value)) return value as Partial<T>;
  } catch {
    // half of it, or somebody else's
  }
  forget(key);
  return undefined;
}
export function forget(key: string) {
  refused.delete(key);
  if (readLocal(key) === null) return;
  localStorage.removeItem(key);
  copyLocal(key);
}

/** Who has signed in here last; nobody after he has signed out. The server may have ended his session since. */
export const whoPlays = () => readLocal(playerKey) ?? '';
/** In this window. In another one somebody else may have signed in since. */
let playsHere = whoPlays();
const playersKeys = () => (readLocal(playersKeysKey) ?? '').split(',').filter(Boolean);
/** The same for what belongs to the player who is signed in: it goes with him, whoever keeps it. */
export function keepForPlayer(key: string, text: string) {
  keepLocal(playersKeysKey, [...new Set([...playersKeys(), key])].join());
  if (whoPlays() === playsHere) keepLocal(key, text);
  else refused.set(key, text);
}
/** He has signed out, or `next` has signed in. Who is back after the server had ended his session finds it all. */
export function forgetPlayer(next?: number) {
  playsHere = String(next ?? '');
  if (!next || whoPlays() !== playsHere) {
    playersKeys().forEach(forget);
    keepLocal(playerKey, playsHere);
  }
  keepLocal(signedInOrOut, String(Date.now()));
}

const redDots = () => readRecord<Record<string, string>>('redotOnce') ?? {};

/** Facts in local storage that have a form of their own. */
export const localStorageDefine = {
  /** The code of whoever invited this player; the registration sends it. */
  setInviteCodeStorage: (code: string) => keepLocal('inviteCode', code),
  getInviteCodeStorage: () => readLocal('inviteCode'),
  /** Marks a red dot as seen for good; the player has once been there. */
  setRedDotOnce(name: string, value: string) {
    keepLocal('redotOnce', JSON.stringify({ ...redDots(), [name]: value }));
  },
  getRedDotOnce: (name: string) => redDots()[name],
};
