import { api } from '../../../core/api';
import type { RpcResult } from '../../../core/rpc/call';
import { Failure } from '../../../core/rpc/failure';
import { safeMul } from '../../../core/util/decimals';
import { textOf } from '../../../core/util/numbers';
import { atSeenPrice } from '../../../framework/seen-price';
import { CityGameData, type MarketRow, SpecialResType, cityGameMethod } from '../../data';

/** What was bought: the very row and number that stood in the box. */
export interface Purchase {
  row: MarketRow;
  num: number;
}

/** Whole pieces, and no more than are left. An empty field isn't wrong yet. */
export const isOffered = ({ isSystem, remainNum }: MarketRow, num: number | null) =>
  num === null || (Number.isInteger(num) && (!!isSystem || num <= remainNum));

/** Why so many can't be bought; empty when they can. */
export function purchaseFault(row: MarketRow, num: number | null): string {
  if (!num || !(num > 0)) return '请输入正整数的购买数量';
  if (!isOffered(row, num)) return '请输入整数，且不超过售卖数量';
  return cityGameMethod.isCoin(row.resId) && num % 100 ? '货币交易的数量需为100的整数倍' : '';
}

/** Buys for a company, or else for the player `userId`. */
export function buy(
  { row, num }: Purchase,
  companyId: number | undefined,
  userId: number,
): Promise<RpcResult<unknown>> {
  if (!row.isSystem)
    return api.cityGameTrade.buyWithCount({
      tradeId: row.id,
      buyNum: num,
      ...(companyId ? { companyId } : { userId }),
    });
  const order = {
    resItem: { id: row.resId, num },
    buyType: row.costResId,
    cityId: CityGameData.inst.userCity.getLocalCityId(),
    ...(companyId && { playerCompanyId: companyId }),
  };
  return atSeenPrice(
    priceText(row, num),
    () => shopPrice(row, num),
    () => api.cityGameTrade.systemBuy(order),
  );
}
const priceText = ({ unitPrice, costResId }: MarketRow, num: number) =>
  textOf(safeMul(unitPrice, num)) + (costResId === SpecialResType.diamond ? '钻石' : '金币');
/** An order on the market keeps its price, the shop may change one. */
async function shopPrice({ resName, costResId, resId }: MarketRow, num: number) {
  const [now] = await cityGameMethod.addSystemSellTradeRes(resName, costResId, resId);
  if (!now) throw new Failure('商店现在不卖这件商品，请稍后再试');
  return priceText(now, num);
}

/** The shop never runs out; of a listing so many are gone. */
export function takeOff({ row, num }: Purchase) {
  if (row.isSystem) return;
  row.remainNum = Math.max(0, row.remainNum - num);
  row.sold = !row.remainNum;
}
