/*
 * Shows one fixed batch of games as rows, either those with the given ids or the top of the
 * ranking. The count decides both how many are asked for and whether the block appears at all.
 */
import { Component, input } from '@angular/core';
import type { GameRecord } from '../../core/api/game';
import { BLKComponent } from '../../framework/blk-component';
import { PagedList } from '../../framework/paged-list';
import { briefGames, topGames } from '../list/catalogue';
import { GameRowsComponent } from '../list/game-rows.component';

/** A few games: the first of the ranking, or hand-picked ones. */
@Component({
  selector: 'hot-game',
  imports: [GameRowsComponent],
  template: `
    @if (count) {
      <game-rows [list]="hotGames" [labelText]="labelText()" [awaited]="count" [ends]="false" />
    }
  `,
  styles: ':host { display: block }',
})
export class HotGameComponent extends BLKComponent {
  override pageName = 'HotGameComponent';
  readonly pageSize = input(10);
  readonly gIds = input<number[]>();
  readonly labelText = input<string>();
  hotGames!: PagedList<GameRecord>;

  /**
   * A given list wins even when it is empty: [] counts 0, so nothing is rendered or loaded,
   * whereas no list at all falls back to pageSize.
   */
  get count() {
    return this.gIds()?.length ?? this.pageSize();
  }

  protected override onInit() {
    // Created here and not as a field, since inputs have no bound values yet while fields are
    // initialised.
    this.hotGames = new PagedList(this.count, async ({ pageSize }) => ({
      rows: await this.loadData(pageSize),
      last: true,
    }));
    if (this.count) void this.hotGames.more();
  }
  private loadData(pageSize: number) {
    const gIds = this.gIds();
    return gIds ? briefGames(gIds) : topGames(pageSize, '热门');
  }
}
