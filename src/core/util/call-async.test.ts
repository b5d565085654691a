import { callAsyncSerial, callAsyncSingle } from './call-async';

/** A task that ends when told to. */
function task<T>() {
  let end!: (result: T) => void;
  let fail!: (reason: unknown) => void;
  const promise = new Promise<T>((resolve, reject) => ([end, fail] = [resolve, reject]));
  return { run: vi.fn(() => promise), end, fail };
}
const turns = () => new Promise(resolve => setTimeout(resolve));

describe('callAsyncSingle', () => {
  it('lets callers share a run, and starts anew after it has ended', async () => {
    const first = task<string>();
    const late = vi.fn(async () => 'late');
    const answers = [callAsyncSingle(first.run, 'load'), callAsyncSingle(late, 'load')];
    first.end('first');
    expect(await Promise.all(answers)).toEqual(['first', 'first']);
    expect(late).not.toHaveBeenCalled();
    expect(await callAsyncSingle(late, 'load')).toBe('late');
  });

  it('keeps closures with the same source text apart by their names', async () => {
    const load = (id: number) => callAsyncSingle(async () => id, `load ${id}`);
    expect(await Promise.all([load(1), load(2)])).toEqual([1, 2]);
  });

  it('fails for all who joined, then starts afresh', async () => {
    const broken = task();
    const answers = [callAsyncSingle(broken.run, 'broken'), callAsyncSingle(broken.run, 'broken')];
    broken.fail('no network');
    expect(await Promise.allSettled(answers)).toMatchObject([{ reason: 'no network' }, { reason: 'no network' }]);
    expect(await callAsyncSingle(() => 'well', 'broken')).toBe('well');
  });
});

describe('callAsyncSerial', () => {
  it('runs one after another in the order of the calls; a failure reaches only its own caller', async () => {
    const tasks = [task<number>(), task<number>(), task<number>()];
    const answers = tasks.map(({ run }) => callAsyncSerial(run, 'serial'));
    const started = () => tasks.map(({ run }) => run.mock.calls.length);
    expect(started()).toEqual([1, 0, 0]);
    tasks[0].fail('broken');
    await expect(answers[0]).rejects.toBe('broken');
    await turns();
    expect(started()).toEqual([1, 1, 0]);
    tasks[1].end(2);
    tasks[2].end(3);
    expect(await Promise.all(answers.slice(1))).toEqual([2, 3]);
  });

  it('goes on after a minute behind a run that hangs', async () => {
    vi.useFakeTimers();
    void callAsyncSerial(() => new Promise(() => undefined), 'hung');
    const next = callAsyncSerial(() => 'next', 'hung');
    await vi.advanceTimersByTimeAsync(60_000);
    expect(await next).toBe('next');
    vi.useRealTimers();
  });
});
