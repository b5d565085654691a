import { get, set } from 'idb-keyval';

/** What a full or locked store refused; kept for this run. */
const refused = new Map<string, unknown>();

/**
 * The asynchronous key-value store of small facts about this player and device: any JSON value, by `StorageKeys`.
 * A missing key reads as null. Never fails.
 */
export const storage = {
  async get<T>(key: string): Promise<T | null> {
    if (refused.has(key)) return refused.get(key) as T | null;
    try {
      return (await get<T>(key)) ?? null;
    } catch (error) {
      console.warn(`${key} can't be read:`, error);
      return null;
    }
  },
  async set(key: string, value: unknown): Promise<void> {
    try {
      await set(key, value);
      refused.delete(key);
    } catch (error) {
      refused.set(key, value);
      console.warn(`${key} is kept for this run only:`, error);
    }
  },
};
