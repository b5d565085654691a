import { base64Decode } from '../../core/util/base64';
import { webAddress } from '../../core/util/web-address';

/** From where a game's package comes, and where it goes below the folder of packages. */
export interface PackageAddress {
  uri: string;
  path: string;
}

/** Only a name: nothing in it leads to another folder. */
function plainName(part: string): string {
  let name = part;
  try {
    name = decodeURIComponent(part);
  } catch {
    // a stray "%" is part of the name
  }
  return encodeURIComponent(name.replace(/[\\/:]/g, '_').replace(/^\.+$/, '_') || '_');
}

/** The address of the download page is followed by "#" and the package's own in Base64; not every game has one. */
export function packageAddress(downLoadUrl: string): PackageAddress | undefined {
  try {
    const uri = webAddress(base64Decode(downLoadUrl.split('#')[1] ?? ''));
    if (!uri?.includes('.apk')) return undefined;
    const [folder, file] = new URL(uri).pathname.split('/').slice(-2).map(plainName);
    return { uri, path: `game/${folder}/${file}` };
  } catch (error) {
    console.warn('no package in', downLoadUrl, error);
    return undefined;
  }
}
