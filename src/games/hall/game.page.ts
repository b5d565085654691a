import { Component } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { SlidesComponent } from '../../framework/widgets/slides.component';
import { TabRowComponent } from '../../framework/widgets/tab-row.component';
import { GameListComponent } from '../list/game-list.component';
import { GameSearchComponent } from '../search-box.component';

/** The whole catalogue in four rankings. */
@Component({
  selector: 'page-game',
  imports: [PageWrapComponent, TabRowComponent, SlidesComponent, GameListComponent, GameSearchComponent],
  templateUrl: './game.page.html',
  styleUrl: './game.page.css',
})
export class GamePage extends BLKComponent {
  override pageName = 'GamePage';
  readonly menus = ['挖矿榜', '下载榜', '新游榜', '热搜榜'];
  /** What each ranking is ordered by; the first has the list's own order. */
  readonly keys = [undefined, 'downloadNum', 'createDate', 'searchNum'];
  readonly pageSize = 15;
  /** Rankings that have been opened; the others cost nothing. */
  readonly opened = new Set([0]);
  index = 0;
  search_name = '';

  didEnter() {
    this.search_name = '';
  }
  selectPageMenu(index: number) {
    this.index = index;
    this.opened.add(index);
    this.search_name = '';
  }
}
