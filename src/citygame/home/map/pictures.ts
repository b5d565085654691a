import { outsideZone } from '../../../core/util/outside-zone';

/** Nothing when it can't be loaded. */
export async function picture(url: string, image = new Image()): Promise<HTMLImageElement | undefined> {
  image.draggable = false;
  image.src = url;
  try {
    await image.decode();
    return image;
  } catch {
    return undefined;
  }
}

/**
 * A large picture, with word of how much of it is there. A content server that lets the app read its pictures only by
 * showing them serves as well: then the picture comes in one step.
 */
export async function followedPicture(url: string, image: HTMLImageElement, arrived: (share: number) => void) {
  const data = await download(url, arrived);
  const address = data ? URL.createObjectURL(data) : url;
  const loaded = await picture(address, image);
  if (data) URL.revokeObjectURL(address);
  return loaded;
}

/**
 * A picture for drawing on a canvas, nothing when it can't be loaded. Made of the file itself, so that the browser unpacks
 * it beside the drawing and not in the middle of a frame.
 */
export async function sprite(url: string): Promise<CanvasImageSource | undefined> {
  const data = await download(url);
  return (data && (await globalThis.createImageBitmap?.(data).catch(() => undefined))) || picture(url);
}

const download = (url: string, arrived?: (share: number) => void): Promise<Blob | undefined> =>
  outsideZone(
    () =>
      new Promise(resolve => {
        const request = new XMLHttpRequest();
        request.open('GET', url);
        request.responseType = 'blob';
        if (arrived)
          request.onprogress = ({ lengthComputable, loaded, total }) => lengthComputable && arrived(loaded / total);
        request.addEventListener('loadend', () =>
          resolve(request.status === 200 ? (request.response as Blob) : undefined),
        );
        request.send();
      }),
  );
