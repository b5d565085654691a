import { isOnlyHere, keepForPlayer, readLocal, readRecord, whoPlays } from '../core/data/local-storage';
import { UserData } from '../core/data/user-data';
import type { Deed } from './deed';
import type { NavStack } from './nav-stack';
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
  /** It has been sent: the next text begins empty. */
  clear() {
    this.title = this.content = '';
    this.photos = this.newPhotos();
  }
  toJSON(): Written {
    return { title: this.title, content: this.content, photos: this.photos.all };
  }
  restore({ title, content, photos }: Written) {
    Object.assign(this, { title, content });
    for (const { picture, code } of photos) this.photos.add(picture, code);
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
    if (!this.isChanged) [this.now, this.was] = [structuredClone(standing), structuredClone(standing)];
    return this.now!;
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

const storageKey = 'drafts';
/** More than this many characters find no room in a phone's store. Then the texts are kept, and the pictures aren't. */
const mostKept = 2_000_000;

/** In use since the app was started, each with what it is like while nothing is written. */
const drafts = new Map<string, { draft: object; empty: string }>();
/** Of earlier runs, as long as nobody has asked for them. */
let stored: Record<string, object | undefined> | undefined;
/** While a player's session has ended they wait for him: whoever looks around here meanwhile isn't known to be him. */
const areLocked = () => !!whoPlays() && !UserData.inst.userInfo.data;

/**
 * What is being written for `place`: a `Draft`, a `Rewrite` or a form of the page's own. Whoever leaves the page, to read
 * something again or to see whether his text has arrived, finds it as he left it, also after the app was started anew.
 * While a `Draft` is being sent it can't be sent again from there, either.
 */
export function draftFor<D extends object>(place: string, begin: () => D): D {
  const known = drafts.get(place);
  if (known) return known.draft as D;
  stored ??= readStored();
  const draft = begin();
  drafts.set(place, { draft, empty: JSON.stringify(draft) });
  const left = stored[place];
  if (left && !areLocked()) {
    delete stored[place];
    restore(draft, left);
  }
  return draft;
}
function restore(draft: object, left: object) {
  try {
    if (draft instanceof Draft) draft.restore(left as Written);
    else Object.assign(draft, left);
  } catch (error) {
    console.warn('a draft can’t be read:', error);
  }
}

function readStored(): NonNullable<typeof stored> {
  const left = () => readRecord<NonNullable<typeof stored>>(storageKey) ?? {};
  UserData.inst.onUserChanged.addListener('drafts', () => {
    drafts.clear();
    stored = left(); // his own, if he is back
  });
  // A phone ends an app that is out of sight without a word, and a new start puts it out of sight, too.
  addEventListener('pagehide', store);
  document.addEventListener('visibilitychange', () => document.hidden && store());
  keptTexts.push(() => {
    store();
    return isOnlyHere(storageKey) || areLocked() ? '' : written(); // a full store keeps none
  });
  return left();
}
function written(): string {
  const all = { ...stored };
  for (const [place, { draft, empty }] of drafts) if (JSON.stringify(draft) !== empty) all[place] = draft;
  const text = JSON.stringify(all);
  return text.length < mostKept
    ? text
    : JSON.stringify(all, (key, value) => (key === 'photos' ? [] : (value as unknown)));
}
function store() {
  const text = written();
  if (text !== (readLocal(storageKey) ?? '{}')) keepForPlayer(storageKey, text);
}
