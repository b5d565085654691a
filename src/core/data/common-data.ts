import { api } from '../api';
import type { CommonConfig } from '../api/system-x';
import { AuthTypeCode } from '../enums/app';
import { DataItemBase } from './data-item';

export class CommonConfigItem extends DataItemBase<CommonConfig> {
  protected async loadData() {
    const { error, result } = await api.systemX.getCommonConfig({});
    if (error) throw new Error(`CommonConfigData err: ${error.message}`);
    this.setData(result);
  }
}

/** What a partner game asks; the rest of the request goes to the server unchanged. */
export interface LoginRequestBy3rd {
  appId: number | string;
  [field: string]: unknown;
}
export interface PayRequestBy3rd extends LoginRequestBy3rd {
  /** The game's own order number. */
  cpOrderId: string;
  /** Amount in QXT; without it `payType` (a ticker) and `payValue` give the amount. */
  qxt?: number;
  payType?: string;
  payValue?: number;
}

/** State that screens pass to each other, and the server's common configuration. */
export class CommonData {
  static readonly inst = new CommonData();

  /** The partner game's request that is being served, and its data. */
  isAuthTypeBy3rd = AuthTypeCode.None;
  rpcLoginBy3rd?: LoginRequestBy3rd;
  rpcPayBy3rd?: PayRequestBy3rd;
  /** Entries of the partner sign-in screen. */
  intoAuthBy3rd = 0;
  intoAuthPageBy3rd: 'none' | 'authCore' = 'none';
  readonly commonConfig = new CommonConfigItem();
  /** The activity last opened from the mining tab. */
  curActivityId = 0;
  /** The app was entered through a share link that opens a page: going back leads to the tabs. */
  isShareInto = false;
  /** By item id of a small-change auction the moment (device clock) from which the player may raise again. */
  coolingTime: Record<string, number> = {};
  /** Whether the mining rule is shown before a game's mining starts. */
  showMiningRule: 'showRule' | 'noShowRule' = 'showRule';
  /** Whether launching an uncollected game first says that collecting speeds up mining. */
  remindPlayerUnStore: 'remind' | 'noRemind' = 'remind';

  /** The link that invite posters and share boxes show; fails when nobody is signed in. */
  static async getInviteUrl(record?: { type?: string; typeId?: string }): Promise<string> {
    return (await import('./invite-url')).getInviteUrl(record);
  }
}
