import { Injectable } from '@angular/core';
import { plugin } from '../device/plugins';
import { longestSide, pickPhoto } from './pick-photo';

/** Lets the user pick one picture from the phone's album. */
@Injectable({ providedIn: 'root' })
export class PhotoProvider {
  /** A JPEG of at most 1000 × 1000 pixels as a data URL, upright. Fails when the user cancels. */
  selectImage(): Promise<string> {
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
      camera.getPicture(data => resolve(`data:image/jpeg;base64,${data}`), reject, options),
    );
  }
}
