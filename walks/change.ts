import { onTestFinished } from 'vitest';

/** The server takes another price from now on. */
export function change<T extends object>(record: T, news: Partial<T>) {
  const before = { ...record };
  Object.assign(record, news);
  onTestFinished(() => void Object.assign(record, before));
}
