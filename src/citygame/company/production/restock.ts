import { Component, inject } from '@angular/core';
import { StateComponent } from '../../../framework/widgets/state.component';
import { type ResourceRow, cityGameMethod } from '../../data';
import { CgWarehouseItem } from '../../kit';
import { CompanyFrame, type CompanyHooks } from '../company-frame';
import { CompanyStock } from '../company-stock';

/** What a company without lines deals in, and the way to buy more of it. */
@Component({
  selector: 'company-restock',
  imports: [CgWarehouseItem, StateComponent],
  template: `
    @if (failed) {
      <x-state failed="商品加载失败" (retry)="stocked()" />
    } @else if (materials2; as goods) {
      <cg-warehouse-item
        [material]="{ stock: true, amount: true }"
        [list]="goods"
        [noMore]="true"
        (stock)="stockItem($event)"
        (showDesc)="frame.nameLink?.openResDesc($event.resId)"
      />
    }
  `,
})
export class CompanyRestock implements CompanyHooks {
  readonly frame = inject(CompanyFrame);
  materials2?: ResourceRow[];
  failed = false;
  private readonly stock = inject(CompanyStock);

  constructor() {
    this.frame.join(this);
    void this.sellListToItemList();
  }
  stocked() {
    void this.sellListToItemList();
  }
  private async sellListToItemList() {
    const { playerCompanyId: id, source } = this.frame;
    const company = { companyId: source.id, level: source.level, id };
    try {
      this.materials2 = await cityGameMethod.getCompaniesTrade(company, false, this.stock.held);
      this.failed = false;
    } catch {
      this.failed = !this.materials2;
    }
  }
  stockItem({ resId, resName }: ResourceRow) {
    this.frame.buyItem({ id: resId, resName });
  }
}
