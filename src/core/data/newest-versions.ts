import { api } from '../api';
import type { AppVersionInfo, HotVersionInfo } from '../api/system-x';
import { cmpAppVersion, getAppVersion } from '../device/app-info';
import { getDevicePlatform } from '../device/platform';
import { getCurHotVersion } from '../hotupdate/chcp';
import { timeUnix } from '../util/time';

export interface NewestAppVersion {
  canUpdate: boolean;
  forceUpdate: boolean;
  appInfo: AppVersionInfo | null;
}
/** The newest native app that the server knows, and whether this one may or must be updated. */
export async function getNewestAppVersionInfo(): Promise<NewestAppVersion> {
  const none = { canUpdate: false, forceUpdate: false, appInfo: null };
  const curVersion = getAppVersion();
  if (!curVersion) return none;
  const { error, result } = await api.systemX.getAppInfo({ platform: getDevicePlatform(), curVersion });
  if (error || !result) {
    console.error('获取版本信息失败, code:', error?.code, ' msg:', error?.message);
    return none;
  }
  console.log('最新版本信息:', JSON.stringify(result));
  const isOlderThan = (version?: string) => !!version && cmpAppVersion(curVersion, version) < 0;
  return { canUpdate: isOlderThan(result.version), forceUpdate: isOlderThan(result.lowestVersion), appInfo: result };
}

/** The server's record of a release of the web content, and whether the running one is too old to go on with. */
export async function getHotUpdateInfo(hotVersion: string): Promise<{ info: HotVersionInfo; forceUpdate: boolean }> {
  const { error, result } = await api.systemX.getHotInfo({ hotVersion });
  if (!error && result)
    return { info: result, forceUpdate: Number(await getCurHotVersion()) < Number(result.lowestHotVersion) };
  const info: HotVersionInfo = {
    id: 0,
    hotVersion,
    lowestAppVersion: '',
    lowestHotVersion: hotVersion,
    releaseTimeS: timeUnix(),
    updateInfo: '暂无更新说明',
    productid: 'default',
    appVersion: '',
    updateType: 'silence',
  };
  return { info, forceUpdate: error?.code !== 1005 };
}
