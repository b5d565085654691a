/*
 * Turns the shared writing page into one for new posts, which have a title besides text and
 * pictures. The base class runs `send` for a signed-in user and, when that succeeds, clears the
 * draft and announces the post.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { UserInfoRecord } from '../../core/api/user';
import type { PostHostType } from '../../core/enums/community';
import { pageParams } from '../../framework/pages';
import { WritePage, writeParts } from './write-page';

/** A new post on a game. */
@Component({
  selector: 'page-post-edit',
  imports: writeParts,
  templateUrl: './write-page.html',
})
export class PostEditlPage extends WritePage {
  override pageName = 'PostEditlPage';
  readonly params = pageParams<{ hostType: PostHostType; hostId: number }>({ hostType: '社区', hostId: '社区' });
  readonly title = '发帖';
  readonly deed = '发 布';
  override readonly maxLengthOfTitle = 30;
  protected readonly praise = '发帖成功';
  protected readonly event = 'post';
  readonly writtenOn = this.params.hostId;

  protected async send({ id: authorId }: UserInfoRecord) {
    // Title and text are read before the upload is awaited; the request goes out only when the
    // pictures have their names.
    const { title, content } = this.draft;
    const { hostType, hostId } = this.params;
    const images = await this.child().uploadedImages();
    return api.community.post({ item: { hostType, hostId, title, content, authorId, images } });
  }
}
