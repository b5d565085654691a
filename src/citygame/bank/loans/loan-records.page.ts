/*
 * Lists loans page by page, either those of one company or those of all companies under one
 * chairman. The type parameter decides which field the id is matched against; entering the page
 * restarts the list, which calls back for each page it needs.
 */
import { Component } from '@angular/core';
import { api } from '../../../core/api';
import { answerOf } from '../../../core/rpc/answer-of';
import { sentIn } from '../../../core/rpc/gaps';
import { BLKComponent } from '../../../framework/blk-component';
import { PagedList, type PageQuery } from '../../../framework/paged-list';
import { pageParams } from '../../../framework/pages';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { cityGameMethod } from '../../data';
import { CgLoanItem, CgPageWrap } from '../../kit';

/** The loans of a company, or of all companies that somebody heads. */
@Component({
  selector: 'city-game-debt-logs',
  imports: [CgLoanItem, CgPageWrap, PageBarComponent, PagedScrollComponent],
  template: `
    <cg-page-wrap>
      <page-bar title="贷款记录" />
      <paged-scroll [list]="list" [end]="list.rows.length ? '没有更多啦！' : '没有贷款记录'">
        <div class="cards">
          @for (loan of list.rows; track $index) {
            <cg-loan-item [info]="loan" [isLog]="true" />
          }
        </div>
      </paged-scroll>
    </cg-page-wrap>
  `,
})
export class CityGameDebtLogsPage extends BLKComponent {
  override pageName = 'CityGameDebtLogsPage';
  /** `id`: a player company's, or the chairman's user id. */
  readonly params = pageParams<{ id: number; type: 'company' | 'boss' }>({ id: '公司', type: '公司' });
  /**
   * Fifteen loans a page; the function runs when the list asks for one.
   */
  readonly list = new PagedList(15, page => this.getMineList(page));

  willEnter() {
    void this.list.restart();
  }
  private async getMineList(page: PageQuery) {
    const { id, type } = this.params;
    // The same number means different things by type: 12 with "company" is matched as
    // playerCompanyId, with "boss" as bossId.
    const key = type === 'company' ? ('playerCompanyId' as const) : ('bossId' as const);
    // No state is asked for, so open requests count along with granted loans, and no order is
    // given, which leaves that to the server.
    const query = { ...page, keys: [{ key, value: id }] };
    const { loanDetailList = [] } = await answerOf(api.cityGameCompany.getLoanList(query));
    // Rows are assembled for cg-loan-item, while came is worked out from the raw list.
    return { rows: await cityGameMethod.assemblyDebtList(loanDetailList), came: sentIn(loanDetailList) };
  }
}
