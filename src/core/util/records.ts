type Plain = Record<string, unknown>;

export const isArray = Array.isArray;
export const isString = (value: unknown): value is string => typeof value === 'string';
export const isNumber = (value: unknown): value is number => typeof value === 'number';
export const isBoolean = (value: unknown): value is boolean => typeof value === 'boolean';
export const isFunction = (value: unknown): value is (...args: never[]) => unknown => typeof value === 'function';
export const isObjOrArray = (value: unknown): value is object => typeof value === 'object' && value !== null;
/** A record, not a list. */
export const isObj = (value: unknown): value is Plain => isObjOrArray(value) && !isArray(value);
export const isClass = (value: unknown, className: string): boolean =>
  isObjOrArray(value) && value.constructor?.name === className;

/** Copies all members of source onto target. */
export function objExtend<T, S>(target: T, source: S): T & S {
  return (target == null ? target : Object.assign(target, source)) as T & S;
}
/** A copy that shares no record or list with the original. */
export function objClone<T>(value: T): T {
  if (isArray(value)) return value.map(objClone) as T;
  if (!isObj(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, objClone(member)])) as T;
}
export function objCount(value: unknown): number {
  if (isObj(value)) return Object.keys(value).length;
  console.error('objCount: no record', value);
  return 0;
}
export const objValues = <T>(record: Record<string, T>): T[] => Object.values(record);
/** A copy with its members in the order of their keys. */
export const objSort = <T>(record: Record<string, T>, compare?: (a: string, b: string) => number): Record<string, T> =>
  Object.fromEntries(
    Object.keys(record)
      .sort(compare)
      .map(key => [key, record[key]]),
  );

/**
 * What each record is made into. A server that is older or newer than the app leaves fields out: a record that lacks what
 * its row needs is left out, too, and the others are shown.
 */
export function rowsOf<R, Row>(
  records: readonly R[] | null | undefined,
  toRow: (record: R, index: number) => Row,
): Row[] {
  return (records ?? []).flatMap((record, index) => {
    try {
      return [toRow(record, index)];
    } catch (error) {
      console.warn('no row for', record, error);
      return [];
    }
  });
}
/**
 * The records behind a list of ids: the ids have the order, the records needn't, and one may be gone. Ids that people put
 * together, as those of a block on the home tab, may be texts.
 */
export function inOrder<R extends { id: number }>(
  records: readonly (R | null)[] | undefined,
  ids: readonly number[],
): R[] {
  const known = new Map((records ?? []).map(record => [String(record?.id), record]));
  return ids.flatMap(id => known.get(String(id)) ?? []);
}
/** The values under a key of all records in a list. */
export const subArrByKey = <T, K extends keyof T>(list: (T | null | undefined)[], key: K): T[K][] =>
  list.filter(item => item != null).map(item => item[key]);
/** Writes ranks into a sorted list; equal values share one: 1, 2, 2, 4. */
export function addRankingForList(list: Plain[], valueKey = 'value', rankKey = 'ranking'): void {
  list.forEach((item, i) => {
    const before = list[i - 1];
    item[rankKey] = before && before[valueKey] === item[valueKey] ? before[rankKey] : i + 1;
  });
}
