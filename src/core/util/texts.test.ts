/*
 * Checks the text helpers together: encoding, signing, masking and folding, templates and XML.
 * Most cases compare a result with a literal, so a change in the output format shows up here even
 * where the new form would be just as readable. Importing the extensions module for its effect is
 * what gives strings `format`, `toBool` and the others used near the end.
 */
import { base64Decode, base64Encode } from './base64';
import { md5, signParams } from './digest';
import { genString, tagString } from './tag-string';
import './text-extensions';
import { folded, hidePhone, isChineseString, isPhone, isStringNull, numberCutByLength, publicName } from './texts';
import { getObjFromXmlString, getXmlStringFromObj } from './xml';

describe('Base64', () => {
  it.each([
    ['abc', 'YWJj'],
    ['中', '5Lit'],
    ['a\r\nb', 'YQpi'],
    ['😀', '7aC97biA'], // each half on its own: eight characters
  ])('encodes %j as %s and back', (text, encoded) => {
    expect(base64Encode(text)).toBe(encoded);
    // The encoder writes "\r\n" as "\n", so the way back can't restore the "\r" and the expected
    // text goes without it.
    expect(base64Decode(encoded)).toBe(text.replace('\r', ''));
  });
  it('decodes what others wrote: emoji in four bytes, no filler, line breaks', () => {
    expect(base64Decode('8J+YgOS4\nrQ')).toBe('😀中');
    expect(base64Decode('YWI')).toBe('ab');
    // Two padded pieces joined together: "YQ==" gives "a" and "YWI=" gives "ab".
    expect(base64Decode('YQ==YWI=')).toBe('aab');
  });
  it('doesn’t fail on anything', () => {
    for (const text of ['', 'Y', '====', '/////w==', '!']) expect(() => base64Decode(text)).not.toThrow();
  });
});

it('signs parameters with the password', () => {
  expect(md5('中文')).toBe('a7bac2239fcdcb3a067903d8077c4a07');
  // The JSON keeps the order in which the members were given, b before a; sorting them would
  // change the signature.
  expect(signParams({ b: 1, a: '中' }, '123456')).toBe(md5('{"b":1,"a":"中"}123456PhoneAndPassword'));
});

it.each([
  ['13812345678', true],
  ['12812345678', false],
  ['1381234567', false],
  ['138123456789', false],
  ['1,812345678', false],
])('%s is a phone number: %s', (text, yes) => {
  expect(isPhone(text)).toBe(yes);
});
it('shows little of a phone number and cuts card numbers into groups', () => {
  // Three digits stay at each end and five stars stand between. A number that is already masked
  // comes back unchanged.
  expect(hidePhone('13812345678')).toBe('138*****678');
  expect(hidePhone('138****5678')).toBe('138****5678');
  expect(numberCutByLength('6222021234567890123', 4)).toEqual(['6222', '0212', '3456', '7890', '123']);
  // A length that divides evenly must not leave an empty last group.
  expect(numberCutByLength('12345678', 4)).toEqual(['1234', '5678']);
});
it('calls a player by the nickname, the masked phone number, or else something that can be read', () => {
  const people = [
    { nickName: '沈知意', phone: '13812345678' },
    { nickName: '', phone: 13812345678 },
    { phone: '' },
    undefined,
  ];
  expect(people.map(publicName)).toEqual(['沈知意', '138*****678', '无名玩家', '无名玩家']);
});
it('folds long texts without cutting a character in half, and names too', () => {
  // The limit counts UTF-16 units. The balloon takes the fourth and fifth, so a cut after four
  // would split it, and the text ends after three characters.
  expect(['四个字吧', '四个字吧呀', '三个字🎈呀'].map(text => folded(text, 4))).toEqual([
    '四个字吧',
    '四个字吧...',
    '三个字...',
  ]);
  // Each accented A is two units, a letter and a combining mark, so 200,000 units come down to 53.
  expect(publicName({ nickName: 'A\u0301'.repeat(100_000) })).toHaveLength(53);
});
it('knows when nothing was typed', () => {
  expect(['', ' ', null, undefined].every(isStringNull)).toBe(true);
  // One space counts as nothing typed, but two spaces don't, nor do 0 and false.
  expect(['  ', 0, false].some(isStringNull)).toBe(false);
  expect([isChineseString('ok 中'), isChineseString('ok')]).toEqual([true, false]);
});

it('writes records into texts as JSON, and what has no JSON as it is', () => {
  // The record that contains itself makes `JSON.stringify` throw; `tagString` reports that on the
  // console and falls back to "[object Object]".
  vi.spyOn(console, 'error').mockReturnValue();
  const loop: { self?: object } = {};
  loop.self = loop;
  expect(tagString`${{ a: 1 }}, ${[2]}, ${null} and ${'b'}${loop}`).toBe('{"a":1}, [2], null and b[object Object]');
  expect(`${genString`a ${[1]}`}`).toBe('a [1]');
  // In a plain replacement text "$&" would insert the matched "{0}"; a replacing function keeps it
  // as typed. Each argument fills the first place with its number, so the second {0} stays.
  expect('{0} costs {1}, {0}!'.format('$&', { qxt: 1 })).toBe('$& costs {"qxt":1}, {0}!');
  expect([''.splitNoReturnEmpty(','), ' true '.toBool(), 'a.b'.contains('.')]).toEqual([[], true, true]);
});

it('reads XML, and refuses what is none', async () => {
  const text = '<xml><err_code_des>余额不足 &amp; 过期</err_code_des><row>1</row><row>2</row></xml>';
  // Element contents come as lists even when there is one, so a single row and several are read
  // alike. "&amp;" is decoded here and has to be escaped again on the way back.
  const parsed = { xml: { err_code_des: ['余额不足 & 过期'], row: ['1', '2'] } };
  expect(await getObjFromXmlString(text)).toEqual(parsed);
  expect(getXmlStringFromObj(parsed)).toBe(text);
  await expect(getObjFromXmlString('<xml>')).rejects.toThrow();
});
