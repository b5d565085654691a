/*
 * Lets the player add, remove and resend pictures in a `PhotosToSend` that the host owns and
 * passes in. Adding only puts a picture on the list; uploading starts with a retry here or when
 * the host asks for the codes.
 */
import { Component, inject, input } from '@angular/core';
import { IonSpinner } from '@ionic/angular';
import { PhotoProvider } from '../../../core/media/photo-provider';
import { Icon } from '../../../theme/icon';
import { storeDrafts } from '../../draft';
import { pageHelp } from '../../page-help';
import { choosePhoto } from './choose-photo';
import { Photo, PhotosToSend } from './photos-to-send';

/** Pictures to choose for a text, with how the upload of each goes. When the text is sent, its host asks for `photos().codes()`. */
@Component({
  selector: 'photo-strip',
  imports: [Icon, IonSpinner],
  templateUrl: './photo-strip.component.html',
  styleUrl: './photo-strip.component.css',
})
export class PhotoStripComponent {
  readonly photos = input.required<PhotosToSend>();
  readonly max = input(3);
  private readonly album = inject(PhotoProvider);

  async add() {
    // Checked before the album opens: with three pictures and the default `max`, the fourth tap
    // only brings the alert.
    if (this.photos().all.length >= this.max())
      return pageHelp.alert({
        title: `图片最多上传${this.max()}张`,
        enableBackdropDismiss: false,
        buttons: ['确定'],
      });
    const picture = await choosePhoto(this.album);
    // `choosePhoto` has already told the player of a failure, so nothing more is said here.
    if (!picture) return;
    this.photos().add(picture);
    storeDrafts();
  }
  remove(photo: Photo) {
    this.photos().remove(photo);
  }
  retry(photo: Photo) {
    // Needs no catch: a failed upload ends up in `photo.state`, not in a rejection.
    void this.photos().send(photo);
  }
}
