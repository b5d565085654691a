import { readWideDigits } from './wide-digits';

readWideDigits();

it.each([
  ['inputmode="decimal"', '１２．５', '12.5'],
  ['inputmode="decimal"', '12。5', '12.5'],
  ['inputmode="decimal"', ' 1,234,567.8\u200b ', '1234567.8'],
  ['inputmode="decimal"', '12,5', '12,5'],
  ['type="tel" inputmode="numeric"', '１３８12345678', '13812345678'],
  ['autocomplete="one-time-code"', '１２３４５６', '123456'],
  ['placeholder="公司名称"', '第１家。', '第１家。'],
])('hands a page whose input has %s for %s the text %s', (kind, typed, read) => {
  document.body.innerHTML = `<input ${kind}>`;
  const field = document.querySelector('input')!;
  const heard: string[] = [];
  field.addEventListener('input', () => heard.push(field.value));
  field.value = typed;
  field.dispatchEvent(new InputEvent('input', { bubbles: true, isComposing: true }));
  field.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true }));
  expect([heard[0], heard.at(-1)]).toEqual([typed, read]);
  field.value = typed;
  field.dispatchEvent(new InputEvent('input', { bubbles: true }));
  expect(heard.at(-1)).toBe(read);
});
