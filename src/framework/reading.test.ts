import { Failure } from '../core/rpc/failure';
import { Reading } from './reading';

it('shows only what the last load brings, and keeps what was there when that one fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const reading = new Reading();
  const shown: string[] = [];
  const load = () => {
    let [resolve, reject]: ((answer: never) => void)[] = [];
    const ended = reading.run(
      () => new Promise<string>((...ends) => ([resolve, reject] = ends)),
      text => void shown.push(text),
    );
    return { ended, resolve: resolve as (text: string) => void, reject: reject as (failure: Failure) => void };
  };
  const [lost, late, last] = [load(), load(), load()];
  last.resolve('new');
  await last.ended;
  late.resolve('old');
  lost.reject(new Failure('没有网络'));
  await Promise.all([late.ended, lost.ended]);
  expect([shown, reading.failure]).toEqual([['new'], '']);

  const failed = load();
  failed.reject(new Failure('没有网络'));
  await failed.ended;
  expect([shown, String(reading.failure)]).toEqual([['new'], '没有网络']);
  const again = load();
  expect(reading.failure).toBe('');
  again.resolve('newer');
  await again.ended;
  expect(shown).toEqual(['new', 'newer']);

  // an answer that can't be shown has failed, too
  await reading.run(
    async () => ({}) as { rows: string[] },
    ({ rows }) => void rows.map(String),
  );
  expect(String(reading.failure)).toBe('获取数据失败');
});
