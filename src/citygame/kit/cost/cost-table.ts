import { Component, input, output } from '@angular/core';
import { type CostLists, type CostRow, type ResourceRow, SpecialResType } from '../../data';
import { CgWarehouseSolt } from '../warehouse/warehouse-solt';

/** A cost row, or with `onlyNum` a resource row. */
export type CostTile = CostRow | ResourceRow;

/** Costs as tiles: money first, then goods. With `onlyNum` it shows amounts received. */
@Component({
  selector: 'cg-cost-table',
  imports: [CgWarehouseSolt],
  templateUrl: './cost-table.html',
  styleUrl: './cost-table.css',
})
export class CgCostTableComponet {
  readonly pageName = 'CgCostTableComponet';
  readonly list = input<CostLists<CostTile>>({ coin: [], res: [] });
  readonly onlyNum = input(false);
  /** A tile was tapped: the way to the market. 钻石 can't be bought there. */
  readonly sendMsg = output<CostRow>();

  get tiles() {
    const { coin, res } = this.list();
    return [...(coin ?? []), ...(res ?? [])] as (CostRow & ResourceRow)[];
  }
  canBuy(row: CostRow) {
    return !this.onlyNum() && row.resId > SpecialResType.diamond && row.id > SpecialResType.diamond;
  }
  sendHandle(row: CostRow) {
    if (this.canBuy(row)) this.sendMsg.emit(row);
  }
}
