/*
 * Runs each lot from opening to handover on the world's clock. Opening a lot sets two kinds of
 * timers, one to close it and one for a resident to consider a bid, and every accepted bid sets
 * both again. Old timers are not cancelled; they check the state when they fire and do nothing if
 * they are out of date. Closing leaves either a failed lot or a winner who has to pay, and payment
 * or a further timer settles the rest. Money moves through one method that books for players
 * alone, as residents bid without a wallet.
 */
import type { AuctionItem } from '../../../src/core/api/market';
import {
  AuctionItemState,
  AuctionItemType,
  BusinessReturnCode,
  TokenType,
  TransferEventCode as Event,
} from '../../../src/core/enums';
import { safeMul, safeSub } from '../../../src/core/util/decimals';
import { residents } from '../../citygame/people/residents';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import type { Areas } from '../areas/areas';
import { isPlayer } from '../people';
import type { Wallets } from '../wallet/wallets';
import { Bid, Crowd, Lot, NewItem, closesAtS, closingMoments, isRunning, officialId, priceOf, rangeOf } from './lot';
import { openingLots } from './opening-lots';

const refuse = (words: string) => new Refusal(BusinessReturnCode.BuyFail, words);
/** A winner who doesn't pay in time loses the deposit. */
const timeToPayMS = 24 * 3_600_000;

/** What is up for auction, who bids, and what happens when the time is over. */
export class Auctions {
  readonly all: Lot[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly books: { areas: Areas; wallets: Wallets },
  ) {
    // Each opening lot is booked for a moment agoS seconds in the past, so its life up to now is
    // played by the same rules as a new one.
    for (const { agoS, crowd, ...item } of openingLots(clock, books.areas))
      clock.at(clock.nowMS - agoS * 1000, () => this.open(item, crowd));
  }

  lot(id: number): Lot {
    const lot = this.all.find(({ item }) => item.id === id);
    if (!lot) throw refuse('没有这件拍品');
    return lot;
  }
  /** The auction in which a city stands, until it is paid or has failed. */
  ofCity(id: number): AuctionItem | undefined {
    return this.of(AuctionItemType.mine, id)?.item;
  }
  private of(type: AuctionItemType, itemId: number): Lot | undefined {
    // Relies on the numeric order of the enum: the states up to waitPay count as open, those of
    // paid and failed lots must come after it.
    const isOpen = ({ item: { state } }: Lot) => state <= AuctionItemState.waitPay;
    return this.all.find(lot => lot.item.type === type && lot.item.itemId === itemId && isOpen(lot));
  }

  open(item: NewItem, crowd: Crowd): Lot {
    // A city or pit can stand in one open auction at a time; entity lots may share an itemId.
    if (item.type !== AuctionItemType.entity && this.of(item.type, item.itemId)) throw refuse('它已经在拍卖中');
    // Counting on from the length gives unique ids because lots are never taken out of the list.
    const id = 7001 + this.all.length;
    const lot: Lot = {
      item: { ...item, id, state: AuctionItemState.waitBid, topBidValue: item.initialValue },
      bids: [],
      deposits: new Set(),
      crowd,
    };
    this.all.push(lot);
    this.watch(lot);
    // The first thought comes paceS after the start, or after now if the lot has already begun: a
    // start in 100 seconds and a pace of 20 make 120.
    this.think(lot, Math.max(item.startTimeS - this.clock.nowS, 0) + crowd.paceS);
    return lot;
  }
  /** Held until the end; the winner's is part of the price. */
  deposit(lot: Lot, playerId: number) {
    const { depositValue, tokenType, id, name } = lot.item;
    if (!isRunning(lot)) throw refuse('拍卖已结束');
    if (lot.item.supplierId === playerId) throw refuse('不能竞拍自己的拍品');
    if (lot.deposits.has(playerId)) throw refuse('您已支付过押金');
    // Booked before the player is entered, so if the booking throws, no deposit stands. A negative
    // depositValue counts as 0, here and when it is given back or taken off the rest.
    this.pay(playerId, tokenType, -Math.max(depositValue, 0), Event.DEPOSIT, id, `${name} 押金`);
    lot.deposits.add(playerId);
  }
  bid(lot: Lot, bidderId: number, value: number): Bid {
    const { item } = lot;
    // The time may be over before the closing timer has fired, so the lot is closed first and a
    // late bid meets the refusal below.
    this.close(lot);
    const { nowS, nowMS } = this.clock;
    if (!isRunning(lot)) throw refuse('拍卖已结束');
    if (nowS < item.startTimeS) throw refuse('拍卖还没有开始');
    if (item.supplierId === bidderId) throw refuse('不能竞拍自己的拍品');
    if (isPlayer(bidderId) && item.depositValue > 0 && !lot.deposits.has(bidderId)) throw refuse('请先支付押金');
    const [low, high] = rangeOf(lot, nowS);
    if (!Number.isFinite(value) || value < low) throw refuse(`已有更高的出价，现在至少出${low}`);
    if (value > high) throw refuse(`现在最多出${high}`);
    // Comes after all checks, so a refused bid costs nothing.
    if (isPlayer(bidderId) && item.type === AuctionItemType.entity)
      this.pay(bidderId, TokenType.WFB, -1, Event.SYSTEM_DEDUCT, item.id, `${item.name} 竞拍`);

    const bid = { bidderId, value, timeMS: nowMS };
    // Newest first: think and the records take bids[0] for the top bid.
    lot.bids.unshift(bid);
    Object.assign(item, { state: AuctionItemState.bidding, topBidValue: value, topBidderId: bidderId });
    item.dealTimeS = nowS;
    // A bid can move the closing moment, so it is watched anew. An earlier timer that still fires
    // finds in close that the time isn't up.
    this.watch(lot);
    this.think(lot, lot.crowd.paceS);
    return bid;
  }
  payRest(lot: Lot, playerId: number) {
    const { item } = lot;
    if (item.state !== AuctionItemState.waitPay || item.topBidderId !== playerId) throw refuse('没有需要支付的尾款');
    const rest = safeSub(item.topBidValue, Math.max(item.depositValue, 0));
    const isOfficialCity = item.type === AuctionItemType.mine && item.supplierId === officialId;
    // For an official city priced in QXS, QXSA is used up first: a rest of 1100 with 300 QXSA
    // takes those 300 and 800 QXS.
    const inKind =
      isOfficialCity && item.tokenType === TokenType.QXS
        ? Math.min(rest, this.books.wallets.balance(playerId, TokenType.QXSA))
        : 0;
    const words = `${item.name} 尾款`;
    this.pay(playerId, item.tokenType, -safeSub(rest, inKind), Event.PAY_AUCTION_REST, item.id, words);
    if (inKind) this.pay(playerId, TokenType.QXSA, -inKind, Event.PAY_AUCTION_REST, item.id, words);
    this.handOver(lot);
  }

