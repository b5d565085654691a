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
  walletContributionPage: {
    selector: 'page-wallet-contribution',
    load: () => import('./contribution/contribution.page').then(m => m.walletContributionPage),
  },
  TransferPage: {
    selector: 'page-transfer',
    load: () => import('./transfer/transfer.page').then(m => m.TransferPage),
  },
};
