// The browser for the walks and the bench: the one named by CHROMIUM, or the one on PATH.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import process from 'node:process';
import { giveUp } from './prepare.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function onPath() {
  for (const folder of (process.env.PATH ?? '').split(delimiter))
    for (const name of names)
      try {
        accessSync(join(folder, name), constants.X_OK);
        return join(folder, name);
      } catch {
        // not here
      }
  return undefined;
}

/** Sets CHROMIUM for the steps that follow; as root on Debian it installs what is missing. */
export async function findBrowser() {
  if (process.env.CHROMIUM) {
    if (existsSync(process.env.CHROMIUM)) return;
    giveUp(`CHROMIUM names "${process.env.CHROMIUM}", which does not exist.`);
  }
  let found = onPath();
  if (!found && process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium and a Chinese font …');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'ignore', env });
    spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium', 'fonts-noto-cjk'], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env,
    });
    found = onPath();
  }
  if (!found)
    giveUp(
      'The walks need Chromium: install it (Debian: apt-get install chromium fonts-noto-cjk), or set CHROMIUM to its path.',
    );
  process.env.CHROMIUM = found;
}
