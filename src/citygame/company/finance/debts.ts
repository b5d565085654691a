import { Component, inject } from '@angular/core';
import { api } from '../../../core/api';
import type { LoanDetail } from '../../../core/api/city-game-company';
import { momentOf } from '../../../core/util/format-date';
import { textOf } from '../../../core/util/numbers';
import { answerOf } from '../../../core/rpc/answer-of';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { RoviVora } from '../../data';
import { CgMoneyMark, CgRetry } from '../../kit';
import { CompanyFrame, type CompanyHooks } from '../company-frame';

const daySeconds = 86_400;

/** What the company is worth as a pledge, or what it owes. */
@Component({
  selector: 'company-debts',
  imports: [CgMoneyMark, CgRetry],
  template: `
    @if (canLoan && !loan) {
      <section class="panel line">
        <span>贷款</span>
        @if (reading.failure) {
          <cg-retry class="grow" [failed]="reading.failure" (retry)="stocked()" />
        } @else {
          --
        }
      </section>
    } @else if (canLoan) {
      <section class="panel">
        <div class="line">
          <span class="grow">{{ hasLoans ? '银行债务' : '资产评估' }}</span>
          <b class="num"><cg-money-mark [resId]="1" /> {{ figure }}</b>
          @if (!hasLoans) {
            <button type="button" class="btn small" (click)="toLoans()">贷款</button>
          }
        </div>
        @if (hasLoans) {
          <p class="note num">{{ debetTime }}自动还款，另付利息 {{ loan!.loanInterest ?? '--' }}</p>
        }
      </section>
    }
  `,
})
export class CompanyDebts implements CompanyHooks {
  /** Its running loan; one without a borrower only tells what the company is worth, or not even that. */
  loan?: Partial<LoanDetail>;
  readonly reading = new Reading();
  private readonly frame = inject(CompanyFrame);

  constructor() {
    this.frame.join(this);
  }
  /** A loan comes, and is taken back, in money: whenever that is loaded, the loan is, too. */
  stocked() {
    if (this.canLoan) void this.getMyLedge();
  }
  get canLoan() {
    return !!this.frame.source.companyValueStr;
  }
  get hasLoans() {
    return !!this.loan?.playerCompanyId;
  }
  /** What was borrowed, or else what the company is worth. */
  get figure() {
    return textOf(this.hasLoans ? this.loan?.amount : this.loan?.companyValue);
  }
  get debetTime() {
    const { acceptTimeS = 0, loanDays = 0 } = this.loan ?? {};
    return momentOf(acceptTimeS + loanDays * daySeconds);
  }
  private getMyLedge() {
    const keys = [
      { key: 'playerCompanyId' as const, value: this.frame.playerCompanyId },
      { key: 'state' as const, value: RoviVora.LoanState.Loaning },
    ];
    return this.reading.run(
      () => answerOf(api.cityGameCompany.getLoanList({ keys })),
      ({ loanDetailList }) => (this.loan = loanDetailList?.[0] ?? {}),
    );
  }
  toLoans() {
    const { playerCompanyId: id, source } = this.frame;
    if (this.frame.may('borrow'))
      void pageHelp.push('CityGameDebtReleasePage', { id, configId: source.id, level: source.level });
  }
}
