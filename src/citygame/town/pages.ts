/**
 * Registers the town's pages by name, with their selector and a loader that imports the module
 * when it is called. The hall and showcase pages open others by pushing these keys as strings, so
 * a renamed key has to be changed there as well as in the class that the loader picks.
 */
export const townPages = {
  CityGameCityVisitorPage: {
    selector: 'city-game-city-visitor',
    load: () => import('./hall/hall.page').then(m => m.CityGameCityVisitorPage),
  },
  CityGameCityRatePage: {
    selector: 'city-game-city-rate',
    load: () => import('./taxes/taxes.page').then(m => m.CityGameCityRatePage),
  },
  CityGameMarketDemand: {
    selector: 'city-game-market-demand',
    load: () => import('./demand/demand.page').then(m => m.CityGameMarketDemand),
  },
  CityGameCityTableCompanyPage: {
    selector: 'city-game-table-company',
    load: () => import('./types/directory.page').then(m => m.CityGameCityTableCompanyPage),
  },
  CityGameCityTableCompanyDescPage: {
    selector: 'city-game-table-company-desc',
    load: () => import('./types/description.page').then(m => m.CityGameCityTableCompanyDescPage),
  },
  CityGameAdTradePage: {
    selector: 'city-game-ad-trade',
    load: () => import('./showcase/showcase.page').then(m => m.CityGameAdTradePage),
  },
};
