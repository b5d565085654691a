import { UserData } from '../core/data/user-data';
import type { Deed } from './deed';
import type { NavStack } from './nav-stack';
import { PhotosToSend } from './widgets/photos/photos-to-send';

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
}

/** The player is still where he writes it; on a weak network he may have left meanwhile, or left and come back. */
export const isInFront = (draft: Draft, nav: NavStack | null | undefined) =>
  (nav?.activePage as { draft?: Draft } | undefined)?.draft === draft;

const drafts = new Map<string, unknown>();

/**
 * What is being written for `place`, a `Draft` or a form of the page's own. Whoever leaves the page, to read something
 * again or to see whether his text has arrived, finds it as he left it, until the app is closed. While a `Draft` is being
 * sent it can't be sent again from there, either.
 */
export function draftFor<D>(place: string, begin: () => D): D {
  UserData.inst.onUserChanged.addListener('drafts', () => drafts.clear());
  const draft = (drafts.get(place) as D | undefined) ?? begin();
  drafts.set(place, draft);
  return draft;
}
