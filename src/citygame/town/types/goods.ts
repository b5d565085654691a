/*
 * Works out which resources a type of company trades, makes and takes, as rows ready to show. Both
 * exported functions reduce their raw configs to pairs of id and number, and rowsOf drops repeated
 * ids before the rows are looked up.
 */
import { api } from '../../../core/api';
import { answerOf } from '../../../core/rpc/answer-of';
import { CityGameData, type ResourceRow, cityGameMethod } from '../../data';

/** What a type of company trades, with how it may sell it. */
export async function goodsOf(configId: number): Promise<{ row: ResourceRow; sale: boolean; wholesale: boolean }[]> {
  const [rows] = await CityGameData.inst.companyTradesConfig.getDatasByKeys([String(configId)]);
  // Entries with neither flag set are dropped before the lookup.
  const traded = (rows ?? []).filter(({ sale, wholesale }) => sale || wholesale);
  const found = await rowsOf(traded.map(({ resId }) => ({ id: resId, num: 0 })));
  return found.map(row => {
    // The assertion relies on each returned row bearing a resId that was asked for.
    const { sale, wholesale } = traded.find(({ resId }) => resId === row.resId)!;
    return { row, sale: !!sale, wholesale: !!wholesale };
  });
}

/** What its production lines make, and what they take. */
export async function productionOf(companyId: number): Promise<{ made: ResourceRow[]; taken: ResourceRow[] }> {
  const call = api.cityGameCompany.getCompanyAllProductionConfigs({ companyId });
  const { productionConfigs = [] } = await answerOf(call);
  // Products and costs take the same path, each merged over all the lines.
  const [made, taken] = await Promise.all(
    (['productResStr', 'productCostStr'] as const).map(field =>
      rowsOf(productionConfigs.flatMap(line => cityGameMethod.parseResStr(line[field]))),
    ),
  );
  return { made, taken };
}

/** Each once, where it is named first. */
function rowsOf(pairs: { id: number; num: number }[]) {
  // An entry stays if it is the first with its id. Of the ids 5, 8, 5 the last goes, because
  // findIndex gives 0 for it and not 2; the number of the first 5 is kept, not a sum.
  return cityGameMethod.matchResUsual(pairs.filter(({ id }, at) => pairs.findIndex(pair => pair.id === id) === at));
}
