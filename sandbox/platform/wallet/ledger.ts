import type { TokenType, TransferEventCode } from '../../../src/core/enums';

/** Why somebody paid or gained. */
export interface Reason {
  event: TransferEventCode;
  /** The player who pays what is gained, and has that much less afterwards. Without him the platform pays. */
  from?: number;
  /** What it was for: the number of a transfer, the id of a game … */
  payload?: string;
  /** In plain words. */
  desc?: string;
}
/** One amount on its way from one account to another; stands in the ledgers of both. */
export interface LedgerEntry extends Required<Omit<Reason, 'from'>> {
  type: TokenType;
  value: number;
  fromId: number;
  toId: number;
  createTimeMS: number;
}
/** An entry from before the sandbox started. */
export interface Move extends Reason {
  playerId: number;
  type: TokenType;
  by: number;
  /** Days ago, with the hour as a fraction. */
  ago: number;
}
