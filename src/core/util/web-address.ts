/**
 * For every address that a server or a player names: only web addresses are opened, nothing that runs a script or starts
 * another app. Without a `base` only whole addresses count.
 */
export function webAddress(text: string | null | undefined, base?: string): string | undefined {
  try {
    const { protocol, href } = new URL(text?.trim() ?? '', base);
    return protocol === 'http:' || protocol === 'https:' ? href : undefined;
  } catch {
    return undefined;
  }
}
