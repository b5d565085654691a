import { method, namespace } from './method';

export const cityGameCity = namespace('cityGameCity', {
  upgrade: method(),
  getCityUpgradeConfig: method(),
  updateCityTax: method(),
  getRankList: method(),
  getCityReportForms: method(),
  deleteCityTax: method(),
  getCityObjectTax: method(),
  getCityTax: method(),
});
