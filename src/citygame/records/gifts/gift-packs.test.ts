import { linkOf } from './gift-packs';

it.each([
  ['https://gift.example/x?y=1', 'https://gift.example/x?y=1'],
  [' http://gift.example ', 'http://gift.example/'],
  ['javascript:alert("http")', undefined],
  ['HTTP-2026-GIFT', undefined],
  ['QX7K-2M9P', undefined],
  [undefined, undefined],
])('takes the key %s as the address %s', (key, link) => expect(linkOf(key)).toBe(link));
