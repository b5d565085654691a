/*
 * Shows the player's unfinished orders in two lists, bought and sold, and carries out the step
 * that a button on an order asks for. A tap goes to `begin`, which finds the step for this user
 * and opens either a message box or a yes/no question. Both ways meet in `sentUpdate`, which sends
 * the order's state with its id, reloads the list and reports. One Deed serves both lists, so a
 * tap during a running update is ignored, and its target tells which button was used.
 */
import { Component, viewChildren } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { GoodsOrder } from '../../core/api/goods-records';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { BoxComponent } from '../../framework/box/box.component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { PagedList, sliceOf } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import { SlidesComponent } from '../../framework/widgets/slides.component';
import { TabRowComponent } from '../../framework/widgets/tab-row.component';
import { GoodsOrderComponent } from './goods-order-item.component';
import { type Action, type Step, isGrey, isOffice, stepOf } from './order-steps';

/** The button that the player tapped. */
interface Tapped {
  order: GoodsOrder;
  action: Action;
  /**
   * The list that shows the order, so that the right one is scrolled up and reloaded afterwards.
   */
  list: PagedList<GoodsOrder>;
}

/**
 * For the buyer's side `sold` is left out of the query altogether instead of being sent as false.
 */
const openOrders = (sold?: true) =>
  new PagedList<GoodsOrder>(5, async page => {
    const query = { ...sliceOf(page), ...(sold && { sold }) };
    return (await answerOf(api.market.myUnfinishedOrders(query))).orders ?? [];
  });

/** Orders on their way: what the player buys on one slide, what he sells on the other. */
@Component({
  selector: 'goods-order-deal',
  imports: [
    ...[BlkHeaderComponent, BoxComponent, FormsModule, GoodsOrderComponent, PageWrapComponent, PagedScrollComponent],
    ...[SlidesComponent, TabRowComponent],
  ],
  templateUrl: './goods-order-deal.page.html',
  styleUrls: ['./orders.css', './goods-order-deal.page.css'],
})
export class GoodsOrderDealPage extends BLKComponent {
  override pageName = 'GoodsOrderDealPage';
  readonly params = pageParams<{ slide?: number } | undefined>();
  readonly tabs = ['我的购买', '我的卖出'];
  /**
   * Index 0 is buying and 1 selling, the order that `tabs` and `lists` keep too. Opened without
   * params, the page starts on 0.
   */
  curSlideIndex = this.params?.slide ?? 0;
  readonly lists = [openOrders(), openOrders(true)];
  readonly updating = new Deed({ name: 'updateGoodsOrder', inForm: true });
  /** Open while a step waits for its message, which stays until the server has it. */
  messageBox?: Tapped & { title: string; message: string };
  fault = '';
  private readonly boxes = viewChildren(PagedScrollComponent);
  protected readonly isGrey = isGrey;
  protected readonly isOffice = isOffice;

  protected override onInit() {
    // The sold orders are asked for once the first page of the bought ones is through, so the two
    // requests don't run side by side.
    void this.lists[0].more().then(() => this.lists[1].more());
  }

  updateOrder(order: GoodsOrder, list: PagedList<GoodsOrder>) {
    void this.begin({ order, action: 'goOn', list });
  }
  refundOrder(order: GoodsOrder, list: PagedList<GoodsOrder>) {
    void this.begin({ order, action: 'refund', list });
  }
  isSending(order: GoodsOrder, action: Action) {
    const target = this.updating.target as Tapped | undefined;
    // The order is compared by identity and the action as well, so of the two buttons on one order
    // only the tapped one counts as sending.
    return target?.order === order && target.action === action;
  }
  private async begin(tapped: Tapped) {
    if (this.updating.running) return;
    const step = await this.stepOf(tapped.order, tapped.action);
    if (!step) return;
    this.fault = '';
    // A title means that a message is needed, otherwise there is a question: a seller's 'goOn' on
    // a placed order opens the box 确认发货, a buyer's 'goOn' on a sent one asks first.
    if (step.title) this.messageBox = { ...tapped, title: step.title, message: '' };
    else
      pageHelp.alert({
        title: step.question,
        buttons: ['取消', { text: '确定', handler: () => void this.sentUpdate(tapped, step) }],
      });
  }
  /** Without knowing who the player is, nobody can tell whether he buys or sells. */
  private async stepOf(order: GoodsOrder, action: Action): Promise<Step | undefined> {
    const user = await UserData.inst.userInfo.getData().catch(() => null);
    if (!user) pageHelp.alertMsg('获取用户数据出错');
    return user ? stepOf(order, user.id, action) : undefined;
  }

  async sendMessage() {
    const box = this.messageBox;
    if (!box || this.updating.running) return;
    // An empty message is refused first; then 100 characters pass and 101 don't. `length` counts
    // UTF-16 units, so many emoji count as two.
    this.fault = !box.message ? '请填写相关信息' : box.message.length > 100 ? '超过字数限制' : '';
    if (this.fault) return;
    // a refusal has loaded the list anew: the order may have moved on since the box was opened
    const order = box.list.rows.find(({ id }) => id === box.order.id) ?? box.order;
    const step = await this.stepOf(order, box.action);
    // The title stands for the step that the player agreed to. If the box 直接退款 was opened on a
    // placed order that is now in `interrupt`, the seller's step has a question and no title, so
    // nothing is sent.
    if (step?.title !== box.title) this.fault = '订单状态已经变化，请核对后再操作';
    else if (await this.sentUpdate({ ...box, order }, step, box.message)) this.messageBox = undefined;
  }
  /** Tells whether it worked. The list in which the order stands is loaded anew in any case. */
  private async sentUpdate(tapped: Tapped, step: Step, message?: string) {
    const { id: orderId, state } = tapped.order;
    const params = { state, orderId, ...(step.isRefund && { isRefund: step.isRefund }), ...(message && { message }) };
    const done = await this.updating.run(
      () => api.market.userUpdateGoodsOrder(params),
      () => TokenData.inst.setAllUserTokenModified(),
      tapped,
    );
    if (this.updating.running) return false; // another tap's
    // Boxes are matched to lists by index, so the template must keep its scroll boxes in the order
    // of `lists`.
    this.boxes()[this.lists.indexOf(tapped.list)]?.toTop();
    void tapped.list.restart();
    if (done) pageHelp.alertMsg('更新订单信息成功');
    else if (this.messageBox) this.fault = this.updating.faultOf('操作失败，');
    else pageHelp.alertMsg(this.updating.faultOf('操作失败，'));
    return !!done;
  }
}
