import { expect, it } from 'vitest';
import { TokenType, TransferEventCode } from '../../../src/core/enums';
import { safeAdd } from '../../../src/core/util/decimals';
import { World } from '../../world';
import { tokens } from './tokens';

const { QXS } = TokenType;
const world = new World();
const { wallets, accounts, clock } = world;
const [me, friend] = accounts.all;
const sum = (id: number, type: TokenType) =>
  wallets
    .ledger(id, type)
    .map(({ toId, value }) => (toId === id ? value : -value))
    .reduce(safeAdd, 0);

it('holds what its entries come to, and never less than nothing on the way', () => {
  for (const { id } of [...accounts.all, accounts.register('18600000009')])
    for (const { type } of tokens) expect(sum(id, type)).toBe(wallets.balance(id, type));
  expect(wallets.balance(me.id, QXS)).toBe(26_800);
  expect(wallets.ledger(me.id, QXS).length).toBeGreaterThan(25);
  expect(wallets.ledger(me.id, QXS).every(({ createTimeMS }) => createTimeMS < clock.nowMS)).toBe(true);
});

it('moves a payment between players once, into both ledgers, and refuses what isn’t there', () => {
  const pay = (value: number) =>
    wallets.change(friend.id, QXS, value, { event: TransferEventCode.TRANSFER_ACCOUNT, from: me.id, payload: 'T1' });
  pay(0.1);
  expect([me, friend].map(({ id }) => wallets.balance(id, QXS))).toEqual([26_799.9, 26_800.1]);
  const [entry] = wallets.ledger(me.id, QXS);
  expect(entry).toMatchObject({ fromId: me.id, toId: friend.id, value: 0.1, payload: 'T1' });
  expect(wallets.ledger(friend.id, QXS)[0]).toBe(entry);
  for (const wrong of [26_800, NaN]) expect(() => pay(wrong)).toThrow();
  expect(wallets.ledger(me.id, QXS)[0]).toBe(entry);
});
