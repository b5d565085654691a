import { isKeyCodeEnter } from './document';

it.each([
  ['sends', { key: 'Enter', keyCode: 13 }, true],
  ['takes a word of the input method', { key: 'Enter', keyCode: 229, isComposing: true }, false],
  ['takes a word in Safari, which has ended it by then', { key: 'Enter', keyCode: 229, isComposing: false }, false],
  ['is another key', { key: 'a', keyCode: 65 }, false],
])('knows an Enter that %s', (_, event, isMeant) =>
  expect(isKeyCodeEnter(new KeyboardEvent('keydown', event))).toBe(isMeant),
);
