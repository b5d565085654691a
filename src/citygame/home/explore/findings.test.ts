import { cityGameMethod } from '../../data';
import type { ResourceRow } from '../../data';
import { findingsOf } from './findings';

const names: Record<number, string> = { 2: '金币', 9102: '新米' };
const known = async (list: readonly { id: number; num: number }[]) =>
  list.map(({ id, num }) => ({ resId: id, resName: names[id], remainNum: num }) as ResourceRow);

it.each([
  ['9102,8;2,60', known, '获得奖励：新米*8，金币*60'],
  ['', known, '没有任何奖励'],
  ['9102,8', () => Promise.reject(new Error('offline')), '奖励已放入个人仓库'],
])('tells what "%s" brought', async (awards, load, text) => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(cityGameMethod, 'matchResUsual').mockImplementation(load);
  expect(await findingsOf({ desc: '', awards })).toMatchObject({ text });
});
