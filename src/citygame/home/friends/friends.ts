import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { publicName } from '../../../core/util/texts';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { Dot } from '../../../framework/widgets/dot.directive';
import { Icon } from '../../../theme/icon';
import { CgFriendItem, CgPopup, FriendAction, FriendRow } from '../../kit';
import { FriendsRoom, HomeFrame, HomeHooks } from '../home-frame';
import { withPicture } from '../with-picture';
import { FreshList } from './fresh-list';
import { FriendPages } from './friend-pages';
import { FriendRequest } from './friend-request';
import { FriendSearch } from './friend-search';

/** The friend box: the player's friends, and the ways to new ones. */
@Component({
  selector: 'home-friends',
  imports: [Dot, Icon, CgPopup, CgFriendItem, FriendSearch, FriendRequest],
  templateUrl: './friends.html',
  styleUrl: './friends.css',
})
export class HomeFriends extends BLKComponent implements FriendsRoom, HomeHooks {
  readonly frame = inject(HomeFrame);
  readonly friends = new FreshList<FriendRow>();
  readonly pages = new FriendPages<FriendRow>();
  readonly applyFriends = new FreshList<FriendRow>();
  readonly tabs = [
    { index: 0, name: '好友列表' },
    { index: 2, name: '新朋友' },
  ];
  friendTabsIndex = 0;
  readonly deleting = new Deed({ name: 'deleteFriend' });
  readonly answering = new Deed({ name: 'dealFriendRequest' });
  private readonly box = viewChild.required(CgPopup);
  protected readonly search = viewChild(FriendSearch);
  private readonly request = viewChild.required(FriendRequest);
  private guide?: number;

  constructor() {
    super();
    this.frame.friends = this;
    this.frame.join(this);
  }
  ready() {
    this.initFriend();
  }
  left() {
    clearTimeout(this.guide);
  }

  showFriendBox() {
    if (this.box().show) return;
    this.initFriend();
    this.box().open();
  }
  /** A part of the tutorial may wait for the box to go. */
  closeFriendBox() {
    this.box().close();
    clearTimeout(this.guide);
    this.guide = window.setTimeout(() => void this.frame.tutorial?.initGuide(), 500);
  }
  changeFriendTabs(index: number) {
    this.friendTabsIndex = index;
    this.initFriend();
  }

  initFriend() {
    void this.updateFriendList();
    void this.updateFriendRequests();
  }
  cardClosed() {
    void this.updateFriendList(this.pages.friendsNum);
  }
  async updateFriendList(page = 1) {
    const arrived = await this.friends.load(api.friend.getAllFriends({}), ({ friends }) => friends?.map(withPicture));
    if (arrived) this.pages.show(this.friends.rows, page);
  }
  async updateFriendRequests() {
    await this.applyFriends.load(api.friend.getFriendRequests({}), ({ requests }) =>
      requests?.map(({ id, friendId, ...player }) => withPicture({ ...player, id: friendId, requestId: id })),
    );
  }

  get news() {
    return this.applyFriends.rows.length > 0;
  }

  friendBtnHandle(action: FriendAction, friend: FriendRow) {
    if (action === 'card') this.frame.chat?.showStrange(friend.id);
    if (action === 'chat') void this.frame.chat?.openRecordByFriend(friend);
    if (action === 'add') void this.request().friendNoticeOpen(friend);
    if (action === 'receive' || action === 'refuse') void this.dealFriendRequest(action === 'receive', friend);
    if (action === 'del')
      this.frame.popupsNotices?.openConfirm(`确定要删除好友：${publicName(friend)}？`, () => this.deleteFriend(friend));
  }
  private async deleteFriend(friend: FriendRow) {
    const call = () => api.friend.deleteFriend({ friendId: friend.id });
    if (!(await this.deleting.run(call, () => void this.updateFriendList(), friend))) return;
    this.friends.remove(friend);
    this.pages.show(this.friends.rows, this.pages.friendsNum);
    this.frame.openNoticeMsg('删除成功');
  }
  private async dealFriendRequest(ok: boolean, friend: FriendRow) {
    const call = () => api.friend.dealFriendRequest({ requestId: friend.requestId ?? 0, ok });
    const done = await this.answering.run(call, () => this.initFriend(), friend);
    if (!done) return;
    this.applyFriends.remove(friend);
    this.frame.openNoticeMsg(ok ? '添加成功' : '拒绝好友请求');
  }
}
