/*
 * Holds the table of VIP levels from which prices, privileges and the app's configuration are
 * derived. The level is the index into names, prices and each privilege's `values`, so these lists
 * must keep the same length and order. A paid level returns 12,000 / 10,000 of its price over 30
 * days, while level 0 returns nothing.
 */
import type { VipConfigRecord, VipPermissions } from '../../../src/core/api/vip-system';
import { TokenType, VIPPermissionTypeCode as Permission } from '../../../src/core/enums';
import { privilegePicture } from '../pictures/picture-names';

/**
 * Index 0 gives '普通会员' and index 8 '王者会员'.
 */
export const levelNames = ['普通', '白银', '黄金', '铂金', '钻石', '大师', '宗师', '荣耀', '王者'].map(
  name => `${name}会员`,
);
/**
 * Full prices in yuan, not steps from the level below. `levels` turns them into QXS at 100 each,
 * so 98 becomes 9,800.
 */
const prices = [0, 98, 298, 698, 1298, 2998, 5998, 12_998, 29_998];

/** What a level grants: name, picture, description, and the value at each level from 0. */
const privileges = [
  {
    type: Permission.MINING_ENERGY,
    bz: '活力值加成',
    iconImg: privilegePicture('speed'),
    des: '游戏和收藏产出的活力值按比例增加',
    values: [0, 5, 10, 15, 20, 30, 40, 50, 60],
  },
  {
    type: Permission.ENERGY_PRODUCT,
    bz: '活力值存储上限',
    iconImg: privilegePicture('storage'),
    des: '每个游戏可以存储更多活力值',
    values: [0, 10, 20, 30, 40, 60, 80, 100, 150],
  },
  {
    type: Permission.INVITE_PLAYER,
    bz: '邀请好友数量',
    iconImg: privilegePicture('invite'),
    des: '可以邀请更多好友并获得奖励',
    values: [10, 20, 40, 80, 150, 300, 600, 1200, 3000],
  },
  {
    type: Permission.GUILD_JOIN_VIP,
    bz: '可拥有公会数量',
    iconImg: privilegePicture('guild'),
    des: '可以同时加入更多公会',
    values: [3, 4, 4, 5, 5, 6, 7, 8, 10],
  },
  {
    type: Permission.QXS_ALLOT,
    bz: '持币福利',
    iconImg: privilegePicture('welfare'),
    des: '持有QXT每天获得QXS',
    values: [0, 0, 1, 2, 3, 4, 5, 6, 8],
  },
];

/** Their two lowest can also be reached by inviting friends. */
export const levels = prices.map((originCNY, level): VipConfigRecord => ({
  level,
  value: originCNY * 100,
  type: TokenType.QXS,
  originCNY,
  inviteNum: [0, 3, 10][level] ?? 10 * 2 ** (level - 2),
  rebateRatio: level && 12_000,
  rebateDays: level && 30,
  vipPermission: privileges
    .filter(({ values }) => values[level])
    .map(({ type, bz, iconImg }) => ({ type, bz, iconImg })),
}));
/**
 * Lists every privilege, also those worth 0, whereas `levels` leaves these out. For level 2,
 * `INVITE_PLAYER` gives 40; a level outside the table gives 0 throughout.
 */
export const permissionsOf = (level: number): VipPermissions =>
  Object.fromEntries(privileges.map(({ type, values }) => [type, { value: values[level] ?? 0 }]));

/** The VIP part of the common configuration. */
export const vipConfig = {
  vip: Object.fromEntries(
    ['ordinary', 'silver', 'gold', 'platinum', 'diamonds', 'master', 'master2', 'glory', 'king'].map((name, i) => [
      name,
      i,
    ]),
  ),
  vipPermiss: Object.fromEntries(privileges.map(({ type, des }) => [type, { des }])),
  vipUpgrade: levels.map(({ level, value }) => ({ vipLevel: level, minTotalRechargeValue: value })),
};
