import { DestroyRef, inject } from '@angular/core';

/** What the rooms of one large screen share. Each value has one owner, a room; the others read it there. */
export abstract class Frame<Hooks extends { [H in keyof Hooks]?: () => void }> {
  private readonly rooms = new Set<Hooks>();
  /** In the room's constructor. A room that goes, because the screen has no use for it now, hears no more. */
  join(room: Hooks) {
    this.rooms.add(room);
    inject(DestroyRef).onDestroy(() => this.rooms.delete(room));
  }
  tell(what: keyof Hooks) {
    for (const room of this.rooms) room[what]?.();
  }
}
