// What the installed app needs beside the web build to update itself: which release this is, and what each file holds.
import { createHash } from 'node:crypto';
import { readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = 'www';
const deployment = JSON.parse(readFileSync('deployment.json', 'utf8'));
const { contentServer, release } = deployment;
for (const [name, value] of Object.entries(deployment))
  if (/^http:/i.test(value))
    console.warn(
      `deployment.json: ${name} is a plain http address. Everybody on the way can read and change what it carries.`,
    );
const config = {
  name: 'QXT',
  ios_identifier: 'com.qxora.app.ios',
  android_identifier: 'com.qxora.app.android',
  update: 'start', // a downloaded release is installed when the app starts
  content_url: `${contentServer}/appcode/${release}`,
  release,
};
const write = (name, content) => writeFileSync(join(folder, name), JSON.stringify(content, null, 2));

write('chcp.json', config);
const files = readdirSync(folder, { recursive: true, withFileTypes: true })
  .filter(entry => entry.isFile() && !entry.name.startsWith('chcp.'))
  .map(entry => join(entry.parentPath, entry.name));
write(
  'chcp.manifest',
  files.map(path => ({
    file: path.slice(folder.length + 1).replaceAll('\\', '/'),
    hash: createHash('md5').update(readFileSync(path)).digest('hex'),
  })),
);
