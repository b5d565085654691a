/*
 * Exercises both decorators through one class whose methods record what ran in the shared `calls`.
 * Before each test that list is emptied and a fake clock starts at 1,000,000 ms. The times kept
 * for `move` and `like` belong to the class and outlive a test, so another test calling them at
 * the same start would find them blocked.
 */
import { limitTrigger, limitTriggerWithArgs } from './limit-trigger';

const calls: unknown[] = [];
class Buttons {
  @limitTrigger()
  save(what: string) {
    calls.push(what);
    return what;
  }
  @limitTrigger({ isGlobal: true, intervalMS: 16 })
  move(what: string) {
    calls.push(what);
  }
  @limitTriggerWithArgs({ argsRange: [1], intervalMS: 1000 })
  like(who: string, post: unknown) {
    calls.push([who, post]);
  }
  @limitTriggerWithArgs({ argsRange: [2] })
  wrong(..._args: unknown[]) {
    calls.push('wrong');
  }
}

beforeEach(() => {
  calls.length = 0;
  vi.useFakeTimers({ now: 1_000_000 });
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => void vi.useRealTimers());

it('drops a tap within the interval, counted from the last one that ran', () => {
  const [page, other] = [new Buttons(), new Buttons()];
  expect(page.save('first')).toBe('first');
  expect(other.save('other page')).toBe('other page');
  // 4,999 ms after the first call is still under 5,000; at 1,005,000 the difference is no longer
  // smaller, so the call runs. The dropped call leaves the stored time alone.
  vi.setSystemTime(1_004_999);
  expect(page.save('too soon')).toBeUndefined();
  expect(console.log).toHaveBeenCalledWith('检测到方法save短时间重复调用, 最短调用间隔:5000, 已拒绝执行');
  vi.setSystemTime(1_005_000);
  expect(page.save('again')).toBe('again');
});

it('keeps a button alive when the clock was set back', () => {
  const page = new Buttons();
  page.save('first');
  vi.setSystemTime(10_000);
  expect(page.save('a year earlier')).toBe('a year earlier');
});

it('can guard all objects of a class together', () => {
  new Buttons().move('one');
  new Buttons().move('two');
  expect(calls).toEqual(['one']);
});

it('tells calls apart by chosen arguments, records by what they hold', () => {
  new Buttons().like('a', { id: 1 });
  new Buttons().like('b', { id: 1 });
  new Buttons().like('a', { id: 2 });
  // Position 1 alone makes the key, so "b" is dropped: its `{ id: 1 }` is another object with the
  // same JSON.
  expect(calls).toEqual([['a', { id: 1 }], ['a', { id: 2 }]]); // prettier-ignore
  expect(() => new Buttons().wrong(1, 2)).toThrow('过大的参数下标:2, 实际参数数量:2');
});
