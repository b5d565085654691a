import { Component, input, output, viewChild } from '@angular/core';
import { api } from '../../core/api';
import { CommonData } from '../../core/data/common-data';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums';
import { safeSub } from '../../core/util/decimals';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { HoldsFocus } from '../../framework/box/focus';
import { frontBox } from '../../framework/box/open-boxes';
import { ignoreSecondTap } from '../../framework/box/second-tap';
import { WayBack } from '../../framework/box/way-back.directive';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { Icon } from '../../theme/icon';
import type { ChangeLot } from './change-lot';
import { type Offer, offerOf, refusalText, yuan } from './change-rules';
import { type Draw, LuckyDrawData, prizeText, sectorOf } from './prizes';
import { LuckyDrawTurntableComponent } from './wheel/luckydraw-turntable.component';

const coolingMS = 11_000;
/** Nobody watches a wheel for longer. */
const longestWaitMS = 15_000;

/** The wheel over a small-change lot: every bid turns it once, and it stops on the prize that the server drew. */
@Component({
  selector: 'luck-draw',
  imports: [Icon, LuckyDrawTurntableComponent, WayBack],
  templateUrl: './luck-draw.component.html',
  styleUrl: './luck-draw.component.css',
  host: { class: 'city', role: 'dialog', 'aria-modal': 'true', 'aria-label': '竞拍' },
  hostDirectives: [HoldsFocus],
})
export class LuckDrawComponent extends BLKComponent {
  override pageName = 'LuckDrawComponent';
  readonly lot = input.required<ChangeLot>();
  readonly shut = output();

  readonly textOf = textOf;
  readonly LuckyDrawData = LuckyDrawData;
  readonly luckConfig = {
    pointer: './assets/imgs/luckyTurntable/getAward.png',
    fontColor: '#e30000',
    blockColorOne: '#fbdb00',
    blockColorTwo: '#faca00',
    fontSize: 45,
    fontPosition: 0.84,
    imgPosition: 0.75,
    elapseTime: 1,
    endTransition: 1.5,
    degSpeed: 5,
    speedSlow: 5,
  };
  awardId = '5min3';
  /** The wheel turns for a bid, until it has reported. */
  waitLuck = false;
  /** Since when the server has been silent about a bid for which the wheel turns. */
  private silentMS?: number;
  /** From the tap until it is known again what the next bid costs. */
  isBusy = false;
  readonly bidding = new Deed({ inForm: true, payment: 'changeBid', what: '出价' });
  /** Won and not told yet. */
  private won?: Draw;
  /** A bid of that price got no answer. */
  private lostPrice?: number;
  private isGone = false;
  private readonly luckydraw = viewChild.required(LuckyDrawTurntableComponent);

  protected override onInit() {
    this.setInterval(() => this.restAfterLongWait(), 500); // which shows the cooling's seconds, too
  }
  /** The bid is still under way, and its answer is told whenever it comes. */
  private restAfterLongWait() {
    if (!this.silentMS) return;
    const isAsked = !this.host.contains(frontBox()?.element ?? null); // for the pay password
    if (isAsked) this.silentMS = Date.now();
    if (Date.now() - this.silentMS < longestWaitMS) return;
    this.silentMS = undefined;
    this.waitLuck = false;
    this.luckydraw().stopForce();
    pageHelp.toast('出价还在等服务器的回复，一有结果就告诉您', 3000);
  }
  /** Who leaves before the wheel has stopped hears at once what he won. */
  protected override onDestroy() {
    this.isGone = true;
    this.alertLuck();
    if (this.waitLuck) this.lot().myBidInfo = undefined;
  }

  get end() {
    return this.lot().phase === 'over';
  }
  get coolingNumber() {
    const left = Math.floor(((CommonData.inst.coolingTime[this.lot().itemId] ?? 0) - Date.now()) / 1000);
    return left > 0 && left <= coolingMS / 1000 ? left : 0;
  }
  offer(full: boolean): Offer | undefined {
    const { item, myBidInfo } = this.lot();
    return item && myBidInfo && offerOf(item, myBidInfo, full);
  }
  closeLuckDraw() {
    if (!this.waitLuck) this.shut.emit();
  }

