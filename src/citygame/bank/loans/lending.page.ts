/*
 * Lets a bank's owner browse open loan requests, grant one, and follow the loans the bank has
 * accepted. Entering the page loads the bank's figures, both lists and the limit on running loans
 * for its level. A grant is first checked against the lendable sum in those figures, then against
 * the request's present terms on the server, and is sent after that. Success refreshes the figures
 * and both lists, and so does a failure whose outcome is certain.
 */
import { Component, viewChild, viewChildren } from '@angular/core';
import { api } from '../../../core/api';
import { Failure } from '../../../core/rpc/failure';
import { safeSub } from '../../../core/util/decimals';
import { answerOf, askedFirst } from '../../../core/rpc/answer-of';
import { sentIn } from '../../../core/rpc/gaps';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { PagedList } from '../../../framework/paged-list';
import { pageParams } from '../../../framework/pages';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { SlidesComponent } from '../../../framework/widgets/slides.component';
import { TabRowComponent } from '../../../framework/widgets/tab-row.component';
import { CityGameData, type LoanRow, RoviVora, SpecialCompanyType, SpecialResType, cityGameMethod } from '../../data';
import { CgLoanItem, CgMoneyMark, CgPageWrap, CgPopupS, CgRetry } from '../../kit';
import { opMsg } from '../amounts';
import { BankFigures } from '../figures';
import { SortRow } from '../sort-row';
import { PledgeBox } from './pledge-box';

/**
 * Taken from the call's own parameter, so it follows any change of the api.
 */
type LoanQuery = Parameters<typeof api.cityGameCompany.getLoanList>[0];

/** Where a bank's owner grants the loans that companies ask for, and follows them. */
@Component({
  selector: 'city-game-bank-loan',
  imports: [
    CgLoanItem,
    CgMoneyMark,
    CgPageWrap,
    CgPopupS,
    CgRetry,
    PageBarComponent,
    PagedScrollComponent,
    PledgeBox,
    SlidesComponent,
    SortRow,
    TabRowComponent,
  ],
  templateUrl: './lending.page.html',
  styles: `
    /* Long sums get the room that short ones leave. */
    dl {
      grid-auto-columns: auto;
      justify-content: space-between;
    }
  `,
})
export class CityGameBankLoanPage extends BLKComponent {
  override pageName = 'CityGameBankLoanPage';
  /** The bank and its level. */
  readonly params = pageParams<{ id: number; lv: number }>({ id: '银行', lv: '银行' });
  /**
   * Each key goes to the server as the field to order by, so the sorting covers the whole market
   * and not just the rows loaded so far.
   */
  readonly sorts = [
    { key: 'loanInterest', label: '总利息' },
    { key: 'rate', label: '总利率' },
    { key: 'dayRate', label: '日利率' },
    { key: 'loanDays', label: '周期' },
  ] as const;
  sort: (typeof this.sorts)[number] = this.sorts[0];
  slideIndex = 0;
  /**
   * canLoanAmount from here decides whether signHandle goes on, and loaningNum goes into
   * curLoanNum.
   */
  readonly figures = new BankFigures(this.params.id);
  /** The most loans that it may run, once that is known. */
  maxLoanNum?: number;
  /**
   * The sort is read anew for each page, when the function runs, not when the list is built.
   */
  readonly marketList = new PagedList<LoanRow>(15, page =>
    this.getLoans({
      ...page,
      keys: [{ key: 'state', value: RoviVora.LoanState.LoanRequest }],
      order: [{ key: this.sort.key, sort: 'DESC' }],
    }),
  );
  /**
   * Loans of any state that this bank has accepted, ordered by state.
   */
  readonly mineList = new PagedList<LoanRow>(15, page =>
    this.getLoans({
      ...page,
      keys: [{ key: 'acceptPlayerCompanyId', value: this.params.id }],
      order: [{ key: 'state', sort: 'ASC' }],
    }),
  );
  readonly granting = new Deed({ inForm: true, payment: 'lending', what: '放贷', pageTells: true });
  protected readonly diamond = SpecialResType.diamond;
  private readonly pledge = viewChild.required(PledgeBox);
  private readonly notices = viewChild.required(CgPopupS);
  private readonly scrolls = viewChildren(PagedScrollComponent);

