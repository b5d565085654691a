/*
 * Offers one button whose meaning follows from what is known of the game. `isHaveGame` asks
 * whether it is collected and whether it is installed, first at the start and again when either
 * list is updated; the package object tells about download and deletion. The `state` getter puts
 * these together through `entryState` each time the template reads it, and the template picks the
 * button. Clicks go to the package or to the shared launcher, so nothing of their progress is kept
 * here.
 */
import { Component, input } from '@angular/core';
import { api } from '../../core/api';
import type { GameRecord } from '../../core/api/game';
import type { DeepReadonly } from '../../core/data/data-item';
import { DeviceData } from '../../core/data/device-data';
import { GameData } from '../../core/data/game-data';
import { UserData } from '../../core/data/user-data';
import { getDevicePlatform } from '../../core/device/platform';
import { BLKComponent } from '../../framework/blk-component';
import { Icon } from '../../theme/icon';
import { collection } from '../collecting/collection';
import { packageOf } from '../download/game-package';
import { launcher } from '../launch/launcher';
import { GameEntryState, entryState } from './entry-state';

/** The one button of a game's page: gets the game onto the phone, then starts it. */
@Component({
  selector: 'game-entry',
  imports: [Icon],
  template: `
    @switch (state) {
      @case ('Unsupported') {
        <button type="button" class="btn off" disabled>暂不支持该平台</button>
      }
      @case ('Mine') {
        <button type="button" class="btn earn" [attr.aria-busy]="launcher.running" (click)="lunchGameBtnClick()">
          赚奖励<x-icon name="earn" />
        </button>
      }
      @case ('MineUnstored') {
        <button type="button" class="btn earn" [attr.aria-busy]="launcher.running" (click)="lunchUnstoreGameBtnClick()">
          赚奖励
        </button>
      }
      @case ('Downloading') {
        @let share = apk().progressBar;
        <div class="btn filling" role="progressbar" [attr.aria-valuenow]="share" [style.--done]="share + '%'">
          下载中{{ share }}%<span class="btn yes" aria-hidden="true">下载中{{ share }}%</span>
        </div>
      }
      @case ('Deleting') {
        <button type="button" class="btn" disabled>正在删除</button>
      }
      @case ('Reinstall') {
        <button type="button" class="btn yes" (click)="apk().downGameClick()">重新安装</button>
      }
      @case ('Download') {
        <button type="button" class="btn yes" (click)="apk().downGameClick()">下载游戏</button>
      }
      @default {
        <button type="button" class="btn" disabled>请稍候</button>
      }
    }
  `,
  styles: `
    :host {
      flex: 1;
      display: grid;
    }
    /* The button fills while the package comes: a second one lies over it, as wide as the share that is there */
    .filling {
      position: relative;
    }
    .filling > .btn {
      position: absolute;
      inset: 0;
      clip-path: inset(0 calc(100% - var(--done)) 0 0);
      transition: clip-path 1s linear;
    }
  `,
})
export class GameEntryComponent extends BLKComponent {
  override pageName = 'GameEntryComponent';
  readonly game = input.required<DeepReadonly<GameRecord>>();
  /** Nothing until they are known. */
  isStored?: boolean;
  /**
   * Three values matter: true, false, and undefined while no answer has come, which `state` uses
   * to hold back the download button.
   */
  isInstalled?: boolean;
  protected readonly launcher = launcher;

  protected apk() {
    return packageOf(this.game().id);
  }
  get state(): GameEntryState | undefined {
    // The default applies only to undefined: until the server has answered, the loaded collection
    // decides, while an answer of false stands even if the collection says otherwise.
    const { isStored = collection.has(this.game().id), isInstalled } = this;
    const { isDownload, isDelete, gameAPK } = this.apk();
    const known = { platform: getDevicePlatform(), game: this.game(), isStored };
    const state = entryState({ ...known, isInstalled: !!isInstalled, isDownload, isDelete, gameAPK });
    // On Android a game may be installed already though the check is still running, so the offer
    // to download waits and the template falls to '请稍候'. Other states show at once: on iOS, for
    // one, `isInstalled` plays no part.
    return isInstalled === undefined && state === GameEntryState.Download ? undefined : state;
  }

  protected override onInit() {
    const { deviceAllAppInfos } = DeviceData.inst;
    const check = () => void this.isHaveGame();
    this.listenTo(UserData.inst.myTotalGames.onUpdatedEvent, check);
    this.listenTo(deviceAllAppInfos.onUpdatedEvent, check);
    // The callback is empty because there is nothing to compute: `state` and the progress are read
    // afresh whenever the view is checked.
    this.setInterval(() => undefined, 1000); // shows how far the download is
    check();
    // Asked for ahead of the click; a failure is only logged and leaves the button usable.
    this.apk()
      .getDownloadUrl()
      .catch((error: unknown) => console.warn('the button will ask again:', error));
  }

  /** Whether the player has the game, in his collection and on this phone. What was known holds until the answers. */
  async isHaveGame() {
    // Both run side by side and catch their own errors, so one that fails doesn't keep the other's
    // answer from being stored.
    await Promise.all([this.checkStored(this.game().id), this.checkInstalled(this.game().id)]);
  }
  private async checkStored(gId: number) {
    try {
      const isLogin = await UserData.inst.getIsLogin();
      // A guest gets false without a request. An answer without a result gives undefined, and
      // `state` falls back to the collection.
      this.isStored = isLogin ? (await api.game.isExistMygame({ gId })).result?.state : false;
    } catch (error) {
      console.error(error);
    }
  }
  private async checkInstalled(gId: number) {
    try {
      const ids = await DeviceData.inst.deviceAllAppInfos.getAppIds();
      // With no app ids nothing could match, so the game's package names aren't even fetched and
      // the result is false.
      const game = ids.length ? await (await GameData.inst.getGameActivteItem(gId)).getData() : null;
      this.isInstalled = !!game?.packageNames?.some(name => ids.includes(name));
    } catch (error) {
      console.error(error);
      // After a failed first check false ends the waiting, and a download can be offered; a value
      // known from before is kept.
      this.isInstalled ??= false;
    }
  }

  lunchGameBtnClick() {
    void launcher.lunchGameBtnClick(this.game().id);
  }
  lunchUnstoreGameBtnClick() {
    void launcher.lunchUnstoreGameBtnClick(this.game().id);
  }
}
