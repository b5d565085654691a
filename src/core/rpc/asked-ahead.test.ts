import { api } from '../api';
import { askWhoPlays } from './asked-ahead';
import { fakeServer } from './fake-server';

afterEach(() => vi.unstubAllGlobals());

it('takes what index.html was answered to the same words, asks when that has failed, and anew ever after', async () => {
  const { calls } = fakeServer({ 'user.isLogin': () => ({ state: true }) });
  const ask = async () => (await api.user.isLogin({})).result?.state;
  const atStart = async () => {
    let answer: boolean | undefined;
    await askWhoPlays(async () => (answer = await ask()));
    return answer;
  };
  expect(await atStart()).toBe(true);
  const [[, text]] = JSON.parse(localStorage.getItem('whoPlays')!) as [[string, string]];
  const answered = (reply?: object) => vi.stubGlobal('answersAhead', { [text]: Promise.resolve(reply) });
  answered({ result: { state: false } });
  expect([await atStart(), calls.length]).toEqual([false, 1]);
  expect([await ask(), calls.length]).toEqual([true, 2]);
  answered(undefined);
  expect([await atStart(), calls.length]).toEqual([true, 3]);
});
