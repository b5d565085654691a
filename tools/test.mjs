// npm test: every check, in the order in which they fail fastest. Each can also be run alone: npm run lint …
import { spawnSync } from 'node:child_process';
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
  build: [ng('build'), ['tools/first-page.mjs'], ['tools/release.mjs']],
  walks: [['node_modules/vitest/vitest.mjs', 'run', '--config=walks/vitest.config.ts']],
  bench: [['tools/bench.mjs']],
  pictures: [['tools/pictures.mjs']],
};
const wanted = process.argv.slice(2);
const names = wanted.length ? wanted : ['types', 'lint', 'unit', 'build', 'walks'];

prepare();
if (names.some(name => ['walks', 'bench', 'pictures'].includes(name)))
  await (await import('./browser.mjs')).findBrowser();
for (const name of names) {
  console.log(`\n— ${name}`);
  for (const args of steps[name]) {
    const { status } = spawnSync(process.execPath, args, {
      stdio: 'inherit',
      // a few large files in place of many small ones: a third off the time to the first page
      env: { ...process.env, NG_CLI_ANALYTICS: 'false', NG_BUILD_OPTIMIZE_CHUNKS: '1' },
    });
    if (status !== 0) giveUp(`\n${name} failed.`);
  }
}
