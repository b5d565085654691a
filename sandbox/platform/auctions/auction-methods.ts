/*
 * Translates the market calls into work on Auctions and on world.change, which handles some lots
 * by rules of its own. Reading calls filter the lots and turn them into records with the price of
 * the moment; changing calls look up the lot and leave the checks on state, deposit and price to
 * Auctions. Selling is the exception: its terms are checked here against auctionConfig before a
 * lot is opened. Deposits and final payments ask for the pay password before any money is booked.
 */
import type { AuctionBidLog, AuctionItem } from '../../../src/core/api/market';
import { AuctionItemType, BusinessReturnCode } from '../../../src/core/enums';
import { safeAdd } from '../../../src/core/util/decimals';
import { needPayPassword } from '../../accounts/proofs';
import type { Methods } from '../../contract';
import { page, slice } from '../../list-query';
import { Refusal } from '../../refusal';
import type { World } from '../../world';
import { personOf } from '../people';
import { auctionConfig } from './config';
import { Bid, Lot, isRunning, officialId, priceOf } from './lot';

const refuse = (words: string) => new Refusal(BusinessReturnCode.BuyFail, words);
const bidderOf = (world: World, id: number) => {
  const { nickName, phone } = personOf(world, id);
  return { id, nickName, phone };
};
const logOf = (world: World, { value, timeMS, bidderId, payload }: Bid): AuctionBidLog => ({
  value,
  createTimeMS: timeMS,
  bidder: bidderOf(world, bidderId),
  payload,
});
/**
 * Works on a copy, so the price worked out for this moment isn't written back to the lot. bids[0]
 * is the top bid because new bids are put in front.
 */
function recordOf(world: World, lot: Lot): AuctionItem {
  const { item, bids } = lot;
  const record: AuctionItem = { ...item, topBidValue: priceOf(lot, world.clock.nowS), topBidder: {} };
  if (item.supplierId !== officialId) record.supplier = personOf(world, item.supplierId);
  if (bids.length)
    record.topBidder = { ...bidderOf(world, bids[0].bidderId), bidTimeS: Math.floor(bids[0].timeMS / 1000) };
  return record;
}
/** Running ones in the order in which they began, then those that are over, the newest first. */
function byUrgency(a: Lot, b: Lot) {
  const later = a.item.startTimeS - b.item.startTimeS;
  // A difference of 0 falls through to the next rule: first running before ended, then the start
  // time, then the id, which keeps the order steady for lots that began together.
  return Number(isRunning(b)) - Number(isRunning(a)) || (isRunning(a) ? later : -later) || a.item.id - b.item.id;
}

