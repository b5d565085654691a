import { FreshList } from './fresh-list';
import { FriendPages } from './friend-pages';

it('shows five friends a page and stays within the pages', () => {
  const pages = new FriendPages<number>();
  pages.friendPageBack(true);
  expect([pages.friendsNum, pages.friendPage]).toEqual([1, 0]);
  pages.show([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
  for (let tap = 0; tap < 4; tap++) pages.friendPageBack(true);
  expect([pages.friendsNum, pages.friendPage, pages.curFriends]).toEqual([3, 3, [11]]);
  for (let tap = 0; tap < 4; tap++) pages.friendPageBack(false);
  expect([pages.friendsNum, pages.curFriends]).toEqual([1, [1, 2, 3, 4, 5]]);
});

it('takes the answer to the last question, and keeps the rows when there is none', async () => {
  const list = new FreshList<string>();
  const rowsOf = (rows: string[]) => rows;
  let answerLate: (reply: { result: string[] }) => void = () => undefined;
  const late = list.load(new Promise<{ result: string[] }>(resolve => (answerLate = resolve)), rowsOf);
  expect(await list.load(Promise.resolve({ result: ['a friend'] }), rowsOf)).toBe(true);
  answerLate({ result: ['a friend', 'deleted meanwhile'] });
  expect(await late).toBe(false);
  await list.load(Promise.resolve({ error: { code: 1001, message: '系统繁忙' } }), rowsOf);
  expect(list.rows).toEqual(['a friend']);
  expect(list.fault).toBe('系统繁忙');
});
