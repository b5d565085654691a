import { isLost } from '../../core/rpc/error-text';
import type { RpcResult } from '../../core/rpc/call';
import { cityGameMethod } from '../data';

/** A call of `cityGameCompany` whose refusal says which role it asks for. */
export async function worded<R>(method: string, call: Promise<RpcResult<R>>): Promise<RpcResult<R>> {
  const answer = await call;
  const { error } = answer;
  if (!error || isLost(error)) return answer;
  return { error: { ...error, message: cityGameMethod.cityDenied(error, method) ?? '没有权限' } };
}
