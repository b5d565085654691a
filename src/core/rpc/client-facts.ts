import { getDeviceId } from '../analytics/td-api';
import { getAppVersion, getDeviceInfo } from '../device/app-info';
import { phoneReady } from '../device/phone-bridge';
import { getDevicePlatform, isMobile } from '../device/platform';
import { chcpHelp } from '../hotupdate/chcp-help';

/** What every call tells the server about the app and the device it runs on; a promise only while the device is asked. */
export function clientFacts() {
  return phoneReady()?.then(factsNow) ?? factsNow();
}

/** The analytics SDK has let a call wait in vain for the device's id: the next ones go without, until it is there. */
let isSilent = false;

function factsNow() {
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
  if (!(deviceId instanceof Promise)) return complete(deviceId);
  const answered = deviceId.then(complete, () => {
    isSilent = true;
    return complete();
  });
  return isSilent ? complete() : answered;
}
