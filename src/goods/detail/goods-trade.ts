/*
 * Leads a trade from the tap to the order. `checkAddress` checks the user, the address and the
 * goods as the server has them, then the player confirms, and `buy` or `sellGood` sends. Two
 * records travel along: `item`, which the page shows and which is changed in place, and `seen`, a
 * copy from which the dialogs and the call are made. Right before sending, `asSeen` compares
 * `seen` with the server once more. Buying asks for the address and then for the payment; selling
 * needs one confirmation and no address.
 */
import { api } from '../../core/api';
import type { GoodsItem } from '../../core/api/goods-records';
import { TokenData } from '../../core/data/token-data';
import { GoodsType } from '../../core/enums/market';
import type { RpcResult } from '../../core/rpc/call';
import { askedFirst } from '../../core/rpc/answer-of';
import { CommonLoading } from '../../framework/common-loading';
import { Deed } from '../../framework/deed';
import { Markup, markup, toHtml } from '../../framework/markup';
import { pageHelp } from '../../framework/page-help';
import type { Delivery } from '../addresses/address-text';
import type { DeliveryChoice } from '../addresses/delivery-choice';
import { tellFault } from '../tell-fault';
import { isRequest, priceOf, publisherOf, wordsOf } from '../words';
import { descOf } from './contact';
import { changeOf, currentGoods } from './current-goods';

type To = { contact: string; receivingInfo: string };

/** Buying one of some goods, or selling one to who asks for it: from the tap on the button to the order. */
export class GoodsTrade {
  /** What comes before the player is asked is under way. */
  private checking = false;
  private readonly sending = new Deed({ name: 'tradeGoods', inForm: true, payment: 'goods', what: '交易' });

  constructor(private readonly delivery: DeliveryChoice) {}

  get isBusy() {
    // While a dialog waits for the player neither part is true: `checking` ends when the dialog is
    // opened, and `sending` starts with his confirmation.
    return this.checking || this.sending.running;
  }
  /** `item` is the record that the player sees: it follows what the server says and what is traded. */
  async checkAddress(item: GoodsItem) {
    if (this.isBusy) return;
    // Set before the first await, so a second tap can't start another check.
    this.checking = true;
    await CommonLoading.inst.showLoading('checkGoods', () => this.check(item));
    this.checking = false;
  }
  private async check(item: GoodsItem) {
    // The goods are asked for last, so what the player is shown is as fresh as possible.
    const user = await pageHelp.userInfoOrToLoginPage();
    if (!user) return;
    if (user.id === item.supplierId) return pageHelp.alertMsg('不能与自己的商品进行交易');
    const isDemand = isRequest(item);
    // Three outcomes: undefined for a sale, which needs no address, a text that says why none
    // fits, or the address.
    const to = isDemand ? undefined : await this.deliveryFor(item.type);
    if (typeof to === 'string') return this.leadToAddresses(to, item.type);
    const now = await currentGoods(item);
    // Has to come before the assignment below: once `item` carries the new price, nothing would
    // differ any more.
    const change = changeOf(item, now, isDemand);
    // Goods that are gone keep their other fields and just show that none remain.
    Object.assign(item, now ?? { numberOfRemain: 0 });
    if (change) return pageHelp.alertMsg(change);
    // a copy: what the player is asked about now is what will be sent
    if (to) this.confirmDelivery(item, { ...item }, to);
    else this.confirmSale(item, { ...item });
  }
  /** Where goods of that type can go, or why they can't. */
  private async deliveryFor(type: GoodsType): Promise<Delivery | string> {
    const { delivery } = this;
    // Not awaited here, because `settled` waits for it, and also for a question that the page asks
    // meanwhile.
    if (delivery.failed || !delivery.chosen) void delivery.readDefault();
    await delivery.settled();
    const { chosen, failed } = delivery;
    if (failed) return '获取收货地址失败！';
    // The address is a must, but of name and phone one is enough.
    if (!chosen?.address || !(chosen.name + chosen.phone)) return '请先填写收货信息';
    if (chosen.type === type) return chosen;
    const goods = type === GoodsType.entity ? '实物' : '非实物';
    const goal = chosen.type === GoodsType.entity ? '实物' : '其他';
    return `当前为${goods}商品，不能使用${goal}类型的收货信息进行兑换商品，请您切换！`;
  }
  private leadToAddresses(message: string, type: GoodsType) {
    const handler = () => void pageHelp.push('GoodsAddressList', { type });
    pageHelp.alert({ message, buttons: ['取消', { text: '收货地址', handler }] });
  }

