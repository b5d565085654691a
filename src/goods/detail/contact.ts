import type { GoodsItem } from '../../core/api/goods-records';
import { wordsOf } from '../words';

/** How to reach the publisher is for those who have traded with him; the platform has nothing to hide. */
export const isContactShown = (item: GoodsItem) => !wordsOf(item).publisher || (item.myNumberOfSale ?? 0) > 0;

/** The publisher's own words, or why they can't be read yet. */
export function descOf(item: GoodsItem): string {
  const { verb, publisher } = wordsOf(item);
  return isContactShown(item) ? (item.desc ?? '') : `${verb}商品后，才可以查看${publisher}联系方式`;
}