  willEnter() {
    void this.getMaxLoanNum();
    this.updateAll();
  }
  /**
   * Three independent requests; nothing here waits for them or for one another.
   */
  updateAll() {
    void this.figures.load();
    void this.marketList.restart();
    void this.mineList.restart();
  }
  private async getMaxLoanNum() {
    // A failed read becomes undefined, which leaves maxLoanNum unset and the count unknown.
    const configs = await CityGameData.inst.bankConfigs.getData().catch(() => undefined);
    const config = configs?.find(
      ({ companyId, level }) => companyId === SpecialCompanyType.bank && level === this.params.lv,
    );
    // Configs that came but have no entry for this level mean a limit of 0, unlike configs that
    // didn't come.
    if (configs) this.maxLoanNum = config?.maxLoanNum ?? 0;
  }
  private async getLoans(query: LoanQuery) {
    const { loanDetailList = [] } = await answerOf(api.cityGameCompany.getLoanList(query));
    // came is worked out from the list as the server sent it, not from the assembled rows.
    return { rows: await cityGameMethod.assemblyDebtList(loanDetailList), came: sentIn(loanDetailList) };
  }

  /** How many more loans the bank may grant. */
  get curLoanNum() {
    // With a limit of 5 and 3 loans running, 2 are left; with 7 running the result is 0, not -2. A
    // difference that is no number gives undefined, so "unknown" stays distinct from "none left".
    const left = safeSub(this.maxLoanNum, this.figures.info?.loaningNum);
    return Number.isNaN(left) ? undefined : Math.max(0, left);
  }
  changeSort(sort: (typeof this.sorts)[number]) {
    // The sort must be set before the restart, because marketList reads it when it asks for a
    // page.
    this.sort = sort;
    // Child queries follow the order of the template, so this counts on the market's scroll
    // standing first there.
    this.scrolls()[0].toTop();
    void this.marketList.restart();
  }
  pledgeDetail({ pledgeRes }: LoanRow) {
    void this.pledge().open(pledgeRes);
  }

  /** A grant names only the borrower, who may have withdrawn his request and made another one since. */
  private async checkTerms(loan: LoanRow) {
    // Asks for this borrower's open request alone, without paging.
    const keys = [
      { key: 'playerCompanyId' as const, value: loan.companyId },
      { key: 'state' as const, value: RoviVora.LoanState.LoanRequest },
    ];
    const { rows } = await askedFirst(this.getLoans({ keys }));
    const now = rows.find(({ companyId }) => companyId === loan.companyId);
    // Sum, days and rate must all match what the owner saw: 300 for 3 days that has become 300 for
    // 5 is refused. If no open request is found, the check passes and the grant itself brings the
    // server's verdict.
    const isSame = !now || (now.num === loan.num && now.days === loan.days && now.rate === loan.rate);
    if (!isSame) throw new Failure('贷款条件已经变化，请核对后再试');
  }
  async signHandle(loan: LoanRow) {
    const { info } = this.figures;
    if (!info) return; // the button is there once the figures are
    // A loan of exactly the lendable sum passes; 300 is refused at 100.
    if (info.canLoanAmount < loan.num) {
      void this.figures.load(); // more may have come since
      return opMsg(this.notices(), '可放贷金额不足');
    }
    const grant = { loanPlayerCompanyId: loan.companyId, playerCompanyId: this.params.id };
    const done = await this.granting.run(
      async () => {
        // This has to come first: when it throws, acceptLoanRequest is never called.
        await this.checkTerms(loan);
        return api.cityGameCompany.acceptLoanRequest(grant);
      },
      () => this.updateAll(),
      loan,
    );
    // Takes the loan off the figures the check used, 500 less 300 leaving 200, so a next grant is
    // measured against the smaller sum even before fresh figures arrive.
    if (done) this.figures.info = { ...info, canLoanAmount: safeSub(info.canLoanAmount, loan.num) };
    if (this.granting.fault && !this.granting.unsure) this.updateAll(); // the request may have been withdrawn
    opMsg(this.notices(), done ? '放贷成功' : this.granting.faultOf('放贷失败！'));
  }
}
