/**
 * Ties the name of each game page to its selector and to a loader. The dynamic import fetches a
 * page's code only when its `load` is called, and `then` picks the class out of the module. The
 * names are those that pageHelp.push is given, as in 'SearchGamePage', and a selector has to equal
 * the one in the component, as 'page-game-packs' does, so change both together.
 */
export const gamePages = {
  GamePage: { selector: 'page-game', load: () => import('./hall/game.page').then(m => m.GamePage) },
  SearchGamePage: {
    selector: 'page-search-game',
    load: () => import('./list/search-game.page').then(m => m.SearchGamePage),
  },
  MyGamePage: { selector: 'page-my-game', load: () => import('./my-games/my-game.page').then(m => m.MyGamePage) },
  GameDetailPage: {
    selector: 'page-game-detail',
    load: () => import('./detail/game-detail.page').then(m => m.GameDetailPage),
  },
  GameRulePage: { selector: 'page-game-rule', load: () => import('./levels/game-rule.page').then(m => m.GameRulePage) },
  GameUpgradePage: {
    selector: 'page-game-upgrade',
    load: () => import('./levels/game-upgrade.page').then(m => m.GameUpgradePage),
  },
  GamePacksPage: {
    selector: 'page-game-packs',
    load: () => import('./packs/game-packs.page').then(m => m.GamePacksPage),
  },
  GameUserManagePage: {
    selector: 'page-game-user-manage',
    load: () => import('./accounts/game-user-manage.page').then(m => m.GameUserManagePage),
  },
};
