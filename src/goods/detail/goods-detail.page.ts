/*
 * Shows one article and leaves the trade itself to `GoodsTrade`. The item is either the very
 * object that the page's parameters bring, or is read by its id. `delivery` is shared: the page
 * has it read the default address on entering, and `trade` waits for its answer before it asks the
 * player. `words`, `isDemand` and `purchased` need an item, so they may be used only once it is
 * there.
 */
import { Component } from '@angular/core';
import type { GoodsItem } from '../../core/api/goods-records';
import { CommonData } from '../../core/data/common-data';
import { GoodsType } from '../../core/enums/market';
import { imageUrl } from '../../core/media/picture-data';
import { Failure } from '../../core/rpc/failure';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { CommonLoading } from '../../framework/common-loading';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { ShareBoxComponent, type ShareIntoData } from '../../invite';
import { Icon } from '../../theme/icon';
import { DeliveryChoice } from '../addresses/delivery-choice';
import { DeliveryRowComponent } from '../addresses/delivery-row.component';
import { TradeNotesComponent } from '../trade-notes.component';
import { isRequest, priceOf, publisherOf, wordsOf } from '../words';
import { descOf, isContactShown } from './contact';
import { currentGoods } from './current-goods';
import { GoodsTrade } from './goods-trade';

/** One article: to buy one of it, or to sell one to who is looking for it. */
@Component({
  selector: 'goods-detail',
  imports: [DeliveryRowComponent, Icon, PageWrapComponent, ShareBoxComponent, StateComponent, TradeNotesComponent],
  templateUrl: './goods-detail.page.html',
  styleUrl: './goods-detail.page.css',
})
export class GoodsDetailPage extends BLKComponent {
  override pageName = 'GoodsDetailPage';
  /** The record of a card on the market's shelf, which then shows what was traded here; or only an id, by a link. */
  readonly params = pageParams<{ item?: GoodsItem; itemId?: number }>({});
  item?: GoodsItem;
  readonly reading = new Reading();
  readonly delivery = new DeliveryChoice(GoodsType.entity);
  /**
   * Must stand below `delivery`, whose instance it takes: the address in the row is the one that
   * is traded with.
   */
  readonly trade = new GoodsTrade(this.delivery);
  showShareBox = false;
  shareData?: ShareIntoData;
  protected readonly imageUrl = imageUrl;
  protected readonly descOf = descOf;
  protected readonly priceOf = priceOf;
  protected readonly publisherOf = publisherOf;
  protected readonly textOf = textOf;

  protected override onInit() {
    void this.loadGoods();
  }
  didEnter() {
    void this.getDefaultUserAddress();
  }
  async loadGoods() {
    this.item = this.params?.item;
    // A record that was handed over isn't read again here; `GoodsTrade` compares it with the
    // server before a trade.
    if (this.item) return;
    await this.reading.run(
      () => currentGoods({ id: Number(this.params?.itemId) }),
      item => {
        // `currentGoods` gives nothing for goods off sale. Throwing turns that into a failed
        // reading with this text.
        if (!item) throw new Failure('没有找到这个商品，可能已经下架');
        this.item = item;
      },
    );
  }
  async getDefaultUserAddress() {
    // Doesn't reject when the address can't be read: it sets `failed`, which is looked at
    // afterwards.
    await this.delivery.readDefault();
    // Who sells to a request needs no address, and while the item is still loading nothing is told
    // either.
    const isShown = this.item && !this.isDemand;
    if (isShown && this.delivery.failed) pageHelp.toast('获取收货地址失败！');
  }

  get words() {
    return wordsOf(this.item!);
  }
  get isDemand() {
    return isRequest(this.item!);
  }
  get purchased() {
    return isContactShown(this.item!);
  }
  get detailImgs() {
    // `a;b;` gives two pictures, as the empty piece at the end is dropped; without an item or the
    // field there are none.
    return this.item?.detailBackImgs?.split(';').filter(Boolean) ?? [];
  }

  toshare() {
    // Only the id is shared, so who opens the link reads the goods as they stand then.
    const { id: itemId, name: title } = this.item!;
    const message = 'C2C商城让交易更简单更方便，点击查看商品详情！';
    this.shareData = { name: 'goods-detail', payload: { itemId }, title, message, noInvite: true };
    this.showShareBox = true;
  }
  async toMineAddress() {
    const user = await CommonLoading.inst.showLoading('toAddress', () => pageHelp.userInfoOrToLoginPage());
    // On his return `didEnter` reads the default address anew, so a change made there shows up
    // here.
    if (user) void pageHelp.push('GoodsAddressList', { type: this.item?.type });
  }
  /** Who came by a link finds the market behind it. */
  goBack() {
    // With a single page on the stack there is nothing to go back to.
    const isFirst = this.nav?.length === 1;
    void (CommonData.inst.isShareInto && isFirst ? pageHelp.setRoot('GoodsListPage') : pageHelp.pop());
  }
  closeAll() {
    void pageHelp.popToRoot();
  }
}
