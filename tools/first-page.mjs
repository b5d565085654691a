// After a build: what would else wait for the app's own script. index.html asks who plays (src/core/rpc/asked-ahead.ts) and
// fetches the likely first page; the files of all pages are listed for the app to fetch ahead (src/app/start/head-start.ts).
import { readFileSync, readdirSync, writeFileSync } from 'node:fs';

const www = 'www/';
const read = file => readFileSync(www + file, 'utf8');
const main = readdirSync(www).find(file => /^main-.*\.js$/.test(file));

/** The given files, and all others that they can't do without or, with `later`, that they may ask for. */
function withNeeded(start, later = false) {
  const names = /(from|import|import\()\s*["'`]\.\/(chunk-[\w-]+\.js)["'`]/g;
  const files = new Set(start);
  for (const file of files)
    for (const [, how, needed] of read(file).matchAll(names)) if (later || how !== 'import(') files.add(needed);
  return [...files];
}
/** The file that holds a page, and what it needs. */
function filesOf(page) {
  const [, first] = new RegExp(`\\b${page}:\\{[^}]*?import\\(["'\`]\\./([\\w-]+\\.js)`).exec(read(main)) ?? [];
  if (!first) throw new Error(`The build has no file of its own for ${page}.`);
  return withNeeded([first]);
}

const pages = { LoginPage: filesOf('LoginPage'), CityGameHome: filesOf('CityGameHome') };
const scripts = `<script>
answersAhead = {};
for (const [url, body] of JSON.parse(localStorage.getItem('whoPlays') ?? '[]'))
  answersAhead[body] = fetch(url, { method: 'POST', credentials: 'include', headers: { 'Content-Type': 'application/json' }, body })
    .then(answer => (answer.ok ? answer.json() : undefined))
    .catch(() => undefined);
</script><script>
for (const href of ${JSON.stringify(pages)}[localStorage.getItem('firstPage') ?? 'LoginPage'] ?? [])
  document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }));
</script>`;
writeFileSync(`${www}index.html`, read('index.html').replace('</title>', `</title>${scripts}`));
writeFileSync(`${www}scripts.json`, JSON.stringify(withNeeded([main], true).slice(1)));
