import type { TransferLogRecord } from '../../core/api/wallet';
import { formatDateMS } from '../../core/util/format-date';
import { tokenCodeToEvent } from '../../core/util/ledger-labels';
import { textOf } from '../../core/util/numbers';

/** An entry of a token's ledger as the player reads it. */
export interface WalletLedgerRow {
  /** The kind of entry; empty for one that the app doesn't know. */
  name: string;
  time: string;
  /** It came into the player's account. */
  isPlusOrMinus: boolean;
  /** The server's words about it, rich text. */
  event: string;
  income: string;
}

export const toLedgerRow = (record: TransferLogRecord, userId: number): WalletLedgerRow => ({
  name: tokenCodeToEvent(record.event) ?? '',
  time: formatDateMS(record.createTimeMS, 'yyyy-MM-dd hh:mm:ss'),
  isPlusOrMinus: record.toId === userId,
  event: record.desc ?? '',
  income: textOf(record.value),
});
