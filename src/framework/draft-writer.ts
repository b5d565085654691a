import { readLocal, readRecord } from '../core/storage/local-storage';
import { isArray, isObj } from '../core/util/records';

/** What an earlier release has stored, made to fit `like`: what it lacks, or has otherwise, is taken from there. */
export function fitted<T>(left: unknown, like: T): T {
  if (isObj(left) && isObj(like)) {
    for (const [key, value] of Object.entries(like)) left[key] = fitted(left[key], value);
    return left as T;
  }
  const fits = like == null || (left != null && typeof left === typeof like && isArray(left) === isArray(like));
  return fits ? (left as T) : like;
}
/** What a page writes into. With a `restore` it takes back by itself what was stored of it. */
type Writable = object & { restore?(left: object): void };

function restore(draft: Writable, left: object) {
  if (draft.restore) return draft.restore(left);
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
export class DraftWriter {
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
  takeFrom(other: DraftWriter, drafts: unknown[]) {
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
