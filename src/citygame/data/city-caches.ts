/*
 * Keeps tax rates, average prices and production lines so that repeated lookups needn't ask the
 * server. Tax rates live in one data item per city and kind, which can be marked as modified;
 * prices and production lines are kept by key, without such a mark. Those two store nothing until
 * a load has succeeded, so a failed one is asked again at the next lookup.
 */
import { api } from '../../core/api';
import type { CityTaxEntry } from '../../core/api/city-game-city';
import type { ProductionConfig } from '../../core/api/city-game-company';
import type { ResAvePrice } from '../../core/api/city-game-trade';
import { DataItemBase } from '../../core/data/data-item';
import { Failure } from '../../core/rpc/failure';
import { answerOf } from '../../core/rpc/answer-of';
import type { RoviVora } from './enums';

export class CityTaxItem extends DataItemBase<CityTaxEntry[]> {
  constructor(
    readonly cityId: number,
    readonly type: RoviVora.TaxType,
  ) {
    super();
  }
  protected async loadData() {
    const call = api.cityGameCity.getCityTax({ cityId: this.cityId, type: this.type });
    return (await answerOf(call, 'getCityTax err: ')).taxList ?? [];
  }
}

/** Tax rates by city and kind of tax. */
export class CityTaxCache {
  readonly list: { key: string; item: CityTaxItem }[] = [];

  async getData(cityId: number, type: RoviVora.TaxType): Promise<readonly CityTaxEntry[]> {
    const key = `tax_${cityId}_${type}`;
    // A new entry is listed before its load is awaited, so a second caller in the meantime shares
    // the item.
    let entry = this.list.find(known => known.key === key);
    if (!entry) {
      entry = { key, item: new CityTaxItem(cityId, type) };
      this.list.push(entry);
    }
    return (await entry.item.getData()) ?? [];
  }
  /** A city's mayor has changed its rates. */
  setModified(cityId: number) {
    for (const { item } of this.list) if (item.cityId === cityId) item.setModified();
  }
}

/** Prices by "city_resource"; each key is asked once in the life of the app. */
export class ResAvePriceCache {
  /**
   * Keys that were answered, including those without a price: `3_100` may stand here with no row
   * in `datas`, and is then `undefined` without another call.
   */
  readonly keys: string[] = [];
  readonly datas: ResAvePrice[] = [];

  /** All keys of one city. */
  async getDatasByKeys(keys: string[]): Promise<(ResAvePrice | undefined)[]> {
    if (!keys.length) return [];
    // The first key decides the city for all: `3_11` gives city 3 and resource 11.
    const cityId = parseInt(keys[0], 10);
    const resIdOf = (key: string) => Number(key.split('_')[1]);
    const known = new Set(this.keys);
    const missing = keys.filter(key => !known.has(key));
    if (missing.length) {
      const resIds = missing.map(resIdOf);
      const { error, result } = await api.cityGameTrade.getResAvePrice({ cityId, resIds });
      if (error) throw Failure.of(error, 'invaild resId: ', resIds.join(','));
      this.keys.push(...missing);
      this.datas.push(...(result?.aveRess ?? []));
    }
    // `datas` mixes cities while the map knows only resource ids, so other cities' rows must go
    // first.
    const prices = new Map(this.datas.filter(price => price.cityId === cityId).map(price => [price.resId, price]));
    return keys.map(key => prices.get(resIdOf(key)));
  }
}

/** Production lines of a company; an upgrade or a change of mode brings new ones. */
export class CompanyProductionConfigCache {
  readonly datas = new Map<string, ProductionConfig[]>();

  async getDataByKey(playerCompanyId: number, level: number, mode: RoviVora.CompanyMode): Promise<ProductionConfig[]> {
    // The request names only the company; level and mode are in the key so that a rise from
    // `57_2_0` to `57_3_0` misses the old entry and loads.
    const key = `${playerCompanyId}_${level}_${mode}`;
    const known = this.datas.get(key);
    if (known) return known;
    const call = api.cityGameCompany.getCompanyProductionConfigs({ playerCompanyId });
    const { productionConfigs } = await answerOf(call, 'getCompanyProductionConfigs err: ');
    if (!productionConfigs) throw new Error(`invaild id: ${key}`);
    this.datas.set(key, productionConfigs);
    return productionConfigs;
  }
}
