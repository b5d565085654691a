// Node 20 doesn't run TypeScript: the sandbox and the bench are bundled into .dev/ first.
import { build, context } from 'esbuild';

const options = entry => ({
  entryPoints: [entry],
  outfile: `.dev/${entry.replace(/\W+/g, '-').replace(/-ts$/, '')}.mjs`,
  bundle: true,
  packages: 'external',
  platform: 'node',
  format: 'esm',
  target: 'node20',
  sourcemap: 'inline',
  logLevel: 'warning',
});

/** Bundles a TypeScript program and gives the path of what Node can run. */
export async function bundle(entry) {
  await build(options(entry));
  return options(entry).outfile;
}

/** The same, again after every change; `onBuilt` gets the path each time. */
export async function bundleOnChange(entry, onBuilt) {
  const plugin = {
    name: 'built',
    setup: build => build.onEnd(result => void (result.errors.length || onBuilt(options(entry).outfile))),
  };
  await (await context({ ...options(entry), plugins: [plugin] })).watch();
}
