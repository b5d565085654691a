import { api } from '../../core/api';
import type { WarehouseRecord } from '../../core/api/city-game-resource';
import { CommonData } from '../../core/data/common-data';
import type { DeepReadonly } from '../../core/data/data-item';
import { UserData } from '../../core/data/user-data';
import { faceUrl } from '../../core/media/picture-data';
import { ownPhone } from '../../core/util/texts';
import { CityGameData } from './city-game-data';
import { moneyIn } from './warehouse';

/** The player at a glance. */
export interface BasePlayInfo {
  /** Address of the picture. */
  headImg: string;
  nickname: string;
  influence: number;
  /** 金币 and 钻石. */
  gold?: number;
  diamond?: number;
}

/** What his warehouse holds of both. */
export function purseOf(warehouse: DeepReadonly<WarehouseRecord> | null): Pick<BasePlayInfo, 'gold' | 'diamond'> {
  const { pve, pvp } = moneyIn((warehouse?.resources ?? []).map(({ resId, num }) => ({ resId, remainNum: num })));
  return { gold: pve, diamond: pvp };
}

/** Nothing while nobody is signed in or the player can't be loaded. */
export async function getBasePlayInfo(): Promise<BasePlayInfo | null> {
  const user = await UserData.inst.userInfo.getData();
  if (!user) return null;
  const { PlayerResources } = CityGameData.inst;
  const [{ result }] = await Promise.all([api.cityGamePlayer.getPlayer({}), PlayerResources.getData()]);
  if (!result?.player) return null;
  return {
    headImg: faceUrl(user.headImg),
    nickname: user.nickName || ownPhone(user.phone),
    influence: result.player.influence,
    ...purseOf(PlayerResources.data), // of now: money may have come while the player's record was on its way
  };
}

/** The address that invites into the viewed city, for a `<qr-code>`. Fails when nobody is signed in. */
export function getQRCodeInvitation(): Promise<string> {
  const typeId = String(CityGameData.inst.userCity.getLocalCityId());
  return CommonData.getInviteUrl({ type: 'cg', typeId });
}
