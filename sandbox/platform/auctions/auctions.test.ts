/*
 * Plays whole auctions in a fresh World by moving its clock, on which the residents' bids, the
 * closing and the deadline for paying all wait. The tests follow one city lot through winning,
 * being outbid, not paying and refused bids, and then look at the states of the opening lots at
 * several hours. Balances are compared before and after, so a lost or doubled booking shows.
 */
import { describe, expect, it } from 'vitest';
import { AuctionItemState, AuctionItemType, TokenType } from '../../../src/core/enums';
import { World } from '../../world';

const minuteMS = 60_000;
const isMine = (playerId: number) => (bid: { bidderId: number }) => bid.bidderId === playerId;

function waitingCity() {
  const world = new World();
  // Auctions books its opening lots on the clock, so the clock catches up before the list is
  // searched.
  world.clock.catchUp();
  const lot = world.auctions.all.find(({ item }) => item.name === '城市 - 嘉兴');
  if (!lot) throw new Error('no such lot');
  const [player] = world.accounts.all;
  const balance = () => world.wallets.balance(player.id, TokenType.QXS);
  const pass = (ms: number) => world.clock.pass(ms);
  return { world, lot, player, balance, pass, auctions: world.auctions };
}

describe('an auction', () => {
  it('is won by who outbids the residents, and the city gets its lord', () => {
    const { world, lot, player, balance, pass, auctions } = waitingCity();
    const before = balance();
    auctions.deposit(lot, player.id);
    auctions.bid(lot, player.id, lot.item.initialValue);
    // Time for a resident to answer; the check below needs somebody else on top.
    pass(minuteMS / 2);
    expect(lot.bids[0].bidderId).not.toBe(player.id);
    const value = Math.ceil(lot.item.topBidValue * 1.2);
    auctions.bid(lot, player.id, value);
    pass(3 * minuteMS);
    expect(lot.item.state).toBe(AuctionItemState.waitPay);
    auctions.payRest(lot, player.id);
    // Deposit and rest add up to the bid: with a deposit of 100 and a bid of 1200, 100 goes first
    // and 1100 at the end.
    expect(balance()).toBe(before - value);
    const city = world.areas.city('330400');
    expect(city.lordId).toBe(player.id);
    expect(() => auctions.payRest(lot, player.id)).toThrow();
    // Lords are paid at night, so a day has to pass before the entry is there.
    pass(24 * 60 * minuteMS);
    const entry = world.wallets.ledger(player.id, TokenType.QXT).find(({ desc }) => desc === '嘉兴 城主收益');
    // The 0.7 is lordProfitWeight in tenths. The booked value is rounded to cents, so one decimal
    // is compared.
    expect(entry?.value).toBeCloseTo(city.days.all[0].dayProfitValue * 0.7, 1);
  });

  it('gives the deposit back to who was outbid, and keeps that of who never pays', () => {
    const { lot, player, balance, pass, auctions } = waitingCity();
    const before = balance();
    auctions.deposit(lot, player.id);
    auctions.bid(lot, player.id, lot.item.initialValue);
    pass(10 * minuteMS);
    expect(balance()).toBe(before);

    const { item } = lot;
    // An opensAt and limit of 0 keep the residents out. The same city can be put up again because
    // the first lot is settled by now.
    const again = auctions.open({ ...item, endTimeS: item.endTimeS + 86_400 }, { opensAt: 0, limit: 0, paceS: 60 });
    auctions.deposit(again, player.id);
    auctions.bid(again, player.id, item.initialValue);
    // Covers the end of the bidding and the 24 hours for paying after it.
    pass(26 * 60 * minuteMS);
    expect(again.item.state).toBe(AuctionItemState.fail);
    expect(balance()).toBe(before - item.depositValue);
  });

  it('takes no bid without deposit, below the price, or on own things', () => {
    const { lot, player, auctions } = waitingCity();
    const { initialValue } = lot.item;
    expect(() => auctions.bid(lot, player.id, initialValue)).toThrow('押金');
    auctions.deposit(lot, player.id);
    expect(() => auctions.bid(lot, player.id, initialValue / 2)).toThrow();
    // The other itemId avoids the refusal of a city already up for auction, so that the rule on
    // own things is what gets tested.
    const own = auctions.open({ ...lot.item, itemId: 9999, supplierId: player.id }, lot.crowd);
    expect(() => auctions.deposit(own, player.id)).toThrow();
  });

  it('stands in every state when the world begins, at any hour', () => {
    for (const hours of [0, 6, 12, 18]) {
      const world = new World();
      world.clock.pass(hours * 60 * minuteMS);
      const states = (type: AuctionItemType) =>
        new Set(world.auctions.all.filter(({ item }) => item.type === type).map(({ item }) => item.state));
      for (const type of [AuctionItemType.mine, AuctionItemType.minePit, AuctionItemType.entity])
        expect([...states(type)]).toEqual(expect.arrayContaining([AuctionItemState.waitBid, AuctionItemState.dealed]));
      const big = world.auctions.all.filter(lot => !world.change.isOne(lot));
      expect(big.some(({ bids }) => bids.some(isMine(world.accounts.all[0].id)))).toBe(false);
    }
  });
});
