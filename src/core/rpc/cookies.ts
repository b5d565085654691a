const storageKey = 'rpcCookie';
type Entries = Record<string, { value?: string }>;

let entries: Entries | undefined;

/** The session cookies as the server sent them; they identify the signed-in user and survive restarts. */
function load(): Entries {
  if (entries) return entries;
  try {
    entries = JSON.parse(localStorage.getItem(storageKey) ?? '{}') as Entries;
  } catch {
    localStorage.removeItem(storageKey);
  }
  return (entries ??= {});
}

/** Cookie name → value, as every call sends them. */
export const cookieValues = () => Object.fromEntries(Object.entries(load()).map(([name, { value }]) => [name, value]));

export function keepCookies(fresh: Entries) {
  entries = { ...load(), ...fresh };
  try {
    localStorage.setItem(storageKey, JSON.stringify(entries));
  } catch (error) {
    console.warn('cookies are kept for this run only:', error);
  }
}
