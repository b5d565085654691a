/*
 * Keeps one lot on show and up to date. ChangeLot holds the data and does the requests for the
 * lot; the page starts a full load on entering and on return, polls every two seconds in between,
 * and derives texts, times and the player's win from the lot through getters. The player's id and
 * today's HZM amounts are read apart from it. The wheel is a child that can hold the polling back.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../core/api';
import type { AuctionItem } from '../../core/api/market';
import { CommonData } from '../../core/data/common-data';
import { UserData } from '../../core/data/user-data';
import { pictureData } from '../../core/media/picture-data';
import { textOf } from '../../core/util/numbers';
import { type ShareIntoData, ShareBoxComponent } from '../../invite';
import { BLKComponent } from '../../framework/blk-component';
import { CommonLoading } from '../../framework/common-loading';
import { onReturn } from '../../framework/on-return';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Progress } from '../../framework/widgets/progress.directive';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { TimeLeftComponent } from '../../framework/widgets/time-left.component';
import { BidTableComponent } from '../bid-table.component';
import { leaderOf } from '../rules';
import { ChangeLot } from './change-lot';
import { percentOf, yuan } from './change-rules';
import { LuckDrawComponent } from './luck-draw.component';
import { PollTimingComponent } from './poll-timing.component';
import { giveHzmByShare } from './share-visit';

const pollMS = 2000;

/** One small-change lot: how it stands, what the player has in it, the jackpots and the bids. */
@Component({
  selector: 'asymmetric-auction-detail',
  imports: [
    ...[BidTableComponent, CalculateQxtPipe, Icon, LuckDrawComponent, PageWrapComponent, Progress, ShareBoxComponent],
    ...[PollTimingComponent, StateComponent, TimeLeftComponent],
  ],
  templateUrl: './asymmetric-auction-detail.page.html',
  styleUrl: './asymmetric-auction-detail.page.css',
})
export class AsymmetricAuctionDetailPage extends BLKComponent {
  override pageName = 'AsymmetricAuctionDetailPage';
  /** A list gives the lot, a share link its id. */
  readonly params = pageParams<{ item?: AuctionItem; itemId?: number } | undefined>();
  /**
   * A link brings only the id, so the item is missing until the first load has come, and the
   * getters below allow for that.
   */
  readonly lot = new ChangeLot(Number(this.params?.item?.id ?? this.params?.itemId), this.params?.item);
  /**
   * Set only when there is no lot to show. With an older state on screen, a failed load gives just
   * a toast.
   */
  failure = '';
  myId?: number;
  givedHzm?: number;
  maxHzmGived = 200;
  showBox = false;
  showLuckdraw = false;
  readonly yuan = yuan;
  readonly percentOf = percentOf;
  readonly textOf = textOf;
  /**
   * Undefined while the wheel isn't drawn; polling then goes on.
   */
  private readonly luckDraw = viewChild(LuckDrawComponent);

  constructor() {
    super();
    onReturn(() => this.load());
  }
  protected override onInit() {
    // a bid's log would tell the prize before the wheel does
    this.setInterval(() => this.luckDraw()?.waitLuck || this.lot.poll(), pollMS);
    void giveHzmByShare(this.pageName);
  }
  /** Also for who comes back signed in, or with more to spend. */
  willEnter() {
    void this.load();
  }
  willLeave() {
    this.showLuckdraw = false;
  }
  async load() {
    this.failure = '';
    // Not awaited: the load succeeds or fails by the lot alone.
    void this.initGivedHzm();
    const came = await this.lot.load();
    if (came) return;
    if (this.item) pageHelp.toast('刷新拍卖数据失败', 1500);
    else this.failure = '没有取得这件拍品';
  }
  private async initGivedHzm() {
    // A failed read counts as a visitor: without an id no amounts are asked for, and isWon stays
    // false.
    this.myId = (await UserData.inst.userInfo.getData().catch(() => null))?.id;
    if (!this.myId) return;
    const { result } = await api.wallet.todayGivedHzm({});
    // Without a result the former amounts stay, at first a maximum of 200.
    if (result) [this.givedHzm, this.maxHzmGived] = [result.value, result.max];
  }

  get item() {
    return this.lot.item;
  }
  get phase() {
    return this.lot.phase;
  }
  get picture() {
    return pictureData.getPicture(this.item?.backImg);
  }
  get standing() {
    const leader = this.item && leaderOf(this.item);
    return leader ? `拍主: ${leader}` : '无人出价';
  }
  /** By the player himself. */
  get isWon() {
    // The id has to be known first: for a visitor and a lot without bids, both sides would be
    // undefined and count as equal.
    return this.phase === 'over' && !!this.myId && this.item?.topBidder?.id === this.myId;
  }
  get lastsMS() {
    const { startTimeS = 0, endTimeS = 0 } = this.item ?? {};
    return (endTimeS - startTimeS) * 1000;
  }
  /**
   * Reads the item at each call, so a changed start counts from the next call on.
   */
  readonly untilStart = () => (this.item?.startTimeS ?? 0) * 1000;
  readonly untilEnd = () => (this.item?.endTimeS ?? 0) * 1000;
  readonly yuanText = (value: number) => `${yuan(value).toFixed(2)} 元`;

  get shareData(): ShareIntoData {
    const { name = '', maxTopBidValue } = this.item ?? {};
    const message = `正在火热抢购中, 最高只要:${yuan(maxTopBidValue)}元,点击立即参与！`;
    // The id is enough, since the page opened by the link loads the lot by it.
    return { name: 'asymmetric-auction-detail', payload: { itemId: this.lot.itemId }, title: name, message };
  }
  toRulePage() {
    void pageHelp.push('AsymmetricRulePage');
  }
  async openLuckDraw() {
    // Also returns while the lot hasn't come, as its phase is undefined then.
    if (this.phase !== 'running' && this.phase !== 'ending') return;
    const user = await CommonLoading.inst.showLoading('luckDraw', () => pageHelp.userInfoOrToLoginPage());
    if (!user) return;
    // The wheel opens before the balance is there; if that read fails, a toast says so and the
    // wheel stays open.
    this.showLuckdraw = true;
    void this.lot.loadMine().catch(() => pageHelp.toast('余额读取失败，请稍后再试'));
  }
  /** Who came by a link finds the hall behind the lot. */
  goBack() {
    // As the only page on the stack it has nothing to pop to, so the hall becomes the new root.
    const isFirst = this.nav?.length === 1;
    void (CommonData.inst.isShareInto && isFirst ? pageHelp.setRoot('AsymmetryPage') : pageHelp.pop());
  }
  closeAll() {
    void pageHelp.popToRoot();
  }
}
