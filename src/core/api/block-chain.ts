import type { TokenType } from '../enums/token-type';
import type { BlockChainWithdrawTransferState } from '../enums/wallet';
import type { Page } from './list-query';
import { method, namespace } from './method';

/** A deposit from the chain or a withdrawal to it. */
export interface ChainTransferRecord {
  id: number;
  createTimeMS: number;
  updateTimeMS: number;
  /** The receiving address. */
  to: string;
  value: number;
  type: TokenType;
  state: BlockChainWithdrawTransferState;
  /** The transaction on the chain, and the number of the block that holds it. */
  transId?: string;
  block?: number;
}

export const blockChain = namespace('blockChain', {
  /** Where the player sends tokens to pay them in. */
  getBlockWalletAddress: method<{ tokenType: TokenType }, { address: string }>(),
  /** `fee`: the one that the player was shown. */
  requestForWithdraw: method<{ tokenType: TokenType; value: number; walletAddress: string; fee: number }>(),
  getBlockWithdrawList: method<Page & { type: TokenType }, { list?: ChainTransferRecord[] }>(),
  getTransferDetailById: method<{ id: number }, { detail?: ChainTransferRecord }>(),
  /** `feeRatio` in 1/10000 of the amount, `feeMin` the smallest fee; `value` null: no amount yet. */
  getFeeForWithdrawFee: method<
    { tokenType: TokenType; value: number | null },
    { fee: number; config?: { feeRatio: number; feeMin: number } }
  >(),
  /** Deposits of all tokens. */
  getDepositTransferListForApp: method<Page, { list?: ChainTransferRecord[] }>(),
});
