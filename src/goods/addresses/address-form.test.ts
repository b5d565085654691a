/*
 * Checks what the address form accepts, what it sends, and how the steps of a region are joined.
 * The cases vary one whole address of each kind.
 */
import { type AddressForm, addressOf, checkAddressInfo, regionSteps } from './address-form';

/**
 * The phone number carries invisible direction marks, a country code, a blank and a hyphen, as a
 * pasted one may; it has to pass all the same.
 */
const real: AddressForm = {
  ...{ nameInfo: '沈知意', phoneInfo: '\u202d+86 138-1234 5678\u202c', realVirtual: 'real' },
  ...{ cityInf: '北京市东城区', addressInfo: ' 长灯胡同22号 ', addressTextareaV: '' },
};
/**
 * Keeps the street of the real one, which must neither make up for a missing text nor be sent.
 */
const virtual: AddressForm = { ...real, realVirtual: 'virtual', cityInf: '', addressTextareaV: ' 二区 知意 ' };

it.each<[string, AddressForm, Partial<AddressForm>, string | undefined]>([
  ['a whole one', real, {}, undefined],
  ['a name of blanks', real, { nameInfo: '  ' }, '请完整输入收货信息'],
  ['a number of 10 digits', real, { phoneInfo: '1381234567' }, '无效的手机号码'],
  ['no region', real, { cityInf: '' }, '请完整输入收货信息'],
  ['details of blanks', real, { addressInfo: '   ' }, '请完整输入收货信息'],
  ['only the other kind’s text', virtual, { addressTextareaV: ' ' }, '请完整输入收货信息'],
  ['100 characters', virtual, { addressTextareaV: '字'.repeat(100) }, undefined],
  ['101 characters', virtual, { addressTextareaV: '字'.repeat(101) }, '输入的详细内容超出限制'],
])('%s', (_, form, change, fault) => expect(checkAddressInfo({ ...form, ...change })).toBe(fault));

it('sends only the chosen kind, trimmed', () => {
  expect(addressOf(real)).toBe('{"c":"北京市东城区","d":"长灯胡同22号"}');
  expect(addressOf(virtual)).toBe('{"v":"二区 知意"}');
});

// "市辖区" is dropped by name, the second "北京市" because it repeats the step before it.
it.each([
  [['北京市', '市辖区', '东城区'], '北京市东城区'],
  [['北京市', '北京市', '东城区'], '北京市东城区'],
  [['浙江省', '杭州市', '西湖区'], '浙江省杭州市西湖区'],
])('%j is %s', (names, text) => expect(regionSteps(names).join('')).toBe(text));
