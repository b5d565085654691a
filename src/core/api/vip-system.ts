import type { TokenType } from '../enums/token-type';
import type { VIPPermissionTypeCode } from '../enums/vip';
import { method, namespace } from './method';
import type { PersonName } from './people';

/** One VIP level. */
export interface VipConfigRecord {
  /** 0 to 8. */
  level: number;
  /** Price in the token `type`, and in CNY. */
  value: number;
  type: TokenType;
  originCNY: number;
  /** Invitations that also lead to the level. */
  inviteNum: number;
  /** Payback in 1/10000 of the price, and for how many days. */
  rebateRatio: number;
  rebateDays: number;
  /** `bz` is the permission's name, `iconImg` a picture name; missing where a level grants nothing. */
  vipPermission?: { type: VIPPermissionTypeCode; bz: string; iconImg: string }[];
}
/** What a level grants, by VIPPermissionTypeCode; a missing type counts as 0. */
export type VipPermissions = Record<number, { value: number }>;
/** What comes back of the price of one bought level. */
export interface VipRebateLogRecord {
  vipLevel: number;
  userInfo: PersonName;
  /** Days of payback, and those still to come. */
  maxRebateDays: number;
  remainDays: number;
  rebatePerDay: number;
  rebateType: TokenType;
}

export const vipSystem = namespace('vipSystem', {
  buyVip: method<{ level: number }>(),
  getVipConfigListInfo: method<{} | undefined, { vipConfigList: VipConfigRecord[] }>(),
  /** One record per level, in the order asked. */
  getVipPermissonsByVipLevels: method<{ vipLevels: number[] }, { permissionsOfVipLevels: (VipPermissions | null)[] }>({
    inOrder: true,
  }),
  /** `offset` is a page number, from 1. */
  getVIPPaymentRebate: method<{ offset: number; pagSize: number }, { logs?: VipRebateLogRecord[] }>(),
});
