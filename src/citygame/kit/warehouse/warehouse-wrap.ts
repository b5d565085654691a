import { Component, effect, input, output } from '@angular/core';
import { CommonLoading } from '../../../framework/common-loading';
import { Progress } from '../../../framework/widgets/progress.directive';
import { Icon } from '../../../theme/icon';
import { type ResourceRow, type WarehouseCell, cityGameMethod } from '../../data';
import { CgChoices } from '../choices';
import type { BuyBack } from './buy-back';
import { CgWarehouseSolt } from './warehouse-solt';
import { isDrawn, sortCells, sortChoices } from './cell-order';
import { CgWarehouseDetail } from './warehouse-detail';

/** A warehouse as a grid, with a box for the good that was tapped. Every action leaves it as an event. */
@Component({
  selector: 'cg-warehouse-wrap',
  imports: [CgChoices, CgWarehouseDetail, CgWarehouseSolt, Icon, Progress],
  host: { '(click)': 'showSort = false' },
  templateUrl: './warehouse-wrap.html',
  styleUrl: './warehouse-wrap.css',
})
export class CgWarehouseWrap {
  readonly pageName = 'CgWarehouseWrap';
  /** Rows and blank cells; sorted in place as the player says. */
  readonly list = input<WarehouseCell[]>([]);
  readonly totalSize = input(0);
  readonly curSize = input(0);
  readonly isCompany = input(false);
  /** The host is doing what an event has asked for. */
  readonly busy = input(false);

  readonly use = output<ResourceRow>();
  readonly equip = output<ResourceRow>();
  readonly buy = output<ResourceRow>();
  readonly sell = output<ResourceRow>();
  readonly relation = output<{ resName: string }>();
  readonly buyback = output<BuyBack>();

  /** Whether the box is open; hosts set it to false to close it. */
  showWrap = false;
  /** The list's own record, so that the box shows what the host changes in it. */
  curInfo?: ResourceRow;
  relationList: ResourceRow[] = [];
  readonly sortChoices = sortChoices;
  sortIndex = 3;
  sortSrt = '默认';
  showSort = false;
  private tapped?: ResourceRow;

  constructor() {
    effect(() => this.take(this.list()));
  }
  /** A new list comes as the head says, and the open box shows its record of the same good. */
  private take(list: WarehouseCell[]) {
    sortCells(list, this.sortIndex);
    const old = this.curInfo;
    if (!old || list.includes(old)) return;
    const info = list.find((cell): cell is ResourceRow => cell.resId === old.resId && isDrawn(cell, this.isCompany()));
    if (info) this.curInfo = info;
    else this.showWrap = false;
  }
  get cells() {
    return this.list().filter(cell => isDrawn(cell, this.isCompany()));
  }
  openSort(tap: Event) {
    tap.stopPropagation();
    this.showSort = !this.showSort;
  }
  changeSort({ index, label }: (typeof sortChoices)[number]) {
    this.sortIndex = index;
    this.sortSrt = label;
    sortCells(this.list(), index);
  }

  async showDetail(row: ResourceRow) {
    this.tapped = row;
    const ids = (row.relationIds ?? []).map(id => ({ id, num: 0 }));
    const load = () => cityGameMethod.matchResUsual(ids);
    const relations = await CommonLoading.inst.showLoading('CgWarehouseWrap', load);
    if (!relations || this.tapped !== row) return; // another cell was tapped meanwhile
    this.relationList = relations;
    this.curInfo = row;
    this.showWrap = true;
  }
  sellBack(num: number) {
    const { resId, remainNum, buyBack } = this.curInfo!;
    const { type, price } = buyBack!;
    this.buyback.emit({ remainNum, resItem: { id: resId, num }, type, price });
    this.showWrap = false;
  }
}
