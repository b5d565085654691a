/*
 * Lists the reviews of a game page by page and opens the editor for a new one. The query asks for
 * repliedIndex 0, which stands for the reviews themselves; their replies are read by each
 * game-comment-item. A review event for this game restarts the list, so the new entry comes in
 * through a fresh read.
 */
import { Component, input } from '@angular/core';
import type { GameCommentRecord } from '../../core/api/game';
import type { OrderBy } from '../../core/api/list-query';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { PagedList, sliceOf } from '../../framework/paged-list';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { Icon } from '../../theme/icon';
import { writtenOf } from '../words/written';
import { GameCommentItemComponent } from './game-comment-item.component';
import { readReviews } from './review-like';

/** What players say of a game, and the way to join in. */
@Component({
  selector: 'game-comment-list',
  imports: [GameCommentItemComponent, Icon, PagedEndComponent],
  host: { class: 'card talk' },
  template: `
    <div class="head">
      <h2>玩家评论</h2>
      <button type="button" class="mini" (click)="toEditPage()"><x-icon name="pen" />写评论</button>
    </div>
    @for (item of items.rows; track item) {
      <article><game-comment-item [item]="item" /></article>
    }
    <paged-end auto [list]="items" [end]="items.rows.length ? '没有更多啦！' : '还没有评论，来说说你的感受吧'" />
  `,
  styles: `
    :host {
      display: block;
      margin-top: var(--s3);
    }
  `,
})
export class GameCommentListComponent extends BLKComponent {
  override pageName = 'GameCommentListComponent';
  readonly gameId = input.required<number>();
  /**
   * Newest first unless the host asks for another order.
   */
  readonly orderBy = input<OrderBy<'createDate'>>(['createDate', 'DESC']);
  /**
   * The inputs are read inside the loader, because a required input has no value while the fields
   * are being set up.
   */
  readonly items = new PagedList<GameCommentRecord>(5, page =>
    readReviews({ gameId: this.gameId(), repliedIndex: 0, orderBy: this.orderBy(), ...sliceOf(page) }),
  );

  protected override onInit() {
    this.addEventListener('review', event => {
      // For a review the event's hostId is the game's id, so a review of another game leaves this
      // list alone.
      if (writtenOf(event).hostId === this.gameId()) void this.items.restart();
    });
  }
  toEditPage() {
    // Index 0 tells the edit page that there is no review to answer, only a game to review.
    void pageHelp.push('GameCommentEditPage', { item: { gameId: this.gameId(), index: 0 } });
  }
}
