import { Component, OnDestroy, input, output, viewChild } from '@angular/core';
import { CustomScrollComponent } from '../../../framework/widgets/custom-scroll.component';
import { Icon } from '../../../theme/icon';
import { SpecialResType, UNLIMITED_STOCK } from '../../data';
import { CgChoices } from '../choices';
import { CgMoneyMark } from '../money-mark';
import { CgWarehouseSolt, SlotInfo } from '../warehouse/warehouse-solt';
import { SortConfig, SortKey, SortRequest, coinLimits, sortRequest } from './sort-request';

/** Which columns and buttons the list has. */
export interface MarketColumns {
  seller?: boolean;
  amount?: boolean;
  price?: boolean;
  /** Marks on the headers that sort, and the choice of money. */
  sort?: boolean;
  purchase?: boolean;
  stock?: boolean;
  putaway?: boolean;
  soldout?: boolean;
}
/** What the list reads of a listing or of a company's trade row. */
export interface MarketRow extends SlotInfo {
  resName: string;
  sellername?: string;
  costResId?: number;
  unitPrice?: number;
  canBuy?: boolean;
  /** Set by a host whose own purchase has emptied the listing. */
  sold?: boolean;
}

const SORT_INTERVAL_MS = 1000;

/**
 * Goods of a market or of a company. Every tap leaves it as an event with the host's own row. A host whose rows come
 * page by page hands over its PagedList, and between the tags what tells the player of a page that loads or failed:
 *
 *     <cg-warehouse-item [material]="{ price: true }" [list]="pages.rows" [noMore]="pages.noMore"
 *       (scrollBottom)="pages.more($event)"><paged-end [list]="pages" /></cg-warehouse-item>
 */
@Component({
  selector: 'cg-warehouse-item',
  imports: [CgChoices, CgMoneyMark, CgWarehouseSolt, CustomScrollComponent, Icon],
  templateUrl: './warehouse-item.html',
  styleUrl: './warehouse-item.css',
})
export class CgWarehouseItem<T extends MarketRow> implements OnDestroy {
  readonly pageName = 'CgWarehouseItem';
  readonly material = input.required<MarketColumns>();
  readonly list = input<T[]>([]);
  /** The host has no further page. */
  readonly noMore = input(false);
  /** The row that is being taken off sale. */
  readonly busy = input<unknown>();

  readonly purchase = output<T>();
  readonly notBuy = output<T>();
  readonly stock = output<T>();
  readonly putaway = output<T>();
  readonly soldout = output<T>();
  readonly showDesc = output<T>();
  readonly sort = output<SortRequest>();
  /** The next page, please. Call `complete` of the handle when it is there, or `fail`: then it is asked for again. */
  readonly scrollBottom = output<CustomScrollComponent>();

  protected readonly unlimited = UNLIMITED_STOCK;
  readonly coinLimitList = coinLimits;
  readonly sortConfig: SortConfig = { remainNum: 0, unitPrice: 1 };
  coinLimitStr = coinLimits[0].label;
  curCoinType = SpecialResType.none;
  showCoinLimit = false;
  private readonly scroll = viewChild.required(CustomScrollComponent);
  private firstSort: SortKey = 'unitPrice';
  private lastSort = -SORT_INTERVAL_MS;
  private laterSort?: number;

  ngOnDestroy() {
    clearTimeout(this.laterSort);
  }
  /** Name first, then what the host has chosen; the last one holds the buttons. */
  get columns() {
    const { seller, amount, price } = this.material();
    const narrow = [
      seller && 'fit-content(4.2em)',
      amount && 'fit-content(4.6em)',
      price && 'fit-content(5.6em)',
      'auto',
    ];
    return ['minmax(calc(0.8 * var(--u) + 72px), 1fr)', ...narrow.filter(Boolean)].join(' ');
  }
  /** Back to the top; a host calls it when it starts again from its first page. */
  reload() {
    this.scroll().reload();
  }

  /**
   * Each request makes the host load anew, so a second one within a second is dropped. A choice of money isn't lost
   * that way: it follows at the end of that second, or the list would show another money than its header names.
   */
  sortHandle(key?: SortKey) {
    const wait = this.lastSort + SORT_INTERVAL_MS - performance.now();
    if (wait > 0 && key) return;
    clearTimeout(this.laterSort);
    if (wait > 0) {
      this.laterSort = window.setTimeout(() => this.sortHandle(), wait); // a timer that comes early waits again
      return;
    }
    this.lastSort = performance.now();
    if (key) {
      this.sortConfig[key] = this.sortConfig[key] ? 0 : 1;
      this.firstSort = key;
    }
    const { amount, price } = this.material();
    this.sort.emit(sortRequest(this.sortConfig, this.firstSort, !!amount && !!price, this.curCoinType));
  }
  opCoinLimit(tap: Event) {
    tap.stopPropagation();
    this.showCoinLimit = !this.showCoinLimit;
  }
  changeCoinLimit({ label, type }: (typeof coinLimits)[number]) {
    this.coinLimitStr = label;
    this.curCoinType = type;
    this.sortHandle();
    this.showCoinLimit = false;
  }
}
