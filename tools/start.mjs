// npm start: the app and its sandbox server on one address, rebuilt on change.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import process from 'node:process';
import { giveUp, prepare } from './prepare.mjs';

/**
 * A missing PORT means 8100. Words become NaN and an empty PORT becomes 0, so the check below
 * turns both away.
 */
const port = Number(process.env.PORT ?? 8100);
if (!Number.isInteger(port) || port < 1 || port > 65535)
  giveUp(`PORT must be a port number; it is "${process.env.PORT}".`);
// Opens the port and closes it again, going on only once it is closed, so the sandbox can take it
// later. A port in use is thus reported before any time goes into installing and building.
await new Promise(resolve => {
  const probe = createServer();
  probe.once('error', ({ code }) =>
    giveUp(
      code === 'EADDRINUSE'
        ? `Port ${port} is in use. Stop what runs there, or choose another one: PORT=8200 npm start`
        : `Port ${port} can't be opened (${code}). Choose another one: PORT=8200 npm start`,
    ),
  );
  probe.listen(port, '127.0.0.1', () => probe.close(resolve));
});
// Also moves to the project's root, on which the relative paths below depend.
prepare();

const www = '.dev/www';
const children = new Set();
const run = (args, stdio) => {
  const child = spawn(process.execPath, args, { stdio });
  children.add(child);
  child.once('exit', () => children.delete(child));
  return child;
};
const stop = code => {
  children.forEach(child => child.kill());
  process.exit(code);
};
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => stop(0));

/**
 * Loaded only here, since a static import would be resolved before prepare() has installed the
 * packages.
 */
const { bundleOnChange } = await import('./bundle.mjs');
console.log('Building …');
const build = run(
  ['node_modules/@angular/cli/bin/ng.js', 'build', '--watch', '--configuration=development'],
  ['ignore', 'pipe', 'inherit'],
);
let sandbox;
let bundled;
let built = false;
/**
 * Called by both the build and the bundler. Whichever is ready last starts the server, and each
 * later bundle replaces it.
 */
const serve = () => {
  if (!bundled || !built) return;
  sandbox?.removeAllListeners('exit').kill();
  sandbox = run(['--enable-source-maps', bundled, `--www=${www}`, `--port=${port}`], 'inherit');
};
build.stdout.on('data', chunk => {
  const text = String(chunk);
  if (/error/i.test(text)) process.stderr.write(text);
  if (!text.includes('complete.')) return;
  if (built) return void console.log('Rebuilt; reload the page to see it.');
  built = true;
  serve();
});
build.once('exit', code => {
  console.error('The build stopped.');
  stop(code || 1);
});
await bundleOnChange('sandbox/main.ts', path => {
  bundled = path;
  serve();
});
