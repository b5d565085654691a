import { api } from '../../core/api';
import type { GoodsItem } from '../../core/api/goods-records';
import { Failure } from '../../core/rpc/failure';
import { answerOf } from '../../framework/answer-of';

/** The player's own goods as the server has them, on sale or not. */
export async function ownGoods(id: number): Promise<GoodsItem> {
  const { goods = [] } = await answerOf(api.market.goodsByIds({ ids: [id], showHide: true }));
  const found = goods.find(goods => goods.id === id);
  if (!found) throw new Failure('没有找到这个商品');
  return found;
}
