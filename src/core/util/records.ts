/** Copies all members of source onto target. */
export function objExtend<T, S>(target: T, source: S): T & S {
  return (target == null ? target : Object.assign(target, source)) as T & S;
}
/** The values under a key of all records in a list. */
export const subArrByKey = <T, K extends keyof T>(list: (T | null | undefined)[], key: K): T[K][] =>
  list.filter(item => item != null).map(item => item[key]);
