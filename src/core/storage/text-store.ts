/** Texts in one of the browser's stores. A store that refuses costs the copy, never the action that wanted to keep it. */
export class TextStore {
  /** What a full or locked store refused; kept for this run. */
  readonly refused = new Map<string, string>();

  /** A browser that blocks the store throws already when it is mentioned. */
  constructor(private readonly storage: () => Storage) {}

  get(key: string): string | null {
    try {
      return this.refused.get(key) ?? this.storage().getItem(key);
    } catch {
      return null;
    }
  }
  set(key: string, text: string) {
    try {
      this.storage().setItem(key, text);
      this.refused.delete(key);
    } catch (error) {
      this.refused.set(key, text);
      console.warn(`${key} is kept for this run only:`, error);
    }
  }
}
