/** The components that the server may place on the home tab, by selector. */
export const gameBlocks = {
  'game-list': () => import('./list/game-list.component').then(m => m.GameListComponent),
  // Every value here is a function, so a component's code is imported only when its entry is
  // called, and a block that isn't placed isn't fetched through this map.
  games: () => import('./home-blocks/games.component').then(m => m.GamesComponent),
  'hot-game': () => import('./home-blocks/hot-game.component').then(m => m.HotGameComponent),
  'img-game': () => import('./home-blocks/img-game.component').then(m => m.ImgGameComponent),
  top3: () => import('./home-blocks/top3.component').then(m => m.Top3Component),
  'top-game-card': () => import('./home-blocks/top-game-card.component').then(m => m.TopGameCardComponent),
  'video-or-img': () => import('./media/video-or-img.component').then(m => m.VideoOrImgComponent),
};
