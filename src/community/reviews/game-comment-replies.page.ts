/*
 * Shows a review with its replies, oldest first, and opens the reply editor on a tap. Without a
 * review in the params a notice takes their place. The paged list and the look-up of the newest
 * reply both go through ask, which ties the query to this review and leaves slice and order to the
 * caller.
 */
import { Component } from '@angular/core';
import type { GameCommentRecord } from '../../core/api/game';
import type { OrderBy, Slice } from '../../core/api/list-query';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { PagedList, sliceOf } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Tappable } from '../../framework/widgets/tappable.directive';
import { showOwn, writtenOf } from '../words/written';
import { ReviewBodyComponent } from './review-body.component';
import { readReviews } from './review-like';

/** A review with all its replies; a tap on it answers. */
@Component({
  selector: 'game-comment-replies',
  imports: [BlkHeaderComponent, PageWrapComponent, PagedEndComponent, ReviewBodyComponent, StateComponent, Tappable],
  template: `
    <page-wrap>
      <blk-header title="评论回复" />
      <main class="stack">
        @if (item) {
          <section class="card" tappable (click)="toReplyEditPage()"><review-body [item]="item" /></section>
          <section class="card talk">
            <h2 class="head">全部回复</h2>
            @for (reply of replies.rows; track reply.id) {
              <article><review-body [item]="reply" /></article>
            }
            <paged-end auto [list]="replies" [end]="replies.rows.length ? '没有更多啦！' : '还没有回复'" />
          </section>
        } @else {
          <x-state text="这条评论已经不在了" />
        }
      </main>
    </page-wrap>
  `,
})
export class GameCommentRepliesPage extends BLKComponent {
  override pageName = 'GameCommentRepliesPage';
  /** The list's own record: a like here shows there. */
  readonly params = pageParams<{ item: GameCommentRecord } | undefined>();
  /**
   * The template shows the list and the tappable card only when this is set, and the `!` in ask
   * and toReplyEditPage relies on that.
   */
  readonly item = this.params?.item;
  /**
   * With the oldest first, a new reply joins at the end and doesn't shift the pages before it.
   */
  readonly replies = new PagedList<GameCommentRecord>(5, page => this.ask(sliceOf(page), ['createDate', 'ASC']));

  private ask(slice: Slice, orderBy: OrderBy<'createDate'>) {
    // Replies are found by the review's index together with its game: review 5 of game 12 is asked
    // for as gameId 12 and repliedIndex 5.
    const { gameId, index: repliedIndex } = this.item!;
    return readReviews({ gameId, repliedIndex, ...slice, orderBy });
  }
  protected override onInit() {
    this.addEventListener('replyReview', event => void this.reload(event));
  }
  /** What was just written is the newest; its place may be far down. */
  private async reload(event: Event) {
    // Replies to other reviews end here, before anything is read again.
    if (writtenOf(event).hostId !== this.item?.index) return;
    await this.replies.restart();
    // The restarted list begins with the oldest replies, so with 23 of them the new one comes
    // last. It is asked for on its own, with the order turned round and a limit of 1. If this read
    // fails, the list is reloaded all the same and showOwn is handed undefined.
    const newest = await this.ask({ offset: 0, limit: 1 }, ['createDate', 'DESC']).catch(() => []);
    showOwn(this.host, this.replies, newest[0]);
  }
  toReplyEditPage() {
    void pageHelp.push('GameCommentEditPage', { item: this.item! });
  }
}
