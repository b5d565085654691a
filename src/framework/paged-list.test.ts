import { PagedList, pageOf, pageOfIds } from './paged-list';
import { Failure } from '../core/rpc/failure';

it('goes on after a failed page, and ends with a short one', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const pages = [[1, 2], new Failure('没有网络'), [3, 4], []];
  const asked: number[] = [];
  const list = new PagedList(2, async ({ pageNum }) => {
    asked.push(pageNum);
    const page = pages.shift()!;
    if (page instanceof Failure) throw page;
    return page;
  });
  const box = { complete: vi.fn(), fail: vi.fn() };
  await list.more();
  await list.more(box);
  expect(list).toMatchObject({ rows: [1, 2], noMore: false, failure: { text: '没有网络' }, loading: false });
  expect(box.fail).toHaveBeenCalledOnce();
  await list.more(box);
  expect(box.complete).toHaveBeenCalledOnce();
  expect(list).toMatchObject({ rows: [1, 2, 3, 4], failure: '' });
  await list.more();
  await list.more();
  expect(list.noMore).toBe(true);
  expect(asked).toEqual([1, 2, 2, 3]);
});

it('shows no rows of an earlier choice when those of the new one don’t come', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const ask = vi.fn(async () => ['old']);
  const list = new PagedList<string>(2, ask);
  await list.more();
  ask.mockRejectedValueOnce(new Failure('没有网络'));
  const change = list.restart();
  expect(list).toMatchObject({ rows: ['old'], renewing: true });
  await change;
  expect(list).toMatchObject({ rows: [], failure: { text: '没有网络' } });
});

it('reads anew as many rows as there are; till then, and after a failure, the old ones stay', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  let [word, isOnline] = ['old', true];
  const list = new PagedList<string>(2, async ({ pageNum }) => {
    const page = pageNum < 3 ? [`${word} ${pageNum}a`, `${word} ${pageNum}b`] : [];
    if (!isOnline) throw new Failure('没有网络');
    return page;
  });
  await list.more();
  await list.more();
  const old = list.rows;
  isOnline = false;
  await list.renew();
  expect(list).toMatchObject({ rows: old, failure: '' });
  isOnline = true;
  word = 'new';
  const renewal = list.renew();
  expect(list.rows).toBe(old);
  await renewal;
  expect(list.rows).toEqual(['new 1a', 'new 1b', 'new 2a', 'new 2b']);
  await list.more();
  expect(list).toMatchObject({ noMore: true, rows: { length: 4 } });
});

it('drops an older renewal also when a later one had to wait for a page that then didn’t come', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const answers: ((rows: string[] | Promise<string[]>) => void)[] = [];
  const list = new PagedList<string>(1, () => new Promise(resolve => answers.push(resolve)));
  const first = list.more();
  answers[0](['unclaimed']);
  await first;
  const renewal = list.renew();
  const more = list.more();
  list.rows[0] = 'claimed';
  void list.renew();
  answers[2](Promise.reject(new Failure('没有网络')));
  await more;
  answers[1](['unclaimed']);
  await renewal;
  expect(list.rows).toEqual(['claimed']);
});

it('drops what arrives for an earlier choice', async () => {
  const answers: ((rows: string[]) => void)[] = [];
  const list = new PagedList<string>(2, () => new Promise(resolve => answers.push(resolve)));
  const first = list.more();
  const second = list.restart();
  answers[1](['new']);
  await second;
  answers[0](['old', 'old']);
  await first;
  expect(list).toMatchObject({ rows: ['new'], noMore: true, loading: false });
});

it('ends with what the server sent, not with the rows that were built of it', async () => {
  const pages = [
    { rows: ['a'], came: 2 },
    { rows: ['b', 'c'], last: false },
    { rows: [], came: 2, last: true },
  ];
  const list = new PagedList<string>(2, async () => pages.shift()!);
  const ends: boolean[] = [];
  for (let i = 0; i < 3; i++) ends.push(await list.more().then(() => list.noMore));
  expect(ends).toEqual([false, false, true]);
  expect(list.rows).toEqual(['a', 'b', 'c']);
});

it('shows a row once that new ones have pushed to the next page', async () => {
  const pages = [[{ id: 3 }, { id: 2 }], [{ id: 2 }, { id: 1 }], []];
  const list = new PagedList<{ id: number }>(2, async () => pages.shift()!);
  await list.more();
  await list.more();
  expect(list).toMatchObject({ rows: [{ id: 3 }, { id: 2 }, { id: 1 }], noMore: false });
});

it('skips nobody when records leave the server’s list between its pages', async () => {
  const server = Array.from({ length: 16 }, (_, index) => ({ id: index + 1 }));
  const list = new PagedList<{ id: number }>(8, async ({ pageNum, pageSize }) =>
    server.slice((pageNum - 1) * pageSize, pageNum * pageSize),
  );
  await list.more();
  server.splice(0, 3);
  list.remove(list.rows[0]);
  list.movedUp(2); // handled, but still on show
  await list.more();
  expect(list.rows.map(({ id }) => id)).toEqual([2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
  await list.more();
  expect(list.rows.at(-1)?.id).toBe(16);
  expect(list.noMore).toBe(true);
});

it('goes on loading until what is looked for is there, but not after another choice', async () => {
  const list = new PagedList<number>(1, async ({ pageNum }) => (pageNum < 9 ? [pageNum] : []));
  await list.seek(() => list.rows.includes(3));
  expect(list.rows).toEqual([1, 2, 3]);
  const search = list.seek(() => list.rows.includes(42));
  await list.restart();
  await search;
  expect(list).toMatchObject({ rows: [1], noMore: false });
});

it('shows the other rows when a record lacks what its row is made of, and goes on behind all of them', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const records = [{ name: '青禾' }, {}, null, { name: '望舒' }] as { name: string }[];
  const list = new PagedList(2, async ({ pageNum }) =>
    pageOf(records.slice(pageNum * 2 - 2, pageNum * 2), ({ name }) => name.slice(0, 1)),
  );
  await list.more();
  expect(list).toMatchObject({ rows: ['青'], noMore: false });
  await list.more();
  expect(list.rows).toEqual(['青', '望']);
  expect(pageOf(undefined, () => 1)).toEqual({ rows: [], came: 0 });
});

it('keeps the order of the ids, and takes a deleted record for no end', async () => {
  const { rows, came } = await pageOfIds({ ids: [5, 9, 2] }, async () => [{ id: 2 }, { id: 5 }]);
  expect([rows, came]).toEqual([[{ id: 5 }, { id: 2 }], 3]);
});