  /** Ends an auction whose time is over. */
  private close(lot: Lot) {
    const { item } = lot;
    if (!isRunning(lot) || this.clock.nowS < closesAtS(lot, this.clock.nowS)) return;
    const winner = lot.bids.length ? item.topBidderId : undefined;
    item.topBidValue = priceOf(lot, this.clock.nowS); // where it had fallen to, if nobody wanted it
    item.state = winner ? AuctionItemState.waitPay : AuctionItemState.fail;
    // giveBack deletes from the set during the loop, which a Set allows without skipping others.
    // The winner's deposit stays, as payRest counts it towards the price.
    for (const loser of lot.deposits) if (loser !== winner) this.giveBack(lot, loser);
    if (!winner) return;
    this.clock.after(isPlayer(winner) ? timeToPayMS : 300_000, () => {
      // The winner may have paid in the meantime; without this check a finished sale would turn
      // into a failed one.
      if (item.state !== AuctionItemState.waitPay) return;
      if (isPlayer(winner)) item.state = AuctionItemState.fail;
      else this.handOver(lot);
    });
  }
  private giveBack(lot: Lot, playerId: number) {
    const { depositValue, tokenType, id, name } = lot.item;
    lot.deposits.delete(playerId);
    this.pay(playerId, tokenType, Math.max(depositValue, 0), Event.RETURN_DEPOSIT, id, `${name} 押金退回`);
  }
  /** The thing changes hands, and its seller gets the price less the platform's share. */
  private handOver({ item }: Lot) {
    const { areas } = this.books;
    const { topBidderId: buyerId = 0, supplierId, topBidValue: price, tokenType, id, name } = item;
    item.state = AuctionItemState.dealed;
    item.dealTimeS = this.clock.nowS;
    if (item.type === AuctionItemType.mine) {
      const city = areas.all.find(city => city.id === item.itemId);
      if (city) Object.assign(city, { lordId: buyerId, deputyLordId: 0, desc: '' }); // the notice was the old lord's
    }
    const pit = item.type === AuctionItemType.minePit && areas.pits.pit(item.itemId);
    if (pit) areas.pits.sell(pit, buyerId, price);
    // Lots of the platform or of residents pay nobody. A player gets two entries: at a price of
    // 1000 and a rate of 0.05, 1000 comes in and 50 goes out.
    if (!isPlayer(supplierId)) return;
    this.pay(supplierId, tokenType, price, Event.PAY_AUCTION_REST, id, `${name} 成交`);
    this.pay(supplierId, tokenType, -safeMul(price, item.commissionRate), Event.AUCTION_COMMISSION, id, `${name} 佣金`);
  }

  private watch(lot: Lot) {
    const { nowS } = this.clock;
    for (const moment of closingMoments(lot, nowS)) this.clock.after((moment - nowS) * 1000, () => this.close(lot));
  }
  /** A resident takes the falling price when he likes it, and outbids others until it is too much for him. */
  private think(lot: Lot, afterS: number) {
    this.clock.after(afterS * 1000, () => {
      const { item, bids, crowd } = lot;
      const { nowS } = this.clock;
      // A newer bid has set its own thought, so this one gives way. With a pace of 20 and bids at
      // seconds 100 and 110, the thought at 120 stops here and the one at 130 acts.
      if (!isRunning(lot) || (bids.length && nowS < Math.floor(bids[0].timeMS / 1000) + afterS)) return;
      const [low] = rangeOf(lot, nowS);
      // The first bid is measured against opensAt, later ones against limit. Without bids and
      // above opensAt, the resident waits for the next price step; an opensAt of 0 ends the
      // thinking.
      if (low <= (bids.length ? crowd.limit : crowd.opensAt)) {
        // Three candidates, because the top bidder and the seller can rule out two of them.
        const fans = [0, 1, 2].map(index => residents[(item.id * 7 + index * 5) % residents.length].id);
        const [fan] = fans.filter(id => id !== item.topBidderId && id !== item.supplierId);
        this.bid(lot, fan, low);
      } else if (!bids.length && crowd.opensAt) this.think(lot, item.reduceIntervalS || 600);
    });
  }
  private pay(playerId: number, type: TokenType, by: number, event: Event, lotId: number, desc: string) {
    if (by && isPlayer(playerId))
      this.books.wallets.change(playerId, type, by, { event, payload: String(lotId), desc });
  }
}
