import type { ChcpConfig } from '../../core/hotupdate/chcp-help';
import { newerBuild } from './newest-build';

it.each([
  ['/app/?shareinto=x', '10310', '/appcode/10311/', 'https://play.example/appcode/10311/?shareinto=x'],
  ['/appcode/10310/', '10310', 'https://cdn.example/appcode/10311', 'https://cdn.example/appcode/10311'],
  ['/app/', '10311', '/appcode/10311/', undefined],
  ['/newest/?x=1', '10310', '/newest', undefined], // a build that was made without a new number
  ['/app/', '10310', 'javascript:alert(1)', undefined],
  ['/app/', '10310', undefined, undefined],
])('from %s, release %s, a browser finds 10311 in %s at %s', (path, running, content_url, address) => {
  const newest = { release: '10311', content_url } as ChcpConfig;
  expect(newerBuild(`https://play.example${path}`, running, newest)).toBe(address);
});
