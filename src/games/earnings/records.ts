import { api } from '../../core/api';
import { TokenType } from '../../core/enums/token-type';
import { failureText } from '../../core/rpc/failure';
import { answerOf } from '../../core/rpc/answer-of';

/** The latest entries of a record, newest first, for a chart. */
export interface Points {
  times: number[];
  values: number[];
  /** Why there are none, once that is known. */
  none?: string;
}
const latest = { pageNo: 1, pageSize: 10 };

async function points<R>(ask: Promise<R[]>, time: (row: R) => number, value: (row: R) => number): Promise<Points> {
  try {
    const rows = await ask;
    return { times: rows.map(time), values: rows.map(value), none: '暂无记录' };
  } catch (error) {
    console.error(error);
    return { times: [], values: [], none: failureText(error) };
  }
}

/** What the player collected in a game. */
export const getEnergyLogs = (gId: number) =>
  points(
    answerOf(api.energy.getGameEnergyLog({ ...latest, gId }), '获取活力值记录失败 ').then(it => it.energyLog ?? []),
    log => log.collectTimeMS,
    log => log.energy,
  );

/** What the game paid out to him. */
export const getQXTLogs = (gId: number) =>
  points(
    answerOf(
      api.wallet.getUserTransferLogs({
        ...latest,
        tokenType: TokenType.QXT,
        transferType: 1,
        payloads: [String(gId)],
      }),
      '获取qxt记录失败 ',
    ).then(it => it.logs ?? []),
    log => log.createTimeMS,
    log => log.value,
  );
