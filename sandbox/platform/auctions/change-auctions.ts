/*
 * Carries small-change lots from opening to close, with residents as rival bidders. The
 * constructor replays the opening lots through open() and bid() at past clock times, and later
 * bids take the same path: check, charge, draw, then set timers for the close and for the
 * residents' next move. Timers are not taken back; each checks the lot again when it fires and
 * does nothing if it is out of date. Lots go into the shared auctions list, while jackpots and
 * stands are kept here by item id.
 */
import type { AsymmetricBidInfo, AuctionItem, AuctionJackpot } from '../../../src/core/api/market';
import { AuctionItemState, BusinessReturnCode, TokenType, TransferEventCode as Event } from '../../../src/core/enums';
import { safeAdd, safeMul, safeSub } from '../../../src/core/util/decimals';
import { hourInPeriod } from '../../../src/core/util/hour-periods';
import { timeHour } from '../../../src/core/util/time';
import { residents } from '../../citygame/people/residents';
import type { Accounts } from '../../accounts/accounts';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import { isPlayer } from '../people';
import type { Wallets } from '../wallet/wallets';
import type { Auctions } from './auctions';
import { openingChangeLots } from './change-lots';
import { Bid, Crowd, Lot, NewItem, isRunning } from './lot';

const refuse = (words: string) => new Refusal(BusinessReturnCode.BuyFail, words);
const longerS = 300;
/** What one's bids on a lot win, in turn: percent of the jackpot, or more time. */
const prizes = [0, 5, 20, 0, 10, 0, 50, 0, 0, 100];
/** A player who leads is outbid after that long. */
const answerMS = 12_000;

interface Sale {
  lot: Lot;
  jackpots: AuctionJackpot[];
  stands: Map<number, AsymmetricBidInfo>;
}
export interface ChangeBid {
  bid: Bid;
  isEnded: boolean;
  jackpotRatio: number;
}
/** A raise names what it adds, a full bid the whole price. */
export type Offer = { value?: number; addValue?: number };

/** The small-change auctions. Every bid is paid at once, is one fixed step above the last, and draws a prize. */
export class ChangeAuctions {
  private readonly sales = new Map<number, Sale>();

  constructor(
    private readonly clock: Clock,
    private readonly books: { accounts: Accounts; auctions: Auctions; wallets: Wallets },
  ) {
    for (const { agoS, crowd, early, ...item } of openingChangeLots(clock)) {
      const beganMS = clock.nowMS - agoS * 1000;
      const { lot, jackpots } = clock.at(beganMS, () => this.open(item, crowd));
      if (early.includes('me')) jackpots.pop(); // her other balances stay as they are when time passes
      const [me] = books.accounts.all;
      early.forEach((who, index) => {
        // The same number means the same resident within a lot. Equal neighbours in early would be
        // refused as a repeated bid, and a lot that has not begun can have no early bids.
        const bidder = who === 'me' ? me.id : residents[(item.itemId + who) % residents.length].id;
        clock.at(beganMS + (index + 1) * 20_000, () => this.bid(lot, bidder, { addValue: item.minIncreaseValue }));
      });
      // Early bids that drew no prize added 300 seconds each, 1500 for the five such bids on the
      // headphones, so the planned end is put back.
      Object.assign(lot.item, { endTimeS: item.endTimeS });
      this.closeInTime(lot);
    }
  }

  isOne = ({ item }: Lot) => this.sales.has(item.id);
  jackpots = (lot: Lot): AuctionJackpot[] => this.sale(lot).jackpots;
  /**
   * Asking is enough to enter a player with no bids. At the close such a player gets a share of 0,
   * which pay() drops.
   */
  stand(lot: Lot, playerId: number): AsymmetricBidInfo {
    const { stands } = this.sale(lot);
    const fresh = {
      bidValue: 0,
      numberOfBidChips: 12,
      numberOfFullBidChips: 3,
      numberOfBids: 0,
      luckyDrawPercent: 0.5,
    };
    const stand = stands.get(playerId) ?? fresh;
    stands.set(playerId, stand);
    return stand;
  }
  private sale({ item }: Lot): Sale {
    const sale = this.sales.get(item.id);
    if (!sale) throw refuse('没有这件拍品');
    return sale;
  }

  open(item: NewItem, crowd: Crowd): Sale {
    const { all } = this.books.auctions;
    const state = AuctionItemState.waitBid;
    // The id comes from the length of the shared list, so taking a lot out of that list could make
    // a later id repeat.
    const lot: Lot = {
      item: { ...item, id: 7001 + all.length, state, topBidValue: item.initialValue },
      bids: [],
      deposits: new Set(),
      crowd,
    };
    all.push(lot);
    const jackpots = [
      { tokenType: TokenType.HZM, value: 2680, luckyDrawPercent: 0.5 },
      { tokenType: TokenType.QXT, value: 38.6, luckyDrawPercent: 0.5 },
    ];
    const sale = { lot, jackpots, stands: new Map<number, AsymmetricBidInfo>() };
    this.sales.set(lot.item.id, sale);
    this.closeInTime(lot);
    this.think(lot, (Math.max(item.startTimeS - this.clock.nowS, 0) + crowd.paceS) * 1000);
    return sale;
  }

