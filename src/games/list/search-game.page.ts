/*
 * Shows the games found for the name in the page's parameters, and leaves loading and paging to
 * the list, fifteen at a time as the player scrolls.
 */
import { Component } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { GameListComponent } from './game-list.component';

/** The games that a name finds. */
@Component({
  selector: 'page-search-game',
  imports: [PageWrapComponent, BlkHeaderComponent, GameListComponent],
  template: `
    <page-wrap>
      <blk-header title="游戏搜索结果" />
      <main>
        <game-list [search_name]="params?.search_name" [pageSize]="15" [isScrollLoad]="true" [asks]="false" />
      </main>
    </page-wrap>
  `,
})
export class SearchGamePage extends BLKComponent {
  override pageName = 'SearchGamePage';
  /**
   * Without parameters the list gets no name and sends an empty search, which leaves the catalogue
   * unfiltered by name.
   */
  readonly params = pageParams<{ search_name?: string } | undefined>();
}
