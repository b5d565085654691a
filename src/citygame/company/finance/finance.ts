import { Component, inject } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { StateComponent } from '../../../framework/widgets/state.component';
import { CgMoneyMark, CgWarehouseWrap } from '../../kit';
import { CompanyFrame } from '../company-frame';
import { CompanyStock } from '../company-stock';

/** The third slide: the company's money and its warehouse. */
@Component({
  selector: 'company-finance',
  imports: [CgMoneyMark, CgWarehouseWrap, StateComponent],
  templateUrl: './finance.html',
  styleUrl: './finance.css',
})
export class CompanyFinance extends BLKComponent {
  readonly frame = inject(CompanyFrame);
  readonly stock = inject(CompanyStock);
  toLogs() {
    void pageHelp.push('cityGameLogs', { id: this.frame.playerCompanyId });
  }
}
