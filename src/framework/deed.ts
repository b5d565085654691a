import { errorText, isLost } from '../core/rpc/error-text';
import type { RpcResult } from '../core/rpc/rpc';

/** A call that moves money or goods: one at a time, and a lost answer is no refusal. */
export class Deed {
  running = false;

  /** `changed` marks what the call changes, also when nobody knows whether it was carried out. Nothing while one runs. */
  async run<R>(
    call: () => Promise<RpcResult<R>>,
    changed: () => void,
  ): Promise<{ result?: R; fault?: string } | undefined> {
    if (this.running) return undefined;
    this.running = true;
    const { error, result } = await call();
    this.running = false;
    if (!error || isLost(error)) changed();
    if (!error) return { result };
    return { fault: isLost(error) ? '没有收到回复，操作可能已经完成，请核对后再试' : errorText(error) };
  }
}
