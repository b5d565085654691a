// npm run pictures: draws every picture that the sandbox serves, and those that come with the app. Needs Chromium and a Chinese font.
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { dirname, extname, join } from 'node:path';
import process from 'node:process';
import { chromium } from 'playwright-core';
import type { Drawing } from './drawing';
import { drawings } from './list';
import { packaged } from './packaged';

const served = 'sandbox/pictures/imgs';
const formats: Record<string, string> = { '.png': 'image/png', '.jpg': 'image/jpeg', '.webp': 'image/webp' };

const browser = await chromium.launch({ executablePath: process.env['CHROMIUM'] });
const page = await browser.newPage();
// Emptied first, so that a picture taken off the list doesn't linger. The app's own folder is not
// cleared.
await rm(served, { recursive: true, force: true });
let bytes = 0;

async function draw({ svg, size, quality = 0.8 }: Drawing, file: string) {
  // The callback runs inside the browser page and can't see variables of this module, so all it
  // needs goes in as one argument.
  const data = await page.evaluate(
    async ([svg, [width, height], quality, format]) => {
      const image = new Image();
      image.src = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }));
      await image.decode();
      const canvas = document.createElement('canvas');
      [canvas.width, canvas.height] = [width, height];
      canvas.getContext('2d')!.drawImage(image, 0, 0, width, height);
      return canvas.toDataURL(format, quality).split(',')[1];
    },
    [svg, size, quality, formats[extname(file)]] as const,
  );
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, Buffer.from(data, 'base64'));
  // Base64 spends four characters on three bytes, so 4000 characters count as 3000 bytes.
  bytes += data.length * 0.75;
}

// The listed ending gives way to .webp, which also picks the format in draw:
// common/puzzle/1-whole.png is kept as 1-whole.webp, the name that picture() in serve.ts looks
// for.
for (const drawing of drawings()) await draw(drawing, join(served, drawing.path.replace(/\.\w+$/, '.webp')));
for (const drawing of packaged()) await draw(drawing, join('src/assets', drawing.path));
await browser.close();
console.log(`${Math.round(bytes / 1000)} kB of pictures.`);
