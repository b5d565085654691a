import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { UserInfoRecord } from '../../core/api/user';
import type { CommentHostType } from '../../core/enums/community';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PostEditComponent } from './post-edit.component';
import { WritePage } from './write-page';

/** A comment on a post. */
@Component({
  selector: 'page-comment-edit',
  imports: [BlkHeaderComponent, PageWrapComponent, PostEditComponent],
  template: `
    <page-wrap>
      <blk-header [title]="title" />
      <main class="stack">
        <post-edit [maxLengthOfTitle]="0" [maxLengthOfImages]="5" />
        <button type="button" class="btn yes" [attr.aria-busy]="sending.running" (click)="submit()">回 帖</button>
      </main>
    </page-wrap>
  `,
})
export class CommentEditPage extends WritePage {
  override pageName = 'CommentEditPage';
  readonly params = pageParams<{ hostType: CommentHostType; hostId: number; title?: string }>();
  readonly title = this.params.title || '回帖';
  protected readonly praise = '回帖成功';
  protected readonly event = 'comment';
  protected readonly writtenOn = this.params.hostId;

  protected async send({ id: authorId }: UserInfoRecord) {
    const { content } = this.child();
    const { hostType, hostId } = this.params;
    const images = await this.child().uploadedImages();
    return api.community.comment({ item: { hostType, hostId, content, authorId, images } });
  }
}
