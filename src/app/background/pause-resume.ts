import type { Platform } from '@ionic/angular';
import { TDEventId, tdApi } from '../../core/analytics/td-api';
import { CommonData } from '../../core/data/common-data';
import { DeviceData } from '../../core/data/device-data';
import { AuthTypeCode } from '../../core/enums/app';
import { chcpHelp } from '../../core/hotupdate/chcp-help';
import { isSessionOnlyHere } from '../../core/rpc/cookies';
import { appConfig } from '../../core/settings/app-config';
import { outsideZone } from '../../core/util/outside-zone';
import { windowReload } from '../../core/util/page-address';
import { hasUnsentText, watchTexts } from '../../framework/unsent-texts';
import { checkIs3rdPage, serve3rdRequest } from './partner-requests';

const installAfterMS = 600_000;
const watchMS = 60_000;

/** What happens to the app while the user is elsewhere: it notes when they left, and renews itself after a long time. */
export function watchBackground(platform: Platform) {
  const left = () => (DeviceData.inst.lastPauseAppTimeMS = Date.now());
  watchForeground();
  watchTexts();
  platform.pause.subscribe(left);
  document.addEventListener('freeze', left); // a browser's word for it; its resume has the same name
  platform.resume.subscribe(() => void resumed(Date.now() - DeviceData.inst.lastPauseAppTimeMS));
}

async function resumed(awayMS: number) {
  const { deviceAllAppInfos } = DeviceData.inst;
  if (deviceAllAppInfos.data) deviceAllAppInfos.setModified(); // games were installed or removed meanwhile
  if (mayRenew(awayMS) && (await updateIsReady())) void chcpHelp.installUpdate();
  if (reloadAfter(awayMS)) return;
  CommonData.inst.isAuthTypeBy3rd = AuthTypeCode.None;
  if (!(await serve3rdRequest())) checkIs3rdPage();
}

/**
 * Neither takes away what the player is writing, nor signs out one whose session can't be stored, nor leaves him with a
 * browser's error page in the app's place.
 */
const mayStartAnew = () => navigator.onLine && !hasUnsentText() && !isSessionOnlyHere();
/** An update starts the app anew, too. */
const mayRenew = (awayMS: number) => awayMS > installAfterMS && mayStartAnew();

/** Without a network there is none, and the rest of the return goes on. */
async function updateIsReady() {
  try {
    return await chcpHelp.isUpdateAvailableForInstallation();
  } catch (error) {
    console.warn('update check:', error);
    return false;
  }
}

/** Starts the web app anew when the user was away for long. */
function reloadAfter(awayMS: number): boolean {
  if (awayMS <= appConfig.reloadWebAppTimeS * 1000 || !mayStartAnew()) return false;
  console.log('已切出较长时间 刷新页面');
  const runningS = Math.round(DeviceData.inst.getWebAppRunningTimeMS() / 1000);
  tdApi.onEventWithLabel(TDEventId.ReloadWebAppWithTimeout, String(runningS));
  windowReload.reLoad();
  return true;
}

/**
 * Most browsers and some phones don't tell when the user leaves, nor when he is back. But the app is out of sight
 * meanwhile, or they hold its timers up: then it hasn't been seen for long.
 */
function watchForeground() {
  let seenMS = Date.now();
  const look = () => {
    if (document.hidden) return;
    const isTold = DeviceData.inst.lastPauseAppTimeMS > seenMS;
    const awayMS = Date.now() - seenMS;
    seenMS = Date.now();
    if (isTold) return;
    if (mayRenew(awayMS)) void chcpHelp.installUpdate();
    reloadAfter(awayMS);
  };
  outsideZone(() => {
    setInterval(look, watchMS);
    document.addEventListener('visibilitychange', look); // a tick may come only when he has begun something
  });
}
