import { DeviceData } from '../core/data/device-data';
import { getNewestAppVersionInfo } from '../core/data/newest-versions';
import { cmpAppVersion } from '../core/device/app-info';
import { appConfig } from '../core/settings/app-config';
import { storage } from '../core/storage/storage';
import { StorageKeys } from '../core/storage/storage-keys';
import { offerAppUpdate } from '../framework/app-update';

/** Looks for a newer native app once a run, and once a week while it runs. */
export async function getVersionCheck() {
  const last = DeviceData.inst.lastCheckUpdateTimeMS;
  if (last && Date.now() - last <= appConfig.minCheckUpdateTimeMS) return;
  try {
    await checkNewVersionUpdate();
  } catch (error) {
    console.error('检测版本更新异常:', error);
  }
}

/** An optional update is offered once for each version, one that has to be taken each time. */
async function checkNewVersionUpdate() {
  const { appInfo, canUpdate, forceUpdate } = await getNewestAppVersionInfo();
  if (!appInfo) return; // no answer: the next entry asks again
  const { version, updateInfo, download } = appInfo;
  if (forceUpdate) offerAppUpdate({ message: updateInfo, download, force: true });
  else if (canUpdate) {
    const offered = await storage.get<string>(StorageKeys.lastAlertUpdateVersion);
    if (!offered || cmpAppVersion(offered, version) !== 0) {
      offerAppUpdate({ message: updateInfo, download });
      await storage.set(StorageKeys.lastAlertUpdateVersion, version);
    }
  }
  DeviceData.inst.lastCheckUpdateTimeMS = Date.now();
}
