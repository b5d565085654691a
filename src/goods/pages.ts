/**
 * Maps the name of each goods page to its selector and a function that loads its class. The
 * `import()` runs only when `load` is called, so a page's code isn't needed before then.
 * `pageHelp.push` is given these names, as with 'GoodsOrderListPage', so renaming a key means
 * changing those calls too.
 */
export const goodsPages = {
  GoodsListPage: { selector: 'goods-list', load: () => import('./market/goods-list.page').then(m => m.GoodsListPage) },
  GoodsDetailPage: {
    selector: 'goods-detail',
    load: () => import('./detail/goods-detail.page').then(m => m.GoodsDetailPage),
  },
  GoodsAddressList: {
    selector: 'goods-address-list',
    load: () => import('./addresses/goods-address-list.page').then(m => m.GoodsAddressList),
  },
  GoodsAddressEdit: {
    selector: 'goods-address-edit',
    load: () => import('./addresses/goods-address-edit.page').then(m => m.GoodsAddressEdit),
  },
  GoodsDetailEditPage: {
    selector: 'goods-detail-edit',
    load: () => import('./edit/goods-detail-edit.page').then(m => m.GoodsDetailEditPage),
  },
  GoodsListMinePage: {
    selector: 'goods-list-mine',
    load: () => import('./mine/goods-list-mine.page').then(m => m.GoodsListMinePage),
  },
  GoodsOrderDealPage: {
    selector: 'goods-order-deal',
    load: () => import('./orders/goods-order-deal.page').then(m => m.GoodsOrderDealPage),
  },
  GoodsOrderListPage: {
    selector: 'goods-order-list',
    load: () => import('./orders/goods-order-list.page').then(m => m.GoodsOrderListPage),
  },
};
