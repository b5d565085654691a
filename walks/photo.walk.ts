/*
 * Checks the app's photo picker in a real browser with a file that the walk makes itself. The
 * module is bundled apart from the app and put into the open page, so that its function can be
 * called there without a way through the screens. A made photo answers the file chooser, and the
 * picture that comes back is measured by its size and by the colour at its two ends.
 */
import { build } from 'esbuild';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { usePhones } from './phone';

const openPhone = usePhones();

/** A JPEG as a phone held upright takes it: stored lying down, red at the end that is up, with a note to turn it. */
async function photo(page: Page): Promise<Buffer> {
  const stored = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4000, height: 3000 });
    const context = canvas.getContext('2d')!;
    context.fillStyle = 'red';
    context.fillRect(0, 0, 2000, 3000);
    return canvas.toDataURL('image/jpeg').split(',')[1];
  });
  const data = Buffer.from(stored, 'base64');
  // The segment goes in right behind the two bytes that open a JPEG, which must stay first.
  // Without this note the picture would count as 4000 by 3000, red on the left.
  const turned = 'ffe1 0022 457869660000 4d4d002a00000008 0001 0112 0003 00000001 0006 0000 00000000'; // orientation 6
  return Buffer.concat([data.subarray(0, 2), Buffer.from(turned.replace(/ /g, ''), 'hex'), data.subarray(2)]);
}

it('makes an upright JPEG of at most 1000 pixels of a photo from the album', async () => {
  const { page } = await openPhone();
  const { outputFiles } = await build({
    entryPoints: ['src/core/media/pick-photo.ts'],
    bundle: true,
    write: false,
    globalName: 'photos',
  });
  await page.addScriptTag({ content: `${outputFiles[0].text}; window.photos = photos` });
  // Waited for before the picker runs, or the chooser could open unheard.
  const chooser = page.waitForEvent('filechooser');
  // Not awaited yet: the picker ends when a file has been set, which happens below.
  const picked = page.evaluate(async () => {
    const { pickPhoto } = (window as unknown as { photos: { pickPhoto(): Promise<string> } }).photos;
    const picture = new Image();
    picture.src = await pickPhoto();
    await picture.decode();
    const canvas = Object.assign(document.createElement('canvas'), { width: 750, height: 1000 });
    const context = canvas.getContext('2d')!;
    context.drawImage(picture, 0, 0);
    // Turned, the photo is 3000 by 4000, and a quarter of that is 750 by 1000. Its red half then
    // covers y 0 to 500, so 100 is red and 900 black; the limits leave room for JPEG's losses.
    const redness = (y: number) => context.getImageData(375, y, 1, 1).data[0];
    return [
      picture.src.slice(0, 23),
      picture.naturalWidth,
      picture.naturalHeight,
      redness(100) > 200,
      redness(900) < 50,
    ];
  });
  await (await chooser).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: await photo(page) });
  expect(await picked).toEqual(['data:image/jpeg;base64,', 750, 1000, true, true]);
});
