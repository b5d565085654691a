/*
 * Supplies what the shared writing page needs to send a comment: labels, the event to announce,
 * the id it hangs on and the request itself. The base class keeps the draft and calls `send` once
 * a user is signed in.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { UserInfoRecord } from '../../core/api/user';
import type { CommentHostType } from '../../core/enums/community';
import { pageParams } from '../../framework/pages';
import { WritePage, writeParts } from './write-page';

/** A comment on a post. */
@Component({
  selector: 'page-comment-edit',
  imports: writeParts,
  templateUrl: './write-page.html',
})
export class CommentEditPage extends WritePage {
  override pageName = 'CommentEditPage';
  readonly params = pageParams<{ hostType: CommentHostType; hostId: number; title?: string }>({
    hostType: '要回复的帖子',
    hostId: '要回复的帖子',
  });
  readonly title = this.params.title || '回帖';
  readonly deed = '回 帖';
  protected readonly praise = '回贴成功';
  protected readonly event = 'comment';
  readonly writtenOn = this.params.hostId;

  protected async send({ id: authorId }: UserInfoRecord) {
    const { content } = this.draft;
    const { hostType, hostId } = this.params;
    // Waits for the names of the pictures; when one is missing this rejects and no comment is
    // requested.
    const images = await this.child().uploadedImages();
    return api.community.comment({ item: { hostType, hostId, content, authorId, images } });
  }
}
