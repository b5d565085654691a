/**
 * Registers the record pages by name, with the selector of their component and a loader. The
 * import in a loader is dynamic, so a page's module is fetched when load is first called, not when
 * this table is read. Each key is also the name of the class that its loader takes from the
 * module, odd spellings included, so a rename has to be made in both places.
 */
export const cityRecordPages = {
  cityGameLogs: {
    selector: 'city-game-logs',
    load: () => import('./transfers/transfers.page').then(m => m.cityGameLogs),
  },
  cityGameCompanyEventPage: {
    selector: 'city-game-company-event',
    load: () => import('./events/events.page').then(m => m.cityGameCompanyEventPage),
  },
  CityGameCDKLogsPage: {
    selector: 'city-game-cdk-logs',
    load: () => import('./gifts/gifts.page').then(m => m.CityGameCDKLogsPage),
  },
  cityGameRule: { selector: 'city-game-rule', load: () => import('./rules/rules.page').then(m => m.cityGameRule) },
  CityGameMisssionLogsPage: {
    selector: 'city-game-mission-logs',
    load: () => import('./missions/missions.page').then(m => m.CityGameMisssionLogsPage),
  },
  CityGamePalyerRankPage: {
    selector: 'city-game-player-rank',
    load: () => import('./player-ranks/player-ranks.page').then(m => m.CityGamePalyerRankPage),
  },
  CityGameSharePage: {
    selector: 'city-game-share',
    load: () => import('./share/share.page').then(m => m.CityGameSharePage),
  },
  cityGameCompanyRankPage: {
    selector: 'city-game-company-rank',
    load: () => import('./company-ranks/company-ranks.page').then(m => m.cityGameCompanyRankPage),
  },
};
