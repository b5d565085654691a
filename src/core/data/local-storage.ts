/** Stores a text for later runs. A full or locked store costs the copy, never the action that wanted to keep it. */
export function keepLocal(key: string, text: string) {
  try {
    localStorage.setItem(key, text);
  } catch (error) {
    console.warn(`${key} is kept for this run only:`, error);
  }
}

type RedDots = Record<string, string | undefined>;
const redDots = () => JSON.parse(localStorage.getItem('redotOnce') ?? '{}') as RedDots;

/** Facts kept in local storage that have a form of their own. */
export const localStorageDefine = {
  /** Red dots that are shown until the player has once been there. */
  setRedDotOnce(name: string, value: string) {
    keepLocal('redotOnce', JSON.stringify({ ...redDots(), [name]: value }));
  },
  getRedDotOnce: (name: string) => redDots()[name],
};
