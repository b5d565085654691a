/*
 * Holds the form with which a company publishes a supply contract. Entry reads the company's funds
 * and, the first time, the resources that it may order. Publishing copies the form, checks the
 * copy, asks for confirmation and sends that same copy. The form keeps its values afterwards,
 * except that an unsure outcome empties the amount.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { pageParams } from '../../../framework/pages';
import { Reading } from '../../../framework/reading';
import { NumberInput } from '../../../framework/widgets/number-input.directive';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { Icon } from '../../../theme/icon';
import { cityGameMethod } from '../../data';
import { CgChoices, CgPageWrap, CgPopupS, CgRetry } from '../../kit';
import type { ContractReleaseParams } from '../params';
import { type Order, orderFault } from './order';

/** A company orders something for many days, from whichever company signs. */
@Component({
  selector: 'city-game-contract-release',
  imports: [CgChoices, CgPageWrap, CgPopupS, CgRetry, Icon, NumberInput, PageBarComponent],
  templateUrl: './release.page.html',
  styleUrl: './release.page.css',
})
export class cityGameContractRelease extends BLKComponent {
  override pageName = 'cityGameContractRelease';
  readonly params = pageParams<ContractReleaseParams | undefined>();
  readonly companyId = this.params?.id;
  /** What the company may order; nothing until that is known. */
  list?: { label: string; resId: number }[];
  readonly reading = new Reading();
  /**
   * Starts out as an order that orderFault refuses: no resource is chosen and the numbers are
   * empty.
   */
  readonly inputDatas: Order = {
    name: '',
    resId: 0,
    times: null,
    num: null,
    price: null,
    deposit: null,
  };
  showSelect = false;
  errText = '';
  companyGold?: number;
  readonly releasing = new Deed({ inForm: true, payment: 'order', what: '发布合同', pageTells: true });
  private readonly notice = viewChild.required(CgPopupS);

  willEnter() {
    void this.getCompanyGold();
    // Once loaded, the goods are kept, so entering again doesn't replace the player's choice; the
    // funds are read at each entry.
    if (!this.list) void this.loadGoods();
  }
  /** The first one is chosen. */
  loadGoods() {
    // The names shift here: id is the company itself, while companyId stands for its config id, as
    // the call below expects.
    const { id, companyConfigId: companyId, companyLv: level = 0 } = this.params ?? {};
    if (!id || !companyId) return;
    return this.reading.run(
      () => cityGameMethod.getCompaniesTrade({ id, companyId, level }, false, []),
      goods => {
        // Keeps the goods that the company may buy wholesale. If none are left, nothing is
        // selected, resId stays 0 and orderFault refuses the order.
        const ordered = goods.filter(({ tradeLimt }) => tradeLimt.buy.wholesale);
        this.list = ordered.map(({ resName: label, resId }) => ({ label, resId }));
        if (this.list[0]) this.selectRes(this.list[0]);
      },
    );
  }
  private async getCompanyGold() {
    if (!this.companyId) return;
    // If the read fails or gives no pve, the last known sum stays on show.
    const funds = await cityGameMethod.getGold(this.companyId).catch(() => undefined);
    this.companyGold = funds?.pve ?? this.companyGold;
  }

  openClick(tap: Event) {
    // The tap goes no further, so click handlers on outer elements don't see it.
    tap.stopPropagation();
    // Toggles the choices, but doesn't open them while the list is missing or empty.
    this.showSelect = !this.showSelect && !!this.list?.length;
  }
  selectRes({ label, resId }: NonNullable<typeof this.list>[number]) {
    Object.assign(this.inputDatas, { name: label, resId });
    this.showSelect = false;
  }
  confirmBtn() {
    // A copy, so that the sums named in the question are the ones sent, even if the form changes
    // while the question is open.
    const order = { ...this.inputDatas };
    const { companyId } = this;
    this.errText = orderFault(order) || (companyId ? '' : '请从公司的市场部进入，再发布合同');
    // Also ignores the button while an earlier order is still on its way.
    if (this.errText || !companyId || this.releasing.running) return;
    const text = `是否发布确定合同，并缴纳保证金${order.deposit}金币？每天从公司资金支付${order.price}金币，资金不足即为违约。`;
    this.notice().openConfirm(text, () => this.releaseOrder(order, companyId), '发布合同');
  }
  /**
   * The assertions on the numbers below hold because confirmBtn, the one caller, lets no order
   * through that orderFault has refused, and a null in one of them is refused there.
   */
  private async releaseOrder({ resId, times, num, price, deposit }: Order, playerCompanyId: number) {
    const released = await this.releasing.run(
      () =>
        api.cityGameTrade.publishConstractOrder({
          playerCompanyId,
          resId,
          allFrequency: times!,
          orderPrice: price!,
          orderNum: num!,
          margin: deposit!,
          marginStr: '',
          deliveryTimePerDay: 21600,
        }),
      () => this.getCompanyGold(),
    );
    // A null amount makes orderFault refuse the next tap until a number is typed again, which
    // turns a repeat into a deliberate act. The other fields stay.
    if (this.releasing.unsure) this.inputDatas.num = null; // the button would publish it once more
    if (released) this.notice().openNoticeMsg('发布成功');
    else this.notice().tellFault(this.releasing, '发布失败：');
  }

  goBack() {
    void pageHelp.pop();
  }
  toContractLogs() {
    void pageHelp.push('cityGameContractLogs', { id: this.companyId });
  }
}
