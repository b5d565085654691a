import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import { getAppVersion } from '../../core/device/app-info';
import { getCurHotVersion } from '../../core/hotupdate/chcp';
import { randomString } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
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
            [(ngModel)]="remarks"
          ></textarea>
          <p class="num note count-of">{{ remarks.length }}/{{ maxRemarksNum }}</p>
        </section>
        <section class="card">
          <div class="head">
            请提供相关问题的截图或照片<span class="num note">{{ photos.all.length }}/{{ maxImgNum }}</span>
          </div>
          <photo-strip [photos]="photos" [max]="maxImgNum" />
        </section>
        <button class="btn yes" [attr.aria-busy]="sending.running">提交意见</button>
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
  readonly maxRemarksNum = 240;
  readonly maxImgNum = 3;
  remarks = '';
  photos = newPhotos();
  readonly sending = new Deed({ name: 'FQAConfirm', inForm: true });

  /** What isn't sent stays in the form, with the pictures that have arrived already. */
  async FQAConfirmBtn() {
    if (this.sending.running) return;
    const { remarks, photos } = this;
    if (!remarks && !photos.all.length) return tell('请输入反馈意见');
    const done = await this.sending.run(async () => {
      const codes = await photos.codes();
      return api.user.sendUserFeedBack({
        userUploadText: remarks,
        userUploadImgs: codes.map(code => `${code};`).join(''),
        userAppVersion: getAppVersion(false) ?? '',
        userHotVersion: await getCurHotVersion(false).catch(() => ''),
      });
    });
    if (!done) return tell(this.sending.faultOf('提交反馈信息失败:'));
    this.remarks = '';
    this.photos = newPhotos();
    tell('上传反馈成功，请等待工作人员处理。');
  }
}
const newPhotos = () => new PhotosToSend(() => randomString(10));
const tell = (title: string) => pageHelp.alert({ title, enableBackdropDismiss: false, buttons: ['确定'] });
