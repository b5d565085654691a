import type { AsymmetricBidInfo, AuctionItem } from '../../core/api/market';
import { safeAdd, safeDiv, safeSub } from '../../core/util/decimals';
import { hourInPeriod } from '../../core/util/hour-periods';
import { timeHour } from '../../core/util/time';
import { hasStarted, isRunning } from '../rules';

/** Small-change lots count in `HZM`: a hundred of them are one yuan. */
export const yuan = (value?: number) => safeDiv(value ?? 0, 100);

/** `ending`: its time is over, and only the server knows whether a late bid has given it more. */
export type Phase = 'coming' | 'running' | 'paused' | 'ending' | 'over';
export function phaseOf(item: AuctionItem, nowMS: number): Phase {
  if (!isRunning(item)) return 'over';
  if (!hasStarted(item, nowMS)) return 'coming';
  if (nowMS >= item.endTimeS * 1000) return 'ending';
  const { pauseStartHour: from = 0, pauseEndHour: to = 0 } = item;
  return from !== to && hourInPeriod(timeHour(nowMS / 1000), from, to) ? 'paused' : 'running';
}

/** The chance, in percent, that the next bid wins the lot at once. */
export function percentOf({ maxTopBidValue = 0, topBidValue }: AuctionItem): number {
  const gap = Math.max(safeSub(maxTopBidValue, topBidValue), 1);
  return Math.min(Number(safeDiv(100, gap).toFixed(4)), 100);
}

/** What a bid would make of the price, and what it costs: a raise only what it adds to one's own bid. */
export interface Offer {
  full: boolean;
  price: number;
  cost: number;
}
/** Nothing while a figure is missing: nobody bids an amount that he can't read. */
export function offerOf(item: AuctionItem, { bidValue }: AsymmetricBidInfo, full: boolean): Offer | undefined {
  // before the first bid a record may have no top one; a whole bid names its price, and never costs more than that
  const top = item.topBidValue ?? (full ? 0 : undefined);
  const price = safeAdd(top, item.minIncreaseValue);
  const cost = full ? price : safeSub(price, bidValue);
  return Number.isNaN(cost) ? undefined : { full, price, cost };
}

/** Why the server refused a bid. It also says that the balance is too low ("不足"), which is another matter. */
export function refusalText(said: string): string {
  if (/(机会|次数).*不足/.test(said)) return '剩余机会不足';
  return said.includes('重复') ? '不能连续出价' : said;
}
