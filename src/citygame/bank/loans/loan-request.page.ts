/*
 * Lets a company's chairman publish a loan request or withdraw the one that is waiting. One server
 * answer supplies both the limits for a new request and the details of a waiting one, and the
 * underway flag switches the page between the two. While a request waits, its own figures fill the
 * form and the cost comes from the server; otherwise the cost is worked out from what is typed.
 * The same button handler publishes or cancels by that flag, then reads the state again.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { LoanDetail } from '../../../core/api/city-game-company';
import { Failure } from '../../../core/rpc/failure';
import { safeDiv, safeMul } from '../../../core/util/decimals';
import { textOf, toFixed } from '../../../core/util/numbers';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageParams } from '../../../framework/pages';
import { Reading } from '../../../framework/reading';
import { NumberInput } from '../../../framework/widgets/number-input.directive';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { CityGameData, RoviVora } from '../../data';
import { CgChoices, CgPageWrap, CgPopupS } from '../../kit';
import { opMsg } from '../amounts';
import { PledgeBox } from './pledge-box';
import { interestOf, wishFault } from './request';

/** A company's chairman asks the banks for a loan, and may withdraw that while none has granted it. */
@Component({
  selector: 'city-game-debt-release',
  imports: [CgChoices, CgPageWrap, CgPopupS, Icon, NumberInput, PageBarComponent, PledgeBox, StateComponent],
  templateUrl: './loan-request.page.html',
  styleUrl: './loan-request.page.css',
})
export class CityGameDebtReleasePage extends BLKComponent {
  override pageName = 'CityGameDebtReleasePage';
  /** The company with its type and level. */
  readonly params = pageParams<{ id: number; configId: number; level: number }>({
    id: '公司',
    configId: '公司',
    level: '公司',
  });
  /**
   * The periods on offer, in days, each with its label for the chooser.
   */
  readonly debtDays = [1, 3, 5, 7].map(days => ({ days, label: String(days) }));
  showDays = false;
  debtNum: number | null = null;
  debtRate: number | null = null;
  curDays = 3;
  /** The company's pledge and what it may ask for, once the server has told. */
  terms?: { pledgeNum: number; maxDebt: number; maxRate: number };
  /**
   * Covers the reading of the request and its limits; sending has a deed of its own.
   */
  readonly reading = new Reading();
  /** A request waits for a bank. */
  underway = false;
  /** What it will cost, as the server reckons. */
  private asked?: Record<keyof ReturnType<typeof interestOf>, string>;
  readonly sending = new Deed({ inForm: true });
  private readonly pledge = viewChild.required(PledgeBox);
  private readonly notices = viewChild.required(CgPopupS);

  willEnter() {
    void this.getDebt();
  }
  /**
   * Asks for the company's loans in the state of an open request. Besides willEnter, releaseLoans
   * calls this to bring the page back in line with the server.
   */
  getDebt() {
    const keys = [
      { key: 'playerCompanyId' as const, value: this.params.id },
      { key: 'state' as const, value: RoviVora.LoanState.LoanRequest },
    ];
    return this.reading.run(
      () => answerOf(api.cityGameCompany.getLoanList({ keys })),
      ({ loanDetailList = [] }) => {
        // An entry is expected even when no request waits, since it carries the limits; an empty
        // list therefore counts as a failure.
        if (!loanDetailList[0]) throw new Failure('没有收到公司的贷款资料');
        this.show(loanDetailList[0]);
      },
    );
  }
  private show(loan: LoanDetail) {
    // Without a request the entry has no company id, and that is how the two cases are told apart.
    this.underway = !!loan.playerCompanyId;
    // The server's rates are fractions and the form shows percent: 0.1 becomes 10, and a missing
    // rate 0.
    const percent = (rate = 0) => safeMul(rate, 100);
    this.terms = {
      pledgeNum: loan.companyValue,
      maxDebt: loan.canLoanMaxAmount ?? 0,
      maxRate: percent(loan.maxLoanRate),
    };
    if (!this.underway) return; // what was typed stays
    // The daily rate is kept to four decimals, as 0.023333 gives 2.3333 percent.
    this.asked = { totalRate: textOf(loan.loanInterest), dayRate: textOf(toFixed(percent(loan.dayRate), 4)) };
    this.debtNum = loan.amount;
    this.debtRate = percent(loan.rate);
    this.curDays = loan.loanDays;
  }

  get interest() {
    // asked may be left over from a withdrawn request, so it counts only while one is underway.
    // Otherwise interestOf reads the sum, rate and days from the page's own fields.
    return (this.underway && this.asked) || interestOf(this);
  }
  changeCycle() {
    // The list of periods can't be opened while a request waits, as its terms are fixed; a call
    // then closes it.
    this.showDays = !this.showDays && !this.underway;
  }
  changeDay(days: number) {
    this.curDays = days;
    this.showDays = false;
  }
  async pledgeHandle() {
    const { configId, level } = this.params;
    // If the configs can't be read or none fits, the box is still opened, just without a list of
    // goods.
    const configs = (await CityGameData.inst.companyConfigs.getData().catch(() => undefined)) ?? [];
    await this.pledge().open(configs.find(config => config.id === configId && config.level === level)?.companyValueStr);
  }

  async releaseLoans() {
    // Taken once at the start. getDebt may change this.underway before the run is over, while the
    // lines after it need to know which of the two actions was sent.
    const { debtNum, debtRate, curDays, params, terms, underway } = this;
    if (!terms) return;
    // Withdrawing needs no check of the sum or rate.
    const fault = underway ? '' : wishFault(this, terms);
    if (fault) return opMsg(this.notices(), fault);
    const playerCompanyId = params.id;
    // Built in both cases but sent only when publishing, where wishFault has already ruled out a
    // missing sum. A rate of 7 percent goes out as 0.07.
    const request = { playerCompanyId, amount: debtNum!, loanDays: curDays, rate: safeDiv(debtRate, 100) };
    const done = await this.sending.run(
      () =>
        underway
          ? api.cityGameCompany.cancelLoan({ playerCompanyId })
          : api.cityGameCompany.publishLoanRequest(request),
      () => void this.getDebt(),
    );
    if (this.sending.silent) return;
    // The answer itself tells how matters stand; the question after it only brings the figures.
    if (done) this.underway = !underway;
    else if (!this.sending.unsure) void this.getDebt(); // a bank may have been faster
    // The wording follows the action that was sent, not the state the page is in now.
    const said = done
      ? `${underway ? '取消' : '提交'}申请成功`
      : this.sending.faultOf(underway ? '取消申请失败！' : '发布申请失败！');
    opMsg(this.notices(), said);
  }
}
