import { ConstractState } from '../../../src/core/enums/city-game';
import type { Clock } from '../../clock';
import type { Companies, Company } from '../companies/companies';
import { tradeRows } from '../companies/company-configs';
import { companyType, companyTypes } from '../companies/company-types';
import { goodOf } from '../goods/goods';
import { type Warehouses, amountIn } from '../goods/warehouses';
import { residents } from '../people/residents';
import type { Contract, Contracts, Order } from './contracts';

const minuteMS = 60_000;
/** So many orders wait for a taker every morning, besides the small ones. */
const openOrders = 7;
/** What the cheapest makers begin with, a run's worth each: somebody always wants that much of it. */
const beginnersGoods = companyTypes
  .filter(({ kind, price }) => kind === 'maker' && price < 3000)
  .flatMap(({ recipes }) => recipes.flatMap(({ level, makes }) => (level === 1 ? makes[0] : [])))
  .reverse(); // the newest order stands first, and everybody begins with a farm
const portId = 1061;
const owners = new Set(residents.map(({ id }) => id));

const usualPrice = ({ resId, orderNum }: Pick<Order, 'resId' | 'orderNum'>) => goodOf(resId)!.pvePrice * orderNum;

/** What a company buys from others; water and power come from the system shop. */
const needs = ({ companyId }: Company) =>
  tradeRows(companyType(companyId)!).flatMap(({ buy, resId }) => (buy && goodOf(resId)!.pvePrice > 2 ? resId : []));

const sellsFood = ({ companyId }: Company) => {
  const { kind, retail = [] } = companyType(companyId) ?? {};
  return kind === 'shop' && retail.some(resId => goodOf(resId)?.tags?.includes('食品'));
};

/** Residents' companies order from others, and deliver what players order. They always keep their word. */
export class ResidentsContracts {
  private turn = 0;
  /** Each day's small orders, by the good. */
  private readonly small = new Map<number, Contract>();
  constructor(
    private readonly books: { clock: Clock; companies: Companies; contracts: Contracts; warehouses: Warehouses },
  ) {
    books.contracts.onDue = ({ publisher, signer, orderPrice, orderNum, resId }) => {
      this.provide(publisher, 2, orderPrice);
      this.provide(signer!, resId, orderNum);
    };
    this.order();
    books.clock.everyNight(() => this.order());
  }

  /** Somebody who makes the good takes a player's order when it pays; water and power come through the port. */
  consider(contract: Contract) {
    const makes = ({ companyId }: Company) => {
      const { retail = [], wholesale = [] } = companyType(companyId) ?? {};
      return [...wholesale, ...retail].includes(contract.resId);
    };
    const isSupply = !!goodOf(contract.resId)?.systemPveSellPrice;
    const maker =
      this.companies.find(makes) ?? (isSupply && this.companies.find(({ companyId }) => companyId === portId));
    if (!maker || contract.orderPrice < 0.8 * usualPrice(contract)) return;
    this.books.clock.after(2 * minuteMS, () => {
      if (contract.state !== ConstractState.NoSign) return;
      this.provide(maker, 2, contract.margin);
      this.books.contracts.sign(maker, contract);
    });
  }

  private order() {
    this.orderLots();
    this.orderFromBeginners();
  }
  private orderLots() {
    const { contracts } = this.books;
    const small = new Set(this.small.values());
    const waiting = contracts.find(order => order.state === ConstractState.NoSign && !small.has(order)).length;
    const buyers = this.companies.map(company => ({ company, wanted: needs(company) }));
    const inNeed = buyers.filter(({ wanted }) => wanted.length);
    for (let count = waiting; count < openOrders; count++) {
      const { company, wanted } = inNeed[(++this.turn * 7) % inNeed.length];
      const resId = wanted[(this.turn * 5) % wanted.length];
      const orderNum = Math.max(2, Math.ceil((60 * company.level) / goodOf(resId)!.pvePrice));
      const orderPrice = Math.ceil(usualPrice({ resId, orderNum }) * (0.95 + (this.turn % 5) / 20));
      const order = { resId, orderNum, orderPrice, timeLimit: [7, 14, 30][this.turn % 3], margin: orderPrice * 3 };
      this.publish(company, order);
    }
  }
  private orderFromBeginners() {
    const kitchens = this.companies.filter(sellsFood);
    for (const { id: resId, num: orderNum } of beginnersGoods) {
      if (this.small.get(resId)?.state === ConstractState.NoSign) continue;
      const orderPrice = Math.ceil(1.05 * usualPrice({ resId, orderNum }));
      const order = { resId, orderNum, orderPrice, timeLimit: 3, margin: orderPrice };
      this.small.set(resId, this.publish(kitchens[++this.turn % kitchens.length], order));
    }
  }
  private publish(company: Company, order: Order): Contract {
    this.provide(company, 2, order.margin);
    return this.books.contracts.publish(company, order);
  }
  private get companies() {
    return this.books.companies.all.filter(({ bossId }) => owners.has(bossId));
  }
  /** What a resident's company lacks comes out of its daily business. */
  private provide({ bossId, house }: Company, id: number, num: number) {
    const { warehouses } = this.books;
    const lacking = Math.max(0, num - amountIn(house, id));
    if (owners.has(bossId)) warehouses.move(warehouses.system, house, [{ id, num: lacking }], '日常经营');
  }
}
