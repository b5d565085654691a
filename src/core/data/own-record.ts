import { api } from '../api';
import type { UserInfoRecord } from '../api/user';
import { UpdatePlayInfoReturnCode } from '../enums/user';
import type { RpcResult } from '../rpc/call';

/**
 * Changes what the server has about the player himself. It also refuses in an answer without an error: here that is one.
 * `notAllowed` says what it means that the server doesn't allow the change.
 */
export async function changeOwnRecord(changes: Partial<UserInfoRecord>, notAllowed = '请重试'): Promise<RpcResult> {
  const { error, result } = await api.user.setUserInfo(changes);
  const code = result?.result;
  if (error || !code) return { error };
  return { error: { code, message: code === UpdatePlayInfoReturnCode.UPDATE_NO ? notAllowed : '请重试' } };
}
