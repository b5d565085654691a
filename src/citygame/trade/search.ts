/*
 * Asks the server for one page of trades in the city being viewed and turns the raw answer into
 * rows for a list.
 */
import { type Api, api } from '../../core/api';
import type { ParamsOf } from '../../core/api/method';
import { answerOf } from '../../core/rpc/answer-of';
import { sentIn } from '../../core/rpc/gaps';
import type { Page } from '../../framework/paged-list';
import { CityGameData, RoviVora, type TradeRow, cityGameMethod } from '../data';

export type MarketQuery = Omit<ParamsOf<Api['cityGameTrade']['search']>, 'cityId'>;
type Filter = NonNullable<MarketQuery['keys']>[number];

export const onSale: Filter = { key: 'state', value: RoviVora.TradeState.Selling };
export const retail: Filter = { key: 'type', value: RoviVora.TradeType.Retailsale };

/** Listings of the viewed city, as the player sees them or, with its type and level, one of his companies. */
export async function searchMarket(query: MarketQuery, companyConfigId = 0, companyLv = 0): Promise<Page<TradeRow>> {
  const cityId = CityGameData.inst.userCity.getLocalCityId();
  // The city is spread in last, so nothing in the query can replace it; an answer without trades
  // gives an empty page.
  const { trades = [] } = await answerOf(api.cityGameTrade.search({ ...query, cityId }));
  // What came is taken from the raw trades, not from the assembled rows.
  return { rows: await cityGameMethod.assemblyTradeRes(trades, companyConfigId, companyLv), came: sentIn(trades) };
}
