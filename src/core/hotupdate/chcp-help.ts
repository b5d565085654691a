import type { ChcpVersionInfo } from '../device/plugins';
import { qxoraSdk } from '../device/qxora-sdk';
import { UpdateType } from '../enums/app';
import { netConfig } from '../settings/net-config';
import { get } from '../util/http';
import { log } from '../util/log';
import { outsideZone } from '../util/outside-zone';
import { toPromise } from '../util/promises';
import { getChcp, versionInfoFromChcp } from './chcp';

/** What the server says about the current release for this product and app version. */
export interface ChcpConfig {
  /** Another release than the running one means that there is an update. */
  release: string;
  /** "force" must be taken, "option" may wait, "silence" is installed without a word. */
  updateType: `${UpdateType}`;
  description: string;
  /** No notice after a silent update from this release or a later one. */
  lowestHotVersion?: string;
  /** The release's folder on the static content server; a browser goes there. */
  content_url: string;
}

/** Knows the running release of the web content and keeps it up to date. Without the plugin it does nothing. */
export class HotCodePushClient {
  readonly chcpUrl = netConfig.chcpUrl;
  hotVersion?: string = this.versionFromUrl();
  productid?: string;
  versionInfo?: ChcpVersionInfo;
  private timer?: ReturnType<typeof setInterval>;

  constructor() {
    this.initConfig();
    this.initVersionInfo();
  }
  get chcp() {
    return getChcp(false);
  }

  initConfig() {
    poll(
      () => this.productidFromConfig(),
      productid => (this.productid = productid),
    );
  }
  initVersionInfo() {
    poll(
      () => this.versionInfoFromChcp(),
      versionInfo => {
        this.versionInfo = versionInfo;
        this.hotVersion = versionInfo.currentWebVersion;
      },
    );
  }

  /** The web content runs from a folder that is named after its release. */
  versionFromUrl(): string | undefined {
    const version = location.pathname.split('index.html')[0].split('/').filter(Boolean).at(-1);
    log('hotVersion: ', version);
    return version;
  }
  async productidFromConfig(): Promise<string | undefined> {
    try {
      const values = await toPromise<Record<string, string>>(callback =>
        qxoraSdk.configValuesByKeys(['productid'], callback),
      );
      return values?.['productid'];
    } catch {
      return undefined;
    }
  }
  versionInfoFromChcp() {
    return versionInfoFromChcp(false);
  }

  async chcpConfigFromCDN(): Promise<ChcpConfig | undefined> {
    const { productid, versionInfo } = this;
    if (!this.chcp || !productid || !versionInfo) return undefined;
    return (await get(this.chcpUrl, {
      productid,
      appVersion: versionInfo.appVersion,
      hotVersion: versionInfo.currentWebVersion,
      timestamp: Date.now(),
    })) as ChcpConfig;
  }
  /** The server's release, when it is another one than the running one. */
  async newVersionChcp(): Promise<ChcpConfig | undefined> {
    if (!this.chcp || !this.hotVersion) return undefined;
    const config = await this.chcpConfigFromCDN();
    return config && config.release !== this.hotVersion ? config : undefined;
  }

  /** Downloads the newest release; nothing when that failed. */
  async fetchUpdate(): Promise<unknown> {
    return (await this.ask('fetchUpdate'))?.answer;
  }
  /** Installs what was downloaded, which starts the web app anew. */
  async installUpdate(): Promise<boolean> {
    return !!(await this.ask('installUpdate'));
  }
  async isUpdateAvailableForInstallation(): Promise<boolean> {
    return !!(await this.newVersionChcp()) && !!(await this.ask('isUpdateAvailableForInstallation'));
  }

  /** Tries to update every 5 seconds from now on, until the new release starts the app anew. */
  update() {
    this.timer ??= setInterval(() => {
      this._update().catch(error => log('hot update error', error));
    }, 5000);
  }
  /** The player would rather go on: what is downloaded by then waits for the next start. */
  updateLater() {
    clearInterval(this.timer);
    this.timer = undefined;
  }
  async _update(): Promise<boolean> {
    if (!this.chcp) return false;
    const isReady = (await this.isUpdateAvailableForInstallation()) || !!(await this.ask('fetchUpdate'));
    return isReady && !!this.timer && this.installUpdate();
  }

  /** The plugin's answer; nothing when it reports an error or is missing. */
  private async ask(action: 'fetchUpdate' | 'installUpdate' | 'isUpdateAvailableForInstallation') {
    const { chcp } = this;
    if (!chcp) return undefined;
    try {
      return { answer: (await toPromise(callback => chcp[action](callback))) ?? true };
    } catch (error) {
      log(`hot code push, ${action}:`, error);
      return undefined;
    }
  }
}

/** Asks every half second until there is an answer, some 50 seconds long: plugins take their time to appear. */
function poll<T>(ask: () => Promise<T | undefined>, take: (answer: T) => void) {
  let left = 101;
  let isTaken = false;
  const timer = outsideZone(() =>
    setInterval(async () => {
      if (!--left) clearInterval(timer); // also where no question is ever answered
      const answer = await ask();
      if (!answer || isTaken) return;
      isTaken = true;
      clearInterval(timer);
      take(answer);
    }, 500),
  );
}

export const chcpHelp = new HotCodePushClient();
