import { CompanyMode, StoreHouseType, TradeState, TradeType } from '../../../src/core/enums/city-game';
import { safeMul } from '../../../src/core/util/decimals';
import type { Clock } from '../../clock';
import type { Company } from '../companies/companies';
import { companyType, companyTypes } from '../companies/company-types';
import { equipment, goodOf } from '../goods/goods';
import { cityPrice } from '../goods/prices';
import { amountIn } from '../goods/warehouses';
import { residents } from '../people/residents';
import { type Books, type Listing, type Market, type Offer, type Trader, farSupplier } from './market';

const minuteMS = 60_000;

/** What people sell of their own: clothes and the like, and between them what no company makes. */
const secondHand = [...equipment.keys()].flatMap((id, index) => [id, [9603, 9417, 9604, 9603, 9602][index % 5]]);
/** What shops sell and nobody here makes: it comes from far away. */
const made = new Set(companyTypes.flatMap(({ recipes }) => recipes.flatMap(({ makes }) => makes.map(({ id }) => id))));
const imported = [
  ...new Set(companyTypes.flatMap(({ kind, retail }) => (kind === 'shop' ? retail : [])).filter(id => !made.has(id))),
];

/** The city's people trade, too: they keep stalls of their own, and buy what players offer at a fair price. */
export class ResidentsTrade {
  private stalls: Listing[] = [];
  constructor(private readonly game: Books & { clock: Clock; market: Market }) {
    this.openStalls();
    game.clock.everyNight(() => this.openStalls());
  }

  /** Somebody looks at a player's offer: at a fair price he takes some of it, and others follow. */
  attract(listing: Listing, afterMS = 2 * minuteMS) {
    const { clock, market, warehouses } = this.game;
    clock.after(afterMS, () => {
      const { id, resId, totalNum, remainNum, state, unitPrice } = listing;
      if (state !== TradeState.Selling) return;
      const fair = unitPrice <= 1.1 * this.usualPrice(listing);
      const lot = resId < 3 ? 100 : 1;
      if (fair) market.buy(warehouses.system, id, Math.min(remainNum, lot * Math.ceil(totalNum / lot / 4)));
      this.attract(listing, fair ? 3 * minuteMS : 60 * minuteMS);
    });
  }

  /** Every day the stalls are full again, at the day's prices. */
  private openStalls() {
    const { cities, companies, market, people, warehouses } = this.game;
    for (const { id, seller, state } of this.stalls) if (state === TradeState.Selling) market.takeBack(seller, id);
    market.forget(this.stalls);
    const owners = new Set(residents.map(({ id }) => id));
    this.stalls = [
      ...companies.all
        .filter(({ bossId }) => owners.has(bossId))
        .flatMap((company, index) => this.wares(company, index)),
      ...cities.all.flatMap(({ cityId }) => [
        ...residents
          .filter(resident => resident.cityId === cityId)
          .map(({ id }, index) => {
            const seller = { type: StoreHouseType.Person, id, house: people.citizen(id).house };
            const offer = { cityId, resId: secondHand[index % secondHand.length], costResId: index % 3 ? 2 : 1 };
            return this.offer(seller, offer, 1 + (index % 4), 0.9 + (index % 7) / 40);
          }),
        // who lacks 金币 gets some for 钻石
        this.offer(farSupplier(warehouses), { cityId, resId: 2, costResId: 1 }, 100_000, 1.1),
        ...imported.map(resId =>
          this.offer(farSupplier(warehouses), { cityId, resId, costResId: 1, type: TradeType.Wholesale }, 5000, 0.8),
        ),
      ]),
    ];
  }
  /** What is sold to everybody keeps half of the free power at most: whoever manages the company needs some, too. */
  private wares(company: Company, index: number): Listing[] {
    const { id, companyId, cityId, house, level, mode } = company;
    const { retail = [], wholesale = [] } = companyType(companyId) ?? {};
    const costResId = mode === CompanyMode.PVP ? 1 : 2;
    const power = this.game.market.freePower(company) / 4;
    return [...retail, ...wholesale].slice(index % 3, (index % 3) + 2).flatMap(resId => {
      const { productPower = 0, pvePrice } = goodOf(resId)!;
      const type = retail.includes(resId) ? TradeType.Retailsale : TradeType.Wholesale;
      const manageable = type === TradeType.Retailsale ? Math.floor(power / productPower) : Infinity;
      const amount = Math.min(manageable, Math.ceil((700 * level) / pvePrice));
      if (amount < 1) return [];
      const price = (type === TradeType.Wholesale ? 0.85 : 0.95) + (index % 9) / 80;
      return this.offer({ type: StoreHouseType.Company, id, house }, { cityId, resId, costResId, type }, amount, price);
    });
  }
  /** Offers a good for this share of its usual price. What the seller lacks of it has come in over night. */
  private offer(
    seller: Trader,
    offer: Pick<Offer, 'cityId' | 'resId' | 'costResId'> & { type?: TradeType },
    num: number,
    share: number,
  ): Listing {
    const { market, warehouses } = this.game;
    const lacking = Math.max(0, num - amountIn(seller.house, offer.resId));
    warehouses.move(warehouses.system, seller.house, [{ id: offer.resId, num: lacking }], '进货');
    const unitPrice = Number(safeMul(this.usualPrice(offer), share).toPrecision(3));
    return market.offer(seller, { type: TradeType.Retailsale, ...offer, num, unitPrice });
  }
  private usualPrice({ cityId, resId, costResId }: Pick<Offer, 'cityId' | 'resId' | 'costResId'>): number {
    const price = cityPrice(goodOf(resId)!, cityId, this.game.clock.nowS);
    return costResId === 1
      ? Math.max(price.pvpStandardPrice, price.pvpSevenDaysAvePrice)
      : Math.max(price.pveStandardPrice, price.pveSevenDaysAvePrice);
  }
}
