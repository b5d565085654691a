import type { CityTaxEntry } from '../../../src/core/api/city-game-city';
import type { CityConfig } from '../../../src/core/api/city-game-player';
import type { ResNum } from '../../../src/core/api/city-game-resource';
import { TaxType } from '../../../src/core/enums/city-game';
import { Refusal } from '../../refusal';
import { safeAdd } from '../../../src/core/util/decimals';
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
const highestLevel = 8;
const highestTax = 0.5;

/** What a city needs to reach its next level; nothing: there is none. */
export const upgradeCosts = ({ level }: CityConfig): ResNum[] =>
  level >= highestLevel
    ? []
    : [
        { id: 2, num: level * 8000 },
        { id: 9303, num: level * 12 },
        { id: 9305, num: level * 16 },
        { id: 9310, num: level * 4 },
      ];

/** What is taken everywhere, on top of what a city's mayor has set. */
export const worldTaxes: Taxes = { trade: 0.02, income: 0.01 };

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
  /** What the mayor has set. */
  taxList(cityId: number, type: TaxType) {
    return this.taxes.filter(tax => tax.cityId === Number(cityId) && tax.type === Number(type));
  }
  /** A city's rate for a good or, on income, for a company type. */
  taxRate(cityId: number, type: TaxType, objectId: number) {
    return this.taxList(cityId, type).find(tax => tax.objectId === Number(objectId))?.rate ?? 0;
  }
  /** What is taken in all: the world's rate and the city's. */
  wholeTaxRate(cityId: number, type: TaxType, objectId: number) {
    const isTrade = [TaxType.PvpTrade, TaxType.PveTrade].includes(Number(type));
    return safeAdd(isTrade ? worldTaxes.trade : worldTaxes.income, this.taxRate(cityId, type, objectId));
  }
  /** Sets all of them or none. */
  setTaxes(cityId: number, changes: CityTaxEntry[]) {
    const entries = changes.map(({ type, objectId, rate }) => {
      const entry = this.taxList(cityId, type).find(tax => tax.objectId === Number(objectId));
      if (!entry || !(rate >= 0 && rate <= highestTax)) throw new Refusal(2001, '税率有误');
      return { entry, rate };
    });
    for (const { entry, rate } of entries) entry.rate = rate;
  }
}
