import { Component, input, output } from '@angular/core';
import { textOf } from '../../../core/util/numbers';
import { pageHelp } from '../../../framework/page-help';
import { type LoanRow, RoviVora } from '../../data';

const { LoanState } = RoviVora;

const stateClasses: Partial<Record<RoviVora.LoanState, string>> = {
  [LoanState.LoanRequest]: 'good',
  [LoanState.Loaning]: 'call',
  [LoanState.Violate]: 'bad',
};

/** One loan of a company: at a bank's desk with everything that it decides on, or shorter in the records. */
@Component({
  selector: 'cg-loan-item',
  host: { class: 'panel stack' },
  templateUrl: './loan-item.html',
  styleUrl: './loan-item.css',
})
export class CgLoanItem {
  readonly pageName = 'CgLoanItem';
  readonly textOf = textOf;
  readonly info = input({} as LoanRow);
  readonly isLog = input(false);
  /** The host knows what it can lend. */
  readonly canSign = input(true);
  /** It is being granted. */
  readonly signing = input(false);
  /** Grant the loan: the host decides whether it may be. */
  readonly sign = output<void>();
  /** Show what is pledged. */
  readonly pledge = output<void>();

  get stateClass() {
    return stateClasses[this.info().state] ?? '';
  }
  toVisitCompany() {
    void pageHelp.push('CityGameFactoryVisitorPage', { playerCompanyId: this.info().companyId });
  }
  /** The loan records of the company or of its chairman. */
  surveyHandle(type: 'company' | 'boss', id: number) {
    void pageHelp.push('CityGameDebtLogsPage', { id, type });
  }
  getPledgeEmit() {
    this.pledge.emit();
  }
  signHandle() {
    this.sign.emit();
  }
}
