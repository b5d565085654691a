import type { AuctionItemState, AuctionItemType } from '../enums/market';
import type { TokenType } from '../enums/token-type';
import type { PersonName } from './people';

/** Something up for auction. Amounts are in its token, rates are fractions. */
export interface AuctionItem {
  /** The auction's id, which calls take as `itemId`; here `itemId` is the id of what it sells: a city, a mine pit … */
  id: number;
  itemId: number;
  type: AuctionItemType;
  state: AuctionItemState;
  name: string;
  desc: string;
  /** Picture name. */
  backImg: string;
  tokenType: TokenType;
  /** User id; 1: the platform. */
  supplierId: number;
  supplier?: PersonName;
  startTimeS: number;
  /** At the latest. */
  endTimeS: number;
  /** Before the first bid the price falls from here by `reduceValue` every `reduceIntervalS`, to `depositValue`. */
  initialValue: number;
  reduceValue: number;
  reduceIntervalS: number;
  /** Paid before bidding; 0 or less: nothing. */
  depositValue: number;
  topBidValue: number;
  topBidderId?: number;
  /** Empty while nobody has bid. */
  topBidder?: Partial<PersonName & { id: number; bidTimeS: number }>;
  /** Time of the top bid. */
  dealTimeS?: number;
  /** What a bid has to add: at least the value, and a share of the top bid between the rates. */
  minIncreaseValue: number;
  minIncreaseRate: number;
  maxIncreaseRate: number;
  /** The time without a higher bid that wins, by day and by night. */
  bidCountTimeS: number;
  nightBidCountTimeS: number;
  /** The platform's. */
  commissionRate: number;
  /** Small-change lots only: the highest price, and the hours (UTC+8) in which nobody can bid. */
  maxTopBidValue?: number;
  pauseStartHour?: number;
  pauseEndHour?: number;
}

export interface AuctionBidLog {
  value: number;
  createTimeMS: number;
  bidder?: PersonName & { id: number };
  /** Small-change lots only: the prize that the bid won; may be empty. */
  payload?: string;
}

/** The signed-in player's stand in a small-change auction. */
export interface AsymmetricBidInfo {
  /** His current bid. */
  bidValue: number;
  /** Raises and full bids that he has left; missing: the server tells when he bids. */
  numberOfBidChips?: number;
  numberOfFullBidChips?: number;
  /** His share when the jackpots are split after the end. */
  numberOfBids: number;
  /** His chance, in percent. */
  luckyDrawPercent?: number;
}

export interface AuctionJackpot {
  tokenType: TokenType;
  value: number;
  /** The chance of any bid to win from it, in percent. */
  luckyDrawPercent: number;
}
