import { getAppVersion, getDeviceId, getDeviceInfo } from '../device/app-info';
import { getDevicePlatform, isMobile } from '../device/platform';
import { chcpHelp } from '../hotupdate/chcp-help';

/** What every call tells the server about the app and the device it runs on; a promise only while the device is asked. */
export function clientFacts() {
  const known = {
    platform: getDevicePlatform(),
    appVer: isMobile() ? getAppVersion() : 'pc',
    hotVer: chcpHelp.hotVersion || 'pc',
    device: getDeviceInfo().model ?? 'unknow',
  };
  const complete = (deviceId?: string) => ({
    ...known,
    deviceId,
    productId: chcpHelp.productid || (isMobile() ? 'unknow' : 'browser'),
  });
  const deviceId = getDeviceId();
  return deviceId instanceof Promise ? deviceId.then(complete) : complete(deviceId);
}
