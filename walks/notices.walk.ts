/*
 * Compares the built licence file with the packages' own texts, so www must have been built before
 * this runs.
 */
import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';

it('passes on the notices and licences of what the app is made of', () => {
  const passedOn = readFileSync('www/3rdpartylicenses.txt', 'utf8');
  for (const file of ['echarts/NOTICE', 'echarts/licenses/LICENSE-d3', 'bignumber.js/LICENCE.md'])
    expect(passedOn).toContain(readFileSync(`node_modules/${file}`, 'utf8'));
});
