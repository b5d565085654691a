import { GoodsState, GoodsType } from '../../core/enums/market';
import { TokenType } from '../../core/enums/token-type';
import { safeMul, safeSub } from '../../core/util/decimals';
import { amountOf, decimalDigit, textOf } from '../../core/util/numbers';
import type { Delivery } from '../addresses/address-text';
import { isRequest } from '../words';
import type { NewGoods } from './kinds';

/** What the player types; the rest of the record stays as it is. */
export interface GoodsForm {
  desc: string;
  price: string;
  numberOfRemain: string;
}
/** As last saved. */
export interface Saved {
  price: number;
  num: number;
  desc: string;
}
export const formOf = ({ desc, price, num }: Saved): GoodsForm => ({
  desc,
  price: textOf(price),
  numberOfRemain: textOf(num),
});

/** A whole number, also written as "5.0"; nothing for all else. */
function wholeNumber(text: string): number | undefined {
  const [, digits] = /^(\d+)(?:\.0*)?$/.exec(text.trim()) ?? [];
  return digits && digits.length < 16 ? Number(digits) : undefined;
}

/** The record to save, frozen as it was checked; or why there is none. */
export function checkGoods(
  item: NewGoods,
  form: GoodsForm,
  { userId, delivery }: { userId?: number; delivery?: Delivery },
): NewGoods | string {
  const isc2d = isRequest(item);
  const price = amountOf(form.price, Infinity);
  const numberOfRemain = wholeNumber(form.numberOfRemain);
  const desc = form.desc.trim() && form.desc;
  if (userId === undefined) return '获取用户数据出错';
  if (item.state === GoodsState.default) return '不能修改正已上架的商品';
  if (desc.length > 100 || item.name.length > 15) return '超过字数限制';
  if (price === undefined) return '价格必须为大于0的数值';
  if (numberOfRemain === undefined) return '库存必须为整数';
  if (!isc2d && numberOfRemain > 100) return '库存不能超过100';
  if (!desc || !item.name) return '请完善商品信息';
  if (item.id !== undefined && item.supplierId !== userId) return '商品数据核对出错';
  const { myNumberOfSale: _, ...record } = item; // the server counts for each player
  const goods: NewGoods = { ...record, desc, price, numberOfRemain, supplierId: userId };
  if (!isc2d) return goods;
  if (decimalDigit(price) > 4) return '价格的小数位数不能超过4位';
  if (delivery?.type !== GoodsType.virtual) return '请选择非实物商品类型的收货地址';
  return { ...goods, demandAddress: String(delivery.id) };
}

/** What saving a request gives back of the money paid in advance; less than 0: what it costs more. */
export const refundOf = (saved: Saved, { price, numberOfRemain }: NewGoods): number =>
  safeSub(safeMul(saved.price, saved.num), safeMul(price, numberOfRemain));

/** For the keypad of the pay password; nothing where nothing is paid. */
export function prepaymentHint(saved: Saved, goods: NewGoods): string | undefined {
  const refund = isRequest(goods) ? refundOf(saved, goods) : 0;
  return refund < 0 ? `求购预付款：${textOf(-refund)} ${TokenType[goods.priceType]}` : undefined;
}

/** The question before that money moves. */
export function prepaymentQuestion(saved: Saved, goods: NewGoods, points: string) {
  const refund = refundOf(saved, goods);
  const ticker = TokenType[goods.priceType];
  return {
    title: '求购商品预付款',
    subTitle: `修改前：价格${textOf(saved.price)}，数量${saved.num}。`,
    message:
      `修改后：价格${textOf(goods.price)}，数量${goods.numberOfRemain}。` +
      `将会${refund > 0 ? '退还' : '支付'}预付款${textOf(Math.abs(refund))}${ticker}` +
      (ticker === 'QXT' ? `。当前贡献分：${points}` : ''),
  };
}
