import { api } from '../../core/api';
import { getChcp, getCurHotVersion } from '../../core/hotupdate/chcp';
import type { ChcpConfig } from '../../core/hotupdate/chcp-help';
import { deployment } from '../../core/settings/deployment';
import { netConfig } from '../../core/settings/net-config';
import { get } from '../../core/util/http';
import { webAddress } from '../../core/util/web-address';

/** A browser has nothing that updates the web content: it goes to the newest build's address instead. */
export async function checkJumpNewVersionOnBrowser(): Promise<void> {
  if (location.href.includes('nojump') || getChcp(false)) return;
  const folder = await getCurHotVersion(false);
  const isOutsideReleases = folder === 'unknow'; // as share links enter; there the build knows itself what it is
  if (isOutsideReleases && isLocal(location.hostname)) return; // a developer's or a test's build
  const hotVersion = isOutsideReleases ? deployment.release : folder;
  const { error, result } = await api.systemX.getHotInfo({ hotVersion });
  if (error || !result) return;
  const query = {
    appVersion: result.appVersion.replace('*', '0'),
    productid: result.productid,
  };
  try {
    const newest = newerBuild(location.href, hotVersion, (await get(netConfig.chcpUrl, query)) as ChcpConfig);
    if (newest && !(await isMissing(newest))) location.assign(newest);
  } catch (failure) {
    console.warn('newest build:', failure);
  }
}

const isLocal = (hostname: string) => /^(localhost|127\..*|\[::1\])$/.test(hostname);

/** The server may name a build before its files are there. Another origin that can't be asked counts as having it. */
const isMissing = (address: string) =>
  fetch(address, { method: 'HEAD', cache: 'no-store' }).then(
    ({ ok }) => !ok,
    () => false,
  );

/** Where the browser finds the newest build, with the query it came with; nothing when that is what runs here. */
export function newerBuild(here: string, hotVersion: string, { release, content_url }: ChcpConfig): string | undefined {
  const { search, href } = new URL(here);
  const folder = webAddress(content_url, here);
  // whoever is there already would be sent there again and again
  if (!release || release === hotVersion || !folder || href.startsWith(folder)) return undefined;
  return folder + search;
}
