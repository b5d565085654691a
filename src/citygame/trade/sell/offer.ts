import { overDecimal } from '../../../core/util/numbers';
import { SpecialResType, cityGameMethod } from '../../data';

export interface Offer {
  resId: number;
  /** Null while the field is empty. */
  num: number | null;
  price: number | null;
}

/** Why something can't be offered like that; empty when it can. `power`: what a company needs for it, and what it has. */
export function offerFault({ resId, num, price }: Offer, power?: { cost: number; free: number }): string {
  if (!num || !(num > 0) || !Number.isInteger(num)) return '数量必须为正整数';
  if (!price || !(price > 0) || overDecimal(price, 4)) return '请输入大于0且不超过4位小数的价格';
  if (power && power.cost > power.free) return '生产力不足！';
  if (cityGameMethod.isCoin(resId) && num % 100) return '货币交易的数量需为100的整数倍';
  return resId === SpecialResType.diamond ? '钻石不能上架' : '';
}
