export const tradePages = {
  CityGameTradePage: {
    selector: 'city-game-trade',
    load: () => import('./market/market.page').then(m => m.CityGameTradePage),
  },
};
