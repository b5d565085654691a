import { Component, inject } from '@angular/core';
import { api } from '../../../core/api';
import { textOf, toFixed } from '../../../core/util/numbers';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { Icon } from '../../../theme/icon';
import { type BankRoom, type BankTexts, CompanyFrame, type CompanyHooks } from '../company-frame';

/** The second slide of a bank: its business. */
@Component({
  selector: 'company-bank',
  imports: [Icon],
  templateUrl: './bank.html',
  styleUrl: './bank.css',
})
export class CompanyBank extends BLKComponent implements BankRoom, CompanyHooks {
  readonly frame = inject(CompanyFrame);
  bankData?: BankTexts;

  constructor() {
    super();
    this.frame.bank = this;
    this.frame.join(this);
  }
  /** After every change of the bank's money, too. */
  stocked() {
    void this.getBankInfo();
  }
  private async getBankInfo() {
    const { playerCompanyId } = this.frame;
    const { result } = await api.cityGameCompany.getBankInfo({ playerCompanyId });
    const info = result?.bankInfo;
    if (!info) return;
    const rounded = (figure: number) => textOf(toFixed(figure, 4));
    this.bankData = {
      flowAmount: rounded(info.flowAmount),
      sumLoanAmount: rounded(info.sumLoanAmount),
      canLoanAmount: rounded(info.canLoanAmount),
      customerSaveAmount: textOf(info.customerSaveAmount),
      noMoveAmount: rounded(info.noMoveAmount),
    };
  }

  get isLarge() {
    return this.frame.source.level >= 5;
  }
  toLending() {
    const { playerCompanyId: id, source } = this.frame;
    void pageHelp.push('CityGameBankLoanPage', { id, lv: source.level });
  }
  toDeposits(isTransfer: boolean) {
    if (this.frame.may('bankBusiness'))
      void pageHelp.push('CityGameBankDepositPage', { id: this.frame.playerCompanyId, isTransfer });
  }
}
