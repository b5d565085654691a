/*
 * Lists the goods a company may sell and leads on to the pages for selling and for contracts. The
 * list is worked out anew from the shared `CompanyStock` whenever `stocked` is called, and company
 * and level come from the shared `CompanyFrame`. The ways out pass the player's own company id,
 * which is not the id of the company's configuration.
 */
import { Component, inject } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { StateComponent } from '../../../framework/widgets/state.component';
import { ClientTradeType, type CompanyTradeRow, type ResourceRow, cityGameMethod } from '../../data';
import { CgWarehouseItem } from '../../kit';
import { CompanyFrame, type CompanyHooks, type MarketRoom } from '../company-frame';
import { CompanyStock } from '../company-stock';

/** The fourth slide: what the company may sell, and its supply contracts. */
@Component({
  selector: 'company-market',
  imports: [CgWarehouseItem, StateComponent],
  host: { class: 'bleed' },
  templateUrl: './market.html',
  styleUrl: './market.css',
})
export class CompanyMarket extends BLKComponent implements MarketRoom, CompanyHooks {
  readonly frame = inject(CompanyFrame);
  /** Nothing until they were loaded once. */
  materials?: CompanyTradeRow[];
  readonly reading = new Reading();
  private readonly stock = inject(CompanyStock);

  constructor() {
    super();
    // The frame gets this room by name and, through `join`, as a receiver of its hooks.
    this.frame.market = this;
    this.frame.join(this);
  }
  stocked() {
    void this.sellListToItemList();
  }
  sellListToItemList() {
    const { playerCompanyId: id, source } = this.frame;
    // `companyId` is the configuration's id here, while `id` is the player's company.
    const company = { companyId: source.id, level: source.level, id };
    return this.reading.run(
      () => cityGameMethod.getCompaniesTrade(company, false, this.stock.held),
      goods => (this.materials = goods.filter(({ tradeLimt: { sell } }) => sell.wholesale || sell.retail)),
    );
  }

  async openPutaway(row: ResourceRow) {
    if (!this.frame.may('putaway')) return;
    const { playerCompanyId, source } = this.frame;
    const { id: companyConfigId, level: companyLv } = source;
    // A failed lookup gives null, which isn't `None`: the page opens all the same, and only a
    // definite `None` turns the player away.
    const limit = await cityGameMethod.getOneTradeLimit(companyConfigId, row.resId, companyLv, true).catch(() => null);
    if (limit === ClientTradeType.None) return this.frame.openNoticeMsg('该资源无法进行交易');
    // The row is spread first, so the company's fields win over any of the same name in it.
    void pageHelp.push('CityGamePutawayTrade', { ...row, playerCompanyId, companyConfigId, companyLv });
  }

  toContractMarket() {
    void pageHelp.push('cityGameContractMarket', { id: this.frame.playerCompanyId });
  }
  toContracts() {
    void pageHelp.push('cityGameContractLogs', { id: this.frame.playerCompanyId });
  }
  toContractRelease() {
    // The contract page expects the company under `id`; the other fields of `trader` go along
    // unchanged.
    const { companyId: id, ...type } = this.frame.trader;
    void pageHelp.push('cityGameContractRelease', { id, ...type });
  }
}
