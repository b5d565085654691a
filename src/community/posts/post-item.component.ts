/*
 * Draws a post as a card with the number of its comments. The number is read at the start and
 * again when a comment event names this post. A tap on the host element opens the post's page and
 * hands the record over, so that page needn't read it again.
 */
import { Component, input } from '@angular/core';
import { api } from '../../core/api';
import type { PostRecord } from '../../core/api/community';
import { CommentHostType, LikeItemType } from '../../core/enums/community';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { FoldedPipe } from '../../framework/pipes/folded.pipe';
import { Reading } from '../../framework/reading';
import { Tappable } from '../../framework/widgets/tappable.directive';
import { ImageSliderComponent } from '../words/image-slider.component';
import { Icon } from '../../theme/icon';
import { AuthorLineComponent } from '../words/author-line.component';
import { ThumbComponent } from '../words/thumb.component';
import { writtenOf } from '../words/written';

/** A post in the list of its game; a tap opens it. */
@Component({
  selector: 'post-item',
  imports: [AuthorLineComponent, FoldedPipe, Icon, ImageSliderComponent, ThumbComponent],
  hostDirectives: [Tappable],
  host: { class: 'card post', '(click)': 'toPostPage()' },
  templateUrl: './post-item.component.html',
  styles: ':host { display: block }',
})
export class PostItemComponent extends BLKComponent {
  override pageName = 'PostItemComponent';
  /** The post's page gets the same record: a like here shows there. */
  readonly item = input.required<PostRecord>();
  /**
   * Stays 0 until the first read is back.
   */
  numberOfComment = 0;
  private readonly reading = new Reading();
  protected readonly LikeItemType = LikeItemType;

  protected override onInit() {
    void this.loadNumberOfComment();
    this.addEventListener('comment', event => {
      // Each card hears of the comment; comparing hostId lets only the card of the commented post
      // read again.
      if (writtenOf(event).hostId === this.item().id) void this.loadNumberOfComment();
    });
  }
  private loadNumberOfComment() {
    // Only the total is wanted. It counts beyond the slice, so a limit of 1 is enough: a post with
    // 37 comments brings back one id at most and a total of 37.
    const comments = { hostType: CommentHostType.post, hostId: this.item().id, offset: 0, limit: 1 };
    return this.reading.run(
      () => answerOf(api.community.commentIds(comments)),
      ({ total = 0 }) => (this.numberOfComment = total),
    );
  }

  /**
   * Bound to the host's click, so a click on something inside the card ends up here too unless its
   * handler stops the event.
   */
  toPostPage() {
    void pageHelp.push('PostDetailPage', { post: this.item() });
  }
}
