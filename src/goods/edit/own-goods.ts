import { api } from '../../core/api';
import type { GoodsItem } from '../../core/api/goods-records';
import { GoodsState } from '../../core/enums/market';
import { Failure } from '../../core/rpc/failure';
import { answerOf } from '../../core/rpc/answer-of';
import { isRequest } from '../words';
import { type GoodsForm, type Saved, formOf } from './goods-form';
import { type NewGoods, newGoods } from './kinds';

/** The player's own goods in the form: as the server has them, and what is being typed. */
export class OwnGoods {
  /** A copy: nobody else's list shows what is only being typed. */
  item?: NewGoods;
  cost: Saved = { price: 0, num: 0, desc: '' };
  form: GoodsForm = { desc: '', price: '', numberOfRemain: '' };
  /** The server may have them otherwise by now: read again before money is reckoned from them. */
  isStale = false;
  /** Also counts each reading: only the last one's answer is shown. */
  private changes = 0;

  get isc2d() {
    return !!this.item && isRequest(this.item);
  }
  get isOnSale() {
    return this.item?.state !== GoodsState.hide;
  }
  /** An empty form, for a new offer or request. */
  begin(isc2d: boolean): this {
    this.item = newGoods(isc2d);
    this.form = { desc: '', price: '', numberOfRemain: '' };
    return this;
  }
  /** Shows a record as it is. */
  take(item: GoodsItem) {
    this.change(item);
    this.form = formOf(this.cost);
  }
  /** Reads them anew. What has been typed meanwhile stays, unless they are on sale: then nothing is typed. */
  async refresh() {
    const change = ++this.changes;
    const item = await ownGoods(this.item!.id!);
    if (change !== this.changes) return; // they were changed or read anew since
    const before = formOf(this.cost);
    this.change(item);
    const now = formOf(this.cost);
    for (const field of ['desc', 'price', 'numberOfRemain'] as const)
      if (this.isOnSale || this.form[field] === before[field]) this.form[field] = now[field];
    this.isStale = false;
  }
  private change(item: NewGoods) {
    this.changes++;
    this.item = structuredClone(item);
    const { price, numberOfRemain: num, desc = '' }: Partial<NewGoods> = item;
    this.cost = { price: price ?? NaN, num: num ?? NaN, desc };
  }
  saved(goods: NewGoods) {
    this.change({ ...this.item!, ...goods });
  }
  putAway(state: GoodsState) {
    this.change({ ...this.item!, state });
    this.form = formOf(this.cost); // what wasn't saved is dropped
    this.isStale = true; // units may have been traded since
  }
}

/** As the server has them, on sale or not. */
export async function ownGoods(id: number): Promise<GoodsItem> {
  const { goods = [] } = await answerOf(api.market.goodsByIds({ ids: [id], showHide: true }));
  const found = goods.find(goods => goods.id === id);
  if (!found) throw new Failure('没有找到这个商品');
  return found;
}
