/*
 * Runs the trade in goods: offers that a player buys from and requests that a player sells to,
 * both kept as GoodsItem and told apart by subType. A trade first goes through tradable, then
 * through buy or sell, which both end in trade, where the order is made and the counters move.
 * Money for a request leaves the wallet when it is saved, money for an offer when it is bought.
 * Orders calls undo to take a trade back.
 */
import type { GoodsItem } from '../../src/core/api/goods-records';
import type { PersonName } from '../../src/core/api/people';
import { GoodsC2CSubType, GoodsState, GoodsType, TokenType, TransferEventCode } from '../../src/core/enums';
import { safeMul, safeSub } from '../../src/core/util/decimals';
import { decimalDigit } from '../../src/core/util/numbers';
import type { Accounts } from '../accounts/accounts';
import type { CityGame } from '../citygame/city-game';
import type { Clock } from '../clock';
import { needOwnPictures } from '../platform/pictures/uploads';
import type { Vips } from '../platform/vip/vip';
import type { Wallets } from '../platform/wallet/wallets';
import { Refusal } from '../refusal';
import { Addresses, displayText, isForVirtual } from './addresses';
import { type Offer, article, offers, ownOffers, platformSeller, requests } from './offers';
import { type Deal, type Delivery, Orders, type Parties } from './orders';

export const isRequest = ({ subType }: Pick<GoodsItem, 'subType'>) => subType === GoodsC2CSubType.demand;
/** Who has chosen no name yet, so that others see his number. */
const nameless = 1101;
/** The level from which a player may ask for goods. */
const goldLevel = 2;

interface Books {
  accounts: Accounts;
  cityGame: CityGame;
  clock: Clock;
  vip: Vips;
  wallets: Wallets;
}

/** The market between players: what is offered and wanted. Its orders and addresses are books of their own. */
export class GoodsMarket {
  readonly goods: GoodsItem[] = [];
  readonly addresses = new Addresses();
  private book?: Orders;
  /**
   * How many units each player has traded of each goods, keyed "player goods"; tradable holds it
   * against the limit per person.
   */
  private readonly traded = new Map<string, number>();

  constructor(
    private readonly books: Books,
    /** Brings past orders and the residents who trade. */
    private readonly onOpen: (market: GoodsMarket) => void,
  ) {
    // Needs at least one account, because some of the offers belong to the first player.
    const [{ id: firstPlayer }] = books.accounts.all;
    for (const offer of [...offers, ...requests, article, ...ownOffers(firstPlayer)]) this.add(offer);
  }
  /** Opened by the first who comes to the market: before that, no old order ends and pays anybody. */
  get orders(): Orders {
    if (this.book) return this.book;
    const { clock, wallets, accounts } = this.books;
    // Residents trade as well but have no account; this lets Orders tell them from players.
    const isPlayer = (id: number) => accounts.all.some(player => player.id === id);
    // The book is set before onOpen runs, so that onOpen can use market.orders without opening it
    // a second time.
    this.book = new Orders(clock, wallets, isPlayer, order => this.undo(order));
    this.onOpen(this);
    return this.book;
  }
  private add(offer: Offer): GoodsItem {
    // Ids follow the length of the list, so goods may only be appended: hidden goods stay in it.
    const goods = { ...offer, id: 3001 + this.goods.length };
    // A request needs an address to deliver to. One without gets a virtual account made from the
    // owner's phone, saved as if he had entered it.
    if (isRequest(goods) && !goods.demandAddress) {
      const { nickName = '', phone } = this.person(goods.supplierId);
      const address = JSON.stringify({ v: `通信账户 ${phone}` });
      goods.demandAddress = String(this.addresses.save(goods.supplierId, { name: nickName, phone, address }).id);
    }
    this.goods.push(goods);
    return goods;
  }
  person(id: number): PersonName {
    const player = this.books.accounts.all.find(player => player.id === id);
    if (player) return { nickName: player.nickName, phone: player.phone };
    // Somebody without an account gets a number made from the id: 1102 gives 13700001102.
    return { nickName: id === nameless ? '' : this.books.cityGame.people.nameOf(id), phone: `1370000${id}` };
  }
  /** As that player sees it. */
  view(goods: GoodsItem, playerId?: number): GoodsItem {
    const seller = goods.supplierId === platformSeller ? undefined : this.person(goods.supplierId);
    // Returns a copy, so what this player has traded doesn't end up in the shared goods.
    return { ...goods, seller, myNumberOfSale: this.traded.get(`${playerId} ${goods.id}`) };
  }
  private own(playerId: number, id: unknown): GoodsItem {
    const goods = this.goods.find(goods => goods.id === Number(id) && goods.supplierId === playerId);
    if (!goods) throw new Refusal(2221, '没有这个商品');
    return goods;
  }

