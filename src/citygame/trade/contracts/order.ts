import { overDecimal } from '../../../core/util/numbers';

/** A supply contract as it is typed; null while a field is empty. */
export interface Order {
  /** 0 while none is chosen. */
  resId: number;
  name: string;
  /** Days. */
  times: number | null;
  /** Pieces, and 金币, a day. */
  num: number | null;
  price: number | null;
  deposit: number | null;
}

const isWhole = (value: number | null) => !!value && value > 0 && Number.isInteger(value);
const isMoney = (value: number | null) => !!value && value > 0 && !overDecimal(value, 6);

/** The first thing that is wrong with an order; empty when it can be published. */
export function orderFault({ resId, times, num, price, deposit }: Order): string {
  if (!resId) return '无效的资源';
  if (!isWhole(times)) return '采购时限为正整数';
  if (!isWhole(num)) return '采购数量为正整数';
  if (!isMoney(price)) return '请输入大于0且不超过6位小数的价格';
  return isMoney(deposit) ? '' : '请输入大于0且不超过6位小数的保证金';
}
