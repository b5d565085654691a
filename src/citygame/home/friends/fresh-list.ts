import { errorText } from '../../../core/rpc/error-text';
import type { RpcResult } from '../../../core/rpc/call';

/** A list that is asked for again and again. Answers to an earlier question than the last one are dropped. */
export class FreshList<Row> {
  rows: Row[] = [];
  /** It has arrived at least once. */
  known = false;
  /** Why it didn't arrive the last time. */
  fault = '';
  loading = false;
  private run = 0;

  /** Tells whether there are new rows. */
  async load<R>(call: Promise<RpcResult<R>>, rowsOf: (result: R) => Row[] | undefined): Promise<boolean> {
    const run = ++this.run;
    this.loading = true;
    const { error, result } = await call;
    if (run !== this.run) return false;
    this.loading = false;
    this.fault = error ? errorText(error) : '';
    if (error) return false;
    this.known = true;
    this.rows = (result && rowsOf(result)) ?? [];
    return true;
  }
  /** It is gone on the server, too; the next answer may take a while. */
  remove(row: Row) {
    this.rows = this.rows.filter(other => other !== row);
  }
  /** What to say in place of rows. */
  note(whenEmpty: string): string {
    return this.known ? whenEmpty : this.fault || (this.loading ? '加载中…' : '');
  }
  clear(): void {
    this.run++;
    this.loading = false;
    this.rows = [];
    this.known = false;
    this.fault = '';
  }
}
