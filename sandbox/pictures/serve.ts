import { readFile } from 'node:fs/promises';
import { join, normalize } from 'node:path';

const folder = 'sandbox/pictures/imgs';

/**
 * A picture of the static content by its address ("/imgs/…"), whatever ending the records give it: all are kept in the
 * one format that is smallest. Nothing for a name that nobody has drawn.
 */
export async function picture(pathname: string): Promise<Buffer | undefined> {
  const path = normalize(decodeURIComponent(pathname)).replace(/^\/imgs\/|\.\w+$/g, '');
  if (path.includes('..')) return undefined;
  return readFile(join(folder, `${path}.webp`)).catch(() => undefined);
}
