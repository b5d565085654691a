/*
 * Shows the player's money, storage space and goods on three shelves, and lets him use, wear or
 * sell back what lies there. One reading fetches goods and equipment together and fills all of
 * these fields at once. Each successful action marks the resources as changed and reads again. A
 * reading that succeeds also settles a deed whose outcome was in doubt, so reading and acting
 * depend on each other.
 */
import { Component, viewChild, viewChildren } from '@angular/core';
import { api } from '../../../core/api';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { onReturn } from '../../../framework/on-return';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { SlidesComponent } from '../../../framework/widgets/slides.component';
import { TabRowComponent } from '../../../framework/widgets/tab-row.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { CityGameData, type ResourceRow, RoviVora, cityGameMethod } from '../../data';
import { type BuyBack, CgPageWrap, CgPopupS, CgWarehouseWrap, sellBack } from '../../kit';
import { type Shelves, toShelves } from './shelves';

const { Person } = RoviVora.StoreHouseType;

/** What the player owns, and what he can do with it. */
@Component({
  selector: 'city-game-warehouse',
  imports: [
    CgPageWrap,
    CgPopupS,
    CgWarehouseWrap,
    Icon,
    PageBarComponent,
    SlidesComponent,
    TabRowComponent,
    StateComponent,
  ],
  templateUrl: './warehouse.page.html',
  styleUrl: './warehouse.page.css',
})
export class CityGameWarehouse extends BLKComponent {
  override pageName = 'CityGameWarehouse';
  readonly tabs = ['其他', '装备', '道具'];
  /**
   * In the order of the tabs, so that one slide index fits both; a new shelf needs its place in
   * both arrays.
   */
  readonly shelves: (keyof Shelves)[] = ['others', 'equips', 'props'];
  slideIndex = 0;
  resources?: Shelves;
  /** 金币 and 钻石. */
  coinNum?: number;
  diamond?: number;
  totalSize = 0;
  curSize = 0;
  readonly reading = new Reading();
  /**
   * Set between didEnter and didLeave; resource updates that arrive outside that time cause no
   * reading, as didEnter reads anyway.
   */
  private isInFront = false;
  /** Using, wearing and selling back exclude each other. */
  protected readonly deed = new Deed({ payment: 'cityGoods' });
  private readonly wearing = new Deed({ payment: 'cityGoods', inForm: true, what: '装备' });
  private readonly notice = viewChild.required(CgPopupS);
  private readonly grids = viewChildren(CgWarehouseWrap);

  constructor() {
    super();
    // Goods may have changed while the player was away, so they are marked as out of date on his
    // return.
    onReturn(() => cityGameMethod.updateResState());
  }
  protected override onInit() {
    // what the player began on a page that he has left may end only now
    const { onUpdatedEvent } = CityGameData.inst.PlayerResources;
    // Bound to the page through listenTo, while the flag is looked up when the event comes, not
    // when the listener is added.
    this.listenTo(onUpdatedEvent, () => this.isInFront && void this.initResource());
  }
  willEnter() {
    cityGameMethod.updateResState(); // others buy what the player sells
  }
  didEnter() {
    this.isInFront = true;
    void this.initResource();
  }
  didLeave() {
    this.isInFront = false;
  }
  initResource() {
    // Both answers are needed to build the shelves, so if either request fails, all the fields
    // keep their last values.
    return this.reading.run(
      () => Promise.all([cityGameMethod.getResourcesAndConifgs(), answerOf(api.cityGamePlayer.getPlayerEquip({}))]),
      ([{ res, house }, { equipList = [] }]) => {
        // The parentheses make this an assignment to existing fields; without them the line would
        // start a block and not parse.
        ({ pve: this.coinNum, pvp: this.diamond } = cityGameMethod.moneyIn(res));
        this.totalSize = house.totalSize;
        this.curSize = house.curSize;
        this.resources = toShelves(res, equipList);
        // Comes last and only after a successful read: settling on a failed one would let the
        // player repeat an action that may already have gone through.
        this.deed.settled(); // they tell what became of it
      },
    );
  }

  async useItme({ resId }: ResourceRow) {
    // While an earlier deed is still in doubt nothing is sent; the function handed over is how the
    // goods get read again.
    if (this.deed.mustWait(() => this.initResource())) return;
    const user = await pageHelp.userInfoOrToLoginPage();
    if (!user) return;
    // The player is both the one who acts and the one acted on, so the same id and store type
    // stand in both places.
    const self = { objectId: user.id, actionObjectId: user.id, storeHouseType: Person, actionStoreHouseType: Person };
    // One piece per call, however many he has.
    const used = await this.deed.run(
      () => api.cityGameCompany.useProps({ ...self, resItem: { id: resId, num: 1 } }),
      () => this.changed(),
    );
    if (used) this.notice().openNoticeMsg('使用成功！');
  }
  /**
   * Wearing has a deed of its own, so its fault text is about equipment and is shown in this
   * page's notice.
   */
  async equipItem({ resId }: ResourceRow) {
    const worn = await this.wearing.run(
      () => api.cityGamePlayer.wearSingleEquip({ wearEquipId: resId }),
      () => this.changed(),
    );
    if (!worn) return this.notice().tellFault(this.wearing, '', '操作失败');
    // Closes the open box in all the grids, as an item that can also be used lies on two shelves.
    if (this.wearing.isHere) for (const grid of this.grids()) grid.showWrap = false;
    this.notice().openNoticeMsg('装备成功！');
  }
  /**
   * Goes through the same deed as useItme, so an unsettled use also holds back a sale and the
   * other way round.
   */
  async buybackHandle(goods: BuyBack) {
    if (this.deed.mustWait(() => this.initResource())) return;
    const sold = await this.deed.run(
      () => sellBack(goods),
      () => this.changed(),
    );
    if (sold) this.notice().openNoticeMsg('出售成功');
    else void this.initResource(); // the price may be another one
  }
  /**
   * Marks the resources first, so that the reading started next isn't content with the old ones.
   */
  private changed() {
    cityGameMethod.updateResState();
    void this.initResource();
  }

  /** A related resource comes with its name alone. */
  buyItem({ resName, resId }: Pick<ResourceRow, 'resName'> & { resId?: number }) {
    const type = RoviVora.TradeType.Retailsale;
    void pageHelp.push('CityGameTradePage', { type, search: resName, formPerson: true, directResId: resId });
  }
  sellItem(row: ResourceRow) {
    // The whole row becomes the params of the selling page, which takes resId and remainNum from
    // it; formPerson limits the offers shown there to retail.
    void pageHelp.push('CityGamePutawayTrade', { ...row, type: RoviVora.TradeType.Retailsale, formPerson: true });
  }
  toLogs() {
    void pageHelp.push('cityGameLogs');
  }
  toMySelling() {
    void pageHelp.push('CityGamePutawayMinePage');
  }
  deposit() {
    void pageHelp.push('CityGamePersonDepositPage', { type: 'deposit' });
  }
}
