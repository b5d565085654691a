/*
 * Checks `actionsOn` with a table of who looks at whom: the offered actions depend on both posts,
 * on whether the two are the same person, and on the free places for vice presidents.
 */
import type { GuildMemberInfo } from '../../core/api/guild';
import { actionsOn } from './posts';

const member = (uId: number, position: number) => ({ uId, position }) as GuildMemberInfo;
/**
 * Number and post are alike here: president 1, vice president 2, member 3.
 */
const [president, vice, plain] = [member(1, 1), member(2, 2), member(3, 3)];

// Columns: the title, the member looked at, the player, the free places, and the expected texts.
it.each<[string, GuildMemberInfo, GuildMemberInfo | undefined, number, string]>([
  ['a president of himself', president, president, 3, ''],
  ['a president of a vice president', vice, president, 3, '解职 转让会长 踢出'],
  ['a president of a member', plain, president, 1, '任职 转让会长 踢出'],
  ['a president with all vice presidents of a member', plain, president, 0, '转让会长 踢出'],
  ['a vice president of the president', president, vice, 3, ''],
  ['a vice president of a member', plain, vice, 3, '踢出'],
  ['a vice president of himself', vice, vice, 3, '退出'],
  ['a member of another one', member(4, 3), plain, 3, ''],
  ['somebody whose post nobody knows', plain, undefined, 3, ''],
])('lets %s do what his post allows', (_, whom, me, free, actions) => {
  const texts = actionsOn(whom, me, free).map(({ text }) => text);
  // Joined with blanks, so the order of the actions is tested too.
  expect(texts.join(' ')).toBe(actions);
});
