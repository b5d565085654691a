import { Component } from '@angular/core';
import { UserData } from '../../core/data/user-data';
import { GameData } from '../../core/data/game-data';
import { TaskParamName } from '../../core/enums/task';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import { BLKComponent } from '../../framework/blk-component';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { BlkPickerComponent } from './blk-picker.component';
import { FoldComponent } from '../../framework/widgets/fold.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { EnergyRecordComponent } from './energy-record.component';

interface Choice {
  text: string;
  gId?: number;
}

/** What energy is good for, and every collection of it. */
@Component({
  selector: 'page-asset-records',
  imports: [BlkHeaderComponent, BlkPickerComponent, EnergyRecordComponent, FoldComponent, PageWrapComponent],
  templateUrl: './asset-records.page.html',
})
export class AssetRecordsPage extends BLKComponent {
  override pageName = 'AssetRecordsPage';
  readonly params = pageParams<{ gId?: number; goAssetTypeVal?: 'energy' } | undefined>();
  gId = this.params?.gId;
  options: Choice[] = [{ text: '全部' }];
  introduceShow = false;

  get chosen() {
    return this.options.findIndex(({ gId }) => gId === this.gId);
  }
  protected override onInit() {
    void this.initOptions();
    void this.introduceOnce();
    void UserData.inst.submitTask(TaskParamName.TASK_ALL_LOG_ENERGY);
  }
  private async introduceOnce() {
    if (await storage.get(StorageKeys.enteredAssetRecordsPage)) return;
    this.introduceShow = true;
    await storage.set(StorageKeys.enteredAssetRecordsPage, true);
  }
  /** The player's stored games, and the one that he came for. */
  private async initOptions() {
    try {
      const ids = new Set((await UserData.inst.myTotalGames.getData())?.gameIds);
      if (this.gId) ids.add(this.gId);
      const games = await GameData.inst.getGameListByIds([...ids]);
      const choices = games.flatMap(game => (game ? { text: game.name, gId: game.id } : []));
      this.options = [{ text: '全部' }, ...choices];
    } catch (error) {
      console.error(error);
    }
  }
  dealPick({ gId }: Choice) {
    this.gId = gId;
  }
}
