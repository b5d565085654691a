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
