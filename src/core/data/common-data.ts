import { api } from '../api';
import type { CommonConfig } from '../api/system-x';
import { AuthTypeCode } from '../enums/app';
import type { LoginRequestBy3rd, PayRequestBy3rd } from '../partner/partner-bridge';
import { Failure } from '../rpc/failure';
import { appConfig } from '../settings/app-config';
import { fetch } from '../util/http';
import { scriptCall } from '../util/script-call';
import { DataItemBase } from './data-item';

export class CommonConfigItem extends DataItemBase<CommonConfig> {
  protected async loadData() {
    const { error, result } = await api.systemX.getCommonConfig({});
    if (error) throw Failure.of(error, 'CommonConfigData err: ', error.message);
    return result;
  }
}

/** Which app logs the server wants. */
export class AppLogConfigItem extends DataItemBase<object> {
  override cacheTimeMS = 60_000;
  protected async loadData() {
    try {
      return scriptCall(await fetch(appConfig.sendAppLogUrl, { callback: 'sendAppLog' }), 'sendAppLog');
    } catch (error) {
      console.warn('no log settings:', error);
      return undefined;
    }
  }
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
  readonly sendAppLogConfig = new AppLogConfigItem();
  /** Count and random tag of the log lines of this run. */
  sendLogIndex = 0;
  sendLogSign: string | null = null;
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
