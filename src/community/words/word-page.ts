import type { Slice } from '../../core/api/list-query';
import { inOrder } from '../../core/util/records';
import type { Page, PageQuery } from '../../framework/paged-list';

export const sliceOf = ({ pageNum, pageSize }: PageQuery): Slice => ({
  offset: (pageNum - 1) * pageSize,
  limit: pageSize,
});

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
