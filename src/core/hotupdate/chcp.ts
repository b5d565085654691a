import { warnMissing } from '../device/platform';
import { ChcpVersionInfo, plugin } from '../device/plugins';
import { log } from '../util/log';
import { toPromise } from '../util/promises';

/** The plugin that downloads and installs releases of the web content; nothing in a browser. */
export function getChcp(warn = true) {
  const chcp = plugin('chcp');
  if (!chcp && warn) warnMissing('hot code push');
  return chcp;
}

/** What the plugin knows of the releases; nothing without it or when it fails. */
export async function versionInfoFromChcp(warn = true): Promise<ChcpVersionInfo | undefined> {
  const chcp = getChcp(warn);
  if (!chcp) return undefined;
  try {
    return await toPromise<ChcpVersionInfo>(callback => chcp.getVersionInfo(callback));
  } catch (error) {
    log('hot code push version info:', error);
    return undefined;
  }
}

let running: string | undefined;
/** The release of the web content that runs: the plugin's word, or the folder it is served from. */
export async function getCurHotVersion(warn = true): Promise<string> {
  running ??=
    (await versionInfoFromChcp(warn))?.currentWebVersion || /appcode\/([^/?#]+)/.exec(location.href)?.[1] || undefined;
  return running ?? 'unknow';
}

/** The release that is downloaded and waits to be installed. */
export async function canHotUpdateAndReadied(): Promise<string | null> {
  const info = await versionInfoFromChcp();
  const ready = info?.readyToInstallWebVersion;
  return ready && ready !== info.currentWebVersion ? ready : null;
}

/** The plugin reports errors as records with a description. */
const chcpErrorText = (error: unknown): string =>
  (error as { description?: string } | undefined)?.description ?? String(error);

/** Ends with null, or with what went wrong. */
export async function installHotUpdate(): Promise<string | null> {
  const chcp = getChcp();
  if (!chcp) return '热更新插件获取失败';
  try {
    await toPromise(callback => chcp.installUpdate(callback));
    return null;
  } catch (error) {
    console.error('热更新安装失败! err:', error);
    return chcpErrorText(error);
  }
}
