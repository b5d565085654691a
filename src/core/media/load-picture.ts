/**
 * Loads a picture, unpacked before it is shown. Web views that are short of memory refuse that to large ones, and show
 * them all the same.
 */
export async function loadPicture(url: string, image = new Image()): Promise<HTMLImageElement> {
  image.src = url;
  await image.decode().catch((error: unknown) => {
    if (!image.naturalWidth) throw error;
  });
  return image;
}
