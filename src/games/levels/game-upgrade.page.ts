/*
 * Reads the player's progress and the level table, makes an offer from them and sells it for QXS.
 * Every entry into the sheet reloads offer and balance. A purchase goes from the confirming alert
 * to a check of the price and then to the server; its outcome decides whether the sheet shuts,
 * stays open with a message, or suggests a recharge. Reading the offer is shared by loading and
 * buying, so the sheet also shows a price found to be new while buying.
 */
import { Component } from '@angular/core';
import type { BigNumber } from 'bignumber.js';
import { api } from '../../core/api';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { TokenType } from '../../core/enums/token-type';
import { Failure, failureText } from '../../core/rpc/failure';
import { safeSub, worthOf } from '../../core/util/decimals';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { modalAnswer } from '../../framework/nav-stack';
import { markup, pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { atSeenPrice } from '../../framework/seen-price';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { type Upgrade, upgradeOf } from './upgrade';

const title = '温馨提示';
/** Codes of a refusal: the balance is too low; the price isn't the one of now. */
const tooLittle = 1;
const outdated = -1;

/** Sells the next level of a game. Opened as a sheet. */
@Component({
  selector: 'page-game-upgrade',
  imports: [PageBarComponent, PageWrapComponent, StateComponent],
  templateUrl: './game-upgrade.page.html',
  styleUrl: './game-upgrade.page.css',
})
export class GameUpgradePage extends BLKComponent {
  override pageName = 'GameUpgradePage';
  readonly params = pageParams<{ gId: number }>({ gId: '游戏' });
  /**
   * Calling it closes the sheet for whoever opened it, with no value to pass on.
   */
  readonly done = modalAnswer<void>();
  readonly buying = new Deed({ name: 'gameUpgrade', inForm: true, payment: 'gameLevel', what: '游戏升级' });
  offer?: Upgrade;
  failure = '';
  /**
   * Undefined means not known yet, which is different from a balance of 0.
   */
  userTokeBalanceVal?: number;
  /** What one QXS is worth in yuan. */
  private rate?: BigNumber;
  protected readonly textOf = textOf;

  /** QXS that were bought before may come only now. */
  protected override onInit() {
    const { onUpdatedEvent } = TokenData.inst.getUserTokenInfoItem(TokenType.QXS);
    this.listenTo(onUpdatedEvent, ({ balance }) => (this.userTokeBalanceVal = balance));
  }
  /** Also on the way back from buying QXS. */
  willEnter() {
    this.load();
  }
  /**
   * Two independent reads: a balance that fails to load doesn't hold back the offer.
   */
  load() {
    void this.loadGameInfo();
    void this.getUserBalance();
  }
  /**
   * The offer is read before the rate, so when just the rate fails there is still something to
   * sell. If a reload fails to fetch its data, the earlier offer stays on display and the error is
   * only logged.
   */
  async loadGameInfo() {
    this.failure = '';
    try {
      await this.readOffer();
      this.rate = await TokenData.inst.cnyRate(TokenType.QXS);
    } catch (error) {
      console.error(error);
      if (!this.offer) this.failure = failureText(error); // without its worth in yuan the level can be bought
    }
  }
  /**
   * Undefined as long as either the offer or the rate is missing.
   */
  get cny_money() {
    return this.offer && this.rate && worthOf(this.offer.cost, this.rate);
  }
  /**
   * Assigns before it checks: when no upgrade can be worked out, an earlier offer is cleared too,
   * and loadGameInfo then shows the failure.
   */
  private async readOffer() {
    const [item] = await UserData.inst.getMyGameItemList([this.params.gId]);
    const [record, levels] = await Promise.all([item.getData(true), UserData.inst.myGameLevel.getData(true)]);
    this.offer = upgradeOf(record ?? {}, levels ?? []); // of a game that he has never played there may be none
    if (!this.offer) throw new Failure('获取数据失败');
    return this.offer;
  }
  /**
   * On failure the last known balance is kept.
   */
  private async getUserBalance() {
    try {
      const balance = await TokenData.inst.getUserTokenInfoItem(TokenType.QXS).getData(true);
      this.userTokeBalanceVal = balance?.balance;
    } catch (error) {
      console.error(error);
    }
  }

  /**
   * The handler holds on to the cost named in this alert, so the player pays what he agreed to
   * even if the offer is replaced while the alert is open.
   */
  shopping({ cost }: Upgrade) {
    CommonAlert.inst.createAlert({
      title,
      message: `是否花费${cost}${this.NAMES.QXS}升级`,
      enableBackdropDismiss: false,
      button1: { text: '取消' },
      button2: { text: '确定', handler: () => void this.doShopping(cost) },
    });
  }
  /**
   * Both the comparison and the order use the cost the player has seen; now() reads the offer anew
   * to tell what it costs at this moment. Only an rst of 0 is a sale. Any other answer leaves the
   * sheet open, and with no answer at all the fault's code decides.
   */
  private async doShopping(cost: number) {
    const { buying } = this;
    const text = (cost: number) => `${cost}${this.NAMES.QXS}`;
    const order = { gId: this.params.gId, value: cost };
    const send = () => api.game.myGameUpgrade(order, { hint: `游戏升级：${text(cost)}` });
    const now = async () => text((await this.readOffer()).cost);
    const sold = await buying.run(() => atSeenPrice(text(cost), now, send), this.changed);
    if (sold?.result?.rst === 0) return this.end('恭喜你，游戏升级成功！');
    if (sold) return this.tell('升级失败，请稍后再试');
    if (!buying.fault) return; // another one runs, or he has been told
    if (buying.code === tooLittle) return this.offerRecharge(cost);
    if (buying.code !== outdated) return this.tell(buying.faultOf('升级失败，'));
    // A refused price shows that the data held here is out of date, so it is marked for reading
    // again, and the sheet shuts because its offer no longer stands.
    if (!buying.unsure) this.changed();
    this.end(buying.faultOf('升级失败，'));
  }
  /** The game's page listens to both. */
  private readonly changed = () => {
    UserData.inst.myGameDetails.items.get(`${this.params.gId}`)?.setModified();
    void TokenData.inst.setAllUserTokenModified();
  };
  private tell(message: string) {
    CommonAlert.inst.createAlert({ title, message });
  }
  /**
   * Unlike tell() alone, this also shuts the sheet; the message is an alert of its own.
   */
  private end(message: string) {
    this.tell(message);
    this.done();
  }
  /**
   * Reads the balance again first, so that the gap is current: a cost of 60 with 12.5 left lacks
   * 47.5. If no balance is known, the whole cost counts as lacking.
   */
  private async offerRecharge(cost: number) {
    await this.getUserBalance();
    const balance = this.userTokeBalanceVal;
    const disparity = balance === undefined ? cost : safeSub(cost, balance);
    const message = markup`账户余额不足（剩余：${textOf(balance)}）<br />去充值吧`;
    pageHelp.alertTooLittle({ disparity }, { message, enableBackdropDismiss: false }, '充值');
  }
}
