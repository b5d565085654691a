export const walletPages = {
  WalletPage: {
    selector: 'page-wallet',
    segment: 'wallet',
    load: () => import('../pages/wallet/wallet.page').then(m => m.WalletPage),
  },
  WalletDetailPage: {
    selector: 'page-wallet-detail',
    segment: 'wallet-detail',
    load: () => import('../pages/wallet-detail/wallet-detail.page').then(m => m.WalletDetailPage),
  },
};
