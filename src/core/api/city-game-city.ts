import type { TaxType } from '../enums/rovi-vora';
import { method, namespace } from './method';

export interface CityTaxEntry {
  cityId: number;
  type: TaxType;
  /** A resource id for trade taxes, a company type for income taxes. */
  objectId: number;
  /** A fraction: 0.07 is 7 %. */
  rate: number;
}

export const cityGameCity = namespace('cityGameCity', {
  upgrade: method(),
  getCityUpgradeConfig: method(),
  updateCityTax: method(),
  getRankList: method(),
  getCityReportForms: method(),
  deleteCityTax: method(),
  getCityObjectTax: method(),
  getCityTax: method<{ cityId: number; type: TaxType }, { taxList?: CityTaxEntry[] }>(),
});
