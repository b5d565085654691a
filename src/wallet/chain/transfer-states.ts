import { BlockChainWithdrawTransferState as State } from '../../core/enums/wallet';

/** For every state of a withdrawal or deposit; `detailed` also names the steps that the chain takes. */
export function chainStateText(state: State, detailed = false): string {
  const text: Partial<Record<State, string>> = {
    [State.WaitingVerify]: '待审核',
    [State.Verified]: '请求已审核',
    [State.Successed]: '交易成功',
    [State.Exception]: '交易异常',
    [State.Cancelled]: '已撤销',
    ...(detailed && {
      [State.WaitingStartBlockChainWithdraw]: '等待区块链开始提现',
      [State.WaitingCreateBlockChainTransfer]: '等待创建区块链交易',
    }),
  };
  return text[state] ?? '区块链提现中';
}
/** The class that colours it. */
export const chainStateClass = (state: State): string =>
  state === State.Successed ? 'in' : state === State.Exception ? 'bad' : '';
