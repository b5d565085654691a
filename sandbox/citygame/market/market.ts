import type { Api } from '../../../src/core/api';
import type { ResNum } from '../../../src/core/api/city-game-resource';
import type { TradeDetail } from '../../../src/core/api/city-game-trade';
import type { ParamsOf } from '../../../src/core/api/method';
import { StoreHouseType, TaxType, TradeState, TradeType, TransferEventCode } from '../../../src/core/enums/city-game';
import { safeAdd, safeMul } from '../../../src/core/util/decimals';
import { toFixed } from '../../../src/core/util/numbers';
import { Refusal } from '../../refusal';
import type { Cities } from '../cities/cities';
import { type Companies, type Company, productPower } from '../companies/companies';
import { usedPower } from '../companies/production';
import { coinsPerDiamond, goodOf } from '../goods/goods';
import type { Warehouse, Warehouses } from '../goods/warehouses';
import { select } from '../../list-query';
import type { People } from '../people/people';

/** The books that trade touches. */
export interface Books {
  cities: Cities;
  companies: Companies;
  people: People;
  warehouses: Warehouses;
}

/** Who buys or sells: a citizen from his own warehouse, or a company from its. */
export interface Trader {
  type: StoreHouseType;
  id: number;
  house: Warehouse;
}

/** The supplier from far away, which sells what nobody here makes. */
export const farSupplier = ({ system }: Warehouses): Trader => ({ type: StoreHouseType.Company, id: 1, house: system });

/** What somebody wants to sell, and for how much a piece. */
export interface Offer {
  cityId: number;
  resId: number;
  num: number;
  costResId: number;
  unitPrice: number;
  type: TradeType;
}

export interface Listing extends Omit<TradeDetail, 'sellername'> {
  cityId: number;
  totalNum: number;
  remainNum: number;
  unitPrice: number;
  seller: Trader;
  /** What the sale is taxed with: the rate that the seller saw when he put it up. */
  taxRate: number;
}

/** Whole pieces; money changes hands by the hundred. */
export function checkAmount(resId: number, num: number) {
  if (!(Number.isInteger(num) && num > 0)) throw new Refusal(2101, '数量必须为正整数');
  if (resId < 3 && num % 100) throw new Refusal(2102, '货币交易的数量需为100的整数倍');
}

/** The market of every city. What is on sale lies in its hall, so that nobody uses it or sells it twice. */
export class Market {
  private listings: Listing[] = [];
  private readonly hall: Warehouse;
  private count = 0;
  constructor(private readonly books: Books) {
    this.hall = books.warehouses.open(0);
  }

  offer(seller: Trader, { num, ...offer }: Offer): Listing {
    const { cities, warehouses } = this.books;
    const goods = [{ id: offer.resId, num }];
    warehouses.move(
      seller.house,
      this.hall,
      goods,
      `上架${goodOf(offer.resId)?.name}`,
      TransferEventCode.SYSTEM_DEDUCT,
    );
    const listing: Listing = {
      ...offer,
      id: ++this.count,
      seller,
      sellerId: seller.id,
      sellerHouseType: seller.type,
      totalNum: num,
      remainNum: num,
      state: TradeState.Selling,
      taxRate: cities.wholeTaxRate(
        offer.cityId,
        offer.costResId === 1 ? TaxType.PvpTrade : TaxType.PveTrade,
        offer.resId,
      ),
    };
    this.listings.push(listing);
    return listing;
  }

  /** Gives back what hasn't been sold. */
  takeBack(seller: Trader, id: number) {
    const listing = this.onSale(id);
    if (listing.seller.house !== seller.house) throw new Refusal(2103, '只能下架自己的商品');
    const { resId, remainNum } = listing;
    this.books.warehouses.move(this.hall, seller.house, [{ id: resId, num: remainNum }], `下架${goodOf(resId)?.name}`);
    Object.assign(listing, { remainNum: 0, state: TradeState.Closed });
  }

  /** Price, tax and goods change hands together. */
  buy(buyer: Warehouse, id: number, num: number) {
    const listing = this.onSale(id);
    const { resId, costResId, unitPrice, seller, taxRate } = listing;
    checkAmount(resId, num);
    if (buyer === seller.house) throw new Refusal(2104, '不能购买自己的商品');
    if (num > listing.remainNum) throw new Refusal(2105, '商品数量不足');
    const { warehouses } = this.books;
    const price = toFixed(safeMul(unitPrice, num), 4);
    const due = toFixed(safeMul(price, taxRate), 4);
    const name = goodOf(resId)?.name;
    const money = (num: number): ResNum[] => [{ id: costResId, num }];
    const { RETAIL_GAIN, SYSTEM_GRANT, TAX_DEDUCT } = TransferEventCode;
    const [bill, tax] = [`市场交易：${name}×${num}`, `交易税：${name}`];
    warehouses.settle([
      { from: buyer, to: seller.house, items: money(price), desc: bill, code: RETAIL_GAIN },
      { from: seller.house, to: warehouses.system, items: money(due), desc: tax, code: TAX_DEDUCT },
      { from: this.hall, to: buyer, items: [{ id: resId, num }], desc: '市场采购', code: SYSTEM_GRANT },
    ]);
    listing.remainNum -= num;
    if (!listing.remainNum) listing.state = TradeState.Closed;
    this.countSale(seller, costResId, price);
  }

  /** Sales make a name in the rankings; those of a company for its chairman. */
  countSale({ type, id }: Trader, costResId: number, price: number) {
    const { companies, people } = this.books;
    const sellerId = type === StoreHouseType.Person ? id : companies.byId(id)?.bossId;
    if (!sellerId) return;
    const citizen = people.citizen(sellerId);
    citizen.sales = safeAdd(citizen.sales, safeMul(price, costResId === 1 ? coinsPerDiamond : 1));
  }

  search({ cityId, resName = '', tag, ...query }: ParamsOf<Api['cityGameTrade']['search']>): TradeDetail[] {
    const { companies, people } = this.books;
    const found = this.listings.filter(listing => {
      const { name = '', tags = [] } = goodOf(listing.resId) ?? {};
      return listing.cityId === Number(cityId) && name.includes(resName.trim()) && (!tag || tags.includes(tag));
    });
    return select(found, query).map(({ seller, cityId: _, taxRate: __, ...listing }) => ({
      ...listing,
      sellername:
        seller.type === StoreHouseType.Person ? people.nameOf(seller.id) : (companies.byId(seller.id)?.name ?? '系统'),
    }));
  }
  /** Nobody asks for these any more. */
  forget(closed: Listing[]) {
    this.listings = this.listings.filter(listing => !closed.includes(listing));
  }

  /** Productive power that a company's retail listings keep busy. */
  powerOf({ house }: Company): number {
    return this.listings
      .filter(({ seller, type }) => seller.house === house && type === TradeType.Retailsale)
      .reduce((sum, { resId, remainNum }) => sum + remainNum * (goodOf(resId)?.productPower ?? 0), 0);
  }
  /** What neither its lines nor its listings need. */
  freePower(company: Company): number {
    return productPower(company) - usedPower(company) - this.powerOf(company);
  }

  onSale(id: number): Listing {
    const listing = this.listings.find(listing => listing.id === Number(id));
    if (listing?.state !== TradeState.Selling) throw new Refusal(2106, '该商品已售完或已下架');
    return listing;
  }
}