  /** What the button showed is what is bid: when the price has moved meanwhile, the player sees the new one first. */
  async onBidClick(full = false) {
    const shown = this.offer(full);
    if (this.isBusy || this.bidding.running || this.end || !shown) return;
    this.isBusy = true;
    if (await this.isReady(shown)) await this.bid(shown);
    else this.isBusy = false;
  }
  private async isReady(shown: Offer): Promise<boolean> {
    const lot = this.lot();
    const [isNew] = await Promise.all([lot.updateItem(), lot.loadMine()]).catch(() => [false]);
    if (this.isGone) return false;
    const now = this.offer(shown.full);
    if (!isNew || !now || lot.balance === undefined) return this.say('刷新拍卖数据失败，没有出价');
    if (this.end) return this.say('拍卖已结束');
    if (now.price !== shown.price || now.cost !== shown.cost) {
      ignoreSecondTap(); // it would bid the new one
      return this.say('价格刚刚变了，请看过新价格再出价');
    }
    if (this.chips(shown.full) === 0) return this.say('出价失败,剩余机会不足');
    if (now.cost <= lot.balance) return true;
    const currencyType = lot.item?.tokenType ?? TokenType.HZM;
    const disparity = safeSub(now.cost, lot.balance);
    pageHelp.alertTooLittle({ disparity, currencyType });
    return false;
  }
  private say(words: string): false {
    pageHelp.toast(words, 2500);
    return false;
  }
  /** Bids of that kind that the player has left; nothing while only the server knows. */
  chips(full: boolean): number | undefined {
    const info = this.lot().myBidInfo;
    return full ? info?.numberOfFullBidChips : info?.numberOfBidChips;
  }

  private async bid({ full, price, cost }: Offer) {
    const lot = this.lot();
    const { itemId } = lot;
    const step = full ? { value: price } : { addValue: lot.item!.minIncreaseValue };
    const hint = `出价：${cost} ${TokenType[lot.item!.tokenType]}`;
    this.waitLuck = true;
    this.silentMS = Date.now();
    this.luckydraw().toLowSpeed();
    const done = await this.bidding.run(
      () => api.market.bidForAuction({ itemId, ...step }, { hint }),
      () => TokenData.inst.setAllUserTokenModified(),
    );
    this.silentMS = undefined;
    if (done && !full) CommonData.inst.coolingTime[itemId] = Date.now() + coolingMS;
    if (!done) {
      const { unsure, fault } = this.bidding;
      if (unsure) this.lostPrice = price;
      if (fault) pageHelp.toast(unsure ? fault : `出价失败,${refusalText(fault)}`, unsure ? 3000 : 1500);
    }
    const bid = done?.result?.log?.value ?? price;
    if (bid > price) pageHelp.toast(`有人抢先一步，这次出到了${yuan(bid)}元`, 3000); // the server adds to the price of now
    this.won = done?.result?.asymmetricInfo;
    if (done && !this.won) pageHelp.toast('出价成功', 1500);
    if (this.isGone || !this.waitLuck) await this.endLuckDraw();
    else if (this.won) this.luckydrawStart(this.won);
    else this.luckydraw().stopForce();
  }
  private luckydrawStart(draw: Draw) {
    this.awardId = sectorOf(draw);
    this.setTimeout(() => !this.isGone && this.luckydraw().playLuckyDraw(), 200); // the wheel has to hear of the prize
  }
  /** What the bid has changed is read only now: balance and log would tell the prize before the wheel does. */
  async endLuckDraw() {
    this.waitLuck = false;
    this.isBusy = true;
    this.alertLuck();
    const lot = this.lot();
    const mine = lot.loadMine().catch(() => (lot.myBidInfo = undefined)); // no price, no button
    await Promise.all([mine, lot.loadBidLogs()]);
    this.tellLost();
    this.isBusy = false;
  }
  private tellLost() {
    const { lostPrice = Infinity } = this;
    const { myBidInfo, bidLogs } = this.lot();
    this.lostPrice = undefined;
    if (!myBidInfo || myBidInfo.bidValue < lostPrice) return;
    const prize = bidLogs.find(({ value }) => value === myBidInfo.bidValue)?.payload;
    pageHelp.toast(`刚才的出价已经成功${prize ? `，中奖(${prize})` : ''}`, 3000);
  }
  private alertLuck() {
    const { won } = this;
    this.won = undefined;
    if (!won) return;
    const message = prizeText(won);
    if (!message) pageHelp.toast('出价成功', 1500);
    else pageHelp.alert({ title: '获得奖品', message, enableBackdropDismiss: false, buttons: ['确认'] });
  }
}
