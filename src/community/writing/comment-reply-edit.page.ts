import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { UserInfoRecord } from '../../core/api/user';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PostEditComponent } from './post-edit.component';
import { WritePage } from './write-page';

/** An answer to a comment. */
@Component({
  selector: 'page-comment-reply-edit',
  imports: [BlkHeaderComponent, PageWrapComponent, PostEditComponent],
  template: `
    <page-wrap>
      <blk-header [title]="title" />
      <main class="stack">
        <post-edit [maxLengthOfTitle]="0" [maxLengthOfImages]="0" />
        <button type="button" class="btn yes" [attr.aria-busy]="sending.running" (click)="submit()">回 复</button>
      </main>
    </page-wrap>
  `,
})
export class CommentReplyEditPage extends WritePage {
  override pageName = 'CommentReplyEditPage';
  readonly params = pageParams<{ commentId: number; metaRepliedId?: number; title?: string }>();
  readonly title = this.params.title || '回复';
  protected readonly praise = `${this.title} 成功`;
  protected readonly event = 'replyComment';
  protected readonly writtenOn = this.params.commentId;

  protected send({ id: authorId }: UserInfoRecord) {
    const { commentId, metaRepliedId } = this.params;
    return api.community.replyComment({
      item: { commentId, metaRepliedId, content: this.child().content, authorId },
    });
  }
}
