import { Failure, failureText } from './failure';
import type { RpcResult } from './call';

/** The answer of a call for code that would rather fail: with a `Failure`, whose message for the console begins with the label. */
export async function answerOf<R>(call: Promise<RpcResult<R>>, label = ''): Promise<Partial<R>> {
  const { error, result } = await call;
  if (error) throw Failure.of(error, label);
  return result ?? {};
}

/** What a Deed asks before it sends anything: without that answer nothing has been done, and nobody has to be unsure. */
export const askedFirst = <T>(answer: Promise<T>): Promise<T> =>
  answer.catch(error => {
    throw new Failure(failureText(error));
  });
