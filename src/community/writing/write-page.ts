import { Directive, viewChild } from '@angular/core';
import type { CommentReplyRecord } from '../../core/api/community';
import type { UserInfoRecord } from '../../core/api/user';
import { errorText, isLost } from '../../core/rpc/error-text';
import type { RpcResult } from '../../core/rpc/call';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { Draft, draftFor, isInFront } from '../../framework/draft';
import { pageHelp } from '../../framework/page-help';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { type WrittenEvent, announce } from '../words/written';
import { PostEditComponent } from './post-edit.component';

/** What their shared template is made of. */
export const writeParts = [BlkHeaderComponent, PageWrapComponent, PostEditComponent];

/** What the pages for posts, comments and replies have in common: one editor, and a button that sends. */
@Directive()
export abstract class WritePage extends BLKComponent {
  readonly child = viewChild.required(PostEditComponent);
  draft!: Draft;
  userInfo: UserInfoRecord | null = null;
  abstract readonly title: string;
  /** What the button says. */
  abstract readonly deed: string;
  readonly maxLengthOfTitle: number = 0;
  readonly maxLengthOfImages: number = 5;
  /** What the player hears when it is there. */
  protected abstract readonly praise: string;
  protected abstract readonly event: WrittenEvent;
  /** The id of the game, post or comment that it hangs on. */
  abstract readonly writtenOn: number;
  protected abstract send(user: UserInfoRecord): Promise<RpcResult<{ item?: CommentReplyRecord }>>;

  protected override onInit() {
    const begin = () => (this.draft = draftFor(`${this.event} ${this.writtenOn}`, () => new Draft(new Deed())));
    begin();
    void pageHelp.userInfoOrToLoginPage(begin).catch((error: unknown) => console.error(error)); // asked again when it is sent
  }

  async submit() {
    const hostId = this.writtenOn;
    const { sending, isEmpty } = this.draft;
    const done = await sending.run(
      async () => {
        // what he had left there before he was a guest isn't sent unseen
        this.userInfo = await pageHelp.userInfoOrToLoginPage(() => isEmpty || this.submit());
        if (!this.userInfo) return {};
        const reply = await this.send(this.userInfo);
        if (!reply.error || isLost(reply.error)) return reply;
        return { error: { ...reply.error, message: `操作失败, ${errorText(reply.error)}` } };
      },
      () => sending.unsure && announce(this.event, { hostId }),
    );
    if (!done || !this.userInfo) return;
    this.draft.clear();
    if (isInFront(this.draft, this.nav)) await pageHelp.pop();
    pageHelp.alertMessage(this.praise);
    const { item } = done.result ?? {};
    if (item) Object.assign(item, { userInfo: this.userInfo, likeNumbers: { numberOfLike: 0, numberOfDislike: 0 } });
    announce(this.event, { item, hostId });
  }
}
