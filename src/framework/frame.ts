/** What the rooms of one large screen share. Each value has one owner, a room; the others read it there. */
export abstract class Frame<Hooks extends { [H in keyof Hooks]?: () => void }> {
  private readonly rooms: Hooks[] = [];
  join(room: Hooks) {
    this.rooms.push(room);
  }
  tell(what: keyof Hooks) {
    for (const room of this.rooms) room[what]?.();
  }
}
