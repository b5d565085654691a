const SIZE = 5;

/** A list of which a few rows are shown at a time. */
export class FriendPages<T> {
  private friends: T[] = [];
  friendsNum = 1;

  show(friends: T[], page = 1): void {
    this.friends = friends;
    this.friendsNum = Math.max(1, Math.min(page, this.friendPage));
  }
  /** 0 when the list is empty. */
  get friendPage(): number {
    return Math.ceil(this.friends.length / SIZE);
  }
  get curFriends(): T[] {
    return this.friends.slice(SIZE * (this.friendsNum - 1), SIZE * this.friendsNum);
  }
  friendPageBack(forward: boolean): void {
    if (forward ? this.friendsNum < this.friendPage : this.friendsNum > 1) this.friendsNum += forward ? 1 : -1;
  }
}
