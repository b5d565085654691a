/*
 * Loads three games in a single batch and splits them for the template into the first, shown with
 * its poster, and the others. The ids may be given from outside; otherwise the ranking supplies
 * the games. Anything that goes wrong while loading is thrown inside the list's loader, so it is
 * the list that reports it.
 */
import { Component, input } from '@angular/core';
import type { GameRecord } from '../../core/api/game';
import { GameData } from '../../core/data/game-data';
import { pictureData } from '../../core/media/picture-data';
import { Failure } from '../../core/rpc/failure';
import { BLKComponent } from '../../framework/blk-component';
import { PagedList } from '../../framework/paged-list';
import { pageHelp } from '../../framework/page-help';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { Icon } from '../../theme/icon';
import { topGames } from '../list/catalogue';
import { CollectButtonComponent } from '../list/collect-button.component';
import { GameRowComponent } from '../list/game-row.component';
import { turnToDetail } from '../list/turn-to-detail';
import { posterOf } from './poster';

/** Three games: the first with its poster, two that follow, and the way to all others. */
@Component({
  selector: 'top3',
  imports: [GameRowComponent, CollectButtonComponent, PagedEndComponent, Icon],
  templateUrl: './top3.component.html',
  styleUrls: ['./blocks.css', './top3.component.css'],
})
export class Top3Component extends BLKComponent {
  override pageName = 'Top3Component';
  readonly labelText = input('Top3');
  /** JSON text of a list of three game ids, in place of the three that pay out most. */
  readonly gIds = input<string>();
  /**
   * Marked as last at once, so no second page is asked for. The loader runs only from onInit on,
   * when the inputs are bound.
   */
  readonly list = new PagedList<GameRecord>(3, async ({ pageSize }) => ({
    rows: await this.loadData(pageSize),
    last: true,
  }));
  readonly posterOf = posterOf;
  readonly getPicSrc = pictureData.getPicture;
  readonly turnToDetail = turnToDetail;

  /**
   * Undefined until the list has loaded, and after a failure.
   */
  get topOne() {
    return this.list.rows[0];
  }
  get top_group() {
    return this.list.rows.slice(1);
  }

  protected override onInit() {
    void this.list.more();
  }
  private loadData(pageSize: number) {
    return this.gIds() ? this.loadGameByIds(this.gIds()!) : topGames(pageSize, 'Top3');
  }
  /**
   * Shows all three or none: for "[5,6,7]" with 7 unknown, two games remain and it fails. A text
   * that isn't JSON, such as "5,6", already throws in the parser and ends as a failure of the list
   * too.
   */
  private async loadGameByIds(gIds: string) {
    const games = (await GameData.inst.getGameListByIds(JSON.parse(gIds) as number[])).filter(game => !!game);
    if (games.length !== 3) throw new Failure('获取游戏信息出错啦');
    return games;
  }
  goToGamePage() {
    void pageHelp.openTab(1);
  }
}
