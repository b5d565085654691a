/*
 * Tries the limits from both sides: ten Chinese characters or twenty letters pass as a name, one
 * more fails.
 */
import { checkUpdateName } from './name-rules';

it.each([
  [' 十个汉字的公司名称呀\u3000', '介绍', ''],
  ['十一个汉字的公司名称呀', '介绍', '名称长度超出限制'],
  ['a'.repeat(20), '介'.repeat(150), ''],
  ['a'.repeat(21), '介绍', '名称长度超出限制'],
  ['晨光 农场', '介绍', '名称仅为数字、字母、汉字构成'],
  ['晨光农场', '介'.repeat(151), '介绍字数超出限制'],
  ['晨光农场', ' \n', '请先完善公司名称以及介绍。'],
])('%s', (name, notice, fault) => expect(checkUpdateName(name, notice)).toBe(fault));
