import type { ListQuery, Slice } from '../src/core/api/list-query';

/** One page of a list: pages count from 1; without a page size everything comes at once. */
export const page = <T>(list: readonly T[], pageNum = 1, pageSize = list.length) =>
  list.slice((pageNum - 1) * pageSize, pageNum * pageSize);
/** The same for a call that counts records. */
export const slice = <T>(list: readonly T[], { offset, limit }: Slice) => list.slice(offset, offset + limit);

/** Filters, sorts and pages records as a list call asks. Fields that a record lacks count as nothing. */
export function select<T extends object>(records: T[], { keys = [], order = [], pageNum, pageSize }: ListQuery): T[] {
  const field = (record: T, key: string) => (record as Record<string, string | number | undefined>)[key];
  const compare = (a: T, b: T, key: string) => Number(field(a, key) ?? 0) - Number(field(b, key) ?? 0);
  const sorted = records
    .filter(record => keys.every(({ key, value }) => String(field(record, key)) === String(value)))
    .sort((a, b) => {
      const way = order.find(({ key }) => compare(a, b, key));
      return way ? compare(a, b, way.key) * (way.sort === 'ASC' ? 1 : -1) : 0;
    });
  return page(sorted, pageNum, pageSize);
}
