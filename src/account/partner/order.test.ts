import { TokenType } from '../../core/enums/token-type';
import { decimal } from '../../core/util/decimals';
import { gameIdOf, orderOf, tokensToBuy, yuanFor } from './order';

const appId = 7;
const cpOrderId = 'a1';

it('reads an order, QXT before any other token, and refuses what can’t be paid', () => {
  const read = (data: object) => orderOf({ appId, cpOrderId, ...data });
  expect(read({ qxt: 250, payType: 'QXS', payValue: 5 })).toEqual({ type: TokenType.QXT, ticker: 'QXT', value: 250 });
  expect(read({ payType: 'QXS', payValue: '5' })).toMatchObject({ type: TokenType.QXS, value: 5 });
  for (const data of [{}, { qxt: 0 }, { qxt: -5 }, { qxt: 'x' }, { qxt: Infinity }, { payType: '1', payValue: 5 }])
    expect(read(data)).toBeUndefined();
  expect([7, '7', '7x', '', undefined].map(id => gameIdOf({ appId: id! }))).toEqual([7, 7, ...Array(3)]);
});

it.each([
  [250, 120, 200],
  [128.02, 28.02, 100],
  [100.01, 0, 200],
  [100, 100, 0],
])('for %s with %s there, %s tokens are bought', (value, balance, tokens) => {
  expect(tokensToBuy(value, balance)).toBe(tokens);
});

it('sells nothing without a price', () => {
  expect([0.8, 0.333333, undefined, -1].map(rate => yuanFor(100, rate ? decimal(rate) : undefined))).toEqual([
    80,
    34,
    undefined,
    undefined,
  ]);
});
