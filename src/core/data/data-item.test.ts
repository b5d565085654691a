/*
 * Pins down when a read of a cached item answers at once and when it waits, what becomes of
 * answers that a change has overtaken, and what outlives the run in local storage. Loads of the
 * test item don't end by themselves: a test starts a read, changes something and then lets the
 * load through, all under a fake clock. Loads are numbered, so a value tells which load it came
 * from. Storage and release number are shared between tests and set afresh before each one.
 */
import { chcpHelp } from '../hotupdate/chcp-help';
import { DataItemBase, DataItemsBase, clearAllDataItemsCache } from './data-item';

const minute = 60_000;
const day = 1440 * minute;

/** Loads "1", "2", "3" … , each when it is let through; `fail` lets the next one fail. */
class Item extends DataItemBase<string> {
  loads = 0;
  private waiting: ((error?: Error) => void)[] = [];
  constructor(key: string | null = null) {
    super();
    this.storageFlag = key;
  }
  protected async loadData() {
    // The number is taken when the load starts, so an answer that comes late still carries its old
    // number.
    const value = String(++this.loads);
    await new Promise<void>((resolve, reject) => this.waiting.push(error => (error ? reject(error) : resolve())));
    return value;
  }
  /**
   * Ends the load that has waited longest, and does nothing when none waits. Advancing by 0 ms
   * lets the promises behind it run without moving the clock.
   */
  async arrive(error?: Error) {
    this.waiting.shift()?.(error);
    await vi.advanceTimersByTimeAsync(0);
  }
  async loaded() {
    // `getData` reaches `loadData` before its first pause, so the load is already waiting when
    // `arrive` looks for it.
    const read = this.getData();
    await this.arrive();
    await read;
    return this;
  }
}
/** What a read gives at once; nothing while it waits. */
async function atOnce<T>(read: Promise<T>) {
  let given: T | undefined;
  // A read that fails gives undefined, too, just like one that still waits.
  read.then(
    value => (given = value),
    () => undefined,
  );
  await vi.advanceTimersByTimeAsync(0);
  return given;
}

