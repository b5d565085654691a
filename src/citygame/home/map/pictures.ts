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

/** Begins to load a picture that `followedPicture` will ask for. Ends when it has come or failed. */
export function downloadAhead(url: string): Promise<unknown> {
  return outsideZone(() => {
    const loading = ask(url);
    ahead.set(url, loading);
    return new Promise(resolve => loading.addEventListener('loadend', resolve));
  });
}
const ahead = new Map<string, XMLHttpRequest>();

const download = (url: string, arrived?: (share: number) => void): Promise<Blob | undefined> =>
  outsideZone(
    () =>
      new Promise(resolve => {
        const loading = ahead.get(url) ?? ask(url);
        ahead.delete(url);
        const end = () => resolve(loading.status === 200 ? (loading.response as Blob) : undefined);
        if (loading.readyState === XMLHttpRequest.DONE) return end();
        if (arrived)
          loading.onprogress = ({ lengthComputable, loaded, total }) => lengthComputable && arrived(loaded / total);
        loading.addEventListener('loadend', end);
      }),
  );

function ask(url: string): XMLHttpRequest {
  const request = new XMLHttpRequest();
  request.open('GET', url);
  request.responseType = 'blob';
  request.send();
  return request;
}
