import { api } from '../api';
import { getAllAppInDevice } from '../device/other-apps';
import { isAndroid } from '../device/platform';
import type { InstalledApp } from '../device/plugins';
import { outsideZone } from '../util/outside-zone';
import { DataItemBase } from './data-item';

/** The apps on the device; none where it can't be asked. */
export class InstalledAppsItem extends DataItemBase<InstalledApp[]> {
  override valiedTimeMS = 10_000;
  protected loadData(): Promise<InstalledApp[]> {
    return getAllAppInDevice().catch(error => {
      console.error('请求设备app异常, err:', error);
      return [];
    });
  }
  /** Package names; only Android tells them. */
  async getAppIds(): Promise<string[]> {
    if (!isAndroid()) return [];
    return ((await this.getData()) ?? []).filter(Boolean).map(app => app.id);
  }
}

/** The server's clock. An answer tells it with an error of half its way at most. */
export class ServerTimeItem extends DataItemBase<number> {
  override cacheTimeMS = 60_000;
  /** Round trip of the request whose answer is held. */
  reqSependTimeMS = 0;
  private lookedMS = -Infinity;

  protected async loadData() {
    const startMS = performance.now(); // the device's clock may be set meanwhile
    const { error, result } = await api.systemX.getServerTimeMS({});
    const spentMS = performance.now() - startMS;
    if (error) console.error('请求服务器时间异常, code:', error.code, ' msg:', error.message);
    else if (Number.isFinite(result) && this.isBetter(result!, spentMS)) {
      this.reqSependTimeMS = spentMS;
      return result;
    }
    return undefined;
  }
  /** A slow answer counts until there is a faster one, and when the device's clock has been set since. */
  private isBetter(time: number, spentMS: number) {
    if (this.data === null || spentMS <= Math.max(1000, this.reqSependTimeMS)) return true;
    return Math.abs(time + spentMS / 2 - this.estimate(this.data)) > (spentMS + this.reqSependTimeMS) / 2;
  }

  /** The device's clock stands in until the first answer. */
  getCurTimeMS(): number {
    this.keepFresh();
    return this.data === null ? Date.now() : this.estimate(this.data);
  }
  private estimate(held: number) {
    return held + (Date.now() - this.updatedTimeMS) + Math.floor(this.reqSependTimeMS / 2);
  }
  /**
   * Templates read the clock: inside the zone, asking would have them checked again, and so on for ever. Without an
   * answer that counts, every look would ask again.
   */
  private keepFresh() {
    if (Math.abs(Date.now() - this.lookedMS) < 5000) return;
    this.lookedMS = Date.now();
    outsideZone(() => this.getData()).catch(() => undefined);
  }
}

/** The device's side of things, and the server's time: `timeOfServerS()` is "now" for deadlines and countdowns. */
export class DeviceData {
  static readonly inst = new DeviceData();

  readonly deviceAllAppInfos = new InstalledAppsItem();
  readonly webAppStartTimeMS = Date.now();
  /** Set each time the app goes to the background. */
  lastPauseAppTimeMS = Date.now();
  /** When the mining tab last looked for a new app version, and last fetched the ten top games; 0: never. */
  lastCheckUpdateTimeMS = 0;
  lastTop10UpdateTimeMS = 0;
  lastTop10Ids: number[] = [];
  readonly serverTimeMSItem = new ServerTimeItem();
  /** Asks the my-games tab to scroll to the slot purchase at its next entry. */
  isPositionBottom = false;

  constructor() {
    this.serverTimeMSItem.getData().catch(() => undefined);
  }

  timeOfServerMS(): number {
    return this.serverTimeMSItem.getCurTimeMS();
  }
  timeOfServerS(): number {
    return Math.floor(this.timeOfServerMS() / 1000);
  }
  getWebAppRunningTimeMS(): number {
    return Date.now() - this.webAppStartTimeMS;
  }
  /** What is in the first list only; a number equals its text. */
  arrDif<T extends number | string>(list: T[], without: (number | string)[]): T[] {
    const known = new Set(without.map(String));
    return list.filter(entry => !known.has(String(entry)));
  }
}
