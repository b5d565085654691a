/*
 * Runs one auction from deposit through bidding to the final payment. A TakingPart holds the
 * auction's state and the step the player is at; the page keeps it fresh by polling, more often
 * while the auction is closing. Deposit, bid and final payment go through one sending method,
 * which also finds out what happened when an answer is lost. Both payments check the step again
 * after the player has agreed, because the auction moves on while a dialog is open.
 */
import { Component } from '@angular/core';
import { BidTableComponent } from '../bid-table.component';
import { NoLotComponent } from '../no-lot.component';
import { BidSheetComponent } from './bid-sheet.component';
import { BoardHeadComponent } from './board-head.component';
import { PlanComponent } from './plan.component';
import { PriceChartComponent } from './price-chart.component';
import { ServerTimeComponent } from './server-time.component';
import { TakingPart } from './taking-part';
import { depositOf, hasStarted, officialId, restOf } from '../rules';
import { api } from '../../core/api';
import type { AuctionItem } from '../../core/api/market';
import { TokenData } from '../../core/data/token-data';
import { AuctionItemState, AuctionItemType, TokenType } from '../../core/enums';
import { answerOf } from '../../core/rpc/answer-of';
import type { RpcResult } from '../../core/rpc/call';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { CommonLoading } from '../../framework/common-loading';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';

const pollMS = 11_500;
/** Once the time is over, the server is asked this often how it went on. */
const closingMS = 2000;

/** One auction: its price now, who bids, and the player's next step in it. */
@Component({
  selector: 'page-auction-detail',
  imports: [
    BidSheetComponent,
    BidTableComponent,
    BoardHeadComponent,
    NoLotComponent,
    PageBarComponent,
    PageWrapComponent,
    PlanComponent,
    PriceChartComponent,
    ServerTimeComponent,
    StateComponent,
  ],
  templateUrl: './auction-detail.page.html',
  styleUrl: './auction-detail.page.css',
})
export class AuctionDetailPage extends BLKComponent {
  override pageName = 'AuctionDetailPage';
  /** The very record of the list, which shows what changes here. A link of the server brings none. */
  readonly params = pageParams<{ goods?: AuctionItem } | undefined>();
  /**
   * Without an auction in the parameters there is no part, and the timers and willEnter then do
   * nothing.
   */
  readonly part = this.params?.goods?.id ? new TakingPart(this.params.goods) : undefined;
  readonly paying = new Deed({ name: 'auction', inForm: true, payment: 'auction', what: '支付' });
  readonly sending = new Deed({ name: 'bid', inForm: true, payment: 'bid', what: '竞价' });
  isBidding = false;

  readonly AuctionItemType = AuctionItemType;
  protected readonly hasStarted = hasStarted;
  /** That nobody knows whether it was done stands alone. */
  readonly faultOf = ({ unsure, fault }: Deed, what: string) =>
    unsure ? fault : `${what}失败（${fault}），请稍后重试!`;
  /**
   * Needs a part, so it may be called only where there is one. A token type without a name adds
   * nothing to the number.
   */
  readonly amountOf = (value: number) => textOf(value) + (TokenType[this.part!.goods.tokenType] ?? '');
  private isAsking = false;

  protected override onInit() {
    this.setInterval(() => void this.part?.sync(), pollMS);
    // Runs beside the slower poll, but asks the server only while the step is 'closing'.
    this.setInterval(() => this.part?.step === 'closing' && void this.part.sync(), closingMS);
  }
  willEnter() {
    void this.part?.sync();
  }
  /**
   * Looking first brings the step up to date. If that makes it 'closing', the server is asked at
   * once instead of at the next tick.
   */
  reached(part: TakingPart) {
    part.look();
    if (part.step === 'closing') void part.sync();
  }

  async confirmPayDeposit(part: TakingPart) {
    const { goods } = part;
    if (!(await pageHelp.userInfoOrToLoginPage())) return;
    pageHelp.modalPayConfirm({
      title: '是否确认支付保证金?',
      costValue: depositOf(goods),
      tokenType: goods.tokenType,
      sourceFrom: goods.type === AuctionItemType.mine ? 'officialCityAuction' : '',
      // Runs only when the player confirms, which may be much later; payDeposit therefore checks
      // the step anew.
      callback: () => this.payDeposit(part),
    });
  }
  private async payDeposit(part: TakingPart) {
    if (!this.isStillAt('deposit', part)) return;
    const hint = `保证金：${this.amountOf(depositOf(part.goods))}`;
    const done = await this.send(this.paying, part, () => api.market.deposit({ itemId: part.goods.id }, { hint }), {
      // Consulted when the answer was lost: a deposit that the part has come to know of counts as
      // paid.
      hasArrived: () => !!part.hasDeposit,
      tell: () => {
        part.hasDeposit = true;
        pageHelp.toast('保证金支付成功');
      },
    });
    if (!done) this.tellFault('支付保证金');
  }

