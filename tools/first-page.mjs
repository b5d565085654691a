// After a build: makes index.html fetch the likely first page beside the app's own script, not after it.
import { readFileSync, readdirSync, writeFileSync } from 'node:fs';

const www = 'www/';
const read = file => readFileSync(www + file, 'utf8');
const main = read(readdirSync(www).find(file => /^main-.*\.js$/.test(file)));

/** The file that holds a page, and all files that it can't do without. */
function filesOf(page) {
  const [, first] = new RegExp(`\\b${page}:\\{[^}]*?import\\(["'\`]\\./([\\w-]+\\.js)`).exec(main) ?? [];
  if (!first) throw new Error(`The build has no file of its own for ${page}.`);
  const files = new Set([first]);
  for (const file of files)
    for (const [, needed] of read(file).matchAll(/(?:from|import)\s*["'`]\.\/(chunk-[\w-]+\.js)["'`]/g))
      files.add(needed);
  return [...files];
}

const pages = { LoginPage: filesOf('LoginPage'), CityGameHome: filesOf('CityGameHome') };
const script = `<script>
for (const href of ${JSON.stringify(pages)}[localStorage.getItem('firstPage') ?? 'LoginPage'] ?? [])
  document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }));
</script>`;
writeFileSync(`${www}index.html`, read('index.html').replace('</title>', `</title>${script}`));
