import { Component, ElementRef, viewChild } from '@angular/core';
import type { MyGameRecord } from '../../core/api/game';
import { ConfigData } from '../../core/data/config-data';
import type { DeepReadonly } from '../../core/data/data-item';
import { DeviceData } from '../../core/data/device-data';
import { GameData } from '../../core/data/game-data';
import { UserData } from '../../core/data/user-data';
import { isAndroid, isIOS } from '../../core/device/platform';
import { Failure, failureText } from '../../core/rpc/failure';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { ModalPage, ShoppingType } from '../../wallet';
import { collection } from '../collecting/collection';
import { launcher } from '../launch/launcher';
import { type MyGameCard, gameCard, progressOf, slotCards } from './cards';

const pageSize = 7;
/** How long a slot that has just opened stands out. */
const highlightMS = 1800;

/** The games in the player's collection, and below them the slots that are free or for sale. */
@Component({
  selector: 'my-games',
  imports: [CalculateQxtPipe, Icon, PagedEndComponent, StateComponent],
  templateUrl: './my-games.component.html',
  styleUrl: './my-games.component.css',
})
export class MyGamesComponent extends BLKComponent {
  override pageName = 'MyGamesComponent';
  isLogin?: boolean;
  /** Why nothing can be shown. */
  failure = '';
  /** Slots, and collected games on all devices; nothing until the page has read them. */
  myTotalSlotNum?: number;
  accountGameTotalNum?: number;
  /** QXS price of the next slot; nothing when there is none. */
  slotBuyTerm?: number;
  /** The collected games that this device lists. They decide which cards show; a removed game's card goes with its id. */
  myTotalGameIds?: readonly number[];
  readonly list = new PagedList<MyGameCard>(pageSize, ({ pageNum }) => this.getGameData(pageNum === 1));
  isNew = false;
  /** The game that was started last. */
  started?: number;
  protected readonly collection = collection;
  protected readonly launcher = launcher;
  private readonly asked = new Set<number>();
  private readonly followed = new Set<number>();
  private getLocalAppId: string[] = [];
  private reading?: Promise<void>;
  private readonly slots = viewChild<ElementRef<HTMLElement>>('slots');

  get myGameDatas() {
    return this.list.rows.filter(({ id }) => this.myTotalGameIds?.includes(id));
  }
  get haveSlotSpaceNum() {
    const free = (this.myTotalSlotNum ?? NaN) - (this.accountGameTotalNum ?? NaN);
    return Number.isNaN(free) ? undefined : Math.max(0, free);
  }
  /** Collected games that this device doesn't list. */
  get cantSee() {
    return Math.max(0, (this.accountGameTotalNum ?? 0) - (this.myTotalGameIds?.length ?? 0));
  }
  get myCardSlot() {
    return slotCards(this.haveSlotSpaceNum ?? 0, this.myTotalSlotNum ?? 0, this.slotBuyTerm !== undefined);
  }

  protected override onInit() {
    const { isLogin, myTotalGames } = UserData.inst;
    this.listenTo(isLogin.onUpdatedEvent, isIn => isIn && !this.isLogin && this.judgeIsLogin());
    this.listenTo(myTotalGames.onUpdatedEvent, ({ gameIds }) => this.onCollection(gameIds));
    this.listenTo(DeviceData.inst.deviceAllAppInfos.onUpdatedEvent, apps => {
      if (isAndroid()) this.getLocalAppId = apps.map(({ id }) => id);
    });
    this.judgeIsLogin();
  }
  protected override onDestroy() {
    for (const id of this.followed) UserData.inst.myGameDetails.items.get(`${id}`)?.onUpdatedEvent.delListener(key(id));
  }

  judgeIsLogin() {
    this.reading ??= this.initRequestData().finally(() => (this.reading = undefined));
  }
  private async initRequestData() {
    this.failure = '';
    try {
      this.isLogin = await UserData.inst.getIsLogin();
      if (!this.isLogin) return;
      this.getLocalAppId = await DeviceData.inst.deviceAllAppInfos.getAppIds();
      this.myTotalGameIds = (await UserData.inst.myTotalGames.getData())?.gameIds ?? [];
    } catch (error) {
      console.error(error);
      this.failure = failureText(error);
    }
  }

