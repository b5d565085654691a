import { api } from '../api';
import type { UserInfoRecord } from '../api/user';
import { UpdatePlayInfoReturnCode } from '../enums/user';
import type { RpcResult } from '../rpc/call';

const { UPDATE_FILE, UPDATE_NO, UPDATE_SUCCESS } = UpdatePlayInfoReturnCode;

/**
 * Changes what the server has about the player himself. It also refuses in an answer without an error: here that is one.
 * `notAllowed` says what it means that the server doesn't allow the change. With `needsWord` an answer that names no
 * fault is not enough: it has to say that the change was made.
 */
export async function changeOwnRecord(
  changes: Partial<UserInfoRecord>,
  { notAllowed = '请重试', needsWord = false } = {},
): Promise<RpcResult> {
  const { error, result } = await api.user.setUserInfo(changes);
  const code = result?.result ?? (needsWord ? UPDATE_FILE : UPDATE_SUCCESS);
  if (error || code === UPDATE_SUCCESS) return { error };
  return { error: { code, message: code === UPDATE_NO ? notAllowed : '请重试' } };
}
