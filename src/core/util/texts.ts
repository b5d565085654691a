/** Nothing was typed: no value, an empty text or a single space. */
export const isStringNull = (value: unknown): boolean =>
  value == null || (typeof value === 'string' && value.replace(' ', '') === '');
/** A mobile number of mainland China. */
export const isPhone = (text: string): boolean => /^1[3-9]\d{9}$/.test(text);
/**
 * The number in a text as address books fill it in or copy it, with blanks, dashes, dial code and invisible signs. The plus of
 * another country stays: +1 390… would be somebody else's number here.
 */
export const plainPhone = (text: string): string => text.replace(/[^\d+]/g, '').replace(/^\+?86(?=1\d{10}$)/, '');
/** 138*****678, as others see it; a number that the server has masked already stays as it is. */
export const hidePhone = (phone: string | number | null | undefined): string => {
  const text = String(phone ?? '');
  return !text || text.includes('*') ? text : hideString(text, 3, 5);
};
/** 138****5678, where the player himself looks for which number he is signed in with. */
export const ownPhone = (text: string | number | undefined): string => (text ? hideString(String(text), 3, 4) : '');
/** At most so many units of a text; a character of two units isn't cut in half. */
export const cutText = (text: string, maxLength: number): string =>
  text.slice(0, /[\uD800-\uDBFF]/.test(text[maxLength - 1]) ? maxLength - 1 : maxLength);
/** So many units of a long text and three dots. */
export function folded(text: string | null | undefined, maxLength: number): string {
  if (!text) return '';
  return text.length <= maxLength ? text : `${cutText(text, maxLength)}...`;
}
/** What others see of a player: the nickname, or else the phone number, masked. */
export const publicName = (person?: { nickName?: string; phone?: string | number } | null): string =>
  folded(person?.nickName, 50) || (person?.phone ? hidePhone(String(person.phone)) : '无名玩家');
/** Puts a mark in place of each of `count` characters. */
export const hideString = (text: string, start: number, count = text.length - start, mask = '*'): string =>
  text.slice(0, start) + mask.repeat(Math.max(count, 0)) + text.slice(start + count);
/** Pieces of so many characters, as bank card numbers are shown. */
export const numberCutByLength = (text: string | number | null | undefined, length: number): string[] =>
  String(text ?? '').match(new RegExp(`[^]{1,${length}}`, 'g')) ?? [];
/** Whether a text holds Chinese or another character of the far ranges, emoji included. */
export const isChineseString = (text: string): boolean => /[\u3220-\uFA29]/.test(text);
/** The words of a text with tags. */
export const plainText = (markup = ''): string =>
  new DOMParser().parseFromString(markup, 'text/html').body.textContent.trim();
const clearCharacters = 'ABCDEFGHJKMNPQRSTWXYZabcdefhijkmnprstwxyz2345678';
/** Letters and digits that nobody mistakes for each other. */
export const randomString = (length: number): string =>
  Array.from({ length }, () => clearCharacters[Math.floor(Math.random() * clearCharacters.length)]).join('');
