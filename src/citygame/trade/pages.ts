export const tradePages = {
  CityGameTradePage: {
    selector: 'city-game-trade',
    load: () => import('./market/market.page').then(m => m.CityGameTradePage),
  },
  CityGamePutawayTrade: {
    selector: 'city-game-putaway-trade',
    load: () => import('./sell/sell.page').then(m => m.CityGamePutawayTrade),
  },
  CityGamePutawayMinePage: {
    selector: 'city-game-putaway-mine',
    load: () => import('./own/own.page').then(m => m.CityGamePutawayMinePage),
  },
  CityGameWarehouse: {
    selector: 'city-game-warehouse',
    load: () => import('./warehouse/warehouse.page').then(m => m.CityGameWarehouse),
  },
};
