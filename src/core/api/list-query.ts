/** What the city game's list calls have in common. */
export interface ListQuery<Key extends string = string> {
  /** Only records whose fields equal these values. */
  keys?: { key: Key; value: string | number }[];
  /** Applied in list order. */
  order?: { key: Key; sort: 'ASC' | 'DESC' }[];
  /** From 1. */
  pageNum?: number;
  /** Left out: everything at once. */
  pageSize?: number;
}
