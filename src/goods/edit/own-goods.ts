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
    this.keep(item);
    this.form = formOf(this.cost);
  }
  /** Reads them anew. What is typed stays, unless they are or were on sale: then nothing is typed. */
  async refresh() {
    const wasOnSale = this.isOnSale;
    this.keep(await ownGoods(this.item!.id!));
    if (wasOnSale || this.isOnSale) this.form = formOf(this.cost);
  }
  private keep(item: GoodsItem) {
    this.item = structuredClone(item);
    this.cost = { price: item.price, num: item.numberOfRemain, desc: item.desc };
    this.isStale = false;
  }
  saved(goods: NewGoods) {
    this.item = { ...this.item!, ...goods };
    this.cost = { price: goods.price, num: goods.numberOfRemain, desc: goods.desc };
  }
  putAway(state: GoodsState) {
    this.item!.state = state;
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
