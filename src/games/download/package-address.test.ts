import { expect, it } from 'vitest';
import { base64Encode } from '../../core/util/base64';
import { packageAddress } from './package-address';

const of = (address: string) => packageAddress(`https://games.test/go#${base64Encode(address)}#more`);

it('takes a package to a folder of its own, whatever its address says', () => {
  expect(of('https://cdn.test/a/chess/v 2.apk')).toEqual({
    uri: 'https://cdn.test/a/chess/v%202.apk',
    path: 'game/chess/v%202.apk',
  });
  expect(of('https://cdn.test/a/%E6%A3%8B/b%20c.apk')).toEqual({
    uri: 'https://cdn.test/a/%E6%A3%8B/b%20c.apk',
    path: 'game/%E6%A3%8B/b%20c.apk',
  });
  for (const outside of ['../x.apk', '%2e%2e/x.apk', '100%/x.apk', '..%2F..%2Fdata/x.apk', '..%5C/x.apk', '/x.apk'])
    expect(of(`https://cdn.test/a/${outside}`)?.path).toMatch(/^game\/[^/]*[^/.][^/]*\/x\.apk$/);
});

it('knows no package where the address has none', () => {
  for (const other of ['https://cdn.test/a/b.zip', 'file:///sdcard/a/b.apk', 'javascript:alert(".apk")'])
    expect(of(other)).toBeUndefined();
  expect(packageAddress('https://games.test/go')).toBeUndefined();
  expect(packageAddress('https://games.test/go#%%%')).toBeUndefined();
});
