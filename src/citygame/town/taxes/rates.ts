import { api } from '../../../core/api';
import type { CityTaxEntry } from '../../../core/api/city-game-city';
import { safeDiv, safeMul } from '../../../core/util/decimals';
import { answerOf } from '../../../core/rpc/answer-of';
import { CityGameData, type ResourceRow, RoviVora, cityGameMethod } from '../../data';

const { PvpTrade, PvpWithdraw, PveTrade, PveWithdraw } = RoviVora.TaxType;
export const HIGHEST = 50;

/** What the town takes of one good's price, or of what one type of company earns. */
export interface TaxRow {
  /** A resource, or a type of company. */
  id: number;
  name: string;
  /** In percent. */
  rate: number;
  res?: ResourceRow;
}

/** Both kinds of money are taxed alike, so the rates for 钻石 stand for both. */
const ratesOf = async (cityId: number, type: RoviVora.TaxType) =>
  (await answerOf(api.cityGameCity.getCityTax({ cityId, type }))).taxList ?? [];

export async function tradeTaxes(cityId: number): Promise<TaxRow[]> {
  const taxes = await ratesOf(cityId, PvpTrade);
  const goods = await cityGameMethod.matchResUsual(taxes.map(({ objectId: id }) => ({ id, num: 0 })));
  return taxes.flatMap(({ objectId: id, rate }) => {
    const res = goods.find(({ resId }) => resId === id);
    return res ? [{ id, name: res.resName, rate: safeMul(rate, 100), res }] : [];
  });
}
export async function incomeTaxes(cityId: number): Promise<TaxRow[]> {
  const [taxes, types] = await Promise.all([ratesOf(cityId, PvpWithdraw), CityGameData.inst.companyConfigs.getData()]);
  return taxes.flatMap(({ objectId: id, rate }) => {
    const name = types?.find(type => type.id === id)?.name;
    return name ? [{ id, name, rate: safeMul(rate, 100) }] : [];
  });
}

/** What is sent for a new rate, in percent. */
export function changed(cityId: number, { id: objectId, res }: TaxRow, percent: number): CityTaxEntry[] {
  const rate = safeDiv(percent, 100);
  return (res ? [PvpTrade, PveTrade] : [PvpWithdraw, PveWithdraw]).map(type => ({ cityId, type, objectId, rate }));
}

/** Why a rate can't be set; empty: it can. */
export function faultOf(percent: number | null): string {
  if (percent === null || Number.isNaN(percent)) return '请输入数值';
  if (percent < 0) return '税率不能小于0';
  return percent > HIGHEST ? `税率不能大于${HIGHEST}%` : '';
}
