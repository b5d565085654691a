export const companyPages = {
  CityGameFactory: { selector: 'city-game-factory', load: () => import('./company.page').then(m => m.CityGameFactory) },
};
