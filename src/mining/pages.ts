export const miningPages = {
  AssetRecordsPage: {
    selector: 'page-asset-records',
    load: () => import('./records/asset-records.page').then(m => m.AssetRecordsPage),
  },
  MiningPage: { selector: 'page-mining', load: () => import('./mining.page').then(m => m.MiningPage) },
};