  bid(lot: Lot, bidderId: number, { value, addValue }: Offer): ChangeBid {
    const { item, bids } = lot;
    const { nowS, nowMS } = this.clock;
    // The timer may not have fired yet, so a lot whose time is up is closed before its state is
    // checked.
    this.close(lot);
    if (!isRunning(lot)) throw refuse('拍卖已结束');
    if (nowS < item.startTimeS) throw refuse('拍卖还没有开始');
    if (isPausing(item, nowS)) throw refuse('拍卖暂停中');
    if (bids.length && item.topBidderId === bidderId) throw refuse('不能重复出价');
    const price = safeAdd(item.topBidValue, item.minIncreaseValue);
    // At 120 with a step of 10, only addValue 10 or value 130 passes. If both are given, value
    // decides.
    if (value === undefined ? addValue !== item.minIncreaseValue : value !== price)
      throw refuse(`价格已经变了，现在是${price}券`);
    const stand = this.stand(lot, bidderId);
    const chips = value === undefined ? 'numberOfBidChips' : 'numberOfFullBidChips';
    if (!stand[chips]) throw refuse('出价机会不足');
    // A raise pays the difference from the player's own last bid, 130 - 110 = 20; a full bid pays
    // 130. Payment comes before the records change, so if it throws, bids, price and pot stay as
    // they were.
    const cost = value === undefined ? safeSub(price, stand.bidValue) : price;
    this.pay(bidderId, item.tokenType, -cost, item, '竞拍');

    const isEnded = price >= (item.maxTopBidValue ?? Infinity);
    // numberOfBids counts only the earlier bids here: the third bid finds 2 and draws 20 percent,
    // and the eleventh starts the row again.
    const jackpotRatio = isEnded ? 0 : prizes[stand.numberOfBids % prizes.length];
    const payload = isEnded ? '终极大奖' : jackpotRatio ? `${jackpotRatio}%奖池` : '';
    const bid = { bidderId, value: price, timeMS: nowMS, payload };
    bids.unshift(bid);
    stand[chips]--;
    stand.numberOfBids++;
    Object.assign(stand, { bidValue: price, luckyDrawPercent: safeAdd(0.5, safeMul(stand.numberOfBids, 0.1)) });
    Object.assign(item, {
      state: AuctionItemState.bidding,
      topBidValue: price,
      topBidderId: bidderId,
      dealTimeS: nowS,
    });

    // Half the cost goes in before the draw, so a bid adds to its own prize. Residents' bids feed
    // the pot too, though pay() moves no money for them.
    const [pot] = this.jackpots(lot);
    pot.value = safeAdd(pot.value, Math.round(cost / 2));
    if (jackpotRatio) this.hand(lot, pot, bidderId, jackpotRatio / 100);
    else if (!isEnded) item.endTimeS += longerS;
    if (isEnded) this.end(lot);
    else {
      this.closeInTime(lot);
      this.think(lot, isPlayer(bidderId) ? answerMS : lot.crowd.paceS * 1000);
    }
    return { bid, isEnded, jackpotRatio };
  }

  private closeInTime(lot: Lot) {
    this.clock.after((lot.item.endTimeS - this.clock.nowS) * 1000, () => this.close(lot));
  }
  private close(lot: Lot) {
    if (isRunning(lot) && this.clock.nowS >= lot.item.endTimeS) this.end(lot);
  }
  /** The last bidder has it, and what is left in the jackpots is split by rubies. */
  private end(lot: Lot) {
    const { item, bids } = lot;
    item.state = bids.length ? AuctionItemState.dealed : AuctionItemState.fail;
    item.dealTimeS = this.clock.nowS;
    if (bids.length)
      for (const pot of this.jackpots(lot)) {
        // Shares are taken from this copy, since hand() lowers pot.value as it goes. Two players
        // with half the bids each get 150 out of 300; from the live value the second would get 75.
        const whole = { ...pot };
        for (const [playerId, { numberOfBids }] of this.sale(lot).stands)
          this.hand(lot, pot, playerId, numberOfBids / bids.length, whole.value);
      }
  }
  private hand({ item }: Lot, pot: AuctionJackpot, playerId: number, share: number, whole = pot.value) {
    // HZM is paid in whole units, other tokens in hundredths, rounded down: an eighth of 38.6 is
    // 4.825 and pays 4.82. The rest stays in the pot.
    const digits = pot.tokenType === TokenType.HZM ? 1 : 100;
    const value = Math.floor(safeMul(safeMul(whole, share), digits)) / digits;
    pot.value = safeSub(pot.value, value);
    this.pay(playerId, pot.tokenType, value, item, '奖池');
  }
  private pay(playerId: number, type: TokenType, by: number, { id, name }: AuctionItem, what: string) {
    if (!by || !isPlayer(playerId)) return;
    const event = by < 0 ? Event.SYSTEM_DEDUCT : Event.SYSTEM_GRANT;
    this.books.wallets.change(playerId, type, by, { event, payload: String(id), desc: `${name} ${what}` });
  }

  /** Residents begin, and go on until it is too much for them. */
  private think(lot: Lot, afterMS: number) {
    // A bid made in the meantime changes the length and so cancels this plan.
    const { length } = lot.bids;
    this.clock.after(afterMS, () => {
      const { item, bids, crowd } = lot;
      if (bids.length !== length || !isRunning(lot)) return;
      if (isPausing(item, this.clock.nowS)) return this.think(lot, 600_000);
      // The price is tested before the step, so the last bid can pass the limit: at 100 with a
      // limit of 108 a resident still goes to 110.
      if (item.topBidValue >= (length ? crowd.limit : crowd.opensAt)) return;
      const fans = [0, 5, 10, 15].map(place => residents[(item.id * 7 + place + length) % residents.length].id);
      // If none of the four can bid, no new plan is made until somebody else does.
      const fan = fans.find(id => id !== item.topBidderId && this.stand(lot, id).numberOfBidChips);
      if (fan) this.bid(lot, fan, { addValue: item.minIncreaseValue });
    });
  }
}

/** Equal hours mean no pause. */
const isPausing = ({ pauseStartHour: from = 0, pauseEndHour: to = 0 }: AuctionItem, nowS: number) =>
  from !== to && hourInPeriod(timeHour(nowS), from, to);
