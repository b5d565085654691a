/*
 * Runs the list against a fake server and checks which pages it asks for and what text it shows.
 * `open` sets the inputs, renders once so that the first load begins, and hands back the request
 * log, the text and the paged list. The tests wait for their results, since the answers come
 * asynchronously.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../core/rpc/fake-server';
import { GameListComponent } from './game-list.component';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/** The catalogue knows every game but number 3, and fails as long as `offline` says so. */
let offline = false;
function open(inputs: object) {
  const { asked } = fakeServer({
    'game.getGameIdList': ({ pageNo }: { pageNo: number }) => {
      if (offline) throw { code: 5, message: '维护中' };
      // Page 1 names two games but makes one row, as number 3 comes back as null.
      return { gameIds: pageNo === 1 ? [9, 3] : [8] };
    },
    'game.getGameBrieflyInfoByIds': ({ gameIds }: { gameIds: number[] }) => ({
      gameList: gameIds.map(id => (id === 3 ? null : { id, name: `游戏${id}`, icon: '' })),
    }),
  });
  const list = TestBed.createComponent(GameListComponent);
  // The inputs go in before the first rendering, because the list takes its page size once, when
  // it is made.
  for (const [key, value] of Object.entries(inputs)) list.componentRef.setInput(key, value);
  const text = () => {
    list.detectChanges();
    return (list.nativeElement as HTMLElement).textContent!.replace(/\s+/g, ' ').trim();
  };
  text();
  return { asked, text, list: list.componentInstance.list };
}

it.each([
  [{}, { search: '' }, 'dayWeight↓ id↓ createDate↑'],
  [{ key: 'downloadNum', type: 1 }, { search: '', type: 1 }, 'downloadNum↓ id↓ dayWeight↓'],
  [{ search_name: '棋', type: 1 }, { search: '棋' }, 'dayWeight↓ id↓ createDate↑'],
])('with %o asks for %o, ordered by %s', async (inputs, params, orders) => {
  const { asked } = open({ pageSize: 2, ...inputs });
  await vi.waitFor(() => expect(asked('game.getGameIdList')).toHaveLength(1));
  // `id↓` becomes `{ key: 'id', desc: true }`.
  const order = orders.split(' ').map(key => ({ key: key.slice(0, -1), desc: key.endsWith('↓') }));
  // A `type` that is undefined counts as absent for `toEqual`, which is how the search row shows
  // that its type was dropped.
  expect(asked('game.getGameIdList')).toEqual([{ pageNo: 1, pageSize: 2, order, ...params }]);
});

it('goes on after a game that the server has no record of, and asks again for the page that failed', async () => {
  const { text, list } = open({ pageSize: 2 });
  await vi.waitFor(() => expect(text()).toContain('游戏9'));
  offline = true;
  await list.more();
  await vi.waitFor(() => expect(text()).toContain('获取游戏列表出错啦，维护中'));
  offline = false;
  await list.more();
  await vi.waitFor(() => expect(text()).toMatch(/游戏9.*游戏8.*没有更多/));
});

// An unknown game leaves an empty list that says so; an empty `gIds` renders nothing at all.
it.each([
  [[8, 9], /游戏8.*游戏9/],
  [[3], /^暂无游戏$/],
  [[], /^$/],
])('shows the games %j and no others', async (gIds, shown) => {
  const { asked, text } = open({ gIds, labelText: undefined });
  await vi.waitFor(() => expect(text()).toMatch(shown));
  expect(asked('game.getGameIdList')).toEqual([]);
});
