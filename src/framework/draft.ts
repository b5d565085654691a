import { isOnlyHere, keepForPlayer, keepLocal, readLocal, readRecord, whoPlays } from '../core/data/local-storage';
import { UserData } from '../core/data/user-data';
import { isArray, isObj, rowsOf } from '../core/util/records';
import type { Deed } from './deed';
import type { NavStack } from './nav-stack';
import { signedInHere } from './sign-in-here';
import { keptTexts } from './unsent-texts';
import { type Photo, PhotosToSend } from './widgets/photos/photos-to-send';

interface Written {
  title: string;
  content: string;
  photos: Photo[];
}

/** What a player writes before it is sent, with its pictures, and the sending itself. */
export class Draft {
  title = '';
  content = '';
  photos: PhotosToSend;

  constructor(
    readonly sending: Deed,
    private readonly newPhotos = () => new PhotosToSend(),
  ) {
    this.photos = newPhotos();
  }
  get isEmpty() {
    return !this.title && !this.content && !this.photos.all.length;
  }
  /** It has been sent: the next text begins empty. */
  clear() {
    this.title = this.content = '';
    this.photos = this.newPhotos();
  }
  toJSON(): Written {
    return { title: this.title, content: this.content, photos: this.photos.all };
  }
  restore(left: object) {
    const { title, content, photos } = fitted<Written>(left, { title: '', content: '', photos: [] });
    Object.assign(this, { title, content });
    rowsOf(photos, ({ picture, code }) => this.photos.add(picture, code));
  }
}

/**
 * What its owner writes in place of something that stands already, a notice or a form. It is kept as long as it differs
 * from that: what he only looked at is read anew the next time.
 */
export class Rewrite<T> {
  now?: T;
  private was?: T;

  get isChanged() {
    return JSON.stringify(this.now) !== JSON.stringify(this.was);
  }
  /** What he left half-written, or else a copy of what stands there. */
  begin(standing: T): T {
    if (this.isChanged) this.now = fitted(this.now, structuredClone(standing));
    else [this.now, this.was] = [structuredClone(standing), structuredClone(standing)];
    return this.now;
  }
  toJSON() {
    return this.isChanged ? { now: this.now, was: this.was } : {};
  }
  /** It has been sent, or dropped. */
  end() {
    this.now = this.was = undefined;
  }
}

/** The player is still where he writes it; on a weak network he may have left meanwhile, or left and come back. */
export const isInFront = (draft: Draft, nav: NavStack | null | undefined) =>
  (nav?.activePage as { draft?: Draft } | undefined)?.draft === draft;

/** What an earlier release has stored, made to fit `like`: what it lacks, or has otherwise, is taken from there. */
function fitted<T>(left: unknown, like: T): T {
  if (isObj(left) && isObj(like)) {
    for (const [key, value] of Object.entries(like)) left[key] = fitted(left[key], value);
    return left as T;
  }
  const fits = like == null || (left != null && typeof left === typeof like && isArray(left) === isArray(like));
  return fits ? (left as T) : like;
}
function restore(draft: object, left: object) {
  if (draft instanceof Draft) return draft.restore(left);
  const fields = draft as Record<string, unknown>;
  for (const [key, value] of Object.entries(left))
    if (Object.hasOwn(draft, key) || !(key in draft)) fields[key] = fitted(value, fields[key]); // by now it may be a method
}

/** More than this many characters find no room in a phone's store. Then the texts are kept, and the pictures aren't. */
const mostKept = 2_000_000;

interface Begun {
  draft: object;
  /** What it is like while nothing is written. */
  empty: string;
  /** What it was like when it was last taken from the store or put there. */
  kept: string;
  /** He has got back what he had left for its place. */
  isRead?: boolean;
}

const isEmpty = ({ draft, empty }: Begun) => JSON.stringify(draft) === empty;

/** All that one writes. What isn't in use since the app was started lies in the phone's store alone. */
class Writer {
  readonly begun = new Map<string, Begun>();

