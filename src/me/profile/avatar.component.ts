/*
 * Shows a box in which a picture is cropped and uploaded, and reports the result to the parent.
 * selectUserIcon puts the chosen picture in photo, and a non-empty photo makes the template show
 * the box. uploadSuerImage then takes the cut-out from the cropper, sends it through the uploading
 * Deed and, on success, empties photo and emits the server's code with the picture.
 */
import { Component, inject, output, viewChild } from '@angular/core';
import { PhotoProvider } from '../../core/media/photo-provider';
import { uploadPicture } from '../../core/media/upload-picture';
import { randomString } from '../../core/util/texts';
import { BoxComponent } from '../../framework/box/box.component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { choosePhoto } from '../../framework/widgets/photos/choose-photo';
import { PictureCropperComponent } from '../../framework/widgets/cropper/picture-cropper.component';

export interface Avatar {
  /** The name that the upload server gave it. */
  code: string;
  /** Data URL. */
  picture: string;
}

/** Lets the player choose a picture of his album, cut his face out of it, and send it. */
@Component({
  selector: 'avatar-box',
  imports: [BoxComponent, PictureCropperComponent],
  template: `
    @if (photo) {
      <x-box title="上传头像" (shut)="photo = ''">
        <div class="body"><picture-cropper [picture]="photo" /></div>
        <div class="actions">
          <button type="button" class="btn yes" [attr.aria-busy]="uploading.running" (click)="uploadSuerImage()">
            确认上传
          </button>
        </div>
      </x-box>
    }
  `,
})
export class AvatarComponent {
  readonly uploaded = output<Avatar>();
  readonly uploading = new Deed({ name: 'uploadHeadImg', inForm: true });
  /**
   * Empty means closed, so clearing it removes the box and the cropper with it.
   */
  photo = '';
  private readonly photos = inject(PhotoProvider);
  private readonly cropper = viewChild(PictureCropperComponent);

  async selectUserIcon() {
    // A choice of null or undefined keeps the former picture.
    this.photo = (await choosePhoto(this.photos)) ?? this.photo;
  }
  async uploadSuerImage() {
    // Kept from before the upload, to notice afterwards that the box was shut or holds another
    // picture.
    const { photo } = this;
    const picture = this.cropper()?.cropped();
    if (!picture) return tell(this.cropper()?.failed() ? '这张图片打不开，请换一张' : '加载中,请稍后');
    if (this.uploading.running) return;
    const done = await this.uploading.run(() => uploadPicture(picture, randomString(10)));
    if (this.photo !== photo) return; // closed meanwhile: the player doesn't want it
    const code = done?.result?.code;
    // Comes before the check of the code, so that a silent run ends without a message.
    if (this.uploading.silent) return;
    if (!code) return tell(this.uploading.fault || '请稍后重试', '上传头像失败');
    this.photo = '';
    this.uploaded.emit({ code, picture });
    tell('上传头像成功');
  }
}
const tell = (message: string, title?: string) =>
  CommonAlert.inst.createAlert({ title, message, enableBackdropDismiss: false });
