import { Component, computed, input } from '@angular/core';
import type { GameRecord } from '../../core/api/game';
import { BLKComponent } from '../../framework/blk-component';
import { PagedList } from '../../framework/paged-list';
import { briefGames, down, gamePage, up } from './catalogue';
import { GameRowsComponent } from './game-rows.component';

/** Games of the catalogue in an order of its own, page by page, or certain ones. */
@Component({
  selector: 'game-list',
  imports: [GameRowsComponent],
  template: `
    @if (!isNone()) {
      <game-rows
        [list]="list"
        [labelText]="labelText()"
        [endless]="isScrollLoad() && !gIds()"
        [ends]="!gIds()"
        [awaited]="gIds()?.length ?? pageSize()"
        [ranked]="ranked()"
        [isRespondClick]="isRespondClick()"
        [asks]="asks()"
      />
    }
  `,
  styles: ':host { display: block }',
})
export class GameListComponent extends BLKComponent {
  override pageName = 'GameListComponent';
  /** A kind of games; it counts only while nothing is searched. */
  readonly type = input<number>();
  readonly search_name = input<string>();
  /** What the games are ordered by, the highest first; by what they pay out unless told otherwise. */
  readonly key = input<string>();
  /** 0: no games but those of `gIds`. */
  readonly pageSize = input(0);
  /** Whether the next page comes when the list's end does. */
  readonly isScrollLoad = input(false);
  /** These games, and no others. */
  readonly gIds = input<number[]>();
  readonly labelText = input<string>();
  /** Whether a tap opens the game. */
  readonly isRespondClick = input(true);
  /** The places are numbered, the first three with medals. */
  readonly ranked = input(false);
  /** Whether "+收藏" asks first. */
  readonly asks = input(true);
  readonly isNone = computed(() => !(this.gIds()?.length ?? this.pageSize()));
  list!: PagedList<GameRecord>;

  protected override onInit() {
    this.list = new PagedList(this.pageSize(), page => this.loadData(page.pageNum, page.pageSize));
    if (!this.isNone()) void this.list.more();
  }
  private async loadData(pageNo: number, pageSize: number) {
    const [gIds, key, search] = [this.gIds(), this.key(), this.search_name()];
    if (gIds) return { rows: await briefGames(gIds), last: true };
    const order = key ? [down(key), down('id'), down('dayWeight')] : [down('dayWeight'), down('id'), up('createDate')];
    return gamePage({ pageNo, pageSize, order, search, type: search ? undefined : this.type() });
  }
}
