import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { GoodsItem } from '../../core/api/goods-records';
import { CommonData } from '../../core/data/common-data';
import { TokenData } from '../../core/data/token-data';
import { GoodsType } from '../../core/enums/market';
import { TokenType } from '../../core/enums/token-type';
import { imageUrl } from '../../core/media/picture-data';
import { failureText } from '../../core/rpc/failure';
import { BLKComponent } from '../../framework/blk-component';
import { CommonLoading } from '../../framework/common-loading';
import { Deed } from '../../framework/deed';
import { Markup, markup, toHtml } from '../../framework/markup';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { ShareBoxComponent, type ShareIntoData } from '../../invite';
import { Icon } from '../../theme/icon';
import { DeliveryChoice } from '../addresses/delivery-choice';
import { DeliveryRowComponent } from '../addresses/delivery-row.component';
import { tellFault } from '../tell-fault';
import { TradeNotesComponent } from '../trade-notes.component';
import { isRequest, publisherOf, wordsOf } from '../words';
import { changeOf, currentGoods } from './current-goods';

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
  readonly params = pageParams<{ item?: GoodsItem; itemId?: number }>();
  item?: GoodsItem;
  failure = '';
  readonly delivery = new DeliveryChoice(GoodsType.entity);
  /** Buying or selling. */
  readonly trading = new Deed({ name: 'tradeGoods', inForm: true });
  /** What comes before the player is asked is under way. */
  checking = false;
  showShareBox = false;
  shareData?: ShareIntoData;
  protected readonly imageUrl = imageUrl;
  protected readonly publisherOf = publisherOf;

  protected override onInit() {
    void this.loadGoods();
  }
  didEnter() {
    void this.getDefaultUserAddress();
  }
  async loadGoods() {
    this.failure = '';
    this.item = this.params?.item;
    if (this.item) return;
    try {
      this.item = await currentGoods(Number(this.params?.itemId));
      if (!this.item) this.failure = '没有找到这个商品，可能已经下架';
    } catch (error) {
      console.error(error);
      this.failure = failureText(error);
    }
  }
  async getDefaultUserAddress() {
    await this.delivery.readDefault();
    if (this.delivery.failed) pageHelp.toast('获取收货地址失败！');
  }

  get words() {
    return wordsOf(this.item!);
  }
  get isDemand() {
    return isRequest(this.item!);
  }
  /** The contact is for those who have traded; the platform has nothing to hide. */
  get purchased() {
    return !this.words.publisher || (this.item!.myNumberOfSale ?? 0) > 0;
  }
  get desc() {
    const { verb, publisher } = this.words;
    return this.purchased ? this.item!.desc : `${verb}商品后，才可以查看${publisher}联系方式`;
  }
  get detailImgs() {
    return this.item?.detailBackImgs?.split(';').filter(Boolean) ?? [];
  }

  /** The button at the foot. */
  async checkAddress() {
    if (this.checking || this.trading.running || !this.item) return;
    this.checking = true;
    await CommonLoading.inst.showLoading('checkGoods', () => this.check(this.item!));
    this.checking = false;
  }
  private async check(item: GoodsItem) {
    const user = await pageHelp.userInfoOrToLoginPage();
    if (!user) return;
    if (user.id === item.supplierId) return pageHelp.alertMsg('不能与自己的商品进行交易');
    const fault = this.isDemand ? '' : await this.deliveryFault(item.type);
    if (fault) return pageHelp.alertMsg(fault);
    const now = await currentGoods(item.id);
    const change = changeOf(item, now, this.isDemand);
    Object.assign(item, now ?? { numberOfRemain: 0 });
    if (change) return pageHelp.alertMsg(change);
    // a copy: what the player is asked about now is what will be sent
    if (this.isDemand) this.confirmSale({ ...item });
    else this.confirmDelivery({ ...item });
  }
  private async deliveryFault(type: GoodsType): Promise<string> {
    const { delivery } = this;
    if (delivery.failed || !delivery.chosen) void delivery.readDefault();
    await delivery.settled();
    if (delivery.failed) return '获取收货地址失败！';
    const { name = '', phone = '', address = '', type: kind } = delivery.chosen ?? {};
    if (!(name + phone) || !address) return '请先填写收货信息';
    if (kind === type) return '';
    const [goods, goal] = [type === GoodsType.entity ? '实物' : '非实物', kind === GoodsType.entity ? '实物' : '其他'];
    return `当前为${goods}商品，不能使用${goal}类型的收货信息进行兑换商品，请您切换！`;
  }

  private confirmDelivery(item: GoodsItem) {
    const { name, phone, address: receivingInfo } = this.delivery.chosen!;
    const contact = name + phone;
    pageHelp.alert({
      title: '请确认收货信息',
      subTitle: contact,
      message: receivingInfo,
      buttons: ['取消', { text: '确认', handler: () => this.onBuyClick(item, { contact, receivingInfo }) }],
    });
  }
  private onBuyClick(item: GoodsItem, to: { contact: string; receivingInfo: string }) {
    const { verb } = this.words;
    pageHelp.modalPayConfirm({
      tokenType: item.priceType,
      costValue: item.price,
      title: `${verb}: ${item.name}`,
      buttonText: `确认${verb}`,
      innerHtml: markup`<b>${item.name}</b><br><br>${new Markup(toHtml(this.desc))}`.html,
      callback: () => this.buy(item, to),
    });
  }
  private async buy({ id: goodsId, supplierId }: GoodsItem, to: { contact: string; receivingInfo: string }) {
    const done = await this.trading.run(() => api.market.buyGoods({ goodsId, ...to, supplierId }), balancesChanged);
    if (!done) return this.tellFailure();
    this.goodsSaled();
    const number = done.result?.order?.orderId;
    this.offerOrders(`${this.words.verb}成功${number ? `, 订单号: ${number}` : ''}`);
  }

  private confirmSale(item: GoodsItem) {
    const price = `${item.price}${TokenType[item.priceType] ?? ''}`;
    pageHelp.alert({
      title: '出售提示',
      subTitle: `确认向买家：${publisherOf(item)}，出售该商品吗？`,
      message: `标题：${item.name}，价格：${price}`,
      buttons: ['取消', { text: '确认', handler: () => void this.sellGood(item) }],
    });
  }
  private async sellGood({ id: goodsId, supplierId }: GoodsItem) {
    const done = await this.trading.run(() => api.market.sellGoods({ goodsId, supplierId }), balancesChanged);
    if (!done) return this.tellFailure();
    this.goodsSaled();
    this.offerOrders('出售成功', '买家已经成功下单，请前往我的卖出查看详情，并联系买家进行后续发货处理');
  }

  private goodsSaled() {
    const item = this.item!;
    item.numberOfRemain--;
    item.numberOfSale++;
    item.myNumberOfSale = (item.myNumberOfSale ?? 0) + 1;
  }
  private offerOrders(title: string, message?: string) {
    const slide = this.isDemand ? 1 : 0;
    const toOrders = { text: '去查看', handler: () => void pageHelp.push('GoodsOrderDealPage', { slide }) };
    pageHelp.alert({ title, message, buttons: [toOrders, '留在本页'] });
  }
  private tellFailure() {
    const { trading } = this;
    if (!trading.fault) return;
    void this.refresh();
    if (trading.unsure) this.offerOrders(trading.fault);
    else tellFault(trading, `${this.words.verb}失败, `);
  }

  private async refresh() {
    const now = await currentGoods(this.item!.id).catch(() => undefined);
    Object.assign(this.item!, now);
  }

  toshare() {
    const { id: itemId, name: title } = this.item!;
    const message = 'C2C商城让交易更简单更方便，点击查看商品详情！';
    this.shareData = { name: 'goods-detail', payload: { itemId }, title, message, noInvite: true };
    this.showShareBox = true;
  }
  async toMineAddress() {
    const user = await CommonLoading.inst.showLoading('toAddress', () => pageHelp.userInfoOrToLoginPage());
    if (user) void pageHelp.push('GoodsAddressList', { type: this.item?.type });
  }
  /** Who came by a link finds the market behind it. */
  goBack() {
    const isFirst = this.nav?.length === 1;
    void (CommonData.inst.isShareInto && isFirst ? pageHelp.setRoot('GoodsListPage') : pageHelp.pop());
  }
  closeAll() {
    void pageHelp.popToRoot();
  }
}
const balancesChanged = () => TokenData.inst.setAllUserTokenModified();
