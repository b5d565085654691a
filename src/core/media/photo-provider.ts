import { Injectable } from '@angular/core';
import { plugin } from '../device/plugins';
import { Failure } from '../rpc/failure';
import { longestSide, pickPhoto } from './pick-photo';

/** What the phone's album says when the player closes it; all else is a picture that it couldn't hand over. */
const isCancelled = (reason: unknown) => /cancel|no image/i.test(String(reason));

/** Since its version 8 the camera plugin gives a whole data URL, before that only what follows the comma. */
const dataUrl = (data: string) => (data.startsWith('data:') ? data : `data:image/jpeg;base64,${data}`);

/** Lets the user pick one picture from the phone's album. */
@Injectable({ providedIn: 'root' })
export class PhotoProvider {
  /**
   * A JPEG of at most 1000 × 1000 pixels as a data URL, upright; nothing when the user thought better of it. Fails when
   * the file can't be opened.
   */
  async selectImage(): Promise<string | undefined> {
    try {
      return await this.pick();
    } catch (reason) {
      if (isCancelled(reason)) return undefined;
      console.warn('album:', reason);
      throw new Failure('这张图片打不开，请换一张');
    }
  }
  private pick(): Promise<string> {
    const camera = plugin('camera');
    if (!camera) return pickPhoto();
    const options = {
      sourceType: 0, // the album
      destinationType: 0, // the data, not a file
      encodingType: 0, // JPEG
      quality: 100,
      targetWidth: longestSide,
      targetHeight: longestSide,
      correctOrientation: true,
    };
    return new Promise((resolve, reject) =>
      camera.getPicture(data => (data ? resolve(dataUrl(data)) : reject('an empty picture')), reject, options),
    );
  }
}
