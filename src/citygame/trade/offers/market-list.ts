import { PagedList } from '../../../framework/paged-list';
import type { Page } from '../../../framework/paged-list';
import { type MarketRow, SpecialResType } from '../../data';
import type { SortRequest } from '../../kit';
import type { MarketQuery } from '../search';

/** What a page of the market is asked with: the money chosen, the order and the place. */
export type MarketPage = Required<Pick<MarketQuery, 'keys' | 'order' | 'pageNum' | 'pageSize'>>;

/** The market page by page, in the order and for the money that the player has chosen. */
export class MarketList extends PagedList<MarketRow> {
  sortkey: SortRequest['sort'] = [
    { key: 'unitPrice', sort: 'ASC' },
    { key: 'remainNum', sort: 'DESC' },
  ];
  /** Any money while it is `none`. */
  coinLimit = SpecialResType.none;

  constructor(ask: (query: MarketPage) => Promise<Page<MarketRow>>) {
    super(15, page => {
      const money = this.coinLimit > 0 ? [{ key: 'costResId' as const, value: this.coinLimit }] : [];
      return ask({ ...page, keys: money, order: this.sortkey });
    });
  }
  /** What the head of the list says. */
  sort({ sort, limit }: SortRequest) {
    this.sortkey = sort;
    this.coinLimit = limit ?? SpecialResType.none;
    return this.restart();
  }
}
