/**
 * Maps the name of each auction page to its selector and to a function that imports its code.
 * NoLotComponent opens the list by such a name, "AuctionListPage". The import() stands inside a
 * function, so a page's module is fetched when load is called, not when this map is read. A name,
 * its selector and the imported class have to be changed together.
 */
export const auctionPages = {
  AuctionListPage: {
    selector: 'page-auction-list',
    load: () => import('./list/auction-list.page').then(m => m.AuctionListPage),
  },
  AuctionIntroducePage: {
    selector: 'page-auction-introduce',
    load: () => import('./list/auction-introduce.page').then(m => m.AuctionIntroducePage),
  },
  AuctionDetailPage: {
    selector: 'page-auction-detail',
    load: () => import('./detail/auction-detail.page').then(m => m.AuctionDetailPage),
  },
  MineAuctionPayModalPage: {
    selector: 'mine-auction-confirm-modal',
    // This selector says "confirm" where the name says "pay"; it has to match the one that the
    // component itself declares.
    load: () => import('./pay/mine-auction-pay-modal.page').then(m => m.MineAuctionPayModalPage),
  },
  CityMineAuctionListPage: {
    selector: 'page-city-mine-auction-list',
    load: () => import('./trading/city-mine-auction-list.page').then(m => m.CityMineAuctionListPage),
  },
  AsymmetryPage: {
    selector: 'page-asymmetry',
    load: () => import('./small-change/asymmetry.page').then(m => m.AsymmetryPage),
  },
  AsymmetricAuctionDetailPage: {
    selector: 'asymmetric-auction-detail',
    load: () => import('./small-change/asymmetric-auction-detail.page').then(m => m.AsymmetricAuctionDetailPage),
  },
  AsymmetricRulePage: {
    selector: 'asymmetric-rule',
    load: () => import('./small-change/asymmetric-rule.page').then(m => m.AsymmetricRulePage),
  },
  CityMineAuctionPage: {
    selector: 'page-city-mine-auction',
    load: () => import('./selling/city-mine-auction.page').then(m => m.CityMineAuctionPage),
  },
  MinePitPriceLogsPage: {
    selector: 'mine-pit-price-logs',
    load: () => import('./prices/mine-pit-price-logs.page').then(m => m.MinePitPriceLogsPage),
  },
};
