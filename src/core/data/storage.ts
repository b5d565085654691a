import { get, set } from 'idb-keyval';

/** The asynchronous key-value store of small facts about this player and device; any JSON value. A missing key reads as null. */
export const storage = {
  get: async <T>(key: string): Promise<T | null> => (await get<T>(key)) ?? null,
  set: (key: string, value: unknown): Promise<void> => set(key, value),
};
