import type { CompanyTradeConfigRow } from '../../core/api/city-game-company';
import { CityGameData } from './city-game-data';
import { ClientTradeType, RoviVora } from './enums';
import { ResourceRow, matchResUsual } from './resources';
import { addResRate, getResourcesAndConifgs } from './warehouse';

/** What a company may do with a resource. */
export interface TradeLimit {
  resId: number;
  sell: { wholesale: boolean; retail: boolean };
  /** Everybody may buy retail. */
  buy: { wholesale: boolean; retail: true };
}

export interface CompanyTradeRow extends ResourceRow {
  tradeLimt: TradeLimit;
}

/** A player's company, or with `id` 0 a type that isn't founded yet. */
export interface TradingCompany {
  /** The company type. */
  companyId: number;
  level: number;
  id: number;
  mode?: RoviVora.CompanyMode;
}

/** The first permission for the resource that holds at the company's level. */
export function permissionFor(
  rows: readonly CompanyTradeConfigRow[],
  resId: number,
  level = 0,
): CompanyTradeConfigRow | undefined {
  return rows.find(row => row.resId === resId && row.level <= level);
}

function toTradeLimit(row?: CompanyTradeConfigRow): TradeLimit {
  return {
    resId: row?.resId ?? 0,
    sell: { wholesale: !!row?.wholesale, retail: !!row?.sale },
    buy: { wholesale: !!row?.buy, retail: true },
  };
}

export async function tradePermissions(companyConfigId: number): Promise<readonly CompanyTradeConfigRow[]> {
  const [rows] = await CityGameData.inst.companyTradesConfig.getDatasByKeys([String(companyConfigId)]);
  return rows ?? [];
}

/** The goods that a company deals in, with the amounts that it holds. */
export async function getCompaniesTrade(
  company?: TradingCompany | null,
  onlySellable = false,
  held?: ResourceRow[],
): Promise<CompanyTradeRow[]> {
  if (!company) return [];
  const permissions = (await tradePermissions(company.companyId)).filter(
    ({ companyConfigId, level, wholesale, sale }) =>
      companyConfigId === company.companyId && level <= company.level && (!onlySellable || wholesale || sale),
  );
  const stock = held ?? (await getResourcesAndConifgs(company.id)).res;
  const amounts = new Map(stock.map(({ resId, remainNum }) => [resId, remainNum]));
  const rows = (await matchResUsual(permissions.map(({ resId }) => ({ id: resId, num: 0 }))))
    .filter(({ canPveSell, canPvpSell }) => {
      if (company.mode === RoviVora.CompanyMode.PVP) return canPvpSell;
      return company.mode !== RoviVora.CompanyMode.PVE || canPveSell;
    })
    .map(row => ({
      ...row,
      remainNum: amounts.get(row.resId) ?? 0,
      tradeLimt: toTradeLimit(permissions.find(({ resId }) => resId === row.resId)),
    }));
  await addResRate(rows);
  return rows;
}

/** How a company type may sell a resource, or how it may buy it. */
export async function getOneTradeLimit(
  companyConfigId: number,
  resId: number,
  level = 0,
  forSale = false,
): Promise<ClientTradeType> {
  const { sell, buy } = toTradeLimit(permissionFor(await tradePermissions(companyConfigId), resId, level));
  if (!forSale) return buy.wholesale ? ClientTradeType.MixMarket : ClientTradeType.Retailsale;
  if (sell.retail) return ClientTradeType.Retailsale;
  return sell.wholesale ? ClientTradeType.Wholesale : ClientTradeType.None;
}
