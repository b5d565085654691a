import { DeviceData } from '../core/data/device-data';
import { storage } from '../core/data/storage';
import { StorageKeys } from '../core/data/storage-keys';
import { cmpAppVersion } from '../core/device/app-info';
import { getNewestAppVersionInfo } from '../core/hotupdate/newest-versions';
import { appConfig } from '../core/settings/app-config';
import { webAddress } from '../core/util/web-address';
import { CommonAlert } from '../framework/common-alert';
import { pageHelp } from '../framework/page-help';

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
  if (forceUpdate) showAlert(true, updateInfo, download);
  else if (canUpdate) {
    const offered = await storage.get<string>(StorageKeys.lastAlertUpdateVersion);
    if (!offered || cmpAppVersion(offered, version) !== 0) {
      showAlert(false, updateInfo, download);
      await storage.set(StorageKeys.lastAlertUpdateVersion, version);
    }
  }
  DeviceData.inst.lastCheckUpdateTimeMS = Date.now();
}

function showAlert(force: boolean, message: string, address: string) {
  const update = () => {
    const url = webAddress(address);
    if (url) location.href = url;
    else pageHelp.toast('下载地址有误，请稍后再试');
    return !force;
  };
  CommonAlert.inst.createAlert({
    message,
    enableBackdropDismiss: false,
    button1: { text: '立即更新', cssClass: 'confirm', handler: update },
    button2: force ? undefined : { text: '取消', cssClass: 'close' },
  });
}
