/*
 * Collects a text and pictures and sends them as one piece of feedback. The form works on `draft`,
 * which holds the text, the pictures and the deed that sends them. `FQAConfirmBtn` has three ends:
 * success clears the draft, a missing sign-in leads to signing in and another try, and anything
 * else is told with its reason.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import { getAppVersion } from '../../core/device/app-info';
import { getCurHotVersion } from '../../core/hotupdate/chcp';
import { randomString } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { Draft, draftFor } from '../../framework/draft';
import { pageHelp } from '../../framework/page-help';
import { signInHere } from '../../framework/sign-in-here';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PhotoStripComponent } from '../../framework/widgets/photos/photo-strip.component';
import { PhotosToSend } from '../../framework/widgets/photos/photos-to-send';

/** What a player tells the platform: a text, and pictures of what he saw. */
@Component({
  selector: 'page-fqa',
  imports: [BlkHeaderComponent, FormsModule, PageWrapComponent, PhotoStripComponent],
  template: `<page-wrap>
    <blk-header title="意见反馈" />
    <main>
      <form class="stack" (ngSubmit)="FQAConfirmBtn()">
        <section class="card write">
          <label class="head" for="words">请输入详细问题和意见</label>
          <textarea
            id="words"
            name="words"
            rows="5"
            placeholder="请输入问题的描述"
            [attr.maxlength]="maxRemarksNum"
            [readOnly]="draft.sending.running"
            [(ngModel)]="draft.content"
          ></textarea>
          <p class="num note count-of">{{ draft.content.length }}/{{ maxRemarksNum }}</p>
        </section>
        <section class="card">
          <div class="head">
            请提供相关问题的截图或照片<span class="num note">{{ draft.photos.all.length }}/{{ maxImgNum }}</span>
          </div>
          <photo-strip [photos]="draft.photos" [max]="maxImgNum" />
        </section>
        <button class="btn yes" [attr.aria-busy]="draft.sending.running">提交意见</button>
      </form>
    </main>
  </page-wrap>`,
  styles: `
    .count-of {
      text-align: right;
    }
  `,
})
export class FqaPage extends BLKComponent {
  override pageName = 'FqaPage';
  /**
   * Browsers apply `maxlength` in UTF-16 units, as `length` counts them, so limit and counter
   * agree. An emoji usually takes two or more.
   */
  readonly maxRemarksNum = 240;
  readonly maxImgNum = 3;
  /**
   * The pictures come from a factory, so `Draft` can make a set of its own, and `PhotosToSend`
   * gets a function that yields another random string at each call.
   */
  readonly draft = draftFor('feedback', () => {
    const sending = new Deed({ name: 'FQAConfirm', inForm: true });
    return new Draft(sending, () => new PhotosToSend(() => randomString(10)));
  });

  /** What isn't sent stays in the form, with the pictures that have arrived already. */
  async FQAConfirmBtn() {
    const { sending, content: remarks, photos } = this.draft;
    // The button is only marked busy, not disabled, so a second submit has to be stopped here.
    if (sending.running) return;
    // A text or a picture alone is enough.
    if (!remarks && !photos.all.length) return tell('请输入反馈意见');
    // The codes must be there before the post, which names the pictures by them: codes a and b are
    // sent as "a;b;", no pictures as an empty text. A hot version that can't be read is sent empty
    // and doesn't stop the feedback.
    const done = await sending.run(async () => {
      const codes = await photos.codes();
      return api.user.sendUserFeedBack({
        userUploadText: remarks,
        userUploadImgs: codes.map(code => `${code};`).join(''),
        userAppVersion: getAppVersion(false) ?? '',
        userHotVersion: await getCurHotVersion(false).catch(() => ''),
      });
    });
    // The draft is left as it is, so the repeated call sends the same text and pictures.
    if (!done && sending.needsPlayer) {
      pageHelp.toast('登录后可以提交意见');
      return void signInHere(() => this.FQAConfirmBtn());
    }
    if (!done) return tell(sending.faultOf('提交反馈信息失败:'));
    this.draft.clear();
    tell('上传反馈成功，请等待工作人员处理。');
  }
}
/**
 * Standing below the class is fine, as its methods run only after the module has been evaluated.
 * The backdrop doesn't dismiss the alert.
 */
const tell = (title: string) => pageHelp.alert({ title, enableBackdropDismiss: false, buttons: ['确定'] });