  /** Publishes goods, or changes them; counters and owner are the server's own. */
  save(playerId: number, sent: Partial<GoodsItem>, subType: GoodsC2CSubType): GoodsItem {
    const known = sent.id == null ? undefined : this.own(playerId, sent.id);
    // Only hidden goods can be changed, and an offer can't turn into a request or back.
    if (known && (known.state !== GoodsState.hide || known.subType !== subType))
      throw new Refusal(2222, '请先下架商品再修改');
    const { name = '', desc = '', backImg = '', demandAddress } = sent;
    const [price, numberOfRemain] = [Number(sent.price), Number(sent.numberOfRemain)];
    // A missing or unreadable price becomes NaN and fails the comparison. A stock of 0 may be
    // saved, but putaway refuses to show it.
    const isAmount = price > 0 && Number.isInteger(numberOfRemain) && numberOfRemain >= 0;
    if (!isAmount || !name || !desc || name.length > 15 || desc.length > 100) throw new Refusal(2223, '商品信息不完整');
    needOwnPictures([backImg]);
    // On a change the name and picture stay as first published; only description, price and number
    // are taken over.
    const form = { name: known?.name ?? name, backImg: known?.backImg ?? backImg, desc, price, numberOfRemain };
    if (subType === GoodsC2CSubType.demand) {
      this.checkRequest(playerId, price, demandAddress);
      // Must be read before Object.assign overwrites the old values. Going from 5 at 2 to 4 at 3
      // costs 12 - 10 = 2 more; going to 4 at 1 gives 4 - 10 = -6, so 6 comes back.
      const before = known ? safeMul(known.price, known.numberOfRemain) : 0;
      this.prepay(playerId, safeSub(safeMul(price, numberOfRemain), before), form.name);
      Object.assign(form, { demandAddress });
    } else if (numberOfRemain > 100) throw new Refusal(2223, '库存不能超过100');
    if (known) return Object.assign(known, form);
    return this.add({
      ...{ ...form, subType, supplierId: playerId, type: GoodsType.virtual, state: GoodsState.hide },
      ...{ priceType: TokenType.QXT, maxNumberOfUserBuy: 9999, numberOfSale: 0, detailBackImgs: '' },
    });
  }
  private checkRequest(playerId: number, price: number, demandAddress?: string) {
    if (this.books.vip.levelOf(playerId) < goldLevel) throw new Refusal(2224, '会员等级不足');
    if (decimalDigit(price) > 4) throw new Refusal(2223, '价格的小数位数不能超过4位');
    // one() also refuses an address that is missing or belongs to somebody else.
    if (!isForVirtual(this.addresses.one(playerId, demandAddress).address))
      throw new Refusal(2223, '请选择非实物商品类型的收货地址');
  }
  /** What a request costs in all is paid when it is published; less than nothing comes back. */
  private prepay(playerId: number, value: number, desc: string) {
    const event = value > 0 ? TransferEventCode.C2C_DEMAND_AMOUNT : TransferEventCode.C2C_REFUND_AMOUNT;
    // The sign turns here: a positive cost is taken from the wallet, a negative one is paid in. A
    // change that costs the same makes no entry.
    if (value) this.books.wallets.change(playerId, TokenType.QXT, -value, { event, desc });
  }
  putaway(playerId: number, id: number, up: boolean) {
    const goods = this.own(playerId, id);
    if (up && goods.numberOfRemain <= 0) throw new Refusal(2225, '没有库存');
    goods.state = up ? GoodsState.default : GoodsState.hide;
    // Reading orders opens the book if nobody has yet, so showing goods can set off onOpen.
    if (up) this.orders.onSale(goods);
  }

