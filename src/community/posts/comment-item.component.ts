/*
 * Draws a comment as a list entry with a short quote of its replies. A tap on the comment opens
 * the reply editor, a tap on the quote opens the comment's own page. Replies and their total come
 * from one run of loadReplies, made at the start and again when a replyComment event names this
 * comment.
 */
import { Component, input } from '@angular/core';
import { api } from '../../core/api';
import type { CommentRecord, CommentReplyRecord } from '../../core/api/community';
import { answerOf } from '../../core/rpc/answer-of';
import { publicName } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { pageOfIds } from '../../framework/paged-list';
import { FoldedPipe } from '../../framework/pipes/folded.pipe';
import { Reading } from '../../framework/reading';
import { Tappable } from '../../framework/widgets/tappable.directive';
import { UserWordItemComponent } from '../words/user-word-item.component';
import { writtenOf } from '../words/written';
import { toReplyPage } from './to-reply-page';

/** A comment with its first replies. */
@Component({
  selector: 'comment-item',
  imports: [FoldedPipe, Tappable, UserWordItemComponent],
  template: `
    <user-word-item tappable [item]="item()" [clickHandler]="toReplyPage" />
    @if (repliesTotal) {
      <button type="button" class="quote" (click)="toDetailPage($event)">
        @for (reply of replies; track reply.id) {
          <span class="two"
            ><b>{{ publicName(reply.userInfo) }}</b
            >: {{ reply.content | folded }}</span
          >
        }
        @if (repliesTotal > repliesShowNumber) {
          <span class="chosen">共{{ repliesTotal }}条回复</span>
        }
      </button>
    }
  `,
})
export class CommentItemComponent extends BLKComponent {
  override pageName = 'CommentItemComponent';
  readonly item = input.required<CommentRecord>();
  replies: CommentReplyRecord[] = [];
  repliesTotal = 0;
  /**
   * Both the limit of the read and the threshold for the total: of 5 replies 2 are quoted and
   * 共5条回复 follows, while with 2 that line is left out.
   */
  readonly repliesShowNumber = 2;
  private readonly reading = new Reading();
  protected readonly publicName = publicName;
  /**
   * An arrow function, because the template hands it over as clickHandler and it must keep its
   * `this`. item() is read on the call, since a required input has no value yet while the fields
   * are set up.
   */
  readonly toReplyPage = () => toReplyPage(this.item());

  protected override onInit() {
    void this.loadReplies();
    this.addEventListener('replyComment', event => {
      // Replies to other comments are told apart by hostId, so one new reply doesn't make the
      // whole list read again.
      if (writtenOf(event).hostId === this.item().id) void this.loadReplies();
    });
  }
  private loadReplies() {
    const page = { offset: 0, limit: this.repliesShowNumber };
    // The first function reads, the second takes the outcome. A missing total counts as 0, which
    // hides the quote in the template.
    return this.reading.run(
      async () => {
        const slice = await answerOf(api.community.commentReplyIds({ commentId: this.item().id, ...page }));
        // Takes `result` directly, so an answer without one passes undefined on to pageOfIds.
        const read = async (ids: number[]) => (await api.community.commentRepliesByIds({ ids })).result?.replies;
        return pageOfIds(slice, read);
      },
      ({ total = 0, rows }) => Object.assign(this, { repliesTotal: total, replies: rows }),
    );
  }
  toDetailPage(event: Event) {
    // Keeps the click on the quote from also reaching handlers on the elements around it.
    event.stopPropagation();
    void pageHelp.push('CommentDetailPage', { comment: this.item() });
  }
}
