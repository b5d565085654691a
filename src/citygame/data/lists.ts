/**
 * What the first list has and the second lacks, each once. With keys, items are the same when these fields are; a
 * number and its text are the same.
 */
export function compareArrayMissing<T>(list: T[], others: unknown[], keys?: string[]): T[] {
  const identity = (item: unknown) =>
    keys ? JSON.stringify(keys.map(key => String((item as Record<string, unknown>)[key]))) : String(item);
  const known = new Set(others.map(identity));
  return list.filter(item => {
    const id = identity(item);
    return !known.has(id) && known.add(id);
  });
}
