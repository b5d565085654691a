import { Component, inject } from '@angular/core';
import { chcpHelp } from '../../../core/hotupdate/chcp-help';
import { installedUpdate } from '../../../core/hotupdate/installed-update';
import { BoxComponent } from '../../../framework/box/box.component';
import { BLKComponent } from '../../../framework/blk-component';
import { CityGameData } from '../../data';
import { HomeFrame } from '../home-frame';
import { optional } from '../loading/progress';

/** Offers a waiting update of the app's content, and tells of one that was installed. */
@Component({
  selector: 'home-update',
  imports: [BoxComponent],
  template: `
    @if (showUpdateTips && !isGuide) {
      <x-box title="发现新版本" [fixed]="isForceUpdate" (shut)="updateNext()">
        <div class="body">
          <p class="msg">
            @if (isUpdating) {
              正在下载更新中, 下载完成后会自动安装, 届时会有短暂的白屏, 请耐心等候...
            } @else {
              更新信息：<br />{{ updateInfo }}
            }
          </p>
        </div>
        <div class="actions">
          <button type="button" class="btn yes" [attr.aria-busy]="isUpdating" (click)="executeUpdate()">
            立即更新
          </button>
          @if (!isForceUpdate) {
            <button type="button" class="btn" (click)="updateNext()">下次启动更新</button>
          }
        </div>
      </x-box>
    }
  `,
})
export class HomeUpdate extends BLKComponent {
  showUpdateTips = false;
  isUpdating = false;
  isForceUpdate = false;
  updateInfo = '';
  /** The optional release that the player has already been offered. */
  private readNewVersion = '';
  private firstUpdateTips = true;
  private readonly frame = inject(HomeFrame);

  /** The tutorial goes first, also when it begins later. */
  get isGuide(): boolean {
    return CityGameData.isGuide;
  }

  /** Once a start: the content is newer than at the last one. */
  async checkHasHotUpdated(): Promise<void> {
    if (CityGameData.isGuide || !this.firstUpdateTips) return;
    this.firstUpdateTips = false;
    const update = await optional(installedUpdate());
    if (!update || CityGameData.isGuide) return;
    this.frame.openNoticeMsg(`已更新到新版本. ${update.description}`, '更新成功');
  }
  async checkHasNewHotVersion(): Promise<void> {
    if (CityGameData.isGuide) return;
    const config = await optional(chcpHelp.newVersionChcp());
    if (!config || config.release === this.readNewVersion || CityGameData.isGuide) return;
    void chcpHelp.fetchUpdate();
    this.updateInfo = config.description;
    if (config.updateType === 'force') this.isForceUpdate = true;
    if (config.updateType === 'option') {
      this.isForceUpdate = false;
      this.readNewVersion = config.release;
    }
    this.showUpdateTips = true;
  }

  executeUpdate(): void {
    if (this.isUpdating) return;
    this.isUpdating = true;
    chcpHelp.update();
  }
  /** Also while it is downloaded: that may never end. */
  updateNext(): void {
    this.showUpdateTips = this.isUpdating = false;
    chcpHelp.updateLater();
  }
}
