// npm run pictures: draws every picture that the sandbox serves. Needs Chromium and a Chinese font.
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import process from 'node:process';
import { chromium } from 'playwright-core';
import { drawings } from './list';

const folder = 'sandbox/pictures/imgs';

const browser = await chromium.launch({ executablePath: process.env['CHROMIUM'] });
const page = await browser.newPage();
await rm(folder, { recursive: true, force: true });
let bytes = 0;
for (const { path, svg, size, quality = 0.8 } of drawings()) {
  const data = await page.evaluate(
    async ([svg, [width, height], quality]) => {
      const image = new Image();
      image.src = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }));
      await image.decode();
      const canvas = document.createElement('canvas');
      [canvas.width, canvas.height] = [width, height];
      canvas.getContext('2d')!.drawImage(image, 0, 0, width, height);
      return canvas.toDataURL('image/webp', quality).split(',')[1];
    },
    [svg, size, quality] as const,
  );
  const file = join(folder, path.replace(/\.\w+$/, '.webp'));
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, Buffer.from(data, 'base64'));
  bytes += data.length * 0.75;
}
await browser.close();
console.log(`${Math.round(bytes / 1000)} kB of pictures.`);
