import { Directive, viewChild } from '@angular/core';
import type { CommentReplyRecord } from '../../core/api/community';
import type { UserInfoRecord } from '../../core/api/user';
import { errorText, isLost } from '../../core/rpc/error-text';
import type { RpcResult } from '../../core/rpc/rpc';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { type WrittenEvent, announce } from '../words/written';
import { PostEditComponent } from './post-edit.component';

/** What the pages for posts, comments and replies have in common: one editor, and a button that sends. */
@Directive()
export abstract class WritePage extends BLKComponent {
  readonly child = viewChild.required(PostEditComponent);
  readonly sending = new Deed();
  userInfo: UserInfoRecord | null = null;
  /** What the player hears when it is there. */
  protected abstract readonly praise: string;
  /** Where it is announced, and what it hangs on. */
  protected abstract readonly event: WrittenEvent;
  protected abstract readonly writtenOn: number;
  protected abstract send(user: UserInfoRecord): Promise<RpcResult<{ item?: CommentReplyRecord }>>;

  protected override onInit() {
    void pageHelp.userInfoOrToLoginPage().catch((error: unknown) => console.error(error)); // asked again when it is sent
  }

  async submit() {
    const hostId = this.writtenOn;
    const done = await this.sending.run(
      async () => {
        this.userInfo = await pageHelp.userInfoOrToLoginPage();
        if (!this.userInfo) return {};
        const reply = await this.send(this.userInfo);
        if (!reply.error || isLost(reply.error)) return reply;
        return { error: { ...reply.error, message: `操作失败, ${errorText(reply.error)}` } };
      },
      () => this.sending.unsure && announce(this.event, { hostId }),
    );
    if (!done || !this.userInfo) return;
    if (this.nav?.activePage === this) await pageHelp.pop(); // on a weak network the player may have left meanwhile
    pageHelp.alertMessage(this.praise);
    const { item } = done.result ?? {};
    if (item) Object.assign(item, { userInfo: this.userInfo, likeNumbers: { numberOfLike: 0, numberOfDislike: 0 } });
    announce(this.event, { item, hostId });
  }
}
