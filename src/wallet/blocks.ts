/** What the server may place in the home tab. */
export const walletBlocks = {
  'qxt-record': () => import('./ledger/qxt-record.component').then(m => m.QxtRecordComponent),
  'transfer-log': () => import('./transfer/transfer-log.component').then(m => m.TransferLogComponent),
};
