/*
 * Shows the player a grid of ready-made guild badges and a button for a photo of his own, and
 * hands his choice to the host as a Logo. While `photo` is empty the grid stands; once it holds a
 * picture the cropper takes its place, and the cut part is uploaded before it is emitted. The
 * panel keeps no choice itself: CreateGuildPage passes the current one in, stores what is emitted
 * and then hides the panel.
 */
import { Component, inject, input, output, viewChild } from '@angular/core';
import { PhotoProvider } from '../../core/media/photo-provider';
import { pictureData } from '../../core/media/picture-data';
import { uploadPicture } from '../../core/media/upload-picture';
import { BLKComponent } from '../../framework/blk-component';
import { WayBack } from '../../framework/box/way-back.directive';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { choosePhoto } from '../../framework/widgets/photos/choose-photo';
import { PictureCropperComponent } from '../../framework/widgets/cropper/picture-cropper.component';
import { Icon } from '../../theme/icon';

/** A guild's badge as the server knows it; one of the player's own also as the picture that he has cut. */
export interface Logo {
  /**
   * A preset's path, or the code that the upload answered with. The guild is founded with this
   * value alone.
   */
  icon: string;
  /**
   * Lets the host show the cut at once instead of looking the icon up; a preset has none.
   */
  picture?: string;
}
/**
 * Index 0 gives guild1.png, index 10 gives guild11.png. CreateGuildPage starts its form with the
 * first, so the list must not become empty.
 */
export const presets: Logo[] = Array.from({ length: 11 }, (_, index) => ({ icon: `guild_logo/guild${index + 1}.png` }));

/** Lets the player choose a badge: one of those that are there, or a part of a photo of his. */
@Component({
  selector: 'logo-panel',
  imports: [Icon, PictureCropperComponent, WayBack],
  template: `
    <header class="bar" (wayBack)="back()">
      <h1>{{ photo ? '上传头像' : '公会标志' }}</h1>
      <div>
        <button type="button" aria-label="关闭" (click)="back()"><x-icon name="close" /></button>
      </div>
    </header>
    @if (photo) {
      <picture-cropper [picture]="photo" />
      @if (cropper()?.failed()) {
        <p class="bad mid" role="alert">这张照片打不开，请换一张</p>
      }
      <button type="button" class="btn yes full" [attr.aria-busy]="uploading.running" (click)="uploadSuerImage()">
        确认上传
      </button>
    } @else {
      <div class="logos">
        @for (logo of presets; track logo.icon) {
          <button
            type="button"
            [class.on]="logo.icon === chosen().icon"
            [attr.aria-pressed]="logo.icon === chosen().icon"
            (click)="choose.emit(logo)"
          >
            <img [src]="pictureOf(logo)" [alt]="'标志' + ($index + 1)" />
          </button>
        }
        <button type="button" aria-label="从相册选择" (click)="selectUserIcon()"><x-icon name="plus" /></button>
      </div>
    }
  `,
  styles: `
    .logos {
      display: grid;
      grid-template-columns: repeat(4, minmax(0, 1fr));
      gap: var(--s2);
      padding: var(--s2) 0;
    }
    .logos > button {
      display: grid;
      place-items: center;
      min-height: calc(72px * var(--zoom));
      padding: var(--s1);
      border: 2px solid #0000;
      border-radius: 8px;
      color: var(--accent);
    }
    .logos > .on {
      border-color: var(--accent);
      background: var(--well);
    }
    .logos > :last-child {
      border: 1.5px dashed var(--line);
    }
    .logos img {
      width: min(100%, 96px);
    }
    .full {
      margin-top: var(--s3);
    }
  `,
})
export class LogoPanelComponent extends BLKComponent {
  override pageName = 'LogoPanelComponent';
  /**
   * Compared by icon, so a logo whose icon is no preset's path marks none of the buttons.
   */
  readonly chosen = input.required<Logo>();
  /** Of the guild, as far as it is typed: the picture's file is called after it. */
  readonly name = input('');
  readonly choose = output<Logo>();
  readonly shut = output();
  photo = '';
  readonly uploading = new Deed({ name: 'uploadPicture', inForm: true });
  protected readonly presets = presets;
  protected readonly pictureOf = ({ icon }: Logo) => pictureData.getPicture(icon);
  protected readonly cropper = viewChild(PictureCropperComponent);
  private readonly album = inject(PhotoProvider);

  /**
   * One step at a time: from the cropper to the grid, and only from the grid out of the panel.
   */
  back() {
    if (this.photo) this.photo = '';
    else this.shut.emit();
  }
  /**
   * If no photo comes back, the one that was there stays, and so does the view.
   */
  async selectUserIcon() {
    this.photo = (await choosePhoto(this.album)) ?? this.photo;
  }
  async uploadSuerImage() {
    const picture = this.cropper()?.cropped();
    // No cut means either that the photo could not be opened or that it isn't ready yet; failed()
    // decides which message fits, and nothing is sent.
    if (!picture) return this.tell(this.cropper()?.failed() ? '这张照片打不开，请换一张' : '加载中,请稍后');
    // The random tail keeps two uploads under the same guild name, or under none yet, from sharing
    // a file name.
    const sent = await this.uploading.run(() => uploadPicture(picture, `${this.name()}${Math.random()}`));
    const icon = sent?.result?.code;
    if (icon) {
      this.choose.emit({ icon, picture });
      return pageHelp.toast('上传logo成功');
    }
    // An answer without a code brings no fault text of its own, so the general one steps in. With
    // neither an answer nor a fault the method ends silently.
    if (sent || this.uploading.fault)
      pageHelp.alert({ title: '上传logo失败', subTitle: this.uploading.fault || '请稍后再试', buttons: ['确定'] });
  }
  private tell(subTitle: string) {
    pageHelp.alert({ subTitle, buttons: ['确定'] });
  }
}
