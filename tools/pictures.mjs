// npm run pictures: draws the pictures that the sandbox serves.
import { pathToFileURL } from 'node:url';
import { bundle } from './bundle.mjs';

await import(pathToFileURL(await bundle('sandbox/pictures/render.ts')).href);
