import { Component, OnChanges, OnDestroy, input, output } from '@angular/core';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { pictureData } from '../../../core/media/picture-data';
import { limitTrigger } from '../../../core/util/limit-trigger';
import { CommonLoading } from '../../../framework/common-loading';
import { Deed } from '../../../framework/deed';
import { Icon } from '../../../theme/icon';
import { type ResourceRow, RoviVora, cityGameMethod } from '../../data';
import { CgPropItem } from './prop-item';

const { EffectActionLimit, StoreHouseType } = RoviVora;
const loadingLabel = 'CgNameLinkLoading';

interface CardPlayer {
  userId: number;
  nickName: string;
  headImg: string;
  intimacy?: number;
}

/** A player, with the props that the viewer can use on him and a friend request. */
@Component({
  selector: 'cg-player-card',
  imports: [CgPropItem, Icon],
  templateUrl: './player-card.html',
  styleUrls: ['../popup/popup.css', './player-card.css'],
})
export class CgPlayerCard implements OnChanges, OnDestroy {
  readonly userId = input.required<number>();
  readonly closed = output<void>();

  user?: CardPlayer;
  failed = false;
  /** Absent when it couldn't be loaded. */
  propList?: ResourceRow[];
  showProp = false;
  tip = '';
  private readonly using = new Deed();
  private tipTimer?: number;

  ngOnChanges() {
    this.user = undefined; // no button may act on the player shown before
    this.showProp = false;
    void this.load();
  }
  ngOnDestroy() {
    clearTimeout(this.tipTimer);
  }

  async load() {
    this.failed = false;
    await CommonLoading.inst.showLoading(loadingLabel, async () => {
      const userId = this.userId();
      const { result } = await api.cityGamePlayer.getPlayerContainFriendInfo({ userId });
      if (userId !== this.userId()) return;
      const player = result?.player;
      this.failed = !player;
      if (!player) return;
      this.user = { ...player, headImg: pictureData.getPicture(player.headImg) };
      await this.loadProps();
    });
  }
  /** What the viewer holds and may use on another player. */
  async loadProps() {
    const { res } = await cityGameMethod.getResourcesAndConifgs();
    this.propList = res.filter(
      ({ canUse, actionLimit, actionType, remainNum }) =>
        canUse && actionLimit !== EffectActionLimit.OnlyMyself && actionType === StoreHouseType.Person && remainNum > 0,
    );
  }
  retryProps() {
    return CommonLoading.inst.showLoading(loadingLabel, () => this.loadProps());
  }

  @limitTrigger({ intervalMS: 3000 })
  useItem(prop: ResourceRow) {
    return CommonLoading.inst.showLoading(loadingLabel, async () => {
      const me = await UserData.inst.userInfo.getData();
      if (!me || !this.user) return;
      const use = {
        objectId: me.id,
        storeHouseType: StoreHouseType.Person,
        actionObjectId: this.user.userId,
        actionStoreHouseType: StoreHouseType.Person,
        resItem: { id: prop.resId, num: 1 },
      };
      const done = await this.using.run(() => api.cityGameCompany.useProps(use), cityGameMethod.updateResState);
      if (!done) return;
      this.loadProps().catch(console.error); // the list on show stays until the new one is there
      this.showTip(done.fault ?? '使用成功');
    });
  }
  @limitTrigger({ intervalMS: 3000 })
  addFriend() {
    return CommonLoading.inst.showLoading(loadingLabel, async () => {
      const me = await UserData.inst.userInfo.getData();
      if (!this.user || me?.id === this.user.userId) return;
      const { error } = await api.friend.sendFriendRequest({ friendId: this.user.userId, msg: '' });
      this.showTip(error ? '发送失败' : '发送成功');
    });
  }

  private showTip(text: string) {
    this.tip = text;
    clearTimeout(this.tipTimer);
    this.tipTimer = window.setTimeout(() => (this.tip = ''), 2500);
  }
}
