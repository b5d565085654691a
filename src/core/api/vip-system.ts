import { method, namespace } from './method';

/** One VIP level. */
export interface VipConfigRecord {
  /** 0 to 8. */
  level: number;
  /** Price in the token `type`, and in CNY. */
  value: number;
  type: number;
  originCNY: number;
  /** Invitations that also lead to the level. */
  inviteNum: number;
  /** Payback in 1/10000 of the price, and for how many days. */
  rebateRatio: number;
  rebateDays: number;
  /** `type` is a VIPPermissionTypeCode, `bz` its name, `iconImg` a picture name. */
  vipPermission: { type: number; bz: string; iconImg: string }[];
}
/** What a level grants, by VIPPermissionTypeCode; a missing type counts as 0. */
export type VipPermissions = Record<number, { value: number }>;

export const vipSystem = namespace('vipSystem', {
  buyVip: method(),
  getVipConfigListInfo: method<{} | undefined, { vipConfigList: VipConfigRecord[] }>(),
  /** One record per level, in the order asked. */
  getVipPermissonsByVipLevels: method<{ vipLevels: number[] }, { permissionsOfVipLevels: VipPermissions[] }>(),
  getVIPPaymentRebate: method(),
});
