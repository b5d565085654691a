/*
 * Checks the bounds of `nickNameFault`: lengths 2 to 14 pass, so seven Chinese characters fit and
 * eight, counted as 16, don't.
 */
import { expect, it } from 'vitest';
import { nickNameFault } from './nick-name';

it.each([
  ['', '请输入昵称'],
  ['a b', '昵称仅为数字、字母、汉字构成'],
  ['a-b', '昵称仅为数字、字母、汉字构成'],
  ['a', '昵称长度不足'],
  ['知', ''],
  ['ab', ''],
  ['一二三四五六七', ''],
  ['一二三四五六七八', '昵称长度超过限制'],
  ['abcdefghijklmn', ''],
  ['abcdefghijklmno', '昵称长度超过限制'],
])('judges the nickname "%s"', (name, fault) => {
  expect(nickNameFault(name)).toBe(fault);
});
