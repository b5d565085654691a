import { type LocalFile, type LocalFolder, plugin } from './plugins';

/** Where the app keeps what other apps may open, as the system's installer does; nothing in a browser and on iOS. */
export const sharedFolder = (): string | undefined => plugin('folders')?.externalDataDirectory;

function find<T extends LocalFile | LocalFolder = LocalFile>(address: string): Promise<T> {
  const findFile = plugin('findFile');
  if (!findFile) return Promise.reject(new Error('the file plugin is missing'));
  return new Promise((resolve, reject) => findFile(address, found => resolve(found as T), reject));
}
export const isThere = (address: string): Promise<boolean> =>
  find(address).then(
    () => true,
    () => false,
  );
export async function removeFile(address: string): Promise<void> {
  const file = await find(address);
  await new Promise((resolve, reject) => file.remove(resolve, reject));
}
/** Makes the folders below the shared one that a file is to lie in: since its version 2, the file transfer plugin doesn't. */
export async function makeFolders(address: string): Promise<void> {
  const root = sharedFolder() ?? '';
  let folder = await find<LocalFolder>(root);
  for (const name of address.slice(root.length).split('/').filter(Boolean).slice(0, -1)) {
    const parent = folder;
    folder = await new Promise((resolve, reject) =>
      parent.getDirectory(decodeURIComponent(name), { create: true }, resolve, reject),
    );
  }
}

/** Hands an app's package to the system, which asks the user whether to install it. */
export function openPackage(address: string): Promise<unknown> {
  const opener = plugin('fileOpener');
  if (!opener) return Promise.reject(new Error('the file opener plugin is missing'));
  return new Promise((success, error) =>
    opener.open(address, 'application/vnd.android.package-archive', { success, error }),
  );
}