  constructor(
    readonly storageKey: string,
    private readonly keep: (key: string, text: string) => void,
    /** He is here, and may read what he has left. */
    private readonly isHere: () => boolean,
  ) {}
  private get left() {
    return readRecord<Record<string, object>>(this.storageKey) ?? {};
  }
  draftFor(place: string, begin: () => object): object {
    const one = this.begun.get(place) ?? this.begin(place, begin());
    if (!one.isRead && this.isHere()) this.read(place, one);
    return one.draft;
  }
  private read(place: string, one: Begun) {
    one.isRead = true;
    const left = this.left[place];
    if (!left || !isEmpty(one)) return;
    restore(one.draft, left);
    one.kept = JSON.stringify(one.draft);
  }
  private begin(place: string, draft: object) {
    const empty = JSON.stringify(draft);
    const one: Begun = { draft, empty, kept: empty };
    this.begun.set(place, one);
    return one;
  }
  /** What he has begun as a guest goes on as his, unless there are two texts for one place by now. */
  takeFrom(other: Writer, drafts: unknown[]) {
    const { left } = other;
    for (const [place, one] of other.begun) {
      if (!drafts.includes(one.draft) || (this.left[place] && !isEmpty(one))) continue;
      const own = { ...one, kept: one.empty };
      this.begun.set(place, own);
      this.read(place, own);
      other.begun.delete(place);
      delete left[place];
    }
    other.keep(other.storageKey, JSON.stringify(left));
  }
  store() {
    const all = this.left;
    for (const [place, one] of this.begun) {
      const now = JSON.stringify(one.draft);
      if (now === one.kept) continue; // in another window he may have sent it since, or written on
      if (now === one.empty) delete all[place];
      else if (this.isHere() || !all[place]) all[place] = one.draft;
      else continue;
      one.kept = now;
    }
    let text = JSON.stringify(all);
    if (text.length >= mostKept)
      text = JSON.stringify(all, (key, value) => (key === 'photos' ? [] : (value as unknown)));
    if (text !== (readLocal(this.storageKey) ?? '{}')) this.keep(this.storageKey, text);
  }
}
const hasPlayer = () => !!UserData.inst.userInfo.data;
const player = new Writer('drafts', keepForPlayer, hasPlayer);
/**
 * Whoever is here without having signed in, also after a player's session has ended: he isn't known to be that player, and
 * neither of them reads or replaces what the other one writes.
 */
const guest = new Writer('guestDrafts', keepLocal, () => true);
/** While the server hasn't said yet who plays it is the last one, but nothing of his is shown. */
const writer = () => (hasPlayer() || (whoPlays() && UserData.inst.isLogin.data !== false) ? player : guest);

/**
 * What is being written for `place`: a `Draft`, a `Rewrite` or a form of the page's own. Whoever leaves the page, to read
 * something again or to see whether his text has arrived, finds it as he left it, also after the app was started anew.
 * While a `Draft` is being sent it can't be sent again from there, either.
 */
export function draftFor<D extends object>(place: string, begin: () => D): D {
  watch();
  return writer().draftFor(place, begin) as D;
}

let isWatched = false;
function watch() {
  if (isWatched) return;
  isWatched = true;
  let last = whoPlays();
  const store = () => [player, guest].forEach(one => one.store());
  UserData.inst.onUserChanged.addListener('drafts', () => {
    if (whoPlays() !== last) player.begun.clear(); // who is back after his session has ended writes on
    last = whoPlays();
  });
  signedInHere.addListener('drafts', page => writer() === player && player.takeFrom(guest, Object.values(page ?? {})));
  // A phone ends an app that is out of sight without a word, and a new start puts it out of sight, too.
  addEventListener('pagehide', store);
  document.addEventListener('visibilitychange', () => document.hidden && store());
  keptTexts.push(() => {
    store();
    const kept = [player, guest].filter(({ storageKey }) => !isOnlyHere(storageKey)); // a full store keeps none
    return kept.map(({ storageKey }) => readLocal(storageKey)).join();
  });
}
