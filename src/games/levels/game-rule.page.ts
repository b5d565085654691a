import { Component } from '@angular/core';
import type { GameLevelConfig } from '../../core/api/game';
import type { DeepReadonly } from '../../core/data/data-item';
import { UserData } from '../../core/data/user-data';
import { BLKComponent } from '../../framework/blk-component';
import { pageParams } from '../../framework/pages';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { qxtOf } from '../earnings/figures';

/** Explains the levels of games; their table is the same for all. */
@Component({
  selector: 'page-game-rule',
  imports: [BlkHeaderComponent, CalculateQxtPipe, PageWrapComponent, StateComponent],
  templateUrl: './game-rule.page.html',
  styleUrl: './game-rule.page.css',
})
export class GameRulePage extends BLKComponent {
  override pageName = 'GameRulePage';
  /** A link from the server names no game. */
  readonly params = pageParams<{ onegameId: number } | undefined>();
  game_config?: DeepReadonly<GameLevelConfig[]>;
  readonly reading = new Reading();

  protected override onInit() {
    void this.getGameRule();
  }
  getGameRule() {
    return this.reading.run(
      () => UserData.inst.getGameMineConfigs(),
      levels => (this.game_config = levels ?? []),
    );
  }
  /** The QXT total at which a level begins: where the one before it ends. */
  qxtUI(index: number): number {
    return qxtOf(this.game_config?.[index - 1]?.qxtWei);
  }
}
