import { intoAppByShareUrl } from './share-link';

const open = (text: string) => {
  history.replaceState(null, '', `/app/?x=1&shareinto=${text}`);
  return intoAppByShareUrl();
};
const link = (record: unknown) => encodeURI(btoa(JSON.stringify(record)));

beforeEach(() => localStorage.clear());

it.each([
  [
    { n: 'goods-detail', p: { itemId: 7 } },
    { selector: 'goods-detail', params: { itemId: 7 } },
  ],
  [
    { n: 'page-city-game-home', p: 'RoviVora' },
    { selector: 'page-city-game-home', params: 'RoviVora' },
  ],
  // only what the app's own links give
  [
    { n: 'goods-detail', p: { itemId: 7, callback: 'x' } },
    { selector: 'goods-detail', params: { itemId: 7 } },
  ],
  [{ n: 'page-set-pwd', p: { passwordType: 'PayPassword' } }, undefined],
  [{ n: 'constructor' }, undefined],
])('opens %j as %j', (record, page) => {
  expect(open(link(record))).toEqual(page);
  expect(open(link(record).replace(/=+$/, ''))).toEqual(page); // chat apps cut the filling
});

it('keeps the sharer’s invite code, also when the page is unknown, and the old one when there is none', () => {
  open(link({ n: 'nothing', i: 'a1b2' }));
  open(link({ n: 'goods-detail', p: { itemId: 1 } }));
  expect(localStorage.getItem('inviteCode')).toBe('a1b2');
});

it('counts a link that can’t be read as none', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  for (const text of ['%E0%A4%A', '***', btoa('no json'), btoa('null')]) expect(open(text)).toBeUndefined();
  expect(logged).toHaveBeenCalledTimes(4);
});
