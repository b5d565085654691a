/*
 * Shows a post, pages through its comments and prepares the data for sharing it. The post comes
 * either as a whole record in the params or as an id from a share link, in which case getPost
 * reads it at the start. Loading comments, writing one and reloading after a comment event all
 * build on that post and need it to be there.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { CommentRecord, PostRecord } from '../../core/api/community';
import { mediaData } from '../../core/data/media-data';
import { CommentHostType, LikeItemType } from '../../core/enums/community';
import { answerOf } from '../../core/rpc/answer-of';
import { folded } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { PagedList, pageOfIds, sliceOf } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { ImageSliderComponent } from '../words/image-slider.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { type ShareIntoData, ShareBoxComponent } from '../../invite';
import { Icon } from '../../theme/icon';
import { AuthorLineComponent } from '../words/author-line.component';
import { withOpinions } from '../words/opinions';
import { showOwn, writtenOf } from '../words/written';
import { CommentItemComponent } from './comment-item.component';

/** A post with its comments. */
@Component({
  selector: 'post-detail',
  imports: [
    AuthorLineComponent,
    BlkHeaderComponent,
    CommentItemComponent,
    Icon,
    ImageSliderComponent,
    PageWrapComponent,
    PagedEndComponent,
    ShareBoxComponent,
    StateComponent,
  ],
  templateUrl: './post-detail.page.html',
})
export class PostDetailPage extends BLKComponent {
  override pageName = 'PostDetailPage';
  /** The card's own record, or from a share link the post's id. */
  readonly params = pageParams<{ post?: PostRecord; shareInto?: { id: number | string } } | undefined>();
  /**
   * Not readonly, because getPost fills it when only an id was given. It stays undefined if the id
   * is unusable or no post is found.
   */
  post = this.params?.post;
  share?: ShareIntoData;
  sharing = false;
  isLoading = false;
  readonly reading = new Reading();
  /**
   * The loader reads the post's id through `!`, so no page may be asked for before post is set;
   * with a share link that is after getPost has read it.
   */
  readonly comments = new PagedList<CommentRecord>(4, async page => {
    const host = { hostType: CommentHostType.post, hostId: this.post!.id };
    const slice = await answerOf(api.community.commentIds({ ...host, ...sliceOf(page) }));
    return pageOfIds(slice, ids =>
      withOpinions(LikeItemType.comment, async () => (await answerOf(api.community.commentsByIds({ ids }))).comments),
    );
  });

  protected override onInit() {
    void this.getPost();
    this.addEventListener('comment', event => void this.reload(event));
  }
  /** Anything may stand in a link. */
  private get sharedId() {
    // A string like '42' becomes 42. 'abc' or a missing id becomes NaN and is dropped by the check
    // below, as are 0, -3 and 1.5.
    const id = Number(this.params?.shareInto?.id);
    return Number.isInteger(id) && id > 0 ? id : undefined;
  }
  async getPost() {
    // Nothing to read when the record came with the page, or when the link holds no usable id.
    // After a failed read post is still unset, so a further call tries again.
    if (this.post || !this.sharedId) return;
    const ids = [this.sharedId];
    this.isLoading = true;
    // An empty list of posts leaves post undefined, since posts[0] is then undefined.
    await this.reading.run(
      () => answerOf(api.community.postsByIds({ ids })),
      ({ posts = [] }) => (this.post = posts[0]),
    );
    this.isLoading = false;
  }
  private async reload(event: Event) {
    // Without a post the comments loader would fail on its id.
    if (!this.post) return;
    // Awaited so that showOwn works on the reloaded list. A comment written elsewhere restarts it
    // too, but only one whose hostId is this post's id is shown as the user's own.
    await this.comments.restart();
    const { item, hostId } = writtenOf(event);
    if (hostId === this.post.id) showOwn(this.host, this.comments, item);
  }

  /** The link opens this post on the friend's phone. */
  toShare({ id, title, content, images }: PostRecord) {
    // Only the first picture goes along; a post without pictures leaves img undefined.
    const img = images?.length ? mediaData.imageUrl(images[0]) : undefined;
    // Has the shape that params expects, so the page opened from the link finds the id under
    // shareInto. Only the id travels; getPost reads the record there.
    const payload = { shareInto: { id } };
    // name is this page's selector, not its key in communityPages. The message is the post's
    // content put through folded with 60 as its length.
    this.share = { name: 'post-detail', payload, title, message: folded(content, 60), img };
    this.sharing = true;
  }
  toCommentPage() {
    void pageHelp.push('CommentEditPage', { hostType: CommentHostType.post, hostId: this.post!.id });
  }
}
