import { api } from '../../core/api';
import type { CityTaxEntry } from '../../core/api/city-game-city';
import type { ResNum, WarehouseItem, WarehouseRecord } from '../../core/api/city-game-resource';
import type { ResAvePrice } from '../../core/api/city-game-trade';
import { CommonData } from '../../core/data/common-data';
import { safeAdd, safeMul } from '../../core/util/decimals';
import { toFixed } from '../../core/util/numbers';
import { CityGameData } from './city-game-data';
import { RoviVora, SpecialResType, SrcQualityType } from './enums';
import { ResourceRow, matchResUsual } from './resources';
import { loadCompanyWarehouse } from './stock-items';

/** An empty cell of a warehouse grid. */
export interface BlankCell {
  grade: SrcQualityType.blank;
  resId?: undefined;
  remainNum?: undefined;
}
export type WarehouseCell = ResourceRow | BlankCell;

/** The player's warehouse, or a company's, with taxes, prices and what may be done with each row. */
export async function getResourcesAndConifgs(
  playerCompanyId = 0,
): Promise<{ res: ResourceRow[]; house: WarehouseRecord['house'] }> {
  const ofCompany = playerCompanyId > 0;
  const { resources, house } = ofCompany ? await loadCompanyWarehouse(playerCompanyId) : await playerWarehouse();
  const held = resources.map(item => ({ ...item })); // the cached record stays as the server sent it
  replenishSpecial(held, [SpecialResType.coin, SpecialResType.diamond], house.id);
  const res = await matchResUsual(held.map(({ resId, num }) => ({ id: resId, num })));
  await Promise.all([addResRate(res), addResPrice(res), addResRelation(res)]);
  res.forEach(row => permit(row, ofCompany));
  return { res, house };
}

async function playerWarehouse(): Promise<WarehouseRecord> {
  const warehouse = await CityGameData.inst.PlayerResources.getData();
  if (!warehouse) throw new Error('getPlayerResources err: nobody is signed in');
  return warehouse;
}

/** Says of a row that holds something what its owner may do with it. */
function permit(row: ResourceRow, ofCompany: boolean): void {
  if (!(row.remainNum > 0)) return;
  const { systemPveBuyBackPrice: pve = 0, systemPvpBuyBackPrice: pvp = 0 } = row;
  if (pve > 0) row.buyBack = { can: true, price: pve, type: RoviVora.SellResType.Pve };
  else if (pvp > 0) row.buyBack = { can: true, price: pvp, type: RoviVora.SellResType.Pvp };
  const elsewhere = ofCompany ? RoviVora.StoreHouseType.Person : RoviVora.StoreHouseType.Company;
  row.useLimit =
    !!row.canUse && row.actionType !== elsewhere && row.actionLimit !== RoviVora.EffectActionLimit.NoMyself;
  if (!ofCompany) row.canSell = row.canPersonSell;
}

/** Rounds the money among the rows to 2 decimals and adds a row of 0 where there is none. */
export function replenishSpecial(rows: WarehouseItem[], resIds: number[], houseId: number): void {
  for (const resId of resIds) {
    const row = rows.find(item => item.resId === resId);
    if (row) row.num = toFixed(row.num, 2);
    else rows.push({ resId, num: 0, houseId, useNum: 0 });
  }
}

/** What a sale is taxed with, for 金币 and for 钻石. */
export type ResTaxes = Pick<ResourceRow, 'rate' | 'diamondRate'>;
/** Adds what a sale in the viewed city is taxed with, in percent: the world's rate and the city's. */
export async function addResRate(rows: (ResTaxes & { resId: number })[]): Promise<void> {
  const cityId = CityGameData.inst.userCity.getLocalCityId();
  const [config, pve, pvp] = await Promise.all([
    CommonData.inst.commonConfig.getData(),
    CityGameData.inst.resCityTaxs.getData(cityId, RoviVora.TaxType.PveTrade),
    CityGameData.inst.resCityTaxs.getData(cityId, RoviVora.TaxType.PvpTrade),
  ]);
  const worldRate = config?.cityGame?.systemTradeTaxRate ?? 0;
  for (const row of rows) {
    if (row.resId === SpecialResType.diamond) continue;
    const rateOf = (taxes: readonly CityTaxEntry[]) =>
      safeMul(100, safeAdd(worldRate, taxes.find(({ objectId }) => objectId === row.resId)?.rate ?? 0));
    row.rate = rateOf(pve);
    row.diamondRate = rateOf(pvp);
  }
}