beforeEach(() => {
  vi.useFakeTimers({ now: Date.UTC(2026, 11, 23) });
  vi.spyOn(console, 'log').mockReturnValue();
  localStorage.clear();
  chcpHelp.hotVersion = '10311';
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

describe('a read', () => {
  // Moves the clock without firing timers.
  const age = (ms: number) => () => void vi.setSystemTime(Date.now() + ms);
  // After the name come the change, what a read then gives at once, and how many loads have
  // started by then. With ten minutes allowed, a value aged 600,000 ms is fresh and one aged
  // 600,001 ms is stale.
  it.each<[string, (item: Item) => void, string | undefined, number]>([
    ['of a fresh value gives it', () => undefined, '1', 1],
    ['of one as old as allowed gives it', age(10 * minute), '1', 1],
    ['of a stale one gives it and fetches another behind the scenes', age(10 * minute + 1), '1', 2],
    ['of one that is too old waits', age(day + 1), undefined, 2],
    ['of one from the future waits: the clock was set back', age(-1), undefined, 2],
    ['of one changed on the server waits', item => item.setModified(), undefined, 2],
    ['after an update of the app waits', () => (chcpHelp.hotVersion = '10312'), undefined, 2],
    ['after all caches were wiped waits', () => clearAllDataItemsCache(), undefined, 2],
  ])('%s', async (_, change, given, loads) => {
    const item = new Item('item');
    item.cacheTimeMS = 10 * minute;
    await item.loaded();
    change(item);
    expect(await atOnce(item.getData())).toBe(given);
    expect(item.loads).toBe(loads);
    // In the first two cases nothing waits here and "1" stays. In the others load 2 ends, and the
    // next read gives "2" without a third load.
    await item.arrive();
    expect(await atOnce(item.getData())).toBe(String(loads));
    expect(item.loads).toBe(loads);
  });

  it('joins a load that runs, also when it insists', async () => {
    const item = new Item();
    const reads = Promise.all([item.getData(), item.getData(true)]);
    await item.arrive();
    expect(await reads).toEqual(['1', '1']);
    // No load runs any more, so insisting starts one although the value is fresh.
    const fresh = item.getData(true);
    await item.arrive();
    expect(await fresh).toBe('2');
  });

  it('fails with the load it waits for; the old value stays and the next read tries again', async () => {
    const item = await new Item().loaded();
    item.setModified();
    const read = item.getData().catch(String);
    await item.arrive(new Error('no network'));
    expect(await read).toBe('Error: no network');
    expect(item.data).toBe('1');
    // The failed load was number 2 and left `isModified` set; so this read waits for load 3, which
    // takes the mark off.
    expect(await item.loaded()).toMatchObject({ data: '3', isModified: false });
  });

  it('fails after a minute without an answer, so that the next one can try anew', async () => {
    const item = new Item();
    // Both reads share one load, so one deadline ends both.
    const reads = Promise.allSettled([item.getData(), item.getData()]);
    await vi.advanceTimersByTimeAsync(minute);
    expect(await reads).toMatchObject([{ status: 'rejected' }, { status: 'rejected' }]);
    const next = item.getData();
    expect(item.loads).toBe(2);
    await item.arrive(); // the first one after all
    // Load 1 was given up, so its late answer isn't kept.
    expect(item.data).toBeNull();
    await item.arrive();
    expect(await next).toBe('2');
  });

  it('waits for what the server says after a change, though a load was under way', async () => {
    const item = new Item();
    const read = item.getData();
    item.setModified(); // paid while the balance was on its way
    await item.arrive();
    // "1" was asked for before the change: `load` drops it and asks again within the same task,
    // which the read is still waiting for.
    expect(await atOnce(read)).toBeUndefined();
    await item.arrive();
    expect(await read).toBe('2');
    expect([item.isModified, item.loads]).toEqual([false, 2]);
  });

  it.each<[string, (item: Item) => void, string]>([
    ['another player signed in', item => item.clear(), '2'],
    ['somebody brought a newer value', item => item.setData('new'), 'new'],
  ])('doesn’t get an answer from before %s', async (_, change, given) => {
    const item = new Item();
    const read = item.getData();
    change(item);
    // The first answer is dropped in both cases. After `clear` there is no value, so load 2
    // follows and the second `arrive` ends it. After `setData` the loop stops at "new", and the
    // second `arrive` finds nothing.
    await item.arrive();
    await item.arrive();
    expect(await read).toBe(given);
    expect(item.data).toBe(given);
  });

  it('hears nothing of a load behind the scenes that fails', async () => {
    const item = await new Item().loaded();
    // Makes the value stale at once, while the day after which readers wait is still running.
    item.cacheTimeMS = -1;
    expect(await atOnce(item.getData())).toBe('1');
    await item.arrive(new Error('no network'));
    expect(item.data).toBe('1');
    expect(await atOnce(item.getData())).toBe('1');
    // The first load, the one that failed, and the one that the last read has just started.
    expect(item.loads).toBe(3);
  });
});

describe('a stored copy', () => {
  it('serves the next run with its old age, and tells the listeners', async () => {
    await new Item('copy').loaded();
    vi.setSystemTime(Date.now() + day);
    const next = new Item('copy');
    const heard = vi.fn();
    next.onUpdatedEvent.addListener('test', heard);
    expect(await next.getData()).toBe('1');
    expect(heard).toHaveBeenCalledExactlyOnceWith('1');
    // The copy was exactly a day old and still passed. One millisecond more makes readers wait,
    // because restoring keeps the time of the original load.
    vi.setSystemTime(Date.now() + 1);
    expect(await atOnce(next.getData())).toBeUndefined();
  });

  it('doesn’t pass for the change that was just made on the server', async () => {
    await new Item('copy').loaded();
    const next = new Item('copy');
    // Restoring the copy goes through `keep`, which takes the mark of change off. `__getDataLocal`
    // has to put it back, or the old copy would answer this read.
    next.setModified();
    expect(await atOnce(next.getData())).toBeUndefined();
  });

  it('is fetched anew when it can’t be read', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    // JSON that breaks off makes the parser throw; the item logs it and loads as if nothing were
    // stored.
    localStorage.setItem('copy', '{"data":');
    expect((await new Item('copy').loaded()).data).toBe('1');
  });

  it.each([['full'], ['blocked']])('is missing when the storage is %s, and nothing else', async why => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const refuse = () => {
      throw new DOMException(why);
    };
    vi.spyOn(Storage.prototype, 'setItem').mockImplementation(refuse);
    // A full storage can still be read, a blocked one can't.
    if (why === 'blocked') vi.spyOn(Storage.prototype, 'getItem').mockImplementation(refuse);
    expect((await new Item(why).loaded()).data).toBe('1');
  });
});

it('lets no reader change the value that others read, too', async () => {
  const items = new DataItemsBase<{ tags: string[] }>({
    createDataItem: () =>
      new (class extends DataItemBase<{ tags: string[] }> {
        /**
         * Isn't called here: the family's fetch fills the item, and `getData` finds it fresh.
         */
        loadData = async () => null;
      })(),
    getDatasByKeys: async () => [{ tags: ['a'] }],
  });
  const [value] = await items.getDatasByKeys(['7']);
  // The array lies inside the kept object, so this shows that freezing goes all the way down. The
  // cast gets past `DeepReadonly`, which forbids the call at compile time.
  expect(() => (value!.tags as string[]).sort().push('b')).toThrow(TypeError);
});

