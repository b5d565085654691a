// npm test: every check. What needs no browser runs side by side, the walks through the new build follow, and the first
// failure ends it all. Each can also be run alone: npm run lint …
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync } from 'node:fs';
import process from 'node:process';
import { giveUp, prepare } from './prepare.mjs';

const ng = (...args) => ['node_modules/@angular/cli/bin/ng.js', ...args];
const steps = {
  types: [
    ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.node.json'],
    ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.spec.json', '--noEmit'],
  ],
  lint: [
    ['node_modules/prettier/bin/prettier.cjs', '--check', '--log-level=warn', '.'],
    ['node_modules/eslint/bin/eslint.js', '.'],
  ],
  unit: [ng('test', '--watch=false')],
  build: [ng('build'), ['tools/first-page.mjs'], ['tools/notices.mjs'], ['tools/release.mjs']],
  walks: [['node_modules/vitest/vitest.mjs', 'run', '--config=walks/vitest.config.ts']],
  bench: [['tools/bench.mjs']],
  pictures: [['tools/pictures.mjs']],
};
const wanted = process.argv.slice(2);
const names = wanted.length ? wanted : ['types', 'lint', 'unit', 'build', 'walks'];
const inBrowser = names.filter(name => ['walks', 'bench', 'pictures'].includes(name));
const sideBySide = names.filter(name => !inBrowser.includes(name));

const running = new Set();
/** Runs a step's commands one after another. Beside other steps it says at its end what it has to say. */
async function run(name, alone) {
  let said = `\n— ${name}\n`;
  const tell = () => (process.stdout.write(said), (said = ''));
  if (alone) tell();
  for (const args of steps[name]) {
    const child = spawn(process.execPath, args, {
      stdio: alone ? 'inherit' : ['ignore', 'pipe', 'pipe'],
      env: {
        ...process.env,
        ...(process.stdout.isTTY && { FORCE_COLOR: '1' }),
        NG_CLI_ANALYTICS: 'false',
        NG_BUILD_OPTIMIZE_CHUNKS: '1', // a few large files in place of many small ones: a third off the time to the first page
      },
    });
    running.add(child);
    for (const stream of [child.stdout, child.stderr]) stream?.setEncoding('utf8').on('data', text => (said += text));
    const [status] = await once(child, 'close');
    running.delete(child);
    if (status === 0) continue;
    tell();
    running.forEach(other => other.kill());
    giveUp(`\n${name} failed.`);
  }
  tell();
}

prepare();
if (['walks', 'bench'].includes(names[0]) && !existsSync('www/index.html'))
  giveUp('There is no build to open yet: npm run build makes one.');
if (inBrowser.length) await (await import('./browser.mjs')).findBrowser();
await Promise.all(sideBySide.map(name => run(name, sideBySide.length === 1)));
for (const name of inBrowser) await run(name, true);
