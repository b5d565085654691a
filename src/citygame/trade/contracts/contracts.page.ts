/*
 * Shows a company's published and signed contracts in two paged lists and lets it end one of them.
 * The wording of the question follows the state in the row, which decides whether the margin comes
 * back or is lost. After the confirmation the state is compared with the server's before the
 * cancel request goes out. Rows are updated in place, so a contract keeps its position in the
 * list.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { Failure } from '../../../core/rpc/failure';
import { askedFirst } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageParams } from '../../../framework/pages';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { SlidesComponent } from '../../../framework/widgets/slides.component';
import { TabRowComponent } from '../../../framework/widgets/tab-row.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { type ContractRow, RoviVora } from '../../data';
import { CgContractItem, CgPageWrap, CgPopupS } from '../../kit';
import type { ContractParams } from '../params';
import { contractList, findContracts } from './contract-list';

/** A company's supply contracts: those that it has published, and those that it has signed. */
@Component({
  selector: 'city-game-contract-logs',
  imports: [
    ...[CgContractItem, CgPageWrap, CgPopupS],
    ...[PageBarComponent, PagedScrollComponent, SlidesComponent, TabRowComponent, StateComponent],
  ],
  templateUrl: './contracts.page.html',
})
export class cityGameContractLogs extends BLKComponent {
  override pageName = 'cityGameContractLogs';
  readonly params = pageParams<ContractParams | undefined>();
  /** A link from the server names none; then there is nothing to ask for. */
  readonly companyId = this.params?.id;
  tabIndex = 0;
  /** What it has published, and what it has signed. */
  readonly lists = [
    contractList({ publishPlayerCompanyId: this.companyId }, this.companyId),
    contractList({ signPlayerCompanyId: this.companyId }, this.companyId),
  ];
  private readonly cancelling = new Deed({ inForm: true, payment: 'contract', what: '取消合同', pageTells: true });
  private readonly notice = viewChild.required(CgPopupS);

  willEnter() {
    // Without a company id neither list is restarted here.
    if (this.companyId) for (const list of this.lists) void list.restart();
  }
  dealConstrct(contract: ContractRow) {
    const unsigned = contract.state === RoviVora.ConstractState.NoSign;
    // An unsigned contract with a margin of 30 is asked about as 取消 with 退回保证金30金币; in every other
    // state the words are 解除 and 损失. An unknown margin shows as '--'.
    const [verb, effect] = unsigned ? ['取消', '退回'] : ['解除', '损失'];
    const text = `是否${verb}合同，并${effect}保证金${contract.margin ?? '--'}金币`;
    this.notice().openConfirm(text, () => this.cancelConstrac(contract), `${verb}合同`);
  }
  private async cancelConstrac(contract: ContractRow) {
    // The check runs inside the deed, ahead of the request, so a changed state stops the
    // cancellation and is reported like any other failure of the deed.
    const cancelled = await this.cancelling.run(
      async () => {
        await this.checkIsSame(contract);
        return api.cityGameTrade.cancelConstractOrder({ constractId: contract.id, playerCompanyId: this.companyId! });
      },
      () => this.updetConstract(contract),
    );
    if (cancelled) this.notice().openNoticeMsg('操作成功！');
    else this.notice().tellFault(this.cancelling, '操作失败：');
  }
  /** Signed since the question was asked, it would cost the margin that was to come back. */
  private async checkIsSame(contract: ContractRow) {
    // Taken before the wait, so the comparison is with the state that the row had when the check
    // began.
    const { state } = contract;
    const [now] = await askedFirst(findContracts({ id: contract.id }, this.companyId));
    // A contract that the query doesn't return also passes, which leaves the decision to the
    // cancel request.
    if (!now || now.state === state) return;
    // Must come before the throw: the row then holds the new state, and the next tap asks the
    // right question. A contract that went from NoSign to Execution changes its wording from 退回 to
    // 损失.
    Object.assign(contract, now);
    throw new Failure('合同状态已经变化，请核对后再试');
  }
  /** What has become of it, as the server says. */
  private async updetConstract(contract: ContractRow) {
    // A failed read gives an empty list and leaves the row as it is, so a cancellation that
    // succeeded isn't reported as failed because of it.
    const [now] = await findContracts({ id: contract.id }, this.companyId).catch(() => []);
    if (now) Object.assign(contract, now);
  }
}
