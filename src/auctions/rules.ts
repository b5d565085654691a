import type { AuctionBidLog, AuctionItem } from '../core/api/market';
import { AuctionItemState } from '../core/enums';
import { safeAdd, safeMul, safeSub } from '../core/util/decimals';
import { publicName } from '../core/util/texts';

/** The rules of all auctions but the small-change ones. Every `nowMS` is the server's time: the phone's may be wrong. */

/** The platform sells under this id. */
export const officialId = 1;
const { waitBid, bidding } = AuctionItemState;
const dayS = 86_400;
const hourInChina = (timeS: number) => Math.floor(((timeS + 28_800) % dayS) / 3600);

export const isRunning = ({ state }: AuctionItem) => state === waitBid || state === bidding;
export const hasStarted = ({ startTimeS }: AuctionItem, nowMS: number) => nowMS >= startTimeS * 1000;

/** Who bid most; none while nobody has bid. */
export const leaderOf = ({ topBidder }: AuctionItem) => (topBidder?.id ? publicName(topBidder) : undefined);

/** Paid to take part; the winner pays the rest. A record may leave it out where there is none, as it does with rates. */
export const depositOf = ({ depositValue = 0 }: AuctionItem) => Math.max(depositValue, 0);
export const restOf = (item: AuctionItem) => safeSub(item.topBidValue, depositOf(item));

/** The price now: before the first bid it falls step by step, never below the deposit. */
export function dutchCurrentValue(item: AuctionItem, nowMS: number): number {
  if (item.state !== waitBid) return item.topBidValue;
  if (!hasStarted(item, nowMS) || !(item.reduceIntervalS > 0)) return item.initialValue;
  const steps = Math.floor((nowMS / 1000 - item.startTimeS) / item.reduceIntervalS);
  return Math.max(safeSub(item.initialValue, safeMul(steps, item.reduceValue ?? 0)), depositOf(item));
}

/** Whether the price will still fall if nobody bids. */
export const priceFalls = (item: AuctionItem, nowMS: number) =>
  item.state === waitBid &&
  item.reduceIntervalS > 0 &&
  item.reduceValue > 0 &&
  dutchCurrentValue(item, nowMS) > depositOf(item);

/** How long the last bid has to stand to win. It goes by the hour that it is now. */
const bidStandsS = ({ nightBidCountTimeS, bidCountTimeS }: AuctionItem, nowMS: number) =>
  hourInChina(nowMS / 1000) < 8 ? nightBidCountTimeS : bidCountTimeS;

/**
 * What the countdown runs to: the start, the next step of the price, or the end. At eight in the morning many auctions
 * end at once.
 */
export function nextMomentMS(item: AuctionItem, nowMS: number): number {
  const { state, startTimeS, endTimeS, reduceIntervalS, topBidder } = item;
  const nowS = nowMS / 1000;
  if (state === waitBid) {
    if (nowS < startTimeS) return startTimeS * 1000;
    if (!priceFalls(item, nowMS)) return endTimeS * 1000;
    const steps = Math.floor((nowS - startTimeS) / reduceIntervalS) + 1;
    return Math.min(startTimeS + steps * reduceIntervalS, endTimeS) * 1000;
  }
  return Math.min((topBidder?.bidTimeS ?? item.dealTimeS ?? 0) + bidStandsS(item, nowMS), endTimeS) * 1000;
}
/** How long that countdown lasts in all; 0 before the start. */
export function countDownSpanMS(item: AuctionItem, nowMS: number): number {
  if (!hasStarted(item, nowMS)) return 0;
  if (item.state !== waitBid) return bidStandsS(item, nowMS) * 1000;
  return (priceFalls(item, nowMS) ? item.reduceIntervalS : item.endTimeS - item.startTimeS) * 1000;
}

/** The lowest and the highest bid that the server takes now. */
export function calculateInterval(item: AuctionItem, nowMS: number): { minPlus: number; maxPlus: number } {
  const top = dutchCurrentValue(item, nowMS);
  const share = (rate = 0) => safeMul(top, rate);
  const minPlus =
    item.state === waitBid
      ? top
      : safeAdd(top, Math.max(Math.ceil(share(item.minIncreaseRate)), item.minIncreaseValue));
  return { minPlus, maxPlus: Math.max(safeAdd(top, Math.floor(share(item.maxIncreaseRate))), minPlus) };
}
/** Whether a typed bid is outside the range. The first bid may be as high as one likes. */
export function bidValueInvalid(item: AuctionItem, bid: number, nowMS: number): boolean {
  const { minPlus, maxPlus } = calculateInterval(item, nowMS);
  return !(bid >= minPlus) || (item.state !== waitBid && !(bid <= maxPlus));
}

/** Takes over the server's record, unless it is an answer from before what is known: states and bids only go up. */
export function mergeItem(item: AuctionItem, fresh: AuctionItem) {
  const isLower = fresh.state !== waitBid && fresh.topBidValue < item.topBidValue;
  if (fresh.state < item.state || (fresh.state === item.state && isLower)) return;
  Object.assign(item, fresh);
}
/** Writes the newest of some bids into an item. Each bid is higher than the last, so a late answer changes nothing. */
export function mergeBids(item: AuctionItem, [newest]: AuctionBidLog[]) {
  if (!newest || (item.state !== waitBid && newest.value < item.topBidValue)) return;
  const bidTimeS = Math.floor(newest.createTimeMS / 1000);
  if (item.state === waitBid) item.state = bidding;
  Object.assign(item, {
    topBidValue: newest.value,
    topBidderId: newest.bidder?.id,
    topBidder: { ...newest.bidder, bidTimeS },
    dealTimeS: bidTimeS,
  });
}
