/*
 * Loads and caches what VIP levels cost and grant, and holds the fixed names, colours and badges
 * of the levels. Permissions come through loadPermissions, whether one item asks for its own level
 * or the collection asks for several at once. VIPData.inst is the shared entry; its permission
 * getters turn a level into an item and the item's record into plain numbers.
 */
import { api } from '../api';
import type { VipConfigRecord, VipPermissions } from '../api/vip-system';
import type { VIPPermissionTypeCode } from '../enums/vip';
import { Failure } from '../rpc/failure';
import { answerOf } from '../rpc/answer-of';
import { DataItemBase, DataItemsBase, DeepReadonly } from './data-item';
import { player } from './player';

export class VipConfigListItem extends DataItemBase<VipConfigRecord[]> {
  protected async loadData() {
    return (await answerOf(api.vipSystem.getVipConfigListInfo({}), 'getVipConfigListInfo err: ')).vipConfigList ?? null;
  }
}

/**
 * The answer is read by position, one entry for each level asked, null where there is none. An
 * error is thrown; an answer without a list counts as empty.
 */
async function loadPermissions(vipLevels: number[]): Promise<(VipPermissions | null)[]> {
  const { error, result } = await api.vipSystem.getVipPermissonsByVipLevels({ vipLevels });
  if (error) throw Failure.of(error, 'vip权限加载失败,err:', JSON.stringify(error));
  return result?.permissionsOfVipLevels ?? [];
}

/** What one VIP level grants. */
export class VipPermissionItem extends DataItemBase<VipPermissions> {
  constructor(readonly vipId: number) {
    super();
  }
  protected async loadData() {
    // A list of one level goes out, so the first entry is this level's; an empty answer becomes
    // null.
    return (await loadPermissions([this.vipId]))[0] ?? null;
  }
  /** One number per type; 0 for what the level doesn't grant. */
  async getPermissionValues(types: VIPPermissionTypeCode[]): Promise<number[]> {
    const permissions = await this.getData();
    return types.map(type => permissions?.[type]?.value ?? 0);
  }
}

/** Name, badge picture and colour of each level, from 0; styles have the colours by `data-level` (platform/levels.css). */
const levels = [
  ['普通会员', 'ordinary', '#bc8a61'],
  ['白银会员', 'silver', '#d9f1f4'],
  ['黄金会员', 'gold', '#ffe300'],
  ['铂金会员', 'platinum', '#0dccc1'],
  ['钻石会员', 'diamonds', '#7f87e0'],
  ['大师会员', 'master', '#39a104'],
  ['宗师会员', 'master2', '#ff7204'],
  ['荣耀会员', 'glory', '#4b0daa'],
  ['王者会员', 'king', '#ae0613'],
];

/** VIP levels: their prices, names, badges and permissions. */
export class VIPData {
  static readonly inst = new VIPData();

  readonly VIPInfo = new VipConfigListItem();
  /** By level. */
  readonly vipPermissionItems = new DataItemsBase<VipPermissions, VipPermissionItem>({
    // The collection's keys are strings, while the server wants numbers; hence String(level) when
    // asking and Number here.
    createDataItem: key => new VipPermissionItem(Number(key)),
    getDatasByKeys: keys => loadPermissions(keys.map(Number)),
  });

  async getVipPermissionValues(level: number, types: VIPPermissionTypeCode[]): Promise<number[]> {
    const [item] = await this.vipPermissionItems.getItemsByKeys([String(level)]);
    return item.getPermissionValues(types);
  }
  /** The same for the signed-in player's level. */
  async getCurVipPermissionValues(types: VIPPermissionTypeCode[]): Promise<number[]> {
    // A player without data or level counts as level 0, whose permissions are then looked up like
    // those of other levels.
    return this.getVipPermissionValues((await player.userInfo.getData())?.vipLevel ?? 0, types);
  }
  getVIPList(): Promise<DeepReadonly<VipConfigRecord[]> | null> {
    return this.VIPInfo.getData();
  }
  /** Levels outside 0 to 8 have neither name nor colour nor badge. */
  nameForLevel(level: number): string | undefined {
    return levels[level]?.[0];
  }
  colorForLevel(level: number): string | undefined {
    return levels[level]?.[2];
  }
  badgeUrlForLevel(level: number): string | undefined {
    // Level 2 gives assets/imgs/VIP/gold.png. The check comes first because reading the picture of
    // an unknown level would throw.
    return levels[level] && `assets/imgs/VIP/${levels[level][1]}.png`;
  }
}
