// npm run bench: prints figures, asserts nothing.
import { pathToFileURL } from 'node:url';
import { bundle } from './bundle.mjs';

await import(pathToFileURL(await bundle('walks/bench/main.ts')).href);