/** The same as the mayor has set it by now: what rows show may be a day old. */
export async function taxesNow(resId: number): Promise<ResTaxes> {
  CityGameData.inst.resCityTaxs.setModified(CityGameData.inst.userCity.getLocalCityId());
  const row: ResTaxes & { resId: number } = { resId };
  await addResRate([row]);
  return row;
}

function setPrices(row: ResourceRow, price?: ResAvePrice): void {
  const rounded = (value?: number) => (value ? toFixed(value, 2) : 0);
  row.pvpSevenDaysAvePrice = rounded(price?.pvpSevenDaysAvePrice);
  row.pveSevenDaysAvePrice = rounded(price?.pveSevenDaysAvePrice);
  row.pvpStandardPrice = rounded(price?.pvpStandardPrice);
  row.pveStandardPrice = rounded(price?.pveStandardPrice);
}

/** Adds the viewed city's prices from the cache. */
export async function addResPrice(rows: ResourceRow[]): Promise<void> {
  const cityId = CityGameData.inst.userCity.getLocalCityId();
  const priced = rows.filter(({ resId }) => resId > SpecialResType.diamond);
  const prices = await CityGameData.inst.resPriceItems.getDatasByKeys(priced.map(({ resId }) => `${cityId}_${resId}`));
  const byGood = new Map(prices.map(price => [price?.resId, price]));
  for (const row of rows) setPrices(row, byGood.get(row.resId));
}

export async function addResRelation(rows: ResourceRow[]): Promise<void> {
  const pairs = (await CityGameData.inst.resRelationItems.getData()) ?? [];
  for (const row of rows)
    row.relationIds = pairs.flatMap(({ resId1, resId2 }) =>
      resId1 === row.resId ? [resId2] : resId2 === row.resId ? [resId1] : [],
    );
}

/** Rows with the prices of this moment, asked from the server; empty when it refuses. */
export async function resourceWithPrice(list: ResNum[]): Promise<ResourceRow[]> {
  if (!list.length) return [];
  const { error, result } = await api.cityGameTrade.getResAvePrice({
    cityId: CityGameData.inst.userCity.getLocalCityId(),
    resIds: list.map(({ id }) => id),
  });
  if (error) return [];
  const rows = await matchResUsual(list);
  for (const row of rows)
    setPrices(
      row,
      result?.aveRess?.find(price => price.resId === row.resId),
    );
  return rows;
}

/** 金币 and 钻石, as far as they are known. */
export interface Purse {
  pve?: number;
  pvp?: number;
}
/** The money in a warehouse: 0 without a row for it, nothing where the row doesn't say how much. */
export function moneyIn(rows: readonly { resId?: number; remainNum?: number }[]): Purse {
  const amount = (money: SpecialResType) => {
    const row = rows.find(({ resId }) => resId === money);
    const held = row ? toFixed(row.remainNum!, 2) : 0;
    return Number.isNaN(held) ? undefined : held;
  };
  return { pve: amount(SpecialResType.coin), pvp: amount(SpecialResType.diamond) };
}
/** The money of the player or of a company. */
export async function getGold(playerCompanyId?: number): Promise<Purse> {
  return moneyIn((await getResourcesAndConifgs(playerCompanyId)).res);
}

/**
 * To be called after every operation that changed goods or money: the next reader of the player's warehouse waits for
 * the server. With a player company id the goods moved in that company's warehouse, which is read anew anyway.
 */
export function updateResState(playerCompanyId = 0): void {
  if (!playerCompanyId) CityGameData.inst.PlayerResources.setModified();
}

const COLUMNS = 5;
const LEAST_CELLS = 30;
/** Fills a warehouse grid up with blank cells; there is always at least one, and one for each row that it hides. */
export function warehouseAddblank(cells: WarehouseCell[], isCompany = false): void {
  const firstDrawn = isCompany ? SpecialResType.filter : SpecialResType.coin;
  const hidden = cells.filter(({ resId = 0, remainNum = 0 }) => resId < firstDrawn || remainNum <= 0).length;
  const full = Math.max(LEAST_CELLS, cells.length + COLUMNS - (cells.length % COLUMNS));
  const blanks = full - cells.length + hidden;
  for (let i = 0; i < blanks; i++) cells.push({ grade: SrcQualityType.blank });
}
