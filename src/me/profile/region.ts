import { areaData } from '../../core/data/area-data';
import type { LinkedColumn } from '../../core/data/map-files';
import { fetch, getJSON } from '../../core/rpc/http';
import { baiduConfig } from '../../core/settings/baidu-config';
import { deployment } from '../../core/settings/deployment';

/** The codes of the province, the city and the district that an area code names, as deep as it goes. */
export function regionParts(code: string): string[] {
  if (!/^\d{6}$/.test(code)) return [];
  const parts = [`${code.slice(0, 2)}0000`, `${code.slice(0, 4)}00`, code];
  return parts.filter((part, i) => part !== parts[i - 1]);
}
/** As the list of regions names them; an area that it lacks by the name of its city. */
export function regionName(code: string, columns: LinkedColumn[] = []): string {
  const names = regionParts(code).map((part, i) => columns[i]?.options.find(({ value }) => value === part)?.text);
  const known = names.filter((name, i) => name && name !== names[i - 1]);
  return known.join(' ') || areaData.nameForCode(areaData.cityOf(code));
}

interface Located {
  content?: { address_detail?: { city?: string } };
}
const codeOf = (city = '') => areaData.cities.find(([, name]) => name === city)?.[0] ?? '';

/** Where the player probably lives, by outside services that the deployment names; empty when none can tell. */
export async function guessRegion(phone: string): Promise<string> {
  const { mapServer, phoneServer } = deployment;
  if (mapServer) {
    try {
      const { ak, coor } = baiduConfig;
      const answer = (await fetch(`${mapServer}/location/ip`, { ak, coor, time: Date.now() })) as Located | null;
      return codeOf(answer?.content?.address_detail?.city?.slice(0, -1)); // the table's names lack the "市"
    } catch (error) {
      console.warn('location:', error);
    }
  }
  if (!phoneServer || !phone) return '';
  const { data } = await getJSON<{ city?: string }>(`${phoneServer}/phone?number=${encodeURIComponent(phone)}`);
  return codeOf(data?.city);
}
