/**
 * What a file holds that is made to be run as a script, as one call with the data (`rule({…})`). It is read, never run:
 * whoever can change the file can't change the app. Files that hold the bare data are fine, too.
 */
export function scriptCall<T extends object>(reply: unknown, name: string): T | undefined {
  if (typeof reply === 'object') return (reply as T | null) ?? undefined;
  const [, called, data] = /^[\s\ufeff]*(?:\/\*.*?\*\/)?\s*([\w$.]+)\s*\((.*)\)[\s;]*$/s.exec(String(reply)) ?? [];
  if (called !== name) return undefined;
  try {
    return (JSON.parse(data) as T | null) ?? undefined;
  } catch {
    return undefined;
  }
}
