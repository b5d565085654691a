import { api } from '../../core/api';
import type { GoodsItem } from '../../core/api/goods-records';
import { textOf } from '../../core/util/numbers';
import { answerOf } from '../../core/rpc/answer-of';
import { isRequest } from '../words';

/** Goods as they stand now; nothing when they are no longer on sale. Known requests are asked for as such. */
export async function currentGoods({ id, subType }: Pick<GoodsItem, 'id'> & Partial<GoodsItem>) {
  const sell = subType && isRequest({ subType }) ? { sell: true as const } : {};
  const { goods = [] } = await answerOf(api.market.goodsByIds({ ids: [id], ...sell }));
  return goods.find(goods => goods.id === id);
}

/** Why a trade that the player wants to make now wouldn't be the one that he saw; nothing when it still is. */
export function changeOf(seen: GoodsItem, now: GoodsItem | undefined, isDemand: boolean): string | undefined {
  if (!now || now.subType !== seen.subType) return isDemand ? '求购已下架' : '商品已下架';
  if (now.numberOfRemain <= 0) return isDemand ? '对方已经收够了' : '商品已售完';
  if (now.price === seen.price && now.priceType === seen.priceType) return undefined;
  return `价格已由${textOf(seen.price)}变为${textOf(now.price)}，请核对后再操作`;
}
