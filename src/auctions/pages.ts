export const auctionPages = {
  AuctionListPage: {
    selector: 'page-auction-list',
    segment: 'auction-list',
    load: () => import('../pages/auction-list/auction-list.page').then(m => m.AuctionListPage),
  },
  AuctionIntroducePage: {
    selector: 'page-auction-introduce',
    segment: 'auction-introduce',
    load: () => import('../pages/auction-introduce/auction-introduce.page').then(m => m.AuctionIntroducePage),
  },
  CityMineAuctionListPage: {
    selector: 'page-city-mine-auction-list',
    load: () => import('./trading/city-mine-auction-list.page').then(m => m.CityMineAuctionListPage),
  },
};
