import type { AuctionItem } from '../../core/api/market';
import type { AuctionTokenConfig } from '../../core/api/system-x';
import { AuctionItemType, TokenType } from '../../core/enums';
import { safeDiv } from '../../core/util/decimals';

/** A minute, by the phone's time zone. */
export interface Moment {
  /** Goes with the choice: the form may lie open over New Year. */
  year: number;
  month: number;
  day: number;
  hour: number;
  minute: number;
}
/** What the seller writes. An emptied field holds null. */
export interface Offer {
  desc: string;
  initialValue: number | null;
  depositValue: number | null;
  /** The price falls until somebody bids; a mine pit's always does, by steps of the server. */
  dutch: boolean;
  reduceValue: number | null;
  minIncreaseCent: number | null;
  maxIncreaseCent: number | null;
}
export const newOffer = (): Offer => ({
  desc: '',
  initialValue: 1000,
  depositValue: 1000,
  dutch: false,
  reduceValue: 0,
  minIncreaseCent: 5,
  maxIncreaseCent: 50,
});
/** What he chooses. */
export interface Choices {
  type: AuctionItemType.mine | AuctionItemType.minePit;
  tokenType: TokenType;
  startDate: Moment;
  endDate: Moment;
  reduceIntervalM: number;
  bidCountTimeM: number;
}
export type Terms = Offer & Choices;
export interface Place {
  id: number;
  name: string;
}

export function momentAt(timeMS: number): Moment {
  const date = new Date(timeMS);
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    hour: date.getHours(),
    minute: date.getMinutes(),
  };
}
function yearOf(month: number, nowMS: number): number {
  const now = new Date(nowMS);
  return now.getFullYear() + Number(month <= now.getMonth());
}
export const daysOf = (month: number, nowMS: number): number => new Date(yearOf(month, nowMS), month, 0).getDate();
/** What the player chooses within the coming twelve months. */
export const comingMoment = ([month, day, hour, minute]: number[], nowMS: number): Moment => ({
  year: yearOf(month, nowMS),
  month,
  day,
  hour,
  minute,
});
export const timeSFromMdhs = ({ year, month, day, hour, minute }: Moment): number =>
  Math.floor(new Date(year, month - 1, day, hour, minute).getTime() / 1000);

const wholeMinutes = (minS: number, maxS: number): number[] => {
  const first = Math.floor(minS / 60);
  return Array.from({ length: Math.max(Math.floor(maxS / 60) - first + 1, 0) }, (_, i) => first + i);
};
/** How often the price may fall, and how long nobody may have bid: in minutes. */
export const choicesOf = (config: AuctionTokenConfig) => ({
  reduceNumbers: wholeMinutes(config.minReduceIntervalS, config.maxReduceIntervalS),
  bidCountNumbers: wholeMinutes(config.minBidCountTimeS, config.maxBidCountTimeS),
});
/** A choice stays while it is allowed; else, and while nothing is chosen (0), the longest time takes its place. */
export const allowed = (choices: number[], chosen: number): number =>
  chosen && choices.includes(chosen) ? chosen : (choices.at(-1) ?? 0);

/** What the seller still has to fill in. All limits are the server's. */
export function missingIn({ type, initialValue, depositValue }: Terms, place?: Place): string {
  if (!place) return type === AuctionItemType.mine ? '请选择城市' : '请选择矿井';
  if (!initialValue || initialValue < 0) return '请填写初始价';
  return depositValue === null || depositValue < 0 ? '请填写拍卖押金' : '';
}

export function packItem(terms: Terms, place: Place, supplierId: number) {
  const isCity = terms.type === AuctionItemType.mine;
  const bidCountTimeS = 60 * terms.bidCountTimeM;
  return {
    type: terms.type,
    itemId: place.id,
    name: `${isCity ? '城市' : '矿井'} - ${place.name}`,
    backImg: isCity ? 'auction/auction-mine.png' : 'auction/auction-mine-pit.png',
    desc: terms.desc,
    tokenType: terms.tokenType,
    initialValue: terms.initialValue ?? 0,
    depositValue: terms.depositValue ?? 0,
    startTimeS: timeSFromMdhs(terms.startDate),
    endTimeS: timeSFromMdhs(terms.endDate),
    reduceValue: isCity && terms.dutch ? (terms.reduceValue ?? 0) : 0,
    reduceIntervalS: 60 * terms.reduceIntervalM,
    minIncreaseValue: 1,
    minIncreaseRate: safeDiv(terms.minIncreaseCent ?? 0, 100),
    maxIncreaseRate: safeDiv(terms.maxIncreaseCent ?? 0, 100),
    bidCountTimeS,
    nightBidCountTimeS: bidCountTimeS,
    commissionRate: 0,
    supplierId,
  } satisfies Partial<AuctionItem>;
}
