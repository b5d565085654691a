import { Injectable, type Signal } from '@angular/core';
import { Frame } from '../../framework/frame';
import { pageHelp } from '../../framework/page-help';
import type { CompanyEntry, Point } from '../data';
import type { CgPopupS } from '../kit';
import type { MapBuilding } from './map/scenery';

/** The chat box. */
export interface ChatRoom {
  /** The box is shown: the buttons over the map give way to it. */
  showRecord: boolean;
  /** Something was said that the player hasn't seen. */
  readonly news: boolean;
  /** A text input has the keyboard: the map doesn't move. */
  recordToUp: boolean;
  /** Hides (true) or shows (false) the box. */
  flodRecord(close: boolean): void;
  /** A text input of the chat or the friend box got or lost the focus. */
  focusSend(focused: boolean): void;
  openRecordByFriend(friend: { id: number; nickName: string }): Promise<void>;
  /** Opens a player's card. */
  showStrange(userId: number): void;
}
/** The friend box. */
export interface FriendsRoom {
  /** Somebody waits for an answer to his friend request. */
  readonly news: boolean;
  showFriendBox(): void;
  closeFriendBox(): void;
  /** Asks who waits for an answer. */
  updateFriendRequests(): Promise<void>;
  /** A player's card was closed: a gift may have brought the two closer. */
  cardClosed(): void;
}
/** The exploration box. */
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
/** The city. */
export interface MapRoom {
  /** All buildings; set `addContour` on one and it glows. */
  builddings: MapBuilding[];
  /** Brings a place of the map (4000 × 3000) to the upper left corner. */
  moveToBuidding(place: Point): void;
  /** Where a building is to be seen, for `pointAt` of the guide; nothing until its picture is there. */
  pictureOf(name: string): Element | undefined;
}
/** What the player manages. */
export interface ManageRoom {
  /** The company that he runs as general manager, when it lies in the viewed city. */
  readonly manageCompany?: CompanyEntry;
  /** Something happened there that he hasn't read. */
  readonly news: boolean;
}
/** What a tapped building opens. */
export interface BuildingsRoom {
  /** The companies that the open list shows. */
  readonly curCompanylist: Signal<CompanyEntry[]>;
  getCompanyPop(building: MapBuilding): void;
  cancelCompanyBox(): void;
  /** Opens the page that a building names by its selector; false when it can't be opened. */
  toPage(selector: string): Promise<boolean>;
}

/** What a room may define to hear of the screen around it. */
export interface HomeHooks {
  /** The screen is about to be shown, the first time and at every return. */
  willEnter?(): void;
  /** The player's figures are loaded anew: at every show, and for another city. */
  initLoadData?(): void;
  /** The screen is shown and loaded: after the first loading, and at every return. */
  ready?(): void;
  /** Another page covers the screen: timers, polls and drawing stop. */
  left?(): void;
  /** The player turns to another city: what belongs to the last one goes. */
  leaveCity?(): void;
  /** The player looks at another city from now on. */
  cityChanged?(): void;
}

/**
 * What the rooms of the home screen share. The page provides one. Each room has a folder here, stands as an element
 * in home.page.html, and imports no other room; what several of them show of the player and his city lies with
 * HomePlayer, which alone changes it:
 *
 *     export class HomeChat extends BLKComponent implements ChatRoom, HomeHooks {
 *       readonly frame = inject(HomeFrame);
 *       constructor() { super(); this.frame.chat = this; this.frame.join(this); }
 *
 * `join` lets it hear of the screen (HomeHooks); rooms reach each other through the fields. Buttons that the tutorial
 * points at carry `data-control` in the page's template.
 */
@Injectable()
export class HomeFrame extends Frame<HomeHooks> {
  chat?: ChatRoom;
  friends?: FriendsRoom;
  explore?: ExploreRoom;
  tutorial?: TutorialRoom;
  map?: MapRoom;
  buildings?: BuildingsRoom;
  manage?: ManageRoom;
  /** The notice box, set by the page. */
  popupsNotices?: CgPopupS;

  /** A notice with "确定". Questions go to `popupsNotices` itself. */
  openNoticeMsg(msg: string, title?: string) {
    this.popupsNotices?.openNoticeMsg(msg, title);
  }

  /** Opens a company's own page, or with the flag the showcase of its type. */
  toCompany(entry: CompanyEntry, showcase?: unknown) {
    const { data, state } = entry;
    if (!showcase) return void pageHelp.push('CityGameFactory', { cdata: entry });
    void pageHelp.push('CityGameAdTradePage', {
      detailBg: data.detailBg,
      configId: data.id,
      title: data.name,
      state,
    });
  }
}
