import { warnMissing } from './platform';
import { plugin } from './plugins';

/** The device plugin's record; its model goes with every server call. */
export const getDeviceInfo = (): { available?: boolean; model?: string } => plugin('device') ?? { available: false };

function appVersion(warn: boolean) {
  const found = plugin('appVersion');
  if (!found && warn) warnMissing('app version');
  return found;
}
/** The native app's version, e.g. "1.5.4"; nothing in a browser. */
export const getAppVersion = (warn = true): string | undefined => appVersion(warn)?.version;
export const getAppVersionBuild = (warn = true): string | number | undefined => appVersion(warn)?.build;

/** -1 when a is older than b, 1 when newer. A part that one of them lacks decides nothing. */
export function cmpAppVersion(a: string, b: string): -1 | 0 | 1 {
  const [left, right] = [a, b].map(version =>
    String(version)
      .split('.')
      .map(part => parseInt(part, 10)),
  );
  for (let i = 0; i < 3; i++) {
    if (left[i] < right[i]) return -1;
    if (left[i] > right[i]) return 1;
  }
  return 0;
}
