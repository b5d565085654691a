/*
 * Takes the text and pictures of a review, or of a reply to one, and sends them. Both are held in
 * a Draft that is looked up by game and review index. Sending runs through the draft's Deed: the
 * sign-in check, the pictures, the post and then the announcement that lets open lists reload.
 * Only after that is the draft cleared and the page closed.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { GameCommentRecord } from '../../core/api/game';
import { errorText, isLost } from '../../core/rpc/error-text';
import { publicName, randomString } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { Draft, draftFor, isInFront } from '../../framework/draft';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PhotoStripComponent } from '../../framework/widgets/photos/photo-strip.component';
import { PhotosToSend } from '../../framework/widgets/photos/photos-to-send';
import { announce } from '../words/written';

/** Writes a review of a game, or a reply to one. */
@Component({
  selector: 'game-comment-edit',
  imports: [BlkHeaderComponent, FormsModule, PageWrapComponent, PhotoStripComponent],
  templateUrl: './game-comment-edit.page.html',
})
export class GameCommentEditPage extends BLKComponent {
  override pageName = 'GameCommentEditPage';
  /** The review to answer; with `index` 0 only the game to review. */
  readonly params = pageParams<{ item: Pick<GameCommentRecord, 'gameId' | 'index'> & Partial<GameCommentRecord> }>({
    item: '要评论的内容',
  });
  readonly item = this.params.item;
  /**
   * Index 0 is falsy and stands for a new review. The same words also begin the success and
   * failure messages.
   */
  readonly action = this.item.index ? `回复 @${publicName(this.item.userInfo)}` : '发表评论';
  readonly maxRemarksNum = 240;
  readonly maxImgNum = 3;
  /**
   * Has to stand below item, which draftHere reads: fields are set in the order they are written.
   */
  draft = this.draftHere();

  protected override onInit() {
    const begin = () => (this.draft = this.draftHere());
    void pageHelp.userInfoOrToLoginPage(begin).catch((error: unknown) => console.error(error)); // asked again when it is sent
  }
  private draftHere() {
    // A review of game 12 has the key 'review 12 0' and a reply to its review 5 'review 12 5', so
    // the two don't share a draft.
    return draftFor(`review ${this.item.gameId} ${this.item.index}`, () => {
      const sending = new Deed({ name: 'uploadUserToFQALoading' });
      return new Draft(sending, () => new PhotosToSend(() => randomString(10)));
    });
  }

  async FQAConfirmBtn() {
    const { gameId, index: repliedIndex } = this.item;
    // Held in a local because the begin callback may put another draft into the field during the
    // awaits below; the one sent must also be the one cleared.
    const { draft } = this;
    const { isEmpty } = draft;
    // The host of a review is its game, the host of a reply is the index it answers: game 12 with
    // index 0 announces 'review' for 12, with index 5 'replyReview' for 5.
    const tell = () => announce(repliedIndex ? 'replyReview' : 'review', { hostId: repliedIndex || gameId });
    // A guest's run returns {} without an error, so this flag is what holds back the announcement,
    // the clearing and the success message.
    let isSignedIn = true;
    const done = await draft.sending.run(
      async () => {
        // what he had left there before he was a guest isn't sent unseen
        isSignedIn = !!(await pageHelp.userInfoOrToLoginPage(() => isEmpty || this.FQAConfirmBtn()));
        if (!isSignedIn) return {};
        // The codes a and b become 'a;b;', which imagesFromComment splits at the semicolons again.
        const imgs = (await draft.photos.codes()).map(code => `${code};`).join('');
        const reply = await api.game.postComment({ comment: { gameId, repliedIndex, content: draft.content, imgs } });
        // Success and errors that isLost accepts are passed on unchanged; other errors get a
        // message that names the action.
        if (!reply.error || isLost(reply.error)) return reply;
        return { error: { ...reply.error, message: `${this.action}失败, ${errorText(reply.error)}` } };
      },
      () => isSignedIn && tell(),
    );
    if (!done || !isSignedIn) return;
    // Reached only after success, so a failed attempt keeps the text and pictures.
    draft.clear();
    // The user may have gone elsewhere during the sending, and a pop would then close a different
    // page.
    if (isInFront(draft, this.nav)) await pageHelp.pop();
    pageHelp.alertMessage(`${this.action}成功`);
  }
}
