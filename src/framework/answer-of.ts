import { errorText } from '../core/rpc/error-text';
import type { RpcResult } from '../core/rpc/rpc';
import { PlainError } from './plain-error';

/** The answer of a server call for code that would rather fail, in words for the user. */
export async function answerOf<R>(call: Promise<RpcResult<R>>): Promise<Partial<R>> {
  const { error, result } = await call;
  if (error) throw new PlainError(errorText(error));
  return result ?? {};
}
