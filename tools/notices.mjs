// After a build: `ng build` collects the licences of what the app is made of, but neither the notices that some ask to pass
// on, nor licences under other names than LICENSE.
import { appendFileSync, readFileSync, readdirSync } from 'node:fs';

const collected = 'www/3rdpartylicenses.txt';
const packages = new Set(Array.from(readFileSync(collected, 'utf8').matchAll(/^Package: (.+)$/gm), ([, name]) => name));
if (!packages.size) throw new Error(`${collected} names no package.`);
for (const name of packages) {
  const folder = `node_modules/${name}/`;
  for (const file of readdirSync(folder, { recursive: true }).sort())
    if (/^(notice|licence|licenses[\\/])/i.test(file))
      appendFileSync(collected, `Package: ${name}\n\n${readFileSync(folder + file, 'utf8')}\n${'-'.repeat(80)}\n`);
}
