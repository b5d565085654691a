import { api } from '../../core/api';
import type { GoodsItem } from '../../core/api/goods-records';
import { answerOf } from '../../core/rpc/answer-of';
import { inOrder } from '../../core/util/records';
import { PagedList } from '../../framework/paged-list';

export type SortKey = 'price' | 'numberOfRemain' | 'numberOfSale';

/** One slide of the market: goods on sale, or wanted ones, in the order and by the name that the player asked for. */
export class Shelf {
  sortKey: SortKey = 'numberOfSale';
  sortAsc = false;
  /** The confirmed one: what is still being typed changes no page. */
  searchKey = '';
  readonly goods = new PagedList<GoodsItem>(10, async ({ pageNum, pageSize }) => {
    const ids = await this.ids((pageNum - 1) * pageSize, pageSize);
    if (!ids.length) return [];
    const sell = this.isDemand ? { sell: true as const } : {};
    const { goods = [] } = await answerOf(api.market.goodsByIds({ ids, ...sell }));
    return { rows: inOrder(goods, ids), came: ids.length };
  });

  constructor(private readonly isDemand: boolean) {}

  private async ids(offset: number, limit: number): Promise<number[]> {
    const { searchKey, sortKey, sortAsc } = this;
    const orderBy: [SortKey, 'ASC' | 'DESC'] = [sortKey, sortAsc ? 'ASC' : 'DESC'];
    const query = { offset, limit, searchKey, orderBy };
    const call = this.isDemand ? api.market.getDemandGoodsIds(query) : api.market.goodsIds({ ...query, isC2C: true });
    return (await answerOf(call)).ids ?? [];
  }
  sort(key: SortKey) {
    this.sortKey = key;
    this.sortAsc = !this.sortAsc;
  }
}
