import { api } from '../../core/api';
import type { TransferLogQuery, TransferLogRecord } from '../../core/api/wallet';
import { UserData } from '../../core/data/user-data';
import { Failure } from '../../core/rpc/failure';
import { answerOf } from '../../core/rpc/answer-of';
import { PagedList, pageOf } from '../../framework/paged-list';

/** A ledger of the signed-in player, page by page. `query` is read anew for every page. */
export const ledgerList = <Row extends object>(
  pageSize: number,
  query: () => Omit<TransferLogQuery, 'pageNo' | 'pageSize'>,
  toRow: (record: TransferLogRecord, userId: number) => Row,
) =>
  new PagedList<Row>(pageSize, async ({ pageNum: pageNo }) => {
    const wanted = query();
    const user = await UserData.inst.userInfo.getData();
    if (!user) throw Failure.forPlayers('请先登录');
    const { logs = [] } = await answerOf(api.wallet.getUserTransferLogs({ ...wanted, pageNo, pageSize }));
    // entries have no number of their own: this tells them apart where two pages overlap
    return pageOf(logs, record => ({ id: JSON.stringify(record), ...toRow(record, user.id) }));
  });
