import { Component, input, output } from '@angular/core';
import { FoldedPipe } from '../../../framework/pipes/folded.pipe';
import { Icon } from '../../../theme/icon';

export interface FriendRow {
  /** User id, and the id of a friend request; both for the host. */
  id: number;
  requestId?: number;
  /** Full address of the picture. */
  headImg: string;
  nickName: string;
  intimacy?: number;
  /** The remark that came with a friend request. */
  msg?: string;
}
/** `card`: a tap on the picture or the name. */
export type FriendAction = 'card' | 'del' | 'chat' | 'refuse' | 'receive' | 'add';
interface ActionButton {
  action: FriendAction;
  icon: string;
  label: string;
}

/** By `variety`: 1 a friend, 3 a friend request, 4 a search result. */
const buttons: Record<number, ActionButton[]> = {
  1: [
    { action: 'del', icon: 'delete', label: '删除好友' },
    { action: 'chat', icon: 'chat', label: '聊天' },
  ],
  3: [
    { action: 'refuse', icon: 'close', label: '拒绝' },
    { action: 'receive', icon: 'check', label: '同意' },
  ],
  4: [{ action: 'add', icon: 'plus', label: '加为好友' }],
};

/** One person in a list of friends, friend requests or search results. */
@Component({
  selector: 'cg-friend-item',
  imports: [FoldedPipe, Icon],
  host: { class: 'row' },
  template: `
    <button type="button" class="face" [attr.aria-label]="friend().nickName" (click)="btnHandle($event, 'card')">
      <img [src]="friend().headImg" alt="" loading="lazy" />
    </button>
    <div class="main" (click)="btnHandle($event, 'card')">
      <div class="name">{{ friend().nickName | folded }}</div>
      @if (variety() === 1) {
        <div class="note num">亲密度：{{ friend().intimacy ?? 0 }}</div>
      }
      @if (variety() === 3) {
        <div class="note">备注：{{ friend().msg | folded }}</div>
      }
    </div>
    @for (btn of buttons; track btn.action) {
      <button
        type="button"
        class="btn icon"
        [class.yes]="btn.action === 'receive'"
        [attr.aria-label]="btn.label"
        [attr.aria-busy]="busy() && btn.action === tapped"
        (click)="btnHandle($event, btn.action)"
      >
        <x-icon [name]="btn.icon" />
      </button>
    }
  `,
  styles: `
    :host {
      gap: var(--s2);
      padding-inline: var(--s2);
    }
    .main {
      overflow-wrap: anywhere;
    }
    .name {
      font-weight: 600;
    }
  `,
})
export class CgFriendItem {
  readonly pageName = 'CgFriendItem';
  readonly friend = input.required<FriendRow>();
  readonly variety = input<number>();
  /** What was tapped last is under way. */
  readonly busy = input(false);
  readonly sendMsg = output<FriendAction>();
  protected tapped?: FriendAction;

  get buttons() {
    return buttons[this.variety() ?? 0] ?? [];
  }
  btnHandle(tap: Event, action: FriendAction) {
    tap.stopPropagation();
    this.tapped = action;
    this.sendMsg.emit(action);
  }
}
