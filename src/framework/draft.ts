import { UserData } from '../core/data/user-data';
import { forget, isOnlyHere, keepForPlayer, keepLocal, readLocal, whoPlays } from '../core/storage/local-storage';
import { outsideZone } from '../core/util/outside-zone';
import { rowsOf } from '../core/util/records';
import { DraftWriter, fitted } from './draft-writer';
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
  /** It has been sent: the next text begins empty, also after a sudden end of the app, or it would be sent twice. */
  clear() {
    this.title = this.content = '';
    this.photos = this.newPhotos();
    storeDrafts();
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
    storeDrafts();
  }
}

/** The player is still where he writes it; on a weak network he may have left meanwhile, or left and come back. */
export const isInFront = (draft: Draft, nav: NavStack | null | undefined) =>
  (nav?.activePage as { draft?: Draft } | undefined)?.draft === draft;

const hasPlayer = () => !!UserData.inst.userInfo.data;
const player = new DraftWriter('drafts', keepForPlayer, hasPlayer);
/**
 * Whoever is here without having signed in, also after a player's session has ended: he isn't known to be that player, and
 * neither of them reads or replaces what the other one writes.
 */
const guest = new DraftWriter('guestDrafts', keepLocal, () => true);
/** While the server hasn't said yet who plays it is the last one, but nothing of his is shown. */
const writer = () => (hasPlayer() || (whoPlays() && UserData.inst.isLogin.data !== false) ? player : guest);

/** At once. What is typed is stored by itself; this is for what changes without a key, as when it has been sent. */
export const storeDrafts = () => [player, guest].forEach(one => one.store());

/**
 * What is being written for `place`: a `Draft`, a `Rewrite` or a form of the page's own. Whoever leaves the page, to read
 * something again or to see whether his text has arrived, finds it as he left it, also after the app was started anew.
 * While a `Draft` is being sent it can't be sent again from there, either.
 */
export function draftFor<D extends object>(place: string, begin: () => D): D {
  watch();
  return writer().draftFor(place, begin) as D;
}

/** Who signs out leaves nothing to the next one, not even what he had written before he signed in. */
export function forgetGuest() {
  guest.begun.clear();
  forget(guest.storageKey);
}

/** Who writes on for long is stored whenever he rests: a phone may end the app while he looks at it, too. */
const restMS = 1000;
let isWatched = false;
function watch() {
  if (isWatched) return;
  isWatched = true;
  let last = whoPlays();
  UserData.inst.onUserChanged.addListener('drafts', () => {
    if (whoPlays() !== last) player.begun.clear(); // who is back after his session has ended writes on
    last = whoPlays();
  });
  signedInHere.addListener('drafts', page => writer() === player && player.takeFrom(guest, Object.values(page ?? {})));
  let resting: ReturnType<typeof setTimeout> | undefined;
  const rest = () => {
    clearTimeout(resting);
    resting = setTimeout(storeDrafts, restMS);
  };
  outsideZone(() => document.addEventListener('input', rest, true));
  // A phone ends an app that is out of sight without a word, and a new start puts it out of sight, too.
  addEventListener('pagehide', storeDrafts);
  document.addEventListener('visibilitychange', () => document.hidden && storeDrafts());
  keptTexts.push(() => {
    storeDrafts();
    const kept = [player, guest].filter(({ storageKey }) => !isOnlyHere(storageKey)); // a full store keeps none
    return kept.map(({ storageKey }) => readLocal(storageKey)).join();
  });
}