  /** The next cards: those of listed games that have none yet. */
  private async getGameData(isFirst: boolean) {
    if (isFirst) this.asked.clear();
    const missing = () => (this.myTotalGameIds ?? []).filter(id => !this.asked.has(id));
    const ids = missing().slice(0, pageSize);
    if (!ids.length) return { rows: [], last: true };
    const { myGames, gameInfos } = await UserData.inst.getMyGameListWithGameInfoByGameIds(ids);
    const activates = await GameData.inst.gameActivates.getDatasByKeys(ids.map(String));
    const rows = ids.map((id, i) => gameCard(id, myGames[i], gameInfos[i], activates[i]));
    for (const id of ids) {
      this.asked.add(id);
      this.follow(id);
    }
    return { rows, last: !missing().length };
  }
  private follow(id: number) {
    this.followed.add(id);
    const item = UserData.inst.myGameDetails.items.get(`${id}`);
    item?.onUpdatedEvent.addListener(key(id), record => this.onMyGameInfoUpdated(record));
  }
  private onMyGameInfoUpdated(record: DeepReadonly<MyGameRecord>) {
    const card = this.list.rows.find(({ id }) => id === record.gId);
    if (card) Object.assign(card, progressOf(record, card.todayTokenNum));
  }
  private onCollection(ids: readonly number[]) {
    if (!this.myTotalGameIds) return; // the first reading is on its way
    this.myTotalGameIds = ids;
    for (const id of this.asked) if (!ids.includes(id)) this.forget(id);
    if (ids.some(id => !this.asked.has(id))) this.list.noMore = false; // the end of the list asks for them
    UserData.inst.userInfo.setModified(); // it counts the collected games
  }
  /** Collected again, it gets a card anew, at the end. */
  private forget(id: number) {
    this.asked.delete(id);
    this.list.rows = this.list.rows.filter(card => card.id !== id);
  }

  /** Reads the price of the next slot. */
  async checkSlotTerm(slotNo: number) {
    this.slotBuyTerm = undefined;
    try {
      const price = await ConfigData.inst.slotPrice(slotNo);
      if (slotNo === (this.myTotalSlotNum ?? 0) + 1) this.slotBuyTerm = price;
    } catch (error) {
      console.error('no price of slot', slotNo, error); // it just isn't offered
    }
  }
  /** Goes to the slots, for which all games have to be there. */
  async showSlots(isNew = false) {
    await this.reading;
    if (!this.myTotalGameIds) return;
    await this.list.seek(() => false);
    this.isNew = isNew;
    if (isNew) this.setTimeout(() => (this.isNew = false), highlightMS);
    this.setTimeout(() => this.slots()?.nativeElement.scrollIntoView({ block: 'end', behavior: 'smooth' }), 50);
  }

  haveGameShow({ packageNames, android, ios }: MyGameCard) {
    return (isIOS() && ios) || (isAndroid() && android && packageNames.some(name => this.getLocalAppId.includes(name)));
  }
  goToDetail(onegameId: number) {
    void pageHelp.push('GameDetailPage', { onegameId });
  }
  goToGameRule(onegameId: number) {
    void pageHelp.push('GameRulePage', { onegameId });
  }
  /** Games are collected in the hall. */
  goToGame() {
    pageHelp.selectTab(1);
  }
  startGameBtn(gId: number) {
    this.started = gId;
    void launcher.lunchGameBtnClick(gId);
  }
  confirmCanCel(gId: number) {
    void collection.remove(gId);
  }
  async gshopping(money: number) {
    const slotNum = (this.myTotalSlotNum ?? 0) + 1;
    await ModalPage.inst.openModal({
      shopping_type: ShoppingType.Slot,
      shopping_title: '槽位购买',
      money,
      priceNow: async () => {
        this.slotBuyTerm = await ConfigData.inst.slotPrice(slotNum, true);
        if (this.slotBuyTerm === undefined) throw new Failure('没有更多槽位了');
        return this.slotBuyTerm;
      },
      slotNum,
      payTokenType: 'QXS',
    });
    UserData.inst.userInfo.setModified(); // also without an answer: it counts the slots
  }
  toLogin() {
    void pageHelp.openOnRoot('LoginPage');
  }
}

const key = (id: number) => `mygame.gameInfo${id}`;
