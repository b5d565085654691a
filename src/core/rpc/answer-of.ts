import { Failure } from './failure';
import type { RpcResult } from './call';

/** The answer of a call for code that would rather fail: with a `Failure`, whose message for the console begins with the label. */
export async function answerOf<R>(call: Promise<RpcResult<R>>, label = ''): Promise<Partial<R>> {
  const { error, result } = await call;
  if (error) throw Failure.of(error, label);
  return result ?? {};
}
