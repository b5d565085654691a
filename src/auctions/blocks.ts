/** The component that the server may place on the home tab, by selector. */
export const auctionBlocks = {
  auction: () => import('./list/auction.component').then(m => m.AuctionComponent),
};
