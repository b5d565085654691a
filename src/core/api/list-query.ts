/** What the city game's list calls have in common. */
export interface ListQuery<Key extends string = string, OrderKey extends string = Key> {
  /** Only records whose fields equal these values. */
  keys?: { key: Key; value: string | number }[];
  /** Applied in list order. */
  order?: { key: OrderKey; sort: 'ASC' | 'DESC' }[];
  /** From 1. */
  pageNum?: number;
  /** Left out: everything at once. */
  pageSize?: number;
}

/** A page of one of the platform's lists; `pageNo` counts from 1. */
export interface Page {
  pageNo: number;
  pageSize: number;
}

/** A stretch of one of the platform's lists: `limit` records after the first `offset`. */
export interface Slice {
  offset: number;
  limit: number;
}

/** A field and a direction. */
export type OrderBy<Key extends string = string> = [key: Key, direction: 'ASC' | 'DESC'];
