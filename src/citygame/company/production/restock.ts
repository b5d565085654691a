/*
 * Lists what a company without lines trades in, and passes on the wish to buy an item or see it
 * described. The list is read on creation and again when `stocked` is called, each time with the
 * stock held at that moment. Until there is a list the template shows the loading or failed state,
 * and its retry calls `stocked` as well.
 */
import { Component, inject } from '@angular/core';
import { Reading } from '../../../framework/reading';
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
    @if (!materials2) {
      <x-state [loading]="true" [failed]="reading.failure" (retry)="stocked()" />
    } @else {
      <cg-warehouse-item
        [material]="{ stock: true, amount: true }"
        [list]="materials2"
        [noMore]="true"
        (stock)="stockItem($event)"
        (showDesc)="frame.nameLink?.openResDesc($event.resId)"
      />
    }
  `,
})
export class CompanyRestock implements CompanyHooks {
  readonly frame = inject(CompanyFrame);
  /**
   * Not cleared before another reading, so the old list stays on view until new materials replace
   * it.
   */
  materials2?: ResourceRow[];
  readonly reading = new Reading();
  private readonly stock = inject(CompanyStock);

  constructor() {
    this.frame.join(this);
    void this.sellListToItemList();
  }
  stocked() {
    void this.sellListToItemList();
  }
  private sellListToItemList() {
    const { playerCompanyId: id, source } = this.frame;
    const company = { companyId: source.id, level: source.level, id };
    return this.reading.run(
      () => cityGameMethod.getCompaniesTrade(company, false, this.stock.held),
      materials => (this.materials2 = materials),
    );
  }
  stockItem({ resId, resName }: ResourceRow) {
    this.frame.buyItem({ id: resId, resName });
  }
}
