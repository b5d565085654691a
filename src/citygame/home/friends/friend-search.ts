import { Component, inject, output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { CgFriendItem, FriendAction, FriendRow } from '../../kit';
import { HomeFrame } from '../home-frame';
import { withPicture } from '../with-picture';
import { FreshList } from './fresh-list';

/** Finds players by their nickname. */
@Component({
  selector: 'friend-search',
  imports: [FormsModule, CgFriendItem],
  template: `
    <form (ngSubmit)="getFriendSearchList()">
      <label class="field">
        <input
          name="key"
          type="search"
          enterkeyhint="search"
          maxlength="20"
          autocomplete="off"
          aria-label="昵称"
          placeholder="添加好友的昵称"
          [(ngModel)]="friendSearchText"
          (keydown)="keydownHandle()"
          (focus)="frame.chat?.focusSend(true)"
          (blur)="frame.chat?.focusSend(false)"
        />
      </label>
      <button class="btn yes">搜索</button>
    </form>
    @if (serachFriends.rows.length) {
      <h3>搜索列表</h3>
    }
    @for (player of serachFriends.rows; track player.id) {
      <cg-friend-item [friend]="player" [variety]="4" (sendMsg)="tapped.emit({ action: $event, player })" />
    } @empty {
      @if (serachFriends.note('没有搜索到相关用户'); as note) {
        <p class="note" role="status">{{ note }}</p>
      }
    }
  `,
  styleUrls: ['./friends.css', './friend-search.css'],
})
export class FriendSearch {
  readonly frame = inject(HomeFrame);
  readonly tapped = output<{ action: FriendAction; player: FriendRow }>();
  readonly serachFriends = new FreshList<FriendRow>();
  friendSearchText = '';

  async getFriendSearchList() {
    const key = this.friendSearchText;
    if (!key) return;
    this.serachFriends.clear();
    await this.serachFriends.load(api.friend.searchUser({ key }), ({ users }) => users?.map(withPicture));
  }
  /** The note that nobody was found goes with the next key. */
  keydownHandle() {
    if (!this.serachFriends.rows.length && !this.serachFriends.loading) this.serachFriends.clear();
  }
  clear() {
    this.friendSearchText = '';
    this.serachFriends.clear();
  }
}
