/**
 * Maps the names under which pages are pushed to the selector of the page and a function that
 * imports its module when called. The key must equal the name given to pageHelp.push, such as
 * 'CityMinePeoplePage' for the hall in the city's picture, and the selector repeats the one that
 * the component declares, which for fixed-asset has no page- prefix.
 */
export const areaPages = {
  CityMinePage: { selector: 'page-city-mine', load: () => import('./map/city-mine.page').then(m => m.CityMinePage) },
  CityBuildingPage: {
    selector: 'page-city-building',
    load: () => import('./scene/city-building.page').then(m => m.CityBuildingPage),
  },
  CityIntroducePage: {
    selector: 'page-city-introduce',
    load: () => import('./scene/city-introduce.page').then(m => m.CityIntroducePage),
  },
  CityMineMunicipalHallPage: {
    selector: 'page-city-mine-municipal-hall',
    load: () => import('./halls/municipal-hall.page').then(m => m.CityMineMunicipalHallPage),
  },
  CityMineFinancialPage: {
    selector: 'page-city-mine-financial',
    load: () => import('./halls/financial.page').then(m => m.CityMineFinancialPage),
  },
  CityMinePeoplePage: {
    selector: 'page-city-mine-people',
    load: () => import('./halls/people.page').then(m => m.CityMinePeoplePage),
  },
  CityMineDetailPage: {
    selector: 'page-city-mine-detail',
    load: () => import('./halls/city-detail.page').then(m => m.CityMineDetailPage),
  },
  FixedAssetPage: {
    selector: 'fixed-asset',
    load: () => import('./property/fixed-asset.page').then(m => m.FixedAssetPage),
  },
};
