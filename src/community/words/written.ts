import type { PostRecord } from '../../core/api/community';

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

/** The player finds his own words on top when their place is further down the list. */
export const withOwn = <Row extends { id: number }>(rows: Row[], own?: Row): Row[] =>
  !own || rows.some(({ id }) => id === own.id) ? rows : [own, ...rows];
