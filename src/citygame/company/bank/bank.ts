/*
 * Shows a bank's figures and leads to its lending and deposit pages. It registers with the company
 * frame, which calls `stocked` whenever goods and money were loaded anew; that reads the bank's
 * record and turns it into texts in `bankData`. Through `frame.bank` other rooms can read the same
 * texts.
 */
import { Component, inject } from '@angular/core';
import { api } from '../../../core/api';
import type { BankInfo } from '../../../core/api/city-game-company';
import { answerOf } from '../../../core/rpc/answer-of';
import { textOf, toFixed } from '../../../core/util/numbers';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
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
  private readonly reading = new Reading();

  constructor() {
    super();
    this.frame.bank = this;
    this.frame.join(this);
  }
  /** After every change of the bank's money, too. */
  stocked() {
    const { playerCompanyId } = this.frame;
    // An answer without `bankInfo` changes nothing, so the figures already on show stay.
    void this.reading.run(
      () => answerOf(api.cityGameCompany.getBankInfo({ playerCompanyId })),
      ({ bankInfo }) => bankInfo && this.show(bankInfo),
    );
  }
  private show(info: BankInfo) {
    // Rounds to four decimals before formatting; `customerSaveAmount` is formatted as it comes.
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
    // `id` is the player's own company here, whereas `source.id` is the company type.
    const { playerCompanyId: id, source } = this.frame;
    void pageHelp.push('CityGameBankLoanPage', { id, lv: source.level });
  }
  toDeposits(isTransfer: boolean) {
    // `may` itself tells the player why he is refused, so no notice is needed here.
    if (this.frame.may('bankBusiness'))
      void pageHelp.push('CityGameBankDepositPage', { id: this.frame.playerCompanyId, isTransfer });
  }
}
