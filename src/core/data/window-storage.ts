/** What a full or locked store refused; kept for this run. */
const refused = new Map<string, string>();

/** Texts that this window alone remembers until it is closed, also when the app starts anew in it. */
export const windowStorage = {
  get(key: string): string | null {
    try {
      return refused.get(key) ?? sessionStorage.getItem(key);
    } catch {
      return null; // a browser that blocks the store throws already when it is mentioned
    }
  },
  set(key: string, text: string) {
    try {
      sessionStorage.setItem(key, text);
      refused.delete(key);
    } catch (error) {
      refused.set(key, text);
      console.warn(`${key} is kept for this run only:`, error);
    }
  },
};
