// What every command needs before it can begin: a Node that is new enough, and the packages of the lock file.
// Uses nothing but Node itself, since it runs before anything is installed.
import { spawnSync } from 'node:child_process';
import { copyFileSync, existsSync, readFileSync } from 'node:fs';
import process from 'node:process';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Ends the command with one sentence instead of a stack trace. */
export function giveUp(sentence) {
  console.error(sentence);
  process.exit(1);
}

export function prepare() {
  process.chdir(root);
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    giveUp(`QXORA needs Node 20.19 or newer; this is ${process.versions.node}.`);

  const lock = 'package-lock.json';
  const installed = 'node_modules/.installed-lock.json';
  if (existsSync(installed) && readFileSync(installed, 'utf8') === readFileSync(lock, 'utf8')) return;
  console.log('Installing packages …');
  const npm = spawnSync('npm', ['ci', '--loglevel=error'], { encoding: 'utf8', shell: process.platform === 'win32' });
  if (npm.status !== 0) {
    const reason = `${npm.stderr ?? ''}${npm.error ?? ''}`;
    if (/ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ETIMEDOUT|ENETUNREACH|ECONNRESET|network/i.test(reason))
      giveUp(
        'The packages could not be installed: the npm registry cannot be reached. Check the network and try again.',
      );
    giveUp(`The packages could not be installed: ${reason.trim().split('\n')[0] || 'npm ci failed'}`);
  }
  copyFileSync(lock, installed);
}
