/*
 * Fills the player's own tab and leads from it to other pages. onInit listens for changes of the
 * user record, and willEnter starts five separate loads at each visit. Both ways of getting the
 * record end in showUser, which alone sets userDatas and totalInviteNum from it. The getters
 * derive the level marks and the invitation text from these fields, and userGoUrl turns a key into
 * a page.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { UserInfoRecord } from '../../core/api/user';
import type { DeepReadonly } from '../../core/data/data-item';
import { getNewestAppVersionInfo } from '../../core/data/newest-versions';
import { UserData } from '../../core/data/user-data';
import { VIPData } from '../../core/data/vip-data';
import { faceUrl } from '../../core/media/picture-data';
import { answerOf } from '../../core/rpc/answer-of';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import { ownPhone } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { Reading } from '../../framework/reading';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Icon } from '../../theme/icon';

/** So many friends open the channel programme. */
const friendsNeeded = 3;

/** What opens another page than the one of the same name. */
const targets: Record<string, () => unknown> = {
  set: () => pageHelp.push('SettingPage'),
  userInfo: () => pageHelp.push('UserInfoPage'),
  VIPCenter: () => pageHelp.push('VipCenterPage'),
  shareQxora: () => pageHelp.toInvitePage(),
  wallet: () => pageHelp.push('WalletPage'),
  asset: () => pageHelp.push('FixedAssetPage'),
  contribution: () => pageHelp.push('walletContributionPage'),
  myGuild: () => pageHelp.push('MyGuildPage'),
  news: () => pageHelp.push('NewsCenterPage'),
  about: () => pageHelp.push('AboutUsPage'),
};

/** The player's own tab: who he is here, and the ways to all that is his. */
@Component({
  selector: 'page-contact',
  imports: [Icon, PageWrapComponent],
  templateUrl: './contact.page.html',
  styleUrl: './contact.page.css',
})
export class ContactPage extends BLKComponent {
  override pageName = 'ContactPage';
  readonly VIPData = VIPData.inst;
  /**
   * The numbers 0, 1 and 2, one for each friend needed, to loop over.
   */
  readonly seats = Array.from({ length: friendsNeeded }, (_, i) => i);
  userDatas = { imgurl: faceUrl(), nickNameVal: '***', vip_now_level: 0 };
  /**
   * Undefined until a record has brought it, which channelNum tells apart from zero friends.
   */
  totalInviteNum?: number;
  isNewVersion = false;
  isShowAppRuleTip = false;
  unReadTotal = 0;
  /**
   * Infinite until the list of levels is read, so that nobody passes for a member of the top level
   * too soon.
   */
  private topLevel = Infinity;
  private readonly readingUnread = new Reading();

  protected override onInit() {
    // Brings in changes made while the tab stays open, for which willEnter doesn't run.
    this.listenTo(UserData.inst.userInfo.onUpdatedEvent, user => this.showUser(user));
  }
  willEnter() {
    // Methods taken from the object lose their this, which call gives back. Each load has its own
    // catch, so one that fails doesn't stop the rest.
    for (const load of [this.loadUser, this.loadTopLevel, this.checkVersion, this.checkRuleTip, this.loadUnread])
      load.call(this).catch(console.error);
  }

  get isLevel() {
    return this.userDatas.vip_now_level > 0;
  }
  get isMaxLevel() {
    return this.userDatas.vip_now_level >= this.topLevel;
  }
  get channelNum() {
    if (this.totalInviteNum === undefined) return '';
    const missing = friendsNeeded - this.totalInviteNum;
    // With one friend invited, 3 - 1 leaves 2 and the text asks for two more; from three on it
    // says that the programme is open.
    return missing > 0 ? `再推荐${missing}位用户即可开通！` : '您已成功开通全民渠道！';
  }

  private async loadUser() {
    this.showUser(await UserData.inst.userInfo.getData());
  }
  private showUser(user: DeepReadonly<UserInfoRecord> | null | undefined) {
    // Without a record, what is on show stays.
    if (!user) return;
    this.userDatas = {
      imgurl: faceUrl(user.headImg),
      nickNameVal: user.nickName || ownPhone(user.phone),
      vip_now_level: user.vipLevel ?? 0,
    };
    this.totalInviteNum = user.totalInviteNum;
  }
  private async loadTopLevel() {
    const levels = (await VIPData.inst.getVIPList()) ?? [];
    // Math.max of an empty list is -Infinity, which would put every player at the top level; hence
    // the test.
    if (levels.length) this.topLevel = Math.max(...levels.map(({ level }) => level));
  }
  private async checkVersion() {
    this.isNewVersion = (await getNewestAppVersionInfo()).canUpdate;
  }
  private async checkRuleTip() {
    // The tip shows for as long as nothing is stored under this key.
    this.isShowAppRuleTip = !(await storage.get(StorageKeys.isShowedAppRule));
  }
  private loadUnread() {
    return this.readingUnread.run(
      () => answerOf(api.user.getUnReadMessageTotal({})),
      ({ total = 0 }) => (this.unReadTotal = total),
    );
  }

  userGoUrl(key: string) {
    // hasOwn keeps a key such as 'constructor' from finding an inherited member. A key that isn't
    // in the table is taken as the name of the page itself.
    void (Object.hasOwn(targets, key) ? targets[key]() : pageHelp.open(key));
  }
  toRewardPage() {
    void pageHelp.push('ChannelPage');
  }
}
