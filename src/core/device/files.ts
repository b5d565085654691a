import { type LocalFile, plugin } from './plugins';

/** Where the app keeps what other apps may open, as the system's installer does; nothing in a browser and on iOS. */
export const sharedFolder = (): string | undefined => plugin('folders')?.externalDataDirectory;

function find(address: string): Promise<LocalFile> {
  const findFile = plugin('findFile');
  if (!findFile) return Promise.reject(new Error('the file plugin is missing'));
  return new Promise((resolve, reject) => findFile(address, resolve, reject));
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

/** Hands an app's package to the system, which asks the user whether to install it. */
export function openPackage(address: string): Promise<unknown> {
  const opener = plugin('fileOpener');
  if (!opener) return Promise.reject(new Error('the file opener plugin is missing'));
  return new Promise((success, error) =>
    opener.open(address, 'application/vnd.android.package-archive', { success, error }),
  );
}