  /** What one unit would be traded from; refuses when there is none for this player. */
  tradable(playerId: number, id: number, asRequest: boolean): GoodsItem {
    // The kind must match too, so a request can't be bought from, nor an offer sold to.
    const goods = this.goods.find(goods => goods.id === Number(id) && isRequest(goods) === asRequest);
    if (!goods || goods.state !== GoodsState.default) throw new Refusal(2231, '商品已经下架');
    if (goods.supplierId === playerId) throw new Refusal(2232, '不能与自己的商品进行交易');
    if (goods.numberOfRemain <= 0) throw new Refusal(2233, asRequest ? '对方已经收够了' : '商品已经卖完了');
    // Counts units already traded: with a limit of 2 the third is refused. An undone order frees
    // its unit again.
    if ((this.traded.get(`${playerId} ${goods.id}`) ?? 0) >= goods.maxNumberOfUserBuy)
      throw new Refusal(2234, `每人限兑${goods.maxNumberOfUserBuy}个`);
    return goods;
  }
  buy(playerId: number, goods: GoodsItem, to: Delivery): Deal {
    if (!to.contact || !to.receivingInfo) throw new Refusal(2235, '请先填写收货信息');
    const reason = { event: TransferEventCode.C2C_DEMAND_AMOUNT, desc: goods.name };
    // Residents have no account here, so they buy without a wallet entry.
    if (this.books.accounts.all.some(({ id }) => id === playerId))
      this.books.wallets.change(playerId, goods.priceType, -goods.price, reason);
    return this.trade(playerId, goods, { buyerId: playerId, supplierId: goods.supplierId }, to);
  }
  /** The buyer has paid when he published his request. */
  sell(playerId: number, goods: GoodsItem): Deal {
    // Uses of() and not one(), so a request can still be served after its address was removed; the
    // contact is then the owner's name and phone.
    const known = this.addresses.of(goods.supplierId).find(({ id }) => id === Number(goods.demandAddress));
    const { nickName, phone } = this.person(goods.supplierId);
    const to = known
      ? { contact: known.name + known.phone, receivingInfo: displayText(known.address) }
      : { contact: `${nickName}${phone}`, receivingInfo: '' };
    return this.trade(playerId, goods, { buyerId: goods.supplierId, supplierId: playerId }, to);
  }
  /**
   * playerId is whoever came to the goods, the buyer of an offer or the seller to a request, and
   * the limit counts for him.
   */
  private trade(playerId: number, goods: GoodsItem, parties: Parties, to: Delivery): Deal {
    const order = this.orders.make(goods, parties, to);
    goods.numberOfRemain--;
    this.count(playerId, goods, 1);
    return order;
  }
  /** The unit goes back on the shelf; what a request had paid for it is back with the buyer. */
  private undo({ goodsId, buyerId, supplierId }: Deal) {
    const goods = this.goods.find(({ id }) => id === goodsId)!;
    if (!isRequest(goods)) goods.numberOfRemain++;
    // Must pick the same person as trade did. If player 7 sold to a request of player 9, then 9 is
    // the buyer and 7 the supplier, so the unit comes off the count of 7.
    this.count(isRequest(goods) ? supplierId : buyerId, goods, -1);
  }
  private count(playerId: number, goods: GoodsItem, by: number) {
    const key = `${playerId} ${goods.id}`;
    goods.numberOfSale += by;
    this.traded.set(key, Math.max(0, (this.traded.get(key) ?? 0) + by));
  }
}
