import type { UserInfoRecord } from '../../src/core/api/user';
import type { Player } from '../accounts/players';
import type { World } from '../world';

/** What players may know of themselves. */
export const profileOf = (player: Player, world: World): UserInfoRecord => ({
  id: player.id,
  phone: player.phone,
  nickName: player.nickName,
  headImg: player.headImg,
  sex: player.sex ?? 0,
  birthday: '',
  address: '',
  inviteCode: `XH${player.id}`,
  maxInviteNum: 20,
  totalInviteNum: 3,
  inviteNumOf1888: 1,
  vipLevel: 1,
  enshrineGameGrade: 3,
  myGameNum: world.collections.stored(player.id).length,
});