  async bidding() {
    if (!(await pageHelp.userInfoOrToLoginPage())) return;
    // Clears the fault of an earlier bid, so that the sheet does not open with it.
    this.sending.fault = '';
    this.isBidding = true;
  }
  /** Sends the whole bid: what it adds would count from a price that may have risen unseen. */
  async bidForAuction(value: number, part: TakingPart) {
    const hint = `出价：${this.amountOf(value)}`;
    // The outcome is not used here: a fault stays in the deed, and the sheet is closed only by a
    // bid that has arrived.
    await this.send(this.sending, part, () => api.market.bidForAuction({ itemId: part.goods.id, value }, { hint }), {
      hasArrived: () => part.hasBid(value),
      tell: done => {
        // The log is missing when the bid was confirmed by finding out rather than by an answer,
        // so it is added only if present.
        if (done?.result?.log) part.bids.add([done.result.log]);
        this.isBidding = false;
        pageHelp.toast('恭喜您，竞价成功!');
      },
    });
  }
  /** Sends what moves money, and tells when it has arrived, even if the server's answer is lost. Gives whether it has. */
  private async send<R>(
    deed: Deed,
    part: TakingPart,
    call: () => Promise<RpcResult<R>>,
    { hasArrived, tell }: { hasArrived: () => boolean; tell: (done?: { result?: R }) => void },
  ): Promise<boolean> {
    // There are three ways out. A clear success is told and followed by a sync. An unsure outcome
    // is left to findOut, which tells if the deed turns out to have arrived. A clear failure syncs
    // and gives false, without telling.
    const done = await deed.run(call, () => TokenData.inst.setAllUserTokenModified());
    if (done) tell(done);
    else if (deed.unsure) return part.findOut(hasArrived, tell);
    void part.sync(); // the price may have moved
    return !!done;
  }

  async confirmPayment(part: TakingPart) {
    const { goods } = part;
    const price = { title: '是否确认支付尾款?', costValue: restOf(goods), tokenType: goods.tokenType };
    const isOfficialCity = goods.type === AuctionItemType.mine && goods.supplierId === officialId;
    // An official city is confirmed in a modal of its own, which answers yes or no; for other
    // goods the usual dialog calls the payment itself.
    if (!isOfficialCity) return pageHelp.modalPayConfirm({ ...price, callback: () => this.payment(part) });
    // A second tap while the modal is open would open another. The flag is released in finally, so
    // it also falls when the modal fails.
    if (this.isAsking) return;
    this.isAsking = true;
    const agreed = await pageHelp
      .modal('MineAuctionPayModalPage', price, { cssClass: 'modal_page' })
      .finally(() => (this.isAsking = false));
    if (agreed) await this.payment(part);
  }
  private async payment(part: TakingPart) {
    if (!this.isStillAt('pay', part)) return;
    const hint = `尾款：${this.amountOf(restOf(part.goods))}`;
    const done = await this.send(
      this.paying,
      part,
      () => api.market.payAuctionRest({ itemId: part.goods.id }, { hint }),
      {
        hasArrived: () => part.isPaid,
        tell: () => {
          // Set at once, so that the page does not wait for the next sync to know of the payment.
          part.goods.state = AuctionItemState.dealed;
          part.payOver = true;
          pageHelp.alertMsg('支付尾款成功!');
        },
      },
    );
    if (!done) this.tellFault('支付尾款');
  }

  /** The auction goes on while the player is asked to pay. */
  private isStillAt(step: TakingPart['step'], part: TakingPart) {
    // If the step was 'pay' when the dialog opened but has changed since, the player is told and
    // the caller returns before anything is sent.
    if (part.step !== step) pageHelp.toast('竞拍情况已有变化，这次没有扣款');
    return part.step === step;
  }
  private tellFault(what: string) {
    const { paying } = this;
    // A payment may count as not done without a fault text; then no message is shown.
    if (paying.fault) pageHelp.alertMsg(this.faultOf(paying, what));
  }

  goToIntroduce() {
    void pageHelp.push('AuctionIntroducePage');
  }
  async toPriceLogPage({ goods }: TakingPart) {
    // itemId names the pit that is for sale, whereas goods.id names the auction and is what the
    // market calls take.
    const ask = () => answerOf(api.area.minePitsForIds({ ids: [goods.itemId] }));
    const found = await CommonLoading.inst.showLoading('minePitArea', ask);
    if (!found || this.nav?.activePage !== this) return; // he has left, or tapped twice
    const areaCode = found.pits?.[0]?.areaCode;
    if (areaCode) void pageHelp.push('MinePitPriceLogsPage', { areaCode });
    else pageHelp.toast('没有加载到历史价格，请稍后重试');
  }
}
