/*
 * Serves the VIP calls: the level tables come straight from the configuration, while purchases and
 * rebates go through `world.vip` for the session's player.
 */
import { needPayPassword } from '../../accounts/proofs';
import type { Methods } from '../../contract';
import { levels, permissionsOf } from './vip-levels';

export const vipSystem: Methods<'vipSystem'> = {
  getVipConfigListInfo: () => ({ vipConfigList: levels }),
  getVipPermissonsByVipLevels: ({ vipLevels }) => ({ permissionsOfVipLevels: vipLevels.map(permissionsOf) }),
  buyVip({ level }, call) {
    const { world, session } = call;
    const { me } = session;
    // Asked before buying, as `buy` raises the level and `isEarned` would then be false. An earned
    // level costs nothing and needs no password.
    if (!world.vip.isEarned(me.id, level)) needPayPassword(me, call);
    world.vip.buy(me.id, level, { nickName: me.nickName, phone: me.phone });
    return {};
  },
  // `offset` is a page number from 1: page 2 of size 10 takes entries 10 to 19.
  getVIPPaymentRebate: ({ offset, pagSize }, { world, session }) => ({
    logs: world.vip
      .rebatesOf(session.me.id)
      .slice((offset - 1) * pagSize, offset * pagSize)
      .map(({ vipLevel, userInfo, perDay, type, days, remainDays }) => ({
        vipLevel,
        userInfo,
        maxRebateDays: days,
        remainDays: Math.min(days, remainDays),
        rebatePerDay: perDay,
        rebateType: type,
      })),
  }),
};
