import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { errorText } from '../../../core/rpc/error-text';
import { BLKComponent } from '../../../framework/blk-component';
import { Icon } from '../../../theme/icon';
import { CgFriendItem, CgPopup, FriendAction, FriendRow, waitVisibly } from '../../kit';
import { FriendsRoom, HomeFrame, HomeHooks } from '../home-frame';
import { withPicture } from '../with-picture';
import { FreshList } from './fresh-list';
import { FriendPages } from './friend-pages';
import { FriendRequest } from './friend-request';
import { FriendSearch } from './friend-search';

/** The friend box: the player's friends, and the ways to new ones. */
@Component({
  selector: 'home-friends',
  imports: [Icon, CgPopup, CgFriendItem, FriendSearch, FriendRequest],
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
  private readonly box = viewChild.required(CgPopup);
  private readonly request = viewChild.required(FriendRequest);
  private guide?: number;
  /** A request is being answered: a second tap would find it gone. */
  private busy = false;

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
  async updateFriendList() {
    const arrived = await this.friends.load(api.friend.getAllFriends({}), ({ friends }) => friends?.map(withPicture));
    if (arrived) this.pages.show(this.friends.rows);
  }
  async updateFriendRequests() {
    await this.applyFriends.load(api.friend.getFriendRequests({}), ({ requests }) =>
      requests?.map(({ id, friendId, ...player }) => withPicture({ ...player, id: friendId, requestId: id })),
    );
  }

  friendBtnHandle(action: FriendAction, friend: FriendRow) {
    if (action === 'chat') void this.frame.chat?.openRecordByFriend(friend);
    if (action === 'add') void this.request().friendNoticeOpen(friend);
    if (action === 'receive' || action === 'refuse') void this.dealFriendRequest(action === 'receive', friend);
    if (action === 'del')
      this.frame.popupsNotices?.openConfirm(
        `确定要删除好友：${friend.nickName}？`,
        () => void this.deleteFriend(friend),
      );
  }
  private async deleteFriend({ id }: FriendRow) {
    const { error } = await waitVisibly('deleteFriend', api.friend.deleteFriend({ friendId: id }));
    if (!error) await waitVisibly('deleteFriend', this.updateFriendList());
    this.frame.openNoticeMsg(error ? errorText(error) : '删除成功');
  }
  private async dealFriendRequest(ok: boolean, { requestId = 0 }: FriendRow) {
    if (this.busy) return;
    this.busy = true;
    const { error } = await waitVisibly('dealFriendRequest', api.friend.dealFriendRequest({ requestId, ok }));
    this.busy = false;
    if (!error) this.initFriend();
    this.frame.openNoticeMsg(error ? errorText(error) : ok ? '添加成功' : '拒绝好友请求');
  }
}
