import { errorText } from '../../../core/rpc/error-text';
import type { RpcResult } from '../../../core/rpc/rpc';

/** A list that is asked for again and again. Answers to an earlier question than the last one are dropped. */
export class FreshList<Row> {
  rows: Row[] = [];
  /** It has arrived at least once. */
  known = false;
  /** Why it didn't arrive the last time. */
  fault = '';
  private run = 0;

  async load<R>(call: Promise<RpcResult<R>>, rowsOf: (result: R) => Row[] | undefined): Promise<void> {
    const run = ++this.run;
    const { error, result } = await call;
    if (run !== this.run) return;
    this.fault = error ? errorText(error) : '';
    if (!result) return;
    this.known = true;
    this.rows = rowsOf(result) ?? [];
  }
  clear(): void {
    this.run++;
    this.rows = [];
    this.known = false;
    this.fault = '';
  }
}
