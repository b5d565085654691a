/*
 * Fills in the shared writing page for a reply without pictures; its `send` makes a single request
 * from the page's parameters and the draft, and the base class announces the result under the
 * comment's id.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { UserInfoRecord } from '../../core/api/user';
import { pageParams } from '../../framework/pages';
import { WritePage, writeParts } from './write-page';

/** An answer to a comment. */
@Component({
  selector: 'page-comment-reply-edit',
  imports: writeParts,
  templateUrl: './write-page.html',
})
export class CommentReplyEditPage extends WritePage {
  override pageName = 'CommentReplyEditPage';
  readonly params = pageParams<{ commentId: number; metaRepliedId?: number; title?: string }>({
    commentId: '要回复的评论',
  });
  readonly title = this.params.title || '回复';
  readonly deed = '回 复';
  override readonly maxLengthOfImages = 0;
  /**
   * Reads `title`, so it has to stay below it; without a title parameter it says "回复 成功".
   */
  protected readonly praise = `${this.title} 成功`;
  protected readonly event = 'replyComment';
  readonly writtenOn = this.params.commentId;

  protected send({ id: authorId }: UserInfoRecord) {
    const { commentId, metaRepliedId } = this.params;
    return api.community.replyComment({
      item: { commentId, metaRepliedId, content: this.draft.content, authorId },
    });
  }
}
