import type { CityTaxEntry } from '../../../src/core/api/city-game-city';
import type { CityConfig } from '../../../src/core/api/city-game-player';
import { TaxType } from '../../../src/core/enums/rovi-vora';
import { companyTypes } from '../companies/company-types';
import { goods } from '../goods/goods';

/** Rates around which the mayor sets those of single goods and companies. */
interface Taxes {
  trade: number;
  income: number;
}

const seeds: (Omit<CityConfig, 'chatChannelId'> & { taxes: Taxes })[] = [
  { cityId: 1, cityName: '上海市', level: 5, mayorId: 1001, taxes: { trade: 0.03, income: 0.05 } },
  { cityId: 2, cityName: '南京市', level: 3, mayorId: 1004, taxes: { trade: 0.02, income: 0.04 } },
  { cityId: 3, cityName: '云栖镇', level: 2, mayorId: 1008, taxes: { trade: 0.01, income: 0.02 } },
];

const cityChannel = (cityId: number) => 10 + cityId;

export class Cities {
  readonly all: CityConfig[] = seeds.map(({ taxes: _, ...city }) => ({
    ...city,
    chatChannelId: cityChannel(city.cityId),
  }));
  /** What a mayor has set; each kind of money has its own list. */
  readonly taxes: CityTaxEntry[] = seeds.flatMap(({ cityId, taxes }) => {
    const entry = (rate: number) => (type: TaxType) => (objectId: number) => ({ cityId, type, objectId, rate });
    const traded = goods.filter(({ id }) => id > 200).map(({ id }) => id);
    const types = companyTypes.map(({ id }) => id);
    return [
      ...[TaxType.PvpTrade, TaxType.PveTrade].flatMap(type => traded.map(entry(taxes.trade)(type))),
      ...[TaxType.PvpWithdraw, TaxType.PveWithdraw].flatMap(type => types.map(entry(taxes.income)(type))),
    ];
  });

  byId(cityId: number) {
    return this.all.find(city => city.cityId === Number(cityId));
  }
  taxList(cityId: number, type: TaxType) {
    return this.taxes.filter(tax => tax.cityId === Number(cityId) && tax.type === Number(type));
  }
}
