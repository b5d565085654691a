/**
 * Maps the names of the wallet pages to their element selectors and loaders. The `import` runs
 * when `load` is called, so that reading this table fetches no page. The keys are the names by
 * which pages are opened: `ModalPage` passes "ModalContentPage" to `pageHelp.modal`, and a renamed
 * key has to be renamed there too.
 */
export const walletPages = {
  WalletPage: { selector: 'page-wallet', load: () => import('./balances/wallet.page').then(m => m.WalletPage) },
  WalletDetailPage: {
    selector: 'page-wallet-detail',
    load: () => import('./ledger/wallet-detail.page').then(m => m.WalletDetailPage),
  },
  walletContributionPage: {
    selector: 'page-wallet-contribution',
    // The export has the same small first letter as its key.
    load: () => import('./contribution/contribution.page').then(m => m.walletContributionPage),
  },
  TransferPage: { selector: 'page-transfer', load: () => import('./transfer/transfer.page').then(m => m.TransferPage) },
  ExchangePage: { selector: 'page-exchange', load: () => import('./exchange/exchange.page').then(m => m.ExchangePage) },
  WalletWithdrawPage: {
    selector: 'page-wallet-withdraw',
    load: () => import('./chain/wallet-withdraw.page').then(m => m.WalletWithdrawPage),
  },
  RechargePage: { selector: 'page-recharge', load: () => import('./recharge/recharge.page').then(m => m.RechargePage) },
  WalletRechargePage: {
    selector: 'page-wallet-recharge',
    load: () => import('./chain/wallet-recharge.page').then(m => m.WalletRechargePage),
  },
  BlockTransferDetailPage: {
    selector: 'page-block-transfer-detail',
    load: () => import('./chain/block-transfer-detail.page').then(m => m.BlockTransferDetailPage),
  },
  PayConfirmModalPage: {
    selector: 'page-pay-confirm-modal',
    // Closes with the text of a sum, whereas `ModalContentPage` closes with true.
    load: () => import('./pay/pay-confirm-modal.page').then(m => m.PayConfirmModalPage),
  },
  ModalContentPage: {
    selector: 'page-modal-content',
    load: () => import('./pay/modal-content.page').then(m => m.ModalContentPage),
  },
};
