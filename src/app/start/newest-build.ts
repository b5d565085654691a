import { api } from '../../core/api';
import { getChcp, getCurHotVersion } from '../../core/hotupdate/chcp';
import type { ChcpConfig } from '../../core/hotupdate/chcp-help';
import { get } from '../../core/rpc/http';
import { netConfig } from '../../core/settings/net-config';

/** A browser has nothing that updates the web content: it goes to the newest build's address instead. */
export async function checkJumpNewVersionOnBrowser(): Promise<void> {
  if (location.href.includes('nojump') || getChcp(false)) return;
  const hotVersion = await getCurHotVersion(false);
  if (hotVersion === 'unknow') return; // not served from a release's folder: a developer's or a test's build
  const { error, result } = await api.systemX.getHotInfo({ hotVersion });
  if (error || !result) return;
  const query = {
    appVersion: result.appVersion.replace('*', '0'),
    productid: result.productid,
  };
  try {
    const { release, content_url } = (await get(netConfig.chcpUrl, query)) as ChcpConfig;
    if (release && content_url && release !== hotVersion) location.assign(content_url + location.search);
  } catch (failure) {
    console.warn('newest build:', failure);
  }
}
