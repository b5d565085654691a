/*
 * Starts the sandbox server and a Chromium, measures the first page and then the city against
 * them, and prints both sets of figures as one table; browser and server are closed also when a
 * measurement throws.
 */
import process from 'node:process';
import { chromium } from 'playwright-core';
import { startSandbox } from '../../sandbox/server';
import { signIn } from '../sign-in';
import { cityFigures } from './city';
import { firstPage } from './first-page';

const sandbox = await startSandbox({ www: 'www' });
const browser = await chromium.launch({ executablePath: process.env['CHROMIUM'] });
try {
  const figures = {
    ...(await firstPage(browser, sandbox.url)),
    ...(await cityFigures(browser, sandbox.url, page => signIn(page, sandbox, '13812345678'))),
  };
  // Written out by hand: it repeats the values of `slowness` and has to change together with them.
  console.log('\nOn a phone with a 4× slower processor, 10 Mbit/s and 100 ms:');
  for (const [name, value] of Object.entries(figures)) console.log(`  ${name.padEnd(36)} ${value}`);
} finally {
  await browser.close();
  await sandbox.close();
}
