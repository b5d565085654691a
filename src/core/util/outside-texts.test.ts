/*
 * Covers three readers of text that comes from elsewhere: addresses to open, amounts typed by a
 * player and script files that carry data. Each gives undefined for what it doesn't accept, so the
 * tables set accepted forms beside near misses.
 */
import { amountOf } from './numbers';
import { scriptCall } from './script-call';
import { webAddress } from './web-address';

it.each([
  ['https://play.example/join?x=1', 'https://play.example/join?x=1'],
  [' http://play.example ', 'http://play.example/'],
  ['javascript:alert(1)', undefined],
  [' java\nscript:alert(1)', undefined],
  ['data:text/html,<script>', undefined],
  ['weixin://dl/pay', undefined],
  ['play.example/join', undefined],
  ['', undefined],
  [null, undefined],
])('opens %j as %s', (text, address) => {
  // URL parsing drops line breaks inside a scheme, so "java\nscript:" has to be refused like the
  // plain form.
  expect(webAddress(text)).toBe(address);
});
it('finds the address of a path on the server that named it', () => {
  // A path with a leading slash replaces the whole path and query of the base, so "/app/?x" leaves
  // no trace.
  expect(webAddress('/appcode/7/', 'https://play.example/app/?x')).toBe('https://play.example/appcode/7/');
  expect(webAddress('javascript:alert(1)', 'https://play.example/')).toBeUndefined();
});

it.each([
  ['12', 2, 12],
  ['0.10', 2, 0.1],
  [' 7 ', 0, 7],
  ['.5', 2, 0.5],
  ['1.005', 2, undefined],
  ['1.5', 0, undefined],
  ['0', 2, undefined],
  ['0.00', 2, undefined],
  ['-1', 2, undefined],
  ['1e3', 2, undefined],
  ['0x10', 0, undefined],
  ['1,000', 2, undefined],
  ['', 2, undefined],
  [null, 2, undefined],
  ['12345678901234567.89', 2, undefined], // sent as a number, it would be another amount
  [12.5, 2, 12.5], // number inputs give numbers
])('takes %j with %i decimals for %s', (text, decimals, amount) => {
  // `Number` would read "1e3" as 1000 and "0x10" as 16; the digit pattern refuses both beforehand.
  // "1.005" fails on its third decimal.
  expect(amountOf(text, decimals)).toBe(amount);
});

it.each([
  ['rule({"content":"<b>1</b>"})', { content: '<b>1</b>' }],
  ['\ufeff/**/ rule ( {"content":")"} ) ;\n', { content: ')' }],
  [{ content: 'parsed' }, { content: 'parsed' }],
  ['other({"content":1})', undefined],
  ['rule({"content":1});steal()', undefined],
  ['rule(localStorage)', undefined],
  ['rule(null)', undefined],
  ['<!doctype html>', undefined],
  [null, undefined],
])('reads %j as %j', (reply, data) => {
  // The match runs to the last bracket, so a ")" inside a text does no harm. With "steal()" behind
  // the call, the captured part is no JSON and gives undefined.
  expect(scriptCall(reply, 'rule')).toEqual(data);
});
