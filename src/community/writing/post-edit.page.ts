import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { UserInfoRecord } from '../../core/api/user';
import type { PostHostType } from '../../core/enums/community';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PostEditComponent } from './post-edit.component';
import { WritePage } from './write-page';

/** A new post on a game. */
@Component({
  selector: 'page-post-edit',
  imports: [BlkHeaderComponent, PageWrapComponent, PostEditComponent],
  template: `
    <page-wrap>
      <blk-header title="发帖" />
      <main class="stack">
        <post-edit [maxLengthOfImages]="5" />
        <button type="button" class="btn yes" [attr.aria-busy]="sending.running" (click)="submit()">发 布</button>
      </main>
    </page-wrap>
  `,
})
export class PostEditlPage extends WritePage {
  override pageName = 'PostEditlPage';
  readonly params = pageParams<{ hostType: PostHostType; hostId: number }>();
  protected readonly praise = '发帖成功';
  protected readonly event = 'post';
  protected readonly writtenOn = this.params.hostId;

  protected async send({ id: authorId }: UserInfoRecord) {
    const { title, content } = this.child();
    const { hostType, hostId } = this.params;
    const images = await this.child().uploadedImages();
    return api.community.post({ item: { hostType, hostId, title, content, authorId, images } });
  }
}
