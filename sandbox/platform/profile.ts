/*
 * Builds the record that a player sees of himself, taking plain fields from the player and the
 * rest from the world's `family`, `vip` and `collections`. Optional fields that are unset become 0
 * or an empty string, while the keys about the inviter are simply absent when there is none.
 */
import type { UserInfoRecord } from '../../src/core/api/user';
import { VIPPermissionTypeCode } from '../../src/core/enums';
import { hidePhone } from '../../src/core/util/texts';
import type { Player } from '../accounts/players';
import type { World } from '../world';

function invitation(playerId: number, { accounts, family }: World) {
  // Finds nobody when `inviterOf` gives no id of a known account; then just the player's own code
  // is returned.
  const inviter = accounts.all.find(({ id }) => id === family.inviterOf(playerId));
  const inviteCode = family.codeOf(playerId);
  if (!inviter) return { inviteCode };
  const { id, nickName, phone } = inviter;
  // The inviter's phone passes through `hidePhone`, unlike the player's own in `profileOf`.
  return { inviteCode, boundInviteCode: family.codeOf(id), inviter: { nickName, phone: hidePhone(phone) } };
}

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
  ...invitation(player.id, world),
  maxInviteNum: world.vip.grant(player.id, VIPPermissionTypeCode.INVITE_PLAYER),
  totalInviteNum: world.family.friendsOf(player.id).length,
  inviteNumOf1888: world.family.playingFriendsOf(player.id),
  vipLevel: world.vip.levelOf(player.id),
  enshrineGameGrade: world.collections.slotsOf(player.id),
  myGameNum: world.collections.stored(player.id).length,
});
