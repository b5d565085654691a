import { method, namespace } from './method';

export const blockChain = namespace('blockChain', {
  getBlockWalletAddress: method(),
  requestForWithdraw: method(),
  getBlockWithdrawList: method(),
  getTransferDetailById: method(),
  getFeeForWithdrawFee: method(),
  getDepositTransferListForApp: method(),
});
