import type { UserInfoRecord } from '../../src/core/api/user';
import { VIPPermissionTypeCode } from '../../src/core/enums';
import type { Player } from '../accounts/players';
import type { World } from '../world';

/** What players may know of themselves. */
export const profileOf = (player: Player, world: World): UserInfoRecord => ({
  id: player.id,
  phone: player.phone,
  nickName: player.nickName,
  headImg: player.headImg,
  sex: player.sex ?? 0,
  birthday: player.birthday ?? '',
  address: player.address ?? '',
  mainGuildId: player.mainGuildId,
  inviteCode: `XH${player.id}`,
  maxInviteNum: world.vip.grant(player.id, VIPPermissionTypeCode.INVITE_PLAYER),
  totalInviteNum: world.vip.friendsOf(player.id),
  inviteNumOf1888: world.vip.friendsOf(player.id),
  vipLevel: world.vip.levelOf(player.id),
  enshrineGameGrade: world.collections.slotsOf(player.id),
  myGameNum: world.collections.stored(player.id).length,
});
