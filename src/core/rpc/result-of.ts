import type { RpcResult } from './rpc';

/** The answer of a call for callers that would rather fail: throws the label with the server's code and message. */
export async function resultOf<R>(call: Promise<RpcResult<R>>, label = ''): Promise<Partial<R>> {
  const { error, result } = await call;
  if (error) throw new Error(`${label}${error.code} ${error.message}`);
  return result ?? {};
}
