import type { RpcResult } from '../rpc/call';
import { RpcOptions, rpc } from '../rpc/rpc';
import { noteSignIn } from '../storage/local-copy';

/** What one call says of itself, beside what its method always says. */
type CallOptions = Pick<RpcOptions, 'hint' | 'byItself'>;
/** One server method: what it takes and what it answers. Results are never trusted to be complete. */
export type Method<P, R> = undefined extends P
  ? (params?: P, options?: CallOptions) => Promise<RpcResult<R>>
  : (params: P, options?: CallOptions) => Promise<RpcResult<R>>;
export type ParamsOf<M> = M extends Method<infer P, unknown> ? P : never;
export type ResultOf<M> = M extends (...args: never[]) => Promise<RpcResult<infer R>> ? R : never;

type Call = (params?: unknown, options?: CallOptions) => Promise<RpcResult<unknown>>;
const pending = new WeakMap<Call, RpcOptions>();

/** Declares a method; its name on the wire is the name it is declared under. */
export function method<P = Record<string, unknown> | undefined, R = unknown>(options: RpcOptions = {}): Method<P, R> {
  const declared: Call = () => Promise.reject(new Error('declared outside a namespace'));
  pending.set(declared, options);
  return declared as Method<P, R>;
}

export function namespace<T extends object>(prefix: string, methods: T): T {
  const calls: Record<string, Call> = {};
  for (const [name, declared] of Object.entries(methods)) {
    const options = pending.get(declared as Call);
    calls[name] = (params, more) => {
      const answer = rpc(`${prefix}.${name}`, params, { ...options, ...more });
      if (options?.signsIn) noteSignIn(answer);
      return answer;
    };
  }
  return calls as T;
}
