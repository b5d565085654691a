import { toPromise } from '../util/promises';
import { isAndroid, isIOS, warnMissing } from './platform';
import { InstalledApp, LaunchTarget, plugin } from './plugins';
import { getSdkFor3rdPlugins } from './qxora-sdk';

/** Android's installed apps; fails where they can't be asked. */
export function getAllAppInDevice(): Promise<InstalledApp[]> {
  const apps = plugin('installedApps');
  if (!apps) return Promise.reject(new Error('the installed apps plugin is missing'));
  return new Promise((resolve, reject) => apps.list(resolve, reject));
}

/** The launcher plugin's answer as a yes or no. */
async function ask(action: 'canLaunch' | 'launch', target: LaunchTarget): Promise<boolean> {
  const launcher = plugin('launcher');
  if (!launcher) return false;
  try {
    await new Promise((resolve, reject) => launcher[action](target, resolve, reject));
    return true;
  } catch (reason) {
    console.log("can't launch:", reason);
    return false;
  }
}

export interface LaunchAnswer {
  canLaunch: boolean;
  packageName?: string;
  schemeUrl?: string;
}
/** The first package name that can be launched, else the first address. */
export async function canLaunchApp(packageNames: string[], schemeUrls: string[]): Promise<LaunchAnswer> {
  if (!plugin('launcher')) {
    warnMissing('launcher');
    return { canLaunch: false };
  }
  const choices = [
    ...packageNames.map(packageName => ({ target: { packageName }, found: { packageName } })),
    ...schemeUrls.map(schemeUrl => ({ target: { uri: schemeUrl }, found: { schemeUrl } })),
  ];
  const answers = await Promise.all(choices.map(({ target }) => ask('canLaunch', target)));
  const first = choices[answers.indexOf(true)];
  return first ? { canLaunch: true, ...first.found } : { canLaunch: false };
}

/** Opens another app; false where that is not possible, an error when it isn't said which. */
export async function launchApp({ packageName, schemeUrl }: { packageName?: string; schemeUrl?: string }) {
  if (isAndroid()) {
    if (!plugin('launcher')) {
      warnMissing('launcher');
      return false;
    }
    if (packageName) return ask('launch', { packageName });
    if (schemeUrl) return ask('launch', { uri: schemeUrl });
    throw new Error('参数错误,没有传入schemeUrl,也没有传入packageName');
  }
  if (isIOS()) {
    const sdk = getSdkFor3rdPlugins();
    if (!sdk) return false;
    const url = schemeUrl?.trim();
    if (!url) throw new Error('参数错误,没有传入schemeUrl');
    if (/^https?:/i.test(url)) {
      setTimeout(() => location.assign(url), 1000);
      return true;
    }
    const answer = await toPromise(callback => sdk.launchAppForIOS(url, callback));
    console.log('launch:', answer);
    return !!answer;
  }
  return false;
}
export const launchAppByBrowser = (url: string) => launchApp({ schemeUrl: url });
