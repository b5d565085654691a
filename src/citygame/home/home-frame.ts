import { Injectable } from '@angular/core';

/** The chat box. */
export interface ChatRoom {
  /** The box is shown: the buttons over the map give way to it. */
  showRecord: boolean;
  /** A text input has the keyboard: the map doesn't move. */
  recordToUp: boolean;
  /** Hides (true) or shows (false) the box. */
  flodRecord(close: boolean): void;
  /** A text input of the chat or the friend box got or lost the focus. */
  focusSend(focused: boolean): void;
  openRecordByFriend(friend: { id: number; nickName: string }): Promise<void>;
}
/** The friend box. */
export interface FriendsRoom {
  showFriendBox(): void;
  closeFriendBox(): void;
}
/** The exploration box. Its countdown is the frame's: `expTime`, `expResTime`, `getExpTime`. */
export interface ExploreRoom {
  /** The draw that runs is the tutorial's. */
  isGuideExp: boolean;
  opExplorerBox(): Promise<void>;
  startExp(): Promise<void>;
}
/** The new-player tutorial. */
export interface TutorialRoom {
  initGuide(): Promise<void>;
  closeGuide(): void;
  /** The exploration box was closed while the tutorial runs. */
  afterExpGuid(): Promise<void>;
}

/** What a room may define to hear of the screen around it. */
export interface HomeHooks {
  /** The screen is about to be shown, the first time and at every return. */
  willEnter?(): void;
  /** The screen is shown and loaded: after the first loading, and at every return. */
  ready?(): void;
  /** Another page covers the screen: timers, polls and drawing stop. */
  left?(): void;
  /** The player looks at another city from now on. */
  cityChanged?(): void;
}

/** A button of the screen that the tutorial may point at. */
export type HomeControl = 'mission' | 'explore' | 'friends';

/**
 * What the rooms of the home screen share. The page provides one. Each room has a folder here, stands as an element
 * in home.page.html, and imports no other room:
 *
 *     export class HomeChat extends BLKComponent implements ChatRoom, HomeHooks {
 *       readonly frame = inject(HomeFrame);
 *       constructor() { super(); this.frame.chat = this; this.frame.join(this); }
 *
 * `join` lets it hear of the screen (HomeHooks); rooms reach each other through the fields.
 */
@Injectable()
export class HomeFrame {
  chat?: ChatRoom;
  friends?: FriendsRoom;
  explore?: ExploreRoom;
  tutorial?: TutorialRoom;

  redDots = { person: false, manage: false, msg: false };

  private readonly hooks: HomeHooks[] = [];
  join(room: HomeHooks) {
    this.hooks.push(room);
  }
  tell(what: keyof HomeHooks) {
    for (const room of this.hooks) room[what]?.();
  }
}
