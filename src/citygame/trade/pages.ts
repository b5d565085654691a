/**
 * Maps the name of each trade page to its selector and to a function that loads its class. The
 * imports are dynamic, so the code of a page is fetched when `load` is called and not along with
 * this table. Names and selectors are repeated elsewhere and have to stay the same there:
 * `CityGameSkill` is pushed by name from the player's page, and `city-game-putaway-mine` also
 * stands in its component.
 */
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
  cityGameContractRelease: {
    selector: 'city-game-contract-release',
    load: () => import('./contracts/release.page').then(m => m.cityGameContractRelease),
  },
  cityGameContractMarket: {
    selector: 'city-game-contract-market',
    load: () => import('./contracts/contract-market.page').then(m => m.cityGameContractMarket),
  },
  cityGameContractLogs: {
    selector: 'city-game-contract-logs',
    load: () => import('./contracts/contracts.page').then(m => m.cityGameContractLogs),
  },
  CityGamePerson: {
    selector: 'city-game-person',
    load: () => import('./profile/profile.page').then(m => m.CityGamePerson),
  },
  CityGameSkill: { selector: 'city-game-skill', load: () => import('./skills/skills.page').then(m => m.CityGameSkill) },
};
