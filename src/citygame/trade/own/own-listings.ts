import { Component, input, output, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { PagedList } from '../../../framework/paged-list';
import { PagedEndComponent } from '../../../framework/widgets/paged-end.component';
import { RoviVora, type TradeRow, cityGameMethod } from '../../data';
import { CgPopupS, CgWarehouseItem } from '../../kit';
import { onSale, retail, searchMarket } from '../search';

const { Company, Person } = RoviVora.StoreHouseType;

/** What the player, or a company that he runs, has on sale in the viewed city, to be taken off again. */
@Component({
  selector: 'own-listings',
  imports: [CgPopupS, CgWarehouseItem, PagedEndComponent],
  template: `
    <cg-warehouse-item
      [material]="columns"
      [list]="list.rows"
      [noMore]="list.noMore"
      [busy]="taking.target"
      (soldout)="soldout($event)"
    >
      <paged-end [list]="list" />
    </cg-warehouse-item>
    <cg-popup-s />
  `,
  styles: `
    :host {
      display: block;
      flex: 1;
      min-height: 0;
    }
  `,
})
export class OwnListings {
  /** 0: the player himself. */
  readonly companyId = input(0);
  readonly retailOnly = input(false);
  /** Something was taken off, or could no longer be: what is on sale has changed. */
  readonly changed = output();

  protected readonly columns = { amount: true, price: true, soldout: true };
  /** All of them at once. */
  readonly list = new PagedList<TradeRow>(Infinity, () => this.load());
  protected readonly taking = new Deed({ inForm: true });
  private readonly notice = viewChild.required(CgPopupS);

  ngOnInit() {
    void this.list.more();
  }
  reload() {
    return this.list.restart();
  }
  private async load() {
    const companyId = this.companyId();
    const sellerId = companyId || (await pageHelp.userInfoOrToLoginPage())?.id;
    if (!sellerId) return [];
    const seller = [
      { key: 'sellerId' as const, value: sellerId },
      { key: 'sellerHouseType' as const, value: companyId ? Company : Person },
    ];
    const keys = [onSale, ...seller, ...(this.retailOnly() ? [retail] : [])];
    return searchMarket({ keys, order: [{ key: 'id', sort: 'DESC' }] });
  }

  async soldout(row: TradeRow) {
    const playerCompanyId = this.companyId();
    const taken = await this.taking.run(
      () => api.cityGameTrade.soldout({ tradeId: row.id, playerCompanyId }),
      () => cityGameMethod.updateResState(playerCompanyId),
      row,
    );
    if (taken) this.notice().openNoticeMsg('下架商品成功');
    else if (this.taking.fault) this.notice().tellFault(this.taking, '下架商品失败：', '下架失败');
    else return; // another one is still on its way
    this.changed.emit();
  }
}
