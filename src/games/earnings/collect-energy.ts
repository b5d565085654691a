import { api } from '../../core/api';
import type { MyGameDetailItem } from '../../core/data/my-games';
import { UserData } from '../../core/data/user-data';
import type { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';

/** Collects the energy that waits in a game, and says so when that doesn't work. */
export async function collectEnergy(collecting: Deed, item: MyGameDetailItem): Promise<boolean> {
  const changed = () => {
    UserData.inst.energyByPlayGameTimeMS.setModified();
    item.setModified();
  };
  if (await collecting.run(() => api.energy.setOneEnergy({ gId: item.gameId }), changed)) return true;
  if (collecting.fault) {
    const said = collecting.unsure || collecting.code === -2;
    pageHelp.toast(said ? collecting.fault : '网络错误，请重试', 1500);
  }
  return false;
}
