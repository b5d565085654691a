import { api } from '../../core/api';
import type { GoodsItem } from '../../core/api/goods-records';
import { answerOf } from '../../core/rpc/answer-of';
import { PagedList, pageOfIds, sliceOf } from '../../framework/paged-list';

export type SortKey = 'price' | 'numberOfRemain' | 'numberOfSale';

/** One slide of the market: goods on sale, or wanted ones, in the order and by the name that the player asked for. */
export class Shelf {
  sortKey: SortKey = 'numberOfSale';
  sortAsc = false;
  /** The confirmed one: what is still being typed changes no page. */
  searchKey = '';
  readonly goods = new PagedList<GoodsItem>(10, async page => {
    const { isDemand, searchKey, sortKey, sortAsc } = this;
    const orderBy: [SortKey, 'ASC' | 'DESC'] = [sortKey, sortAsc ? 'ASC' : 'DESC'];
    const query = { ...sliceOf(page), searchKey, orderBy };
    const { getDemandGoodsIds, goodsIds, goodsByIds } = api.market;
    const found = await answerOf(isDemand ? getDemandGoodsIds(query) : goodsIds({ ...query, isC2C: true }));
    const sell = isDemand ? { sell: true as const } : {};
    return pageOfIds(found, async ids => (await answerOf(goodsByIds({ ids, ...sell }))).goods);
  });

  constructor(private readonly isDemand: boolean) {}

  sort(key: SortKey) {
    this.sortKey = key;
    this.sortAsc = !this.sortAsc;
  }
}
