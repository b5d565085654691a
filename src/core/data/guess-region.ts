import { baiduConfig } from '../settings/baidu-config';
import { deployment } from '../settings/deployment';
import { fetchByScript } from '../util/fetch-by-script';
import { getJSON } from '../util/http';
import { areaData } from './area-data';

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
      const query = { ak, coor, time: Date.now() };
      const answer = (await fetchByScript(`${mapServer}/location/ip`, query, 'notice')) as Located;
      return codeOf(answer.content?.address_detail?.city?.slice(0, -1)); // the table's names lack the "市"
    } catch (error) {
      console.warn('location:', error);
    }
  }
  if (!phoneServer || !phone) return '';
  const { data } = await getJSON<{ city?: string }>(`${phoneServer}/phone?number=${encodeURIComponent(phone)}`);
  return codeOf(data?.city);
}
