export const cityHomePages = {
  CityGameHome: { selector: 'page-city-game-home', load: () => import('./home.page').then(m => m.CityGameHome) },
};
