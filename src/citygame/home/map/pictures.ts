import { loadPicture } from '../../../core/media/load-picture';
import { outsideZone } from '../../../core/util/outside-zone';

/** Nothing when it can't be loaded. */
export function picture(url: string, image = new Image()): Promise<HTMLImageElement | undefined> {
  image.draggable = false;
  return loadPicture(url, image).catch(() => undefined);
}

/**
 * A picture for drawing on a canvas, nothing when it can't be loaded. Made of the file itself, so that the browser unpacks
 * it beside the drawing and not in the middle of a frame.
 */
export async function sprite(url: string): Promise<CanvasImageSource | undefined> {
  const data = await download(url);
  return (data && (await globalThis.createImageBitmap?.(data).catch(() => undefined))) || picture(url);
}

const download = (url: string): Promise<Blob | undefined> =>
  outsideZone(async () => {
    const response = await fetch(url);
    return response.ok ? response.blob() : undefined;
  }).catch(() => undefined);
