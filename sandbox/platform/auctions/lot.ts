import type { AuctionItem } from '../../../src/core/api/market';
import { AuctionItemState } from '../../../src/core/enums';
import { safeAdd, safeMul, safeSub } from '../../../src/core/util/decimals';

export interface Bid {
  bidderId: number;
  value: number;
  timeMS: number;
  /** The prize that came with it; small change only. */
  payload?: string;
}
export type NewItem = Omit<AuctionItem, 'id' | 'state' | 'topBidValue'>;
/** How the residents behave at an auction. */
export interface Crowd {
  /** They take the falling price when it has come down to this. 0: they wait for somebody else to begin. */
  opensAt: number;
  /** They outbid others up to this. */
  limit: number;
  /** They think that long before each bid. */
  paceS: number;
}
/** One thing up for auction, with all that the server alone knows of it. */
export interface Lot {
  item: AuctionItem;
  /** The newest first. */
  bids: Bid[];
  /** Who has paid the deposit and not got it back. */
  deposits: Set<number>;
  crowd: Crowd;
}

/** The platform sells under this id. */
export const officialId = 1;
export const isRunning = ({ item: { state } }: Lot) =>
  state === AuctionItemState.waitBid || state === AuctionItemState.bidding;
const isNight = (timeS: number) => Math.floor(((timeS + 28_800) % 86_400) / 3600) < 8;

/** Before the first bid the price falls step by step, never below the deposit. */
export function priceOf({ item }: Lot, nowS: number): number {
  if (item.state !== AuctionItemState.waitBid) return item.topBidValue;
  if (nowS < item.startTimeS || !item.reduceIntervalS) return item.initialValue;
  const steps = Math.floor((nowS - item.startTimeS) / item.reduceIntervalS);
  return Math.max(safeSub(item.initialValue, safeMul(steps, item.reduceValue)), item.depositValue, 0);
}
/** The lowest and the highest bid that would be taken now. */
export function rangeOf(lot: Lot, nowS: number): [number, number] {
  const { item } = lot;
  const top = priceOf(lot, nowS);
  if (item.state === AuctionItemState.waitBid) return [top, Infinity];
  const low = safeAdd(top, Math.max(Math.ceil(safeMul(top, item.minIncreaseRate)), item.minIncreaseValue));
  const high = safeAdd(top, Math.floor(safeMul(top, item.maxIncreaseRate)));
  return [low, Math.max(low, high)];
}
/** When the last bid wins, judged by the hour that it is now. */
export function closesAtS({ item, bids }: Lot, nowS: number): number {
  if (!bids.length) return item.endTimeS;
  const patience = isNight(nowS) ? item.nightBidCountTimeS : item.bidCountTimeS;
  return Math.min(item.endTimeS, Math.floor(bids[0].timeMS / 1000) + patience);
}
/** Every moment at which the auction may be over. */
export function closingMoments({ item, bids }: Lot, nowS: number): number[] {
  const last = bids.length ? Math.floor(bids[0].timeMS / 1000) : Infinity;
  const morning = nowS - ((nowS + 28_800) % 86_400) + 28_800;
  const moments = [item.endTimeS, last + item.bidCountTimeS, last + item.nightBidCountTimeS, morning, morning + 86_400];
  return moments.filter(moment => moment > nowS && moment <= item.endTimeS);
}