it('tells every listener, whatever another one does; a name has one listener', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const item = new Item();
  const heard: string[] = [];
  item.onUpdatedEvent.addListener('a', () => heard.push('replaced'));
  item.onUpdatedEvent.addListener('a', () => {
    throw new Error('broken page');
  });
  item.onUpdatedEvent.addListener('b', value => heard.push(value));
  item.onUpdatedEvent.addListener('c', value => heard.push(value));
  item.onUpdatedEvent.delListener('c');
  item.setData('new');
  // `keep` turns undefined into null, and listeners aren't told of a missing value.
  item.setData(undefined);
  expect(heard).toEqual(['new']);
  expect(error).toHaveBeenCalledOnce();
});

describe('a family of items', () => {
  // A second family with the same prefix acts as the next run of the app: its items start empty
  // and find the copies that the first one stored.
  const family = (fetch: (keys: string[]) => Promise<(string | null)[]>, prefix = 'family') =>
    new DataItemsBase<string, Item>({ createDataItem: key => new Item(`${prefix}_${key}`), getDatasByKeys: fetch });
  const upper = vi.fn(async (keys: string[]) => keys.map(key => key.toUpperCase()));
  beforeEach(() => void upper.mockClear());

  it('fetches what is missing or old in one call, and keeps the order', async () => {
    await family(upper).getDatasByKeys(['b']);
    const items = family(upper);
    expect(await items.getDatasByKeys(['a', 'b', 'c'])).toEqual(['A', 'B', 'C']);
    expect(await items.getDatasByKeys(['c', 'a', 'c'])).toEqual(['C', 'A', 'C']);
    vi.setSystemTime(Date.now() + day + 1);
    expect(await items.getDatasByKeys(['d', 'a'])).toEqual(['D', 'A']);
    chcpHelp.hotVersion = '10312';
    expect(await items.getDatasByKeys(['d', 'a'])).toEqual(['D', 'A']);
    // "b" is fetched by the first family and then restored from storage, so only "a" and "c" are
    // missing. Reading "c", "a", "c" asks for nothing. The last two calls come from the day that
    // passed and from the new release.
    expect(upper.mock.calls).toEqual([[['b']], [['a', 'c']], [['d', 'a']], [['d', 'a']]]);
  });

  it('lets a second call use what the first one fetches', async () => {
    const items = family(upper);
    await Promise.all([items.getDatasByKeys(['a']), items.getDatasByKeys(['a', 'b'])]);
    // The calls queue up, so the second finds "a" loaded and asks for "b" alone.
    expect(upper.mock.calls).toEqual([[['a']], [['b']]]);
  });

  it('refuses an answer that doesn’t match the question, and goes on', async () => {
    const answers = [['A'], ['A', 'B']];
    const items = family(async () => answers.shift() ?? []);
    await expect(items.getDatasByKeys(['a', 'b'])).rejects.toThrow(
      'getDatasByKeys接口未按期望返回, keys:["a","b"], datas:["A"]',
    );
    // The length is checked before anything is kept: with a value missing, nobody could tell which
    // key "A" belongs to.
    expect(items.items.get('a')?.data).toBeNull();
    expect(await items.getDatasByKeys(['a', 'b'])).toEqual(['A', 'B']);
  });

  it('lets go of a silent server, and forgets what was read before a change', async () => {
    const answers: ((values: string[]) => void)[] = [];
    const items = family(() => new Promise(resolve => answers.push(resolve)));
    const silent = items.getDatasByKeys(['a']).catch(String);
    await vi.advanceTimersByTimeAsync(minute);
    expect(await silent).toBe('Error: 等待超时');

    const read = items.getDatasByKeys(['a']);
    // Lets the queued call ask first. Its answer counts as outdated only if `asking` ran before
    // `setModified`.
    await vi.advanceTimersByTimeAsync(0);
    items.items.get('a')!.setModified();
    // Dropped, since the item changed after the question. The read then joins the load that
    // `setModified` started on the item itself, whose answer is "1".
    answers[1](['before']);
    await vi.advanceTimersByTimeAsync(0);
    await items.items.get('a')!.arrive();
    expect(await read).toEqual(['1']);
  });

  // In a queue shared by both, the inner call would stand behind the outer one, which is waiting
  // for it.
  it('may read another family while it fetches', async () => {
    const inner = family(upper, 'inner');
    const outer = family(keys => inner.getDatasByKeys(keys) as Promise<string[]>, 'outer');
    expect(await outer.getDatasByKeys(['a'])).toEqual(['A']);
  });
});
