import { Component, OnChanges, input, output } from '@angular/core';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { faceUrl } from '../../../core/media/picture-data';
import { BoxComponent } from '../../../framework/box/box.component';
import { ignoreSecondTap } from '../../../framework/box/second-tap';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { FoldedPipe } from '../../../framework/pipes/folded.pipe';
import { Reading } from '../../../framework/reading';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { type ResourceRow, RoviVora, cityGameMethod } from '../../data';
import { CgPropList, isForOthers } from './prop-list';

const { StoreHouseType } = RoviVora;

interface CardPlayer {
  userId: number;
  nickName: string;
  headImg: string;
  intimacy?: number;
}

/** A player, with the props that the viewer can use on him, and a friend request to a stranger. */
@Component({
  selector: 'cg-player-card',
  imports: [BoxComponent, CgPropList, FoldedPipe, Icon, StateComponent],
  templateUrl: './player-card.html',
  styleUrl: './player-card.css',
})
export class CgPlayerCard implements OnChanges {
  readonly userId = input.required<number>();
  readonly closed = output<void>();

  user?: CardPlayer;
  /** Neither the viewer nor a friend of his, as far as is known. */
  stranger = false;
  failed = false;
  /** Nothing until it was loaded once. */
  propList?: ResourceRow[];
  readonly readingProps = new Reading();
  showProp = false;
  readonly using = new Deed({ name: 'CgNameLinkLoading', payment: 'cityGoods' });
  readonly asking = new Deed({ name: 'CgNameLinkLoading' });

  ngOnChanges() {
    this.user = undefined; // no button may act on the player shown before
    this.stranger = false;
    this.showProp = false;
    void this.load();
    void this.loadFriends();
  }

  async load() {
    this.failed = false;
    const userId = this.userId();
    const { result } = await api.cityGamePlayer.getPlayerContainFriendInfo({ userId });
    if (userId !== this.userId()) return;
    const player = result?.player;
    this.failed = !player;
    if (!player) return;
    this.user = { ...player, headImg: faceUrl(player.headImg) };
  }
  /** The card's own record doesn't tell whether he is a friend. */
  private async loadFriends() {
    const userId = this.userId();
    const me = await UserData.inst.userInfo.getData().catch(() => null);
    const { result } = await api.friend.getAllFriends({});
    if (userId !== this.userId() || !me || !result) return;
    this.stranger = me.id !== userId && !result.friends?.some(({ id }) => id === userId);
  }
  openProps() {
    this.showProp = true;
    void this.loadProps(); // he may have bought some since
  }
  /** What the viewer holds and may use on another player. The list on show stays until the new one is there. */
  loadProps() {
    return this.readingProps.run(
      () => cityGameMethod.getResourcesAndConifgs(),
      ({ res }) => {
        this.propList = res.filter(prop => isForOthers(prop) && prop.actionType === StoreHouseType.Person);
      },
    );
  }

  async useItem(prop: ResourceRow) {
    const me = await UserData.inst.userInfo.getData();
    if (!me || !this.user) return;
    const use = {
      objectId: me.id,
      storeHouseType: StoreHouseType.Person,
      actionObjectId: this.user.userId,
      actionStoreHouseType: StoreHouseType.Person,
      resItem: { id: prop.resId, num: 1 },
    };
    const changed = () => {
      cityGameMethod.updateResState();
      void this.loadProps();
      void this.load(); // a gift brings the two closer
    };
    const done = await this.using.run(() => api.cityGameCompany.useProps(use), changed, prop.resId);
    if (done) ignoreSecondTap(); // it would use up another one
    if (this.using.unsure) this.showProp = false; // so would another tap: the card tells how close the two are now
    if (done) pageHelp.toast('使用成功');
  }
  async addFriend() {
    if (!this.user) return;
    const request = { friendId: this.user.userId, msg: '' };
    if (!(await this.asking.run(() => api.friend.sendFriendRequest(request)))) return;
    this.stranger = false; // he has been asked
    pageHelp.toast('发送成功');
  }
}
