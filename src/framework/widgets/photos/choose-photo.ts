import type { PhotoProvider } from '../../../core/media/photo-provider';
import { failureText } from '../../../core/rpc/failure';
import { pageHelp } from '../../page-help';

/** A picture of the player's album. Nothing when he thought better of it, or was told that it can't be opened. */
export async function choosePhoto(album: PhotoProvider): Promise<string | undefined> {
  try {
    return await album.selectImage();
  } catch (failure) {
    pageHelp.alertMsg(failureText(failure));
    return undefined;
  }
}
