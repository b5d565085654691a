import { storage } from '../storage/storage';
import { StorageKeys } from '../storage/storage-keys';
import { ChcpConfig, chcpHelp } from './chcp-help';

/** The release that came since this was last asked, if the user is to read about it. Each release is given once. */
export async function installedUpdate(): Promise<ChcpConfig | undefined> {
  const { hotVersion } = chcpHelp;
  if (!hotVersion) return undefined;
  const previous = await storage.get<string>(StorageKeys.lastHotVersion);
  await storage.set(StorageKeys.lastHotVersion, hotVersion);
  if (!previous || previous === hotVersion) return undefined;
  const config = await chcpHelp.chcpConfigFromCDN();
  if (config?.release !== hotVersion) return undefined;
  const silent = config.updateType === 'silence' && Number(previous) >= Number(config.lowestHotVersion ?? 0);
  return silent ? undefined : config;
}