export const auctionMethods: Methods<'market'> = {
  auctionItems({ pageNo, pageSize, type, filter, orderBy }, { world }) {
    const { official, types, states, ids, name } = filter;
    // A condition that the caller leaves out lets everything through. For official, false is a
    // real choice that finds the lots of players, hence the comparison with undefined.
    const found = world.auctions.all.filter(
      ({ item }) =>
        (!type || item.type === type) &&
        (official === undefined || official === (item.supplierId === officialId)) &&
        (!types || types.includes(item.type)) &&
        (!states || states.includes(item.state)) &&
        (!ids || ids.includes(item.id)) &&
        (!name || item.name.includes(name)),
    );
    const items = found.sort(byUrgency).map(lot => recordOf(world, lot));
    // The sort is stable, so records with equal values stay in the order of byUrgency. A missing
    // value counts as 0, and any direction but ASC means descending.
    if (orderBy) {
      const [key, direction] = orderBy as [keyof AuctionItem, string];
      items.sort((a, b) => (Number(a[key] ?? 0) - Number(b[key] ?? 0)) * (direction === 'ASC' ? 1 : -1));
    }
    return { items: page(items, pageNo, pageSize) };
  },
  auctionBidLogs({ itemId, startTimeMS = 0 }, { world }) {
    const { bids } = world.auctions.lot(itemId);
    return { logs: bids.filter(({ timeMS }) => timeMS >= startTimeMS).map(bid => logOf(world, bid)) };
  },
  myDepositLogs({ itemId }, { world, session }) {
    const { deposits } = world.auctions.lot(itemId);
    // A returned deposit is taken out of the set, so somebody who was outbid gets an empty list
    // once the auction has closed.
    return { logs: deposits.has(session.me.id) ? [{ itemId }] : [] };
  },
  deposit({ itemId }, call) {
    const { world, session } = call;
    needPayPassword(session.me, call);
    world.auctions.deposit(world.auctions.lot(itemId), session.me.id);
    return {};
  },
  bidForAuction({ itemId, value, addValue }, { world, session }) {
    const lot = world.auctions.lot(itemId);
    if (world.change.isOne(lot)) {
      const { bid, ...asymmetricInfo } = world.change.bid(lot, session.me.id, { value, addValue });
      return { log: logOf(world, bid), asymmetricInfo };
    }
    // A bid names either its whole value or what it adds to the current price: at a price of 1000,
    // addValue 50 bids 1050. If both are sent, value wins; with neither, the current price itself
    // is bid.
    const whole = value ?? safeAdd(priceOf(lot, world.clock.nowS), addValue ?? 0);
    return { log: logOf(world, world.auctions.bid(lot, session.me.id, whole)) };
  },
  asymmetricBidInfo: ({ itemId }, { world, session }) => ({
    info: world.change.stand(world.auctions.lot(itemId), session.me.id),
  }),
  auctionJackpots: ({ itemId }, { world }) => ({ jackpots: world.change.jackpots(world.auctions.lot(itemId)) }),
  payAuctionRest({ itemId }, call) {
    const { world, session } = call;
    needPayPassword(session.me, call);
    world.auctions.payRest(world.auctions.lot(itemId), session.me.id);
    return {};
  },
  myJoinedAuctionIds({ types, ...part }, { world, session }) {
    const joined = world.auctions.all.filter(
      ({ item, bids }) => types.includes(item.type) && bids.some(({ bidderId }) => bidderId === session.me.id),
    );
    return { ids: slice(joined, part).map(({ item }) => item.id) };
  },
  sellItemAtAuction({ item }, { world, session: { me } }) {
    const { areas, auctions, clock } = world;
    const isCity = item.type === AuctionItemType.mine;
    // Ownership is part of the search, so a city of somebody else is refused just like one that
    // doesn't exist.
    const city = isCity && areas.all.find(({ id, lordId }) => id === item.itemId && lordId === me.id);
    const pit = !isCity && areas.pits.all.find(({ id, ownerId }) => id === item.itemId && ownerId === me.id);
    if (!city && !pit) throw refuse('只能拍卖自己的城市和矿井');
    const rules = auctionConfig.items.find(({ tokenType }) => tokenType === item.tokenType);
    if (!rules) throw refuse('不支持用这种通证拍卖');
    const durationS = item.endTimeS - item.startTimeS;
    const isWithin = (value: number, low: number, high: number) => value >= low && value <= high;
    // Written as negated comparisons so that NaN and undefined are refused too.
    if (!(item.initialValue > 0) || !(item.depositValue >= 0)) throw refuse('请填写初始价和押金');
    if (item.initialValue < item.depositValue) throw refuse('初始价不可低于押金');
    if (item.startTimeS < clock.nowS) throw refuse('开始时间已经过了');
    if (!(durationS > 0)) throw refuse('结束时间要晚于开始时间');
    if (durationS > rules.maxDurationS) throw refuse('拍卖时间跨度太长');
    const { metaMinIncreaseRate: low, metaMaxIncreaseRate: high } = rules;
    if (![item.minIncreaseRate, item.maxIncreaseRate].every(rate => isWithin(rate, low, high)))
      throw refuse('加价区间不符合规则');
    if (item.minIncreaseRate > item.maxIncreaseRate) throw refuse('最低加价不能高于最高加价');
    if (!isWithin(item.bidCountTimeS, rules.minBidCountTimeS, rules.maxBidCountTimeS))
      throw refuse('加价时间不符合规则');
    // Pits have fixed steps instead of the seller's: one put up at 5000 gets a reduceValue of 50
    // and an interval of 600 seconds.
    const reduceValue = isCity ? item.reduceValue : item.initialValue / 100;
    if (isCity && reduceValue > item.initialValue * rules.maxReduceRate) throw refuse('每次降价太多');
    const reduceIntervalS = isCity ? item.reduceIntervalS : 600;
    const price = item.initialValue;
    // The values after the spread replace those of the request, so seller and commission are set
    // here. Residents open at the initial price and go on up to 1.4 times of it: a lot of 1000
    // draws bids up to 1400, of which a commission of 0.05 takes 70.
    auctions.open(
      { ...item, reduceValue, reduceIntervalS, supplierId: me.id, commissionRate: 0.05 },
      { opensAt: price, limit: price * 1.4, paceS: 20 },
    );
    return {};
  },
};
