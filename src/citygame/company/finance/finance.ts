/*
 * Shows the company's money and lets it use or sell what lies in its warehouse. Both actions go
 * through one shared deed, so they exclude each other, and each is followed by a reload: a use
 * reloads the whole company, a sale the goods and money. When the stock has been loaded, the frame
 * calls back here and the deed is settled by what the goods now say.
 */
import { Component, inject } from '@angular/core';
import { api } from '../../../core/api';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { StateComponent } from '../../../framework/widgets/state.component';
import { type ResourceRow, RoviVora } from '../../data';
import { type BuyBack, CgMoneyMark, CgWarehouseWrap, sellBack } from '../../kit';
import { CompanyFrame, type CompanyHooks } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyStock } from '../company-stock';
import { CompanyDebts } from './debts';
import { CompanyFundsBox } from './funds-box';
import { CompanyTaxes } from './taxes';

/** The third slide: the company's money and its warehouse. */
@Component({
  selector: 'company-finance',
  imports: [CgMoneyMark, CgWarehouseWrap, CompanyDebts, CompanyFundsBox, CompanyTaxes, StateComponent],
  templateUrl: './finance.html',
  styleUrl: './finance.css',
})
export class CompanyFinance extends BLKComponent implements CompanyHooks {
  readonly frame = inject(CompanyFrame);
  readonly stock = inject(CompanyStock);
  private readonly loader = inject(CompanyLoader);
  /** What the warehouse gives away: one thing at a time. */
  protected readonly giving = new Deed({ name: 'CityGameFactoryUse', payment: 'cityGoods' });

  constructor() {
    super();
    this.frame.join(this);
  }
  /** The goods tell what became of the last one. */
  stocked() {
    // The stock tells this after a failed load as well, and the old rows say nothing about the
    // last use or sale.
    if (!this.stock.failed) this.giving.settled();
  }

  /** 钻石 and 金币. */
  get purses() {
    const { company, companyD } = this.stock.goldNum;
    // For a bank the flow amount goes before the company's own figure. A flow amount of 0 counts
    // and is shown as 0; only a missing one falls back. An amount may be undefined while nothing
    // is loaded.
    return [
      { resId: 1, name: '钻石', amount: this.frame.bank?.bankData?.flowAmount ?? companyD },
      { resId: 2, name: '金币', amount: company },
    ];
  }
  toLogs() {
    void pageHelp.push('cityGameLogs', { id: this.frame.playerCompanyId });
  }

  /** The company uses one of its props on itself. */
  async useItem({ resId }: ResourceRow) {
    // Permission is asked first, so a player without it neither waits nor sets off a reload.
    if (!this.frame.may('useProp') || this.giving.mustWait(() => this.stock.refresh())) return;
    const { playerCompanyId: id } = this.frame;
    const ofCompany = RoviVora.StoreHouseType.Company;
    // Owner and target are the same company, and one piece is used per call.
    const use = {
      objectId: id,
      storeHouseType: ofCompany,
      actionObjectId: id,
      actionStoreHouseType: ofCompany,
      resItem: { id: resId, num: 1 },
    };
    const done = await this.giving.run(
      () => api.cityGameCompany.useProps(use),
      () => void this.loader.updateAll(), // it may change lines, effects and people
    );
    if (done) this.frame.openNoticeMsg('使用成功！');
  }
  async buybackHandle(goods: BuyBack) {
    // The deed is the same one that useItem runs, so a use still in doubt holds up a sale, too.
    if (this.giving.mustWait(() => this.stock.refresh())) return;
    const done = await this.giving.run(
      () => sellBack(goods, this.frame.playerCompanyId),
      () => void this.stock.refresh(),
    );
    // Only the goods are loaded anew here, not the player's gold. If the sale's own refresh is
    // still under way, the stock drops the older warehouse answer.
    if (done) this.frame.openNoticeMsg('出售成功');
    else void this.stock.initResource(); // the price may be another one
  }
}
