export const townPages = {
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
