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
  let said = ''; // only refusals of this number are worded for players
  const send = async () => {
    const reply = await api.energy.setOneEnergy({ gId: item.gameId });
    if (reply.error?.code === -2) said = reply.error.message;
    return reply;
  };
  if (await collecting.run(send, changed)) return true;
  if (collecting.fault) pageHelp.toast(collecting.unsure ? collecting.fault : said || '网络错误，请重试', 1500);
  return false;
}
