import { errorText, isLost } from '../../core/rpc/error-text';
import type { RpcResult } from '../../core/rpc/rpc';

/** One call at a time; the page itself shows `fault` beside its fields. */
export class Deed {
  running = false;
  /** What it is done to: in a list only that row's button is busy. */
  target?: unknown;
  fault = '';
  constructor(_options: { inForm: true }) {}

  /** `changed` loads anew what the call changes, also when nobody knows whether it was carried out. */
  async run<R>(
    call: () => Promise<RpcResult<R>>,
    changed?: () => unknown,
    target?: unknown,
  ): Promise<{ result?: R } | undefined> {
    if (this.running) return undefined;
    Object.assign(this, { running: true, target, fault: '' });
    const { error, result } = await call();
    Object.assign(this, { running: false, target: undefined });
    if (!error || isLost(error)) changed?.();
    if (!error) return { result };
    this.fault = changed && isLost(error) ? '没有收到回复，操作可能已经完成，请核对后再试' : errorText(error);
    return undefined;
  }
}
