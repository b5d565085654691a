// After a build: what would else hold up the first page. The scripts are packed anew. index.html asks who plays
// (src/core/rpc/asked-ahead.ts) and fetches the likely first page, rather than wait for the app's own script; the files of
// all pages are listed for the app to fetch ahead (src/app/start/head-start.ts).
import { readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { rolldown } from 'rolldown';

const www = './www/';
const read = file => readFileSync(www + file, 'utf8');

/** The given files, and all others that they can't do without or, with `later`, that they may ask for. */
function withNeeded(start, later = false) {
  const names = /(from|import|import\()\s*["'`]\.\/(chunk-[\w-]+\.js)["'`]/g;
  const files = new Set(start);
  for (const file of files)
    for (const [, how, needed] of read(file).matchAll(names)) if (later || how !== 'import(') files.add(needed);
  return [...files];
}
/** For each of the likely first pages the file that holds it, and what it needs. */
function firstPages(main) {
  const filesOf = page => {
    const [, first] = new RegExp(`\\b${page}:\\{[^}]*?import\\(["'\`]\\./([\\w-]+\\.js)`).exec(read(main)) ?? [];
    if (!first) throw new Error(`The build has no file of its own for ${page}.`);
    return withNeeded([first]);
  };
  return { LoginPage: filesOf('LoginPage'), CityGameHome: filesOf('CityGameHome') };
}

/**
 * Writes the scripts anew: the build leaves their names long, and what the first pages need in dozens of small files, each
 * of which takes a phone its time. Gives the new names of those that index.html runs.
 */
async function repack(scripts) {
  const groups = Object.entries(firstPages(scripts.main)).map(([name, [, ...needed]]) => ({
    name,
    test: id => needed.includes(basename(id)),
  }));
  const input = Object.fromEntries(Object.entries(scripts).map(([name, file]) => [name, www + file]));
  // package.json speaks of the sources: a file that the build has left is there to run
  const treeshake = { moduleSideEffects: () => true };
  const bundle = await rolldown({ input, treeshake, preserveEntrySignatures: 'allow-extension' });
  const { output } = await bundle.generate({
    minify: true,
    entryFileNames: '[name]-[hash].js',
    chunkFileNames: 'chunk-[hash].js',
    // a group holds all that a page needs beside `main`: were some of it elsewhere, files could need each other
    codeSplitting: { groups, includeDependenciesRecursively: false },
  });
  for (const file of readdirSync(www)) if (file.endsWith('.js')) rmSync(www + file);
  for (const { fileName, code } of output) writeFileSync(www + fileName, code);
  return Object.fromEntries(output.filter(({ isEntry }) => isEntry).map(({ name, fileName }) => [name, fileName]));
}

let html = read('index.html');
const built = Object.fromEntries(Array.from(html.matchAll(/src="((\w+)-\w+\.js)"/g), ([, file, name]) => [name, file]));
const packed = await repack(built);
for (const name in built) html = html.replace(built[name], packed[name]);
const ahead = `<script>
answersAhead = {};
for (const [url, body] of JSON.parse(localStorage.getItem('whoPlays') ?? '[]'))
  answersAhead[body] = fetch(url, { method: 'POST', credentials: 'include', headers: { 'Content-Type': 'application/json' }, body })
    .then(answer => (answer.ok ? answer.json() : undefined))
    .catch(() => undefined);
</script><script>
for (const href of ${JSON.stringify(firstPages(packed.main))}[localStorage.getItem('firstPage') ?? 'LoginPage'] ?? [])
  document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }));
</script>`;
writeFileSync(`${www}index.html`, html.replace('</title>', `</title>${ahead}`));
writeFileSync(`${www}scripts.json`, JSON.stringify(withNeeded([packed.main], true).slice(1)));
