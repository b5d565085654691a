/*
 * Runs one form for two jobs: publishing a new offer or request, and changing a record that
 * exists. An OwnGoods holds the record, the typed text and the last saved price and number; it is
 * filled from a draft, from a record passed in or by a reading by id. Saving goes from
 * checkGoodsDes through settled and save to svaeGoods, and putaway leads to sendPutaway; both end
 * in the one Deed `changing`, whose running state holds back a second change. A record marked
 * stale is read again before the next save, because the prepayment is the difference from what was
 * saved last.
 */
import { Component, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { GoodsItem } from '../../core/api/goods-records';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { GoodsState, GoodsType } from '../../core/enums/market';
import { TokenType } from '../../core/enums/token-type';
import { imageUrl } from '../../core/media/picture-data';
import { BLKComponent } from '../../framework/blk-component';
import { CommonLoading } from '../../framework/common-loading';
import { Deed } from '../../framework/deed';
import { draftFor, storeDrafts } from '../../framework/draft';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { DeliveryChoice } from '../addresses/delivery-choice';
import { DeliveryRowComponent } from '../addresses/delivery-row.component';
import { tellFault } from '../tell-fault';
import { TradeNotesComponent } from '../trade-notes.component';
import { isRequest } from '../words';
import { checkGoods, prepaymentHint, prepaymentQuestion, refundOf } from './goods-form';
import { KindChooserComponent } from './kind-chooser.component';
import { type GoodsKind, type NewGoods, nameOfKind, noKindImg } from './kinds';
import { OwnGoods, ownGoods } from './own-goods';

/** Publishes goods or a request, and changes them while they are off sale. */
@Component({
  selector: 'goods-detail-edit',
  imports: [
    ...[BlkHeaderComponent, DeliveryRowComponent, FormsModule, KindChooserComponent, PageWrapComponent, StateComponent],
    TradeNotesComponent,
  ],
  templateUrl: './goods-detail-edit.page.html',
  styleUrls: ['../form.css', './goods-detail-edit.page.css'],
})
export class GoodsDetailEditPage extends BLKComponent {
  override pageName = 'GoodsDetailEditPage';
  /**
   * `item` is a record at hand, `id` only its number, and type 'c2d' asks for a new request; with
   * none of them the page begins a new offer.
   */
  readonly params = pageParams<{ item?: GoodsItem; type?: 'c2d'; id?: number } | undefined>();
  readonly isNew = !this.params?.item && this.params?.id === undefined;
  /** What is typed for new ones waits for the player when he leaves to look something up. */
  readonly goods = this.isNew
    ? draftFor(`goods ${this.params?.type}`, () => new OwnGoods().begin(this.params?.type === 'c2d'))
    : new OwnGoods();
  readonly reading = new Reading();
  /**
   * Virtual is the one address type that checkGoods accepts for a request.
   */
  readonly delivery = new DeliveryChoice(GoodsType.virtual);
  /** The player went to choose another address for a request that exists. */
  private toAddress = false;
  /**
   * Stays '--' until a balance has been read, and goes into the prepayment question just as it
   * stands.
   */
  qxtaBalance = '--';
  private readonly kinds = viewChild(KindChooserComponent);
  /** For its fields: the form of new goods may lie under this one. */
  protected readonly id = `goods${++created}-`;
  protected readonly imageUrl = imageUrl;
  protected readonly noKindImg = noKindImg;

  /**
   * New goods were already filled from their draft when the fields were set up. A record passed in
   * is shown without asking the server; an id alone has to be read first.
   */
  protected override onInit() {
    if (this.isNew) return;
    if (this.params?.item) this.take(this.params.item);
    else void this.loadGoods();
  }
  /**
   * The default address is for a new request, or for one whose player has been to the address
   * list. Otherwise an existing request keeps the address that take() read from its record.
   */
  didEnter() {
    void this.getQXTA();
    if (this.goods.isc2d && (this.isNew || this.toAddress)) void this.delivery.readDefault();
  }

  loadGoods() {
    return this.reading.run(
      () => ownGoods(this.params!.id!),
      item => this.take(item),
    );
  }
  /** Shows a record as the server has it. */
  private take(item: GoodsItem) {
    // Must come first: readAddress looks at the record that this puts in place.
    this.goods.take(item);
    this.readAddress();
  }
  /** Where a saved request wants its goods. */
  private readAddress() {
    // The record keeps the address id as text, as checkGoods writes it: '7' becomes 7 again here.
    if (this.goods.isc2d) void this.delivery.readOne(Number(this.goods.item!.demandAddress));
  }
  private async getQXTA() {
    // A failed reading gives null, and the figure shown before stays.
    const held = await TokenData.inst.getUserTokenInfoData(TokenType.QXTA).catch(() => null);
    if (held) this.qxtaBalance = Number(held.balance).toFixed(2);
  }

  /** The picture with the plus seems to ask for one. */
  openKinds() {
    // This toggles, so a second tap on the picture closes the list again.
    this.kinds()?.openChooseType();
  }
  chooseType(kind: GoodsKind) {
    const { item, isc2d } = this.goods;
    // Writes into the form's own copy of the record. Name and picture are all that a kind sets,
    // and the name differs between offer and request.
    Object.assign(item!, { name: nameOfKind(kind, isc2d), backImg: kind.backImg });
  }
  async toMineAddress() {
    // Goods on sale can't be saved, so a new address would be of no use. isOnSale is also true
    // while there is no record yet.
    if (this.goods.isOnSale) return;
    if (!(await CommonLoading.inst.showLoading('toAddress', () => pageHelp.userInfoOrToLoginPage()))) return;
    // Set before leaving, so that didEnter reads the default address when the player comes back.
    this.toAddress = true;
    void pageHelp.push('GoodsAddressList', { type: GoodsType.virtual });
  }

  /** Saving, and putting on and off sale. A request is paid when it is published. */
  private readonly changing = new Deed({ name: 'saveGoods', inForm: true, payment: 'publication', what: '保存商品' });
  /**
   * Covers the time before the deed runs, while user, record and address are still being fetched;
   * `changing.running` covers the sending itself.
   */
  private checking = false;
  get isBusy() {
    return this.checking || this.changing.running;
  }
  async checkGoodsDes() {
    if (this.isBusy || !this.goods.item) return;
    this.checking = true; // a second tap must not ask, and publish, once more
    const isKnown = await CommonLoading.inst.showLoading('checkGoodsDes', () => this.settled());
    this.checking = false;
    // Without a result nothing is saved. A missing user still goes on, with an undefined id, and
    // checkGoods answers that with its own message.
    if (isKnown) this.save(isKnown.user?.id);
  }
  /** Once everything is known that the check and the question of money go by. */
  private async settled() {
    const { goods } = this;
    // Keeps the prepayment right: if 10 × 5 was saved and 2 units were traded since, saving 5
    // again costs 20 more, not nothing. New goods have no id to be read by.
    if (goods.isStale && !this.isNew) await goods.refresh();
    if (goods.isc2d) await this.delivery.settled();
    return { user: await UserData.inst.userInfo.getData().catch(() => null) };
  }
  private save(userId?: number) {
    const { item, form, cost, isc2d } = this.goods;
    // A string is the reason for a refusal. Otherwise this is a separate record, so the one the
    // player confirms below is the one sent, whatever is typed meanwhile.
    const goods = checkGoods(item!, form, { userId, delivery: this.delivery.chosen });
    if (typeof goods === 'string') return pageHelp.alertMsg(goods);
    // No question for an offer, nor for a request whose total stays the same, such as 10 × 3
    // changed to 5 × 6.
    if (!isc2d || !refundOf(cost, goods)) return void this.svaeGoods(goods);
    pageHelp.alert({
      ...prepaymentQuestion(cost, goods, this.qxtaBalance),
      buttons: [{ text: '确定', handler: () => void this.svaeGoods(goods) }, '取消'],
    });
  }
  private async svaeGoods(goods: NewGoods) {
    const { market } = api;
    // Reckoned before sending, while `cost` still holds the earlier values; saved() replaces them.
    const hint = prepaymentHint(this.goods.cost, goods);
    const save = () =>
      isRequest(goods) ? market.userSaveDemandGoods({ goods }, { hint }) : market.userSaveGoods({ goods });
    const done = await this.changing.run(save, () => TokenData.inst.setAllUserTokenModified());
    if (!done) return this.tellFailure('保存商品信息失败，');
    void this.getQXTA();
    if (this.isNew) {
      // Empties the form but stays with the same sort, offer or request. This has to precede
      // storeDrafts, or the goods just published would be kept as the draft and could be published
      // again.
      this.goods.begin(this.goods.isc2d);
      storeDrafts();
      return this.offerOwnGoods({ title: '保存成功', message: '新添商品默认为下架状态，是否前往我的商品列表查看' });
    }
    // Makes the sent values the new `cost`, from which the next refund is reckoned, and lets the
    // answer of a refresh still under way be dropped.
    this.goods.saved(goods);
    pageHelp.alertMsg('保存商品信息成功');
  }
  private offerOwnGoods(words: { title?: string; subTitle?: string; message: string }) {
    const toOwn = { text: '确定', handler: () => void pageHelp.push('GoodsListMinePage') };
    pageHelp.alert({ ...words, buttons: [toOwn, '取消'] });
  }
  private tellFailure(what: string) {
    const { changing } = this;
    if (!changing.fault) return;
    this.goods.isStale = true;
    // An unknown outcome is special for new goods only: they have no id, so sending them again
    // could add a second record, where an existing one is just saved again under its id.
    if (!changing.unsure || !this.isNew) return tellFault(changing, what);
    // An empty number is refused by checkGoods, so nothing can be sent until the player types one
    // again.
    this.goods.form.numberOfRemain = ''; // the button would publish, and pay, it once more
    storeDrafts();
    this.offerOwnGoods({ subTitle: changing.fault, message: '是否前往我的商品列表查看' });
  }

  /**
   * Asks first, because a successful change sets the form back to the last saved values and drops
   * what was only typed.
   */
  putaway(type: 'up' | 'down') {
    if (this.changing.running) return;
    const isUp = type === 'up';
    pageHelp.alert({
      title: `确定要${isUp ? '上架' : '下架'}商品吗？`,
      message: isUp ? '上架商品时，不会对当前修改进行保存。若有商品内容有变动请先保存后再上架。' : undefined,
      buttons: [{ text: '确定', handler: () => void this.sendPutaway(type) }, '取消'],
    });
  }
  private async sendPutaway(type: 'up' | 'down') {
    const isUp = type === 'up';
    const { goods } = this;
    const id = goods.item!.id!;
    // Goes by the saved number, not the typed one, as only the id and the direction are sent: with
    // 0 saved and 5 typed but not saved, this still refuses.
    if (isUp && goods.cost.num <= 0)
      return pageHelp.alert({ title: '上架失败', message: '上架商品的库存/求购量，必须为大于0的数值' });
    const done = await this.changing.run(
      () => api.market.putawayMyGoods({ id, type }),
      () => undefined, // loaded anew below
    );
    if (!done) {
      this.tellFailure('修改失败，');
      // The record may have changed despite the failure. If this reading fails too, it is only
      // logged, and a record marked stale is read again before the next save.
      await goods.refresh().catch(console.error);
      return;
    }
    // Shows the new state at once and marks the record stale; the refresh below clears that mark
    // if it succeeds.
    goods.putAway(isUp ? GoodsState.default : GoodsState.hide);
    // An address chosen but not saved is dropped like the typed text, so the saved one is read
    // again.
    this.readAddress();
    pageHelp.toast(`${isUp ? '上架' : '下架'}成功`);
    await goods.refresh().catch(console.error);
  }
}
/**
 * Shared by all instances, so that two forms open at once get different prefixes, such as goods1-
 * and goods2-.
 */
let created = 0;
