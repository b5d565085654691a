import { api } from '../api';
import type { UserInfoRecord } from '../api/user';
import { UpdatePlayInfoReturnCode } from '../enums/user';
import type { RpcResult } from '../rpc/call';

/**
 * Changes what the server has about the player himself. It also refuses in an answer without an error: here that is one,
 * with the answer's number as its code.
 */
export async function changeOwnRecord(changes: Partial<UserInfoRecord>): Promise<RpcResult> {
  const { error, result } = await api.user.setUserInfo(changes);
  if (error || result?.result === UpdatePlayInfoReturnCode.UPDATE_SUCCESS) return { error };
  return { error: { code: result?.result ?? UpdatePlayInfoReturnCode.UPDATE_FILE, message: '请重试' } };
}
