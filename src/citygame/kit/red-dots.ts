import { api } from '../../core/api';
import type { RoviVora } from '../data';

/** Whether a player or a company has events that its owner hasn't read; what was known when the server can't say. */
export async function hasNews(objectId: number, objectType: RoviVora.StoreHouseType, known: boolean): Promise<boolean> {
  const { result } = await api.cityGameCompany.getPlayerIsUnreadEvent({ objectId, objectType });
  return result?.isUnreadEvent ?? known;
}
