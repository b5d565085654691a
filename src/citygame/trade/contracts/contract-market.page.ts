/*
 * Lists contracts that nobody has signed yet and lets a company take one on. The list restarts on
 * each entry. A tap on a contract leads to a question that names the margin, and after the player
 * confirms, signing runs as a Deed whose outcome appears in the same popup. Without a company id
 * the contracts can be looked at but not signed.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { pageParams } from '../../../framework/pages';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { type ContractRow, RoviVora } from '../../data';
import { CgContractItem, CgPageWrap, CgPopupS } from '../../kit';
import type { ContractParams } from '../params';
import { contractList } from './contract-list';

/** What companies want to be delivered, for another company to sign. */
@Component({
  selector: 'city-game-contract-market',
  imports: [CgContractItem, CgPageWrap, CgPopupS, PageBarComponent, PagedScrollComponent],
  template: `
    <cg-page-wrap>
      <page-bar title="合同市场">
        @if (companyId) {
          <button type="button" class="link" (click)="toContractLogs()">我的合同</button>
        }
      </page-bar>
      <paged-scroll [list]="list" end="没有更多内容！">
        <div class="cards">
          @for (contract of list.rows; track contract.id) {
            <cg-contract-item [contents]="contract" [isMarket]="true" (confirm)="dealConstrct(contract)" />
          }
        </div>
      </paged-scroll>
      <cg-popup-s />
    </cg-page-wrap>
  `,
})
export class cityGameContractMarket extends BLKComponent {
  override pageName = 'cityGameContractMarket';
  readonly params = pageParams<ContractParams | undefined>();
  /** The company that signs; a link from the server names none. */
  readonly companyId = this.params?.id;
  /**
   * The state filter is fixed here, so a contract that has been signed drops out at the next
   * restart.
   */
  readonly list = contractList({ state: RoviVora.ConstractState.NoSign }, this.companyId);
  private readonly signing = new Deed({ inForm: true, payment: 'contract', what: '接取合同', pageTells: true });
  private readonly notice = viewChild.required(CgPopupS);

  willEnter() {
    void this.list.restart();
  }
  dealConstrct({ id, margin }: ContractRow) {
    const { companyId } = this;
    // The check comes before the question, so nobody is asked to confirm what can't be sent.
    if (!companyId) return this.notice().openNoticeMsg('请从公司的市场部进入，再接取合同');
    // A margin of 0 passes, as the test is for undefined; the question has to name the sum to be
    // paid.
    if (margin === undefined) return this.notice().openNoticeMsg('还不知道保证金是多少，请刷新后再试');
    // Holds the id and the company as they were at the tap, and runs after the confirmation.
    const sign = () => this.signConstract(id, companyId);
    const question = `是否接取合同，并支付保证金${margin}金币？每天从公司仓库交货，请提前收取产出，货物不足即为违约。`;
    this.notice().openConfirm(question, sign, '领取合同');
  }
  private async signConstract(constractId: number, playerCompanyId: number) {
    // The restart given as the second step removes the signed contract from view, since it no
    // longer matches the query.
    const signed = await this.signing.run(
      () => api.cityGameTrade.signConstractOrder({ playerCompanyId, constractId }),
      () => this.list.restart(),
    );
    // If the deed ends neither signed nor with a fault, nothing is said.
    if (signed) this.notice().openNoticeMsg('接取成功');
    else if (this.signing.fault) {
      // After a clear refusal the list is read anew, so that a contract taken by another company
      // disappears. An unsure outcome leaves the list as it stands.
      if (!this.signing.unsure) void this.list.restart(); // somebody may have been faster
      this.notice().tellFault(this.signing, '接取失败：');
    }
  }
  toContractLogs() {
    void pageHelp.push('cityGameContractLogs', { id: this.companyId });
  }
}
