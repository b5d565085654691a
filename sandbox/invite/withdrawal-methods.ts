/*
 * Lets the signed-in player start a withdrawal and read his own records, which leave without the
 * player's id.
 */
import type { WithdrawLogRecord } from '../../src/core/api/wallet';
import { TokenType } from '../../src/core/enums';
import type { Methods } from '../contract';
import { page } from '../list-query';
import type { Withdrawal } from './withdrawals';

const recordOf = ({ playerId: _, ...record }: Withdrawal): WithdrawLogRecord => record;
export const withdrawMethods: Methods<'wallet'> = {
  withdrawQXS({ value }, { world, session }) {
    world.withdrawals.start(session.me.id, value);
    return {};
  },
  getMyWithdrawLogs({ tokenType, pageNo, pageSize }, { world, session }) {
    // Withdrawals exist in CNY only; for another token the list is empty.
    const logs = tokenType === TokenType.CNY ? world.withdrawals.of(session.me.id) : [];
    return { logs: page(logs, pageNo, pageSize).map(recordOf) };
  },
  // Searches only the player's own records, so ids of others find nothing. The order is newest
  // first, not that of the ids.
  getMyWithdrawLogsByIds: ({ withdrawIds }, { world, session }) => ({
    logs: world.withdrawals
      .of(session.me.id)
      .filter(({ id }) => withdrawIds.includes(id))
      .map(recordOf),
  }),
};
