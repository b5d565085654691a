import type { Slice } from '../core/api/list-query';
import { type Failure, failureOf } from '../core/rpc/failure';
import { sentIn } from '../core/rpc/gaps';
import { inOrder, rowsOf } from '../core/util/records';

/** Which page a list asks for; the first is 1. */
export interface PageQuery {
  pageNum: number;
  pageSize: number;
}
/** The same page for a server method that counts records. */
export const sliceOf = ({ pageNum, pageSize }: PageQuery): Slice => ({
  offset: (pageNum - 1) * pageSize,
  limit: pageSize,
});
/** A page whose rows aren't all that the server sent, as a record of an unknown kind makes none. */
export interface Page<Row> {
  rows: Row[];
  /** How many records the server sent; as many as there are rows, unless told. */
  came?: number;
  /** The server said whether this was the last page. */
  last?: boolean;
  /** How many records there are in all, where the server tells. */
  total?: number;
}

/** A row for each record that makes one, and how many records there were. */
export const pageOf = <R, Row>(
  records: readonly R[] | null | undefined,
  toRow: (record: R, index: number) => Row,
): Required<Pick<Page<Row>, 'rows' | 'came'>> => ({ rows: rowsOf(records, toRow), came: sentIn(records) });

/**
 * The records behind a page of ids, in their order. One that was deleted meanwhile is missing, and is no sign that the
 * list ends.
 */
export async function pageOfIds<Row extends { id: number }>(
  { ids = [], total }: { ids?: number[]; total?: number },
  ask: (ids: number[]) => Promise<Row[] | undefined>,
): Promise<Page<Row>> {
  return { rows: inOrder(ids.length ? await ask(ids) : [], ids), came: ids.length, total };
}

/**
 * A list that the server hands out page by page, from page 1 on. New records push the others down, so that one may
 * come again with the next page: of rows with the same `id` the first is kept.
 */
export class PagedList<Row> {
  rows: Row[] = [];
  /** The last page has come. */
  noMore = false;
  /** Of all pages; unknown until the first answer, and where the server doesn't tell. */
  total?: number;
  /** Why the last page didn't come; asking again asks for the same page. */
  failure: Failure | '' = '';
  /** When the first of the rows were asked for; nothing before they came. */
  askedMS?: number;
  /** Places in the server's list that the pages so far took up; the next page begins behind them. */
  private seen = 0;
  /** The rows are of an earlier choice, until the first page comes. */
  private isOld = true;
  private running?: Promise<void>;
  private selection = 0;
  private renewals = 0;

  /** `ask` gives a page or fails; one with fewer records than `pageSize` is the last, unless it says so itself. */
  constructor(
    private readonly pageSize: number,
    private readonly ask: (page: PageQuery) => Promise<Row[] | Page<Row>>,
    private readonly maxPages = Infinity,
  ) {}

  get loading() {
    return !!this.running;
  }
  /** The rows wait for others to take their place. */
  get renewing() {
    return this.loading && this.isOld && this.rows.length > 0;
  }
  /** Loads the next page. `scroll` is what a scrolling box asks with; it hears whether the page came. */
  async more(scroll?: { complete(): void; fail(): void }): Promise<void> {
    if (!this.noMore) {
      const run = (this.running ??= this.load());
      await run;
      if (run === this.running) this.running = undefined;
    }
    if (this.failure) scroll?.fail();
    else scroll?.complete();
  }
  /** Goes on loading until what is looked for is there, or the list has ended, failed or begun anew. */
  async seek(found: () => boolean): Promise<void> {
    const { selection } = this;
    while (selection === this.selection && !found() && !this.noMore) {
      await this.more();
      if (this.failure) return;
    }
  }
  private async load(): Promise<void> {
    const { selection, seen, pageSize } = this;
    const pageNum = Math.floor(seen / pageSize) + 1;
    const askedMS = Date.now();
    this.failure = '';
    try {
      const answer = await this.ask({ pageNum, pageSize });
      if (selection !== this.selection) return; // for what was chosen before
      const {
        rows,
        came = sentIn(rows),
        last = came < pageSize,
        total,
      }: Page<Row> = Array.isArray(answer) ? { rows: answer } : answer;
      this.rows = withNew(this.isOld ? [] : this.rows, rows);
      if (this.isOld) this.askedMS = askedMS;
      this.isOld = false;
      this.total = total;
      this.seen += pageNum * pageSize - seen;
      this.noMore = last || pageNum >= this.maxPages;
    } catch (error) {
      if (selection !== this.selection) return;
      console.error(error);
      this.failure = failureOf(error);
      if (this.isOld) this.rows = []; // those of an earlier choice would pass for the answer
    }
  }
  /** So many records that came have left the server's list since: those behind them have moved up. */
  movedUp(count = 1) {
    this.seen = Math.max(0, this.seen - count);
  }
  /** Takes out a row whose record has left the server's list. */
  remove(row: Row) {
    this.rows = this.rows.filter(other => other !== row);
    this.movedUp();
  }
  /** Begins anew with page 1, after another choice; the old rows stay until the new ones are there. */
  restart(): Promise<void> {
    this.selection++;
    this.seen = 0;
    this.isOld = true;
    this.noMore = false;
    this.running = undefined;
    return this.more();
  }
  /** After an action on a row: what was asked for before may not know of it, and would undo what the row shows. */
  changed(): Promise<void> {
    return this.loading && this.isOld ? this.restart() : this.renew();
  }
  /**
   * Reads anew what has changed meanwhile. As many rows as there are take the old ones' place at once: nobody loses his,
   * and a failure changes nothing. Of two calls the later one counts.
   */
  async renew(): Promise<void> {
    const renewal = ++this.renewals;
    if (this.loading) return;
    if (this.failure && !this.rows.length) return this.more();
    const old = this.rows;
    const fresh = new PagedList<Row>(this.pageSize, this.ask, this.maxPages);
    await fresh.seek(() => !fresh.isOld && fresh.rows.length >= old.length);
    if (fresh.failure || renewal !== this.renewals || old !== this.rows || this.loading) return;
    const { rows, noMore, total, seen, isOld, askedMS } = fresh;
    Object.assign(this, { rows, noMore, total, seen, isOld, askedMS, failure: '' });
  }
}

const idOf = (row: unknown) => (row as { id?: unknown } | null)?.id;
function withNew<Row>(rows: Row[], more: Row[]): Row[] {
  const known = new Set(rows.map(idOf));
  return [...rows, ...more.filter(row => idOf(row) == null || !known.has(idOf(row)))];
}
