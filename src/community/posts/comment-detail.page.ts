/*
 * Shows one comment, handed over as a page parameter, and pages through its replies. A page of
 * replies takes two reads: a slice of reply ids for the comment, then the records behind those
 * ids. A replyComment event restarts the list, and the new reply is then passed to showOwn if it
 * belongs to this comment.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { CommentRecord, CommentReplyRecord } from '../../core/api/community';
import { LikeItemType } from '../../core/enums/community';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { PagedList, pageOfIds, sliceOf } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { ImageSliderComponent } from '../words/image-slider.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { AuthorLineComponent } from '../words/author-line.component';
import { withOpinions } from '../words/opinions';
import { UserWordItemComponent } from '../words/user-word-item.component';
import { showOwn, writtenOf } from '../words/written';
import { toReplyPage } from './to-reply-page';

/** A comment with all its replies. */
@Component({
  selector: 'comment-detail',
  imports: [
    AuthorLineComponent,
    BlkHeaderComponent,
    ImageSliderComponent,
    PageWrapComponent,
    PagedEndComponent,
    StateComponent,
    UserWordItemComponent,
  ],
  templateUrl: './comment-detail.page.html',
})
export class CommentDetailPage extends BLKComponent {
  override pageName = 'CommentDetailPage';
  /** The post page's own record: a like there shows here. */
  readonly params = pageParams<{ comment: CommentRecord } | undefined>();
  /**
   * Undefined when the page is opened without a comment. reload returns early then, while the
   * replies loader and toReplyPage assert it with `!` and so need it to be present.
   */
  readonly comment = this.params?.comment;
  readonly replies = new PagedList<CommentReplyRecord>(5, async page => {
    const slice = await answerOf(api.community.commentReplyIds({ commentId: this.comment!.id, ...sliceOf(page) }));
    return pageOfIds(slice, ids =>
      withOpinions(
        LikeItemType.commentReply,
        async () => (await answerOf(api.community.commentRepliesByIds({ ids }))).replies,
      ),
    );
  });
  /**
   * Kept as a member because a template can reach only what its component holds, not the names
   * imported here.
   */
  protected readonly LikeItemType = LikeItemType;

  protected override onInit() {
    this.addEventListener('replyComment', event => void this.reload(event));
  }
  private async reload(event: Event) {
    if (!this.comment) return;
    // Awaited so that showOwn gets the reloaded list. The restart follows a reply to whichever
    // comment; hostId is compared only afterwards.
    await this.replies.restart();
    const { item, hostId } = writtenOf(event);
    if (hostId === this.comment.id) showOwn(this.host, this.replies, item);
  }

  toReplyPage() {
    // The bare name is the imported function, not this method, which can be reached only through
    // `this`.
    toReplyPage(this.comment!);
  }
}