  private confirmDelivery(item: GoodsItem, seen: GoodsItem, { name, phone, address: receivingInfo }: Delivery) {
    // Joined without a separator, in the dialog as in the order: `A` and `138` become `A138`.
    const contact = name + phone;
    pageHelp.alert({
      title: '请确认收货信息',
      subTitle: contact,
      message: receivingInfo,
      buttons: ['取消', { text: '确认', handler: () => this.onBuyClick(item, seen, { contact, receivingInfo }) }],
    });
  }
  private onBuyClick(item: GoodsItem, seen: GoodsItem, to: To) {
    const { verb } = wordsOf(seen);
    pageHelp.modalPayConfirm({
      tokenType: seen.priceType,
      costValue: seen.price,
      title: `${verb}: ${seen.name}`,
      buttonText: `确认${verb}`,
      innerHtml: markup`<b>${seen.name}</b><br><br>${new Markup(toHtml(descOf(seen)))}`.html,
      callback: hint => this.buy(item, seen, to, hint),
    });
  }
  private async buy(item: GoodsItem, seen: GoodsItem, to: To, hint: string) {
    const { id: goodsId, supplierId } = seen;
    const send = () => api.market.buyGoods({ goodsId, ...to, supplierId }, { hint });
    // The comparison runs inside the deed, so a changed price ends like any other failed trade.
    const done = await this.sending.run(() => asSeen(seen, send), balancesChanged);
    if (!done) return this.tellFailure(item);
    // Counted on `item`, which the page shows; `seen` has served its purpose.
    goodsSaled(item);
    // The order number is optional; without it the title just says that the trade succeeded.
    const number = done.result?.order?.orderId;
    offerOrders(item, `${wordsOf(item).verb}成功${number ? `, 订单号: ${number}` : ''}`);
  }

  private confirmSale(item: GoodsItem, seen: GoodsItem) {
    pageHelp.alert({
      title: '出售提示',
      subTitle: `确认向买家：${publisherOf(seen)}，出售该商品吗？`,
      message: `标题：${seen.name ?? '--'}，价格：${priceOf(seen)}`,
      buttons: ['取消', { text: '确认', handler: () => void this.sellGood(item, seen) }],
    });
  }
  private async sellGood(item: GoodsItem, seen: GoodsItem) {
    const { id: goodsId, supplierId } = seen;
    const send = () => api.market.sellGoods({ goodsId, supplierId });
    const done = await this.sending.run(() => asSeen(seen, send), balancesChanged);
    if (!done) return this.tellFailure(item);
    goodsSaled(item);
    offerOrders(item, '出售成功', '买家已经成功下单，请前往我的卖出查看详情，并联系买家进行后续发货处理');
  }

  private tellFailure(item: GoodsItem) {
    const { sending } = this;
    // A run may end without a fault; then there is nothing to tell.
    if (!sending.fault) return;
    // Not awaited, so the message doesn't wait for the server; the shown record follows later.
    void refresh(item);
    // The trade may have gone through, so the player is led to his orders instead of being told
    // that it failed.
    if (sending.unsure) offerOrders(item, sending.fault);
    else tellFault(sending, `${wordsOf(item).verb}失败, `);
  }
}

/** Calls carry no price, and the publisher may have changed it while the player was deciding. */
async function asSeen<R>(seen: GoodsItem, send: () => Promise<RpcResult<R>>): Promise<RpcResult<R>> {
  const message = changeOf(seen, await askedFirst(currentGoods(seen)), isRequest(seen));
  // A change is returned in the form of an error reply and `send` isn't called: seen at 61 and now
  // at 100, the goods give `价格已由61变为100` and so on.
  return message ? { error: { code: 0, message } } : send();
}
const balancesChanged = () => TokenData.inst.setAllUserTokenModified();

async function refresh(item: GoodsItem) {
  // Assigning undefined changes nothing, so the record stays as it is when the call fails or the
  // goods are gone.
  Object.assign(item, await currentGoods(item).catch(() => undefined));
}
function goodsSaled(item: GoodsItem) {
  item.numberOfRemain--;
  item.numberOfSale++;
  // Counts from 0 when missing. Above 0 `isContactShown` holds, so the publisher's contact appears
  // after the first trade.
  item.myNumberOfSale = (item.myNumberOfSale ?? 0) + 1;
}
function offerOrders(item: GoodsItem, title: string, message?: string) {
  // A trade with a request was a sale by the player, which opens the other tab of his orders.
  const slide = isRequest(item) ? 1 : 0;
  const toOrders = { text: '去查看', handler: () => void pageHelp.push('GoodsOrderDealPage', { slide }) };
  pageHelp.alert({ title, message, buttons: [toOrders, '留在本页'] });
}
