/*
 * Holds together the mining tab: it finds out who is signed in and passes work on to the box, the
 * balances, the ranks and the app centre. Each entry asks for the sign-in first, since the
 * balances, activities, red dot and VIP level are loaded only for a signed-in player. The box is
 * filled last, in a later task. The requests run side by side, and one that fails leaves the
 * values of the others alone. The box moves only between entering and leaving.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../core/api';
import type { UserInfoRecord } from '../core/api/user';
import { CommonData } from '../core/data/common-data';
import type { DeepReadonly } from '../core/data/data-item';
import { type ImageLinkRecord, mediaData } from '../core/data/media-data';
import { UserData } from '../core/data/user-data';
import { VIPData } from '../core/data/vip-data';
import { ActivityType } from '../core/enums/activity';
import { VIPPermissionTypeCode } from '../core/enums/vip';
import { BLKComponent } from '../framework/blk-component';
import { onReturn } from '../framework/on-return';
import { pageHelp } from '../framework/page-help';
import { PageWrapComponent } from '../framework/widgets/page-wrap.component';
import { RedDotComponent } from './red-dot.component';
import { AppCenterComponent } from '../home';
import { getVersionCheck } from './app-update';
import { BalancesComponent } from './balances/balances.component';
import { EnergyBoxComponent } from './box/energy-box.component';
import { RankComponent } from './ranks/rank.component';
import { miningTargets } from './targets';
import { TickerComponent } from './ticker/ticker.component';

/** Icons whose names are keys. */
const titles: Record<string, string> = { task: '任务', auction: '竞拍大厅', oneKey: '一键收取' };
type Activity = { id: number; type: ActivityType; name: string };

/** The platform's mining tab: the player's games as energy balls, his balances, and the way to everything around them. */
@Component({
  selector: 'page-mining',
  imports: [
    AppCenterComponent,
    BalancesComponent,
    EnergyBoxComponent,
    PageWrapComponent,
    RankComponent,
    RedDotComponent,
    TickerComponent,
  ],
  templateUrl: './mining.page.html',
  styleUrl: './mining.page.css',
})
export class MiningPage extends BLKComponent {
  override pageName = 'MiningPage';
  isLogin?: boolean;
  /** Unknown until the player's record has come. */
  vip_level?: number;
  /** What the VIP level adds to what a ball holds, in percent. */
  energyPlus = 0;
  icons: ImageLinkRecord[] = [];
  activitys: Activity[] = [];
  advertisementList?: { body: string }[];
  newsFailed = false;
  /** A task's reward waits. */
  hasTaskRedDot = false;
  readonly targets = miningTargets;
  private readonly box = viewChild.required(EnergyBoxComponent);
  private readonly balances = viewChild.required(BalancesComponent);
  private readonly appCenter = viewChild.required(AppCenterComponent);
  private readonly ranks = viewChild.required(RankComponent);
  /**
   * Entries so far; the first one does not refresh the ranks.
   */
  private entries = 0;

  constructor() {
    super();
    // Coming back repeats only what depends on the player; advertisements and the version check
    // belong to didEnter.
    onReturn(() => this.initEveryToPage());
  }
  protected override onInit() {
    this.listenTo(UserData.inst.userInfo.onUpdatedEvent, user => void this.InitUserInfo(user));
    // Every five minutes the amounts are worked out anew; the balls themselves stay.
    this.setInterval(() => void this.box().calculationWaitEnergy(), 300_000);
  }

  willEnter() {
    this.appCenter().getLocalStorage();
    this.box().play();
  }
  didEnter() {
    void this.initEveryToPage();
    void this.loadAdvertisement();
    void getVersionCheck();
    // Counts up after the comparison: the first entry sees 0 and skips the refresh, the second
    // sees 1.
    if (this.entries++) this.ranks().refresh();
  }
  didLeave() {
    this.box().pause();
  }

  /** Everything that depends on who is signed in. */
  private async initEveryToPage() {
    try {
      this.isLogin = await UserData.inst.getIsLogin();
    } catch (error) {
      console.error(error);
      // A failed check keeps the earlier answer, so a signed-in player is not signed out on
      // screen; only an unknown state becomes false.
      this.isLogin ??= false;
    }
    if (!this.isLogin) {
      this.vip_level = 0;
      this.hasTaskRedDot = false;
    } else {
      void this.balances().InitUserTokens();
      void this.loadActivitys();
      void this.checkTaskRedDot();
      // Needed beside the listener in onInit, which hears only updates. If both report, the same
      // values are set twice.
      void UserData.inst.userInfo.getData().then(user => this.InitUserInfo(user), console.error);
    }
    setTimeout(() => void this.fillBox()); // the box has heard by then who is signed in
  }
  private async fillBox() {
    // The balls must exist before their amounts can be worked out, as the calculation runs over
    // the list in the box.
    await this.box().againEnergyBox();
    await this.box().calculationWaitEnergy();
  }
  /**
   * Without a record the level is 0. If the permission request fails, the new level stands while
   * the percentage keeps its former value.
   */
  private async InitUserInfo(user: DeepReadonly<UserInfoRecord> | null) {
    this.vip_level = user?.vipLevel ?? 0;
    try {
      const types = [VIPPermissionTypeCode.ENERGY_PRODUCT];
      // One type is asked for, so the first value is the one wanted. It raises the cap by which
      // the box picks a ball's picture: 20 makes 120 out of 100.
      [this.energyPlus] = await VIPData.inst.getVipPermissionValues(this.vip_level, types);
    } catch (error) {
      console.error(error);
    }
  }
  private async initImageLink() {
    // On failure the icons already shown stay.
    this.icons = await mediaData.imageLinks('miningTopIcon').catch(() => this.icons);
  }
  /** They hang below the icons. */
  private async loadActivitys() {
    // Waits for the icons as well, so that the activities do not appear before what they hang
    // from.
    const [{ error, result }] = await Promise.all([api.activity.getOpeningActivitys({}), this.initImageLink()]);
    if (error) console.error('活动加载失败', error.code, error.message);
    else this.activitys = result?.activitys ?? [];
  }
  async checkTaskRedDot() {
    const { result } = await api.mission.redTaskWarn({});
    // Without a result the dot stays as it was.
    if (result) this.hasTaskRedDot = !!result.rst;
  }
  private async loadAdvertisement() {
    const { error, result } = await api.systemX.getAdvertisement({});
    if (error) console.error('获取广告出错啦', error.message);
    else this.advertisementList = result?.list ?? [];
    this.newsFailed = !!error;
  }

  get showLight() {
    return this.box().showLight;
  }
  titleOf({ name }: ImageLinkRecord) {
    // A name without an entry is its own title: task becomes 任务, any unlisted name is shown as it
    // is.
    return titles[name] ?? name;
  }
  dealIconClick({ linkType, link }: ImageLinkRecord) {
    // This target needs the page's own box, so it is added at the click and not kept in the shared
    // list; it would replace one of the same name there.
    const targets = { ...miningTargets, oneKeyCollection: () => this.box().oneKeyCollection() };
    void pageHelp.toLink(linkType, link, targets);
  }
  goActivity({ id, type }: Activity) {
    if (type !== ActivityType.LuckyTurntable) return;
    // The push carries no id, so it has to be in the shared data before the page opens.
    CommonData.inst.curActivityId = id;
    void pageHelp.push('LuckyTurntablePage');
  }
}
