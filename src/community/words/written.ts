import type { PostRecord } from '../../core/api/community';
import type { PagedList } from '../../framework/paged-list';

/** What the editors announce on the window, and where it stands: the id of the game, post or comment. */
export interface Written<Item> {
  /** Missing when no answer came: it may have been written. */
  item?: Item;
  hostId: number;
}
/** "review" is one of a game, "replyReview" a reply to one; neither has an item. */
export type WrittenEvent = 'post' | 'comment' | 'replyComment' | 'review' | 'replyReview';

export const announce = (type: WrittenEvent, detail: Written<object>) =>
  window.dispatchEvent(new CustomEvent(type, { detail }));
export const writtenOf = (event: Event) => (event as CustomEvent<Written<PostRecord>>).detail;

/**
 * Brings what the player has just written before his eyes; where its place is further down the list, it stands on top.
 * In the page each row is an article of the talk.
 */
export function showOwn<Row extends { id: number }>(page: Element, list: PagedList<Row>, own?: Row) {
  if (!own) return;
  const place = list.rows.findIndex(({ id }) => id === own.id);
  if (place < 0) list.rows = [own, ...list.rows];
  setTimeout(() => page.querySelectorAll('.talk > article')[Math.max(0, place)]?.scrollIntoView({ block: 'nearest' }));
}
