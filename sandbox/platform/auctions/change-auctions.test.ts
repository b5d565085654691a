/*
 * Plays auctions in a fresh world and checks prices, refusals, prizes and balances, then the gifts
 * for shared links. The auction tests find lots by name and move time on with world.clock.pass,
 * which lets residents bid and lots close. The expected numbers follow from the opening seeds, so
 * a changed price, step or prize order shows up here.
 */
import { expect, it } from 'vitest';
import { AuctionItemState, AuctionItemType, TokenType } from '../../../src/core/enums';
import { World } from '../../world';

function hall() {
  const world = new World();
  world.clock.catchUp();
  const [me] = world.accounts.all;
  const lot = (name: string) => world.auctions.all.find(({ item }) => item.name === name)!;
  return { world, lot, me, hzm: () => world.wallets.balance(me.id, TokenType.HZM), change: world.change };
}
const raise = { addValue: 10 };

it('takes what a raise adds to one’s own bid, or the whole price, and refuses two bids in a row', () => {
  const { world, lot, me, hzm, change } = hall();
  const headphones = lot('云雀头戴式耳机');
  const { topBidValue, endTimeS } = headphones.item;
  const own = change.stand(headphones, me.id).bidValue;
  expect(own).toBeGreaterThan(0);
  let before = hzm();
  const first = change.bid(headphones, me.id, raise);
  // The headphones open at 60 and have six early bids, so they stand at 120 and the player's own
  // bid at 110. The raise to 130 costs 20 and, as the player's third bid, draws 20 percent.
  expect(first).toMatchObject({ bid: { value: topBidValue + 10 }, isEnded: false, jackpotRatio: 20 });
  expect(hzm()).toBeGreaterThan(before - (topBidValue + 10 - own) + 400);
  expect(headphones.item.endTimeS).toBe(endTimeS);
  expect(() => change.bid(headphones, me.id, raise)).toThrow('重复');

  world.clock.pass(15_000); // a resident answers, which gives the lot more time
  const price = headphones.item.topBidValue + 10;
  expect(headphones.item).toMatchObject({ topBidValue: topBidValue + 20 });
  expect(() => change.bid(headphones, me.id, { value: price - 10 })).toThrow('价格');
  before = hzm();
  // A full bid pays all 150, with nothing off for what was paid before, and the fourth prize is 0.
  expect(change.bid(headphones, me.id, { value: price }).jackpotRatio).toBe(0);
  expect(hzm()).toBe(before - price);
});

it('ends at the limit or when the time is over, with one winner, and splits the jackpots', () => {
  const { world, lot, me, hzm, change } = hall();
  const teapot = lot('云纹茶壶');
  change.bid(teapot, me.id, raise);
  world.clock.pass(15_000);
  const before = hzm();
  // Three early bids took the teapot from 60 to 90. The player went to 100, a resident to 110, and
  // this 120 meets the limit.
  expect(change.bid(teapot, me.id, raise).isEnded).toBe(true);
  expect(teapot.item).toMatchObject({ state: AuctionItemState.dealed, topBidderId: me.id });
  expect(hzm()).toBeGreaterThan(before);
  expect(() => change.bid(teapot, me.id, raise)).toThrow('结束');

  const toy = lot('小熊阿福');
  expect(() => change.bid(toy, me.id, raise)).toThrow('开始');
  world.clock.pass(24 * 3_600_000);
  expect(toy.item.state).toBe(AuctionItemState.dealed);
});

it('has lots in every state at any hour, and never takes more than the player has', () => {
  for (const hours of [0, 7, 15, 23]) {
    const { world, lot, me, hzm, change } = hall();
    world.clock.pass(hours * 3_600_000);
    const all = world.auctions.all.filter(({ item }) => item.type === AuctionItemType.asymmetry);
    expect(new Set(all.map(({ item }) => item.state)).size).toBeGreaterThan(2);
    // The pause begins in the hour the world is made, so only the run with no time passed falls
    // into it.
    if (!hours) expect(() => change.bid(lot('夜班胶片相机'), me.id, raise)).toThrow('暂停');
    expect(hzm()).toBeGreaterThan(0);
  }
});

it('gives HZM for a friend who opens the link, once a day', () => {
  const { world, me, hzm } = hall();
  const before = hzm();
  const code = world.family.codeOf(me.id);
  // Two of these four visits pay, 20 each: the second 'a' and the player's own id add nothing.
  for (const visitor of ['a', 'a', String(me.id), 'b']) world.shareGifts.visit(code, visitor);
  expect(hzm()).toBe(before + 40);
  world.clock.pass(24 * 3_600_000);
  world.shareGifts.visit(code, 'a');
  expect(world.shareGifts.today(me.id)).toBe(20);
});
