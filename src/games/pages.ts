export const gamePages = {
  HomePage: { selector: 'page-home', load: () => import('./home/home.page').then(m => m.HomePage) },
  GamePage: { selector: 'page-game', load: () => import('./hall/game.page').then(m => m.GamePage) },
  SearchGamePage: {
    selector: 'page-search-game',
    segment: 'search-game',
    load: () => import('../pages/search-game/search-game.page').then(m => m.SearchGamePage),
  },
};
