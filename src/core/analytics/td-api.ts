import { Analytics, plugin } from '../device/plugins';
import { systemConfig } from '../settings/system-config';
import { toPromise } from '../util/promises';

/** Kinds of accounts in sign-in and registration reports; this app's are all TYPE1. */
export enum TDAccountType {
  ANONYMOUS = 0,
  REGISTERED = 1,
  SINA_WEIBO = 2,
  QQ = 3,
  QQ_WEIBO = 4,
  ND91 = 5,
  WEIXIN = 6,
  TYPE1 = 11,
  TYPE2,
  TYPE3,
  TYPE4,
  TYPE5,
  TYPE6,
  TYPE7,
  TYPE8,
  TYPE9,
  TYPE10,
}
export enum TDEventId {
  Logout = 100,
  EnshrineGame = 200,
  ReloadWebAppWithTimeout = 300,
}

let started = false;

/** Starts the analytics SDK once; false while it is missing. */
export function startAnalytics(): boolean {
  const sdk = plugin('analytics');
  if (started || !sdk) return started;
  started = true;
  console.log('analytics: starting');
  sdk.init(systemConfig.analytics.appId, systemConfig.analytics.channelId);
  sdk.setExceptionReportEnabled(true);
  console.log('analytics: started');
  return started;
}

/** The analytics SDK, started; nothing where it is missing. */
export function getTDObject(): Analytics | undefined {
  return startAnalytics() ? plugin('analytics') : undefined;
}

let deviceId: string | undefined;
/**
 * The analytics SDK's id of this device, at once where it is known or there is no SDK. Rejects without a reason after 5
 * seconds.
 */
export function getDeviceId(): Promise<string> | string | undefined {
  const analytics = getTDObject();
  if (deviceId || !analytics) return deviceId;
  const asked = toPromise<string>(callback => analytics.getDeviceId(id => callback(null, id)), { timeoutMS: 5000 });
  return asked.then(id => (deviceId = id));
}

type Report = Exclude<keyof Analytics, 'init' | 'setExceptionReportEnabled'>;
const report =
  <N extends Report>(name: N) =>
  (...args: Parameters<Analytics[N]>): void => {
    const sdk = getTDObject();
    (sdk?.[name] as ((...args: unknown[]) => void) | undefined)?.apply(sdk, args);
  };

/** Reports to the analytics service; without its SDK they do nothing. */
export const tdApi = {
  onRegister: report('onRegister'),
  onLogin: report('onLogin'),
  onEvent: report('onEvent'),
  onEventWithLabel: report('onEventWithLabel'),
  onEventWithParameters: report('onEventWithParameters'),
  onPlaceOrder: report('onPlaceOrder'),
  onOrderPaySucc: report('onOrderPaySucc'),
  onViewItem: report('onViewItem'),
  onAddItemToShoppingCart: report('onAddItemToShoppingCart'),
  onViewShoppingCart: report('onViewShoppingCart'),
  onPage: report('onPage'),
  onPageBegin: report('onPageBegin'),
  onPageEnd: report('onPageEnd'),
  setLocation: report('setLocation'),
  getDeviceId: report('getDeviceId'),
};
