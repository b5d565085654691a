import type { ContractDetail } from '../../../src/core/api/city-game-trade';
import {
  ConstractState,
  ContractBreachState,
  EventRecordType,
  StoreHouseType,
  TransferEventCode,
} from '../../../src/core/enums/city-game';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import type { Company } from '../companies/companies';
import type { Events } from '../days/events';
import { goodOf } from '../goods/goods';
import { type Warehouse, type Warehouses, amountIn } from '../goods/warehouses';
import type { Market } from '../market/market';

/** What a company wants to have every day, for how many days, and for how many 金币 a day. */
export interface Order {
  resId: number;
  orderNum: number;
  timeLimit: number;
  orderPrice: number;
  margin: number;
}
export interface Contract extends Order {
  id: number;
  publisher: Company;
  signer?: Company;
  deliverFrequency: number;
  state: ConstractState;
  breachState: ContractBreachState;
}

const coins = (num: number) => [{ id: 2, num }];

/** Supply contracts between companies. Both sides' margins lie here until a contract has ended. */
export class Contracts {
  private readonly all: Contract[] = [];
  private readonly margins: Warehouse;
  /** Told before a day's goods and money are due. */
  onDue: (contract: Contract) => void = () => undefined;
  constructor(private readonly books: { clock: Clock; events: Events; market: Market; warehouses: Warehouses }) {
    this.margins = books.warehouses.open(0);
    books.clock.everyNight(() => this.running.forEach(contract => this.deliver(contract)));
  }

  /** Newest first. */
  find(wanted: (contract: Contract) => boolean): Contract[] {
    return this.all.filter(wanted).reverse();
  }
  get running() {
    return this.find(({ state }) => state === ConstractState.Execution);
  }

  publish(publisher: Company, order: Order): Contract {
    const contract: Contract = {
      ...order,
      id: this.all.length + 1,
      publisher,
      deliverFrequency: 0,
      state: ConstractState.NoSign,
      breachState: ContractBreachState.None,
    };
    this.pay(publisher, contract);
    this.all.push(contract);
    return contract;
  }
  sign(signer: Company, contract: Contract) {
    if (contract.state !== ConstractState.NoSign) throw new Refusal(2151, '该合同已被接取或取消');
    if (contract.publisher === signer) throw new Refusal(2152, '不能接取自己发布的合同');
    this.pay(signer, contract);
    Object.assign(contract, { signer, state: ConstractState.Execution });
  }
  /** Withdraws what nobody has signed; breaks what runs. */
  leave(company: Company, contract: Contract) {
    const { publisher, signer, state } = contract;
    if (![publisher, signer].includes(company)) throw new Refusal(2153, '这不是该公司的合同');
    if (state === ConstractState.NoSign) {
      this.payBack(publisher, contract, 1);
      contract.state = ConstractState.cancel;
    } else if (state === ConstractState.Execution) {
      this.breach(contract, company === publisher, company === signer);
    } else throw new Refusal(2154, '该合同已经结束');
  }

  /** A day's goods against a day's money. Who can't do his part has broken the contract. */
  deliver(contract: Contract) {
    const { publisher, signer, resId, orderNum, orderPrice, timeLimit } = contract;
    if (!signer) return;
    this.onDue(contract);
    const [noMoney, noGoods] = [amountIn(publisher.house, 2) < orderPrice, amountIn(signer.house, resId) < orderNum];
    if (noMoney || noGoods) return this.breach(contract, noMoney, noGoods);
    const desc = `合同交货：${goodOf(resId)?.name}×${orderNum}`;
    const [goods, code] = [[{ id: resId, num: orderNum }], TransferEventCode.RETAIL_GAIN];
    this.books.warehouses.settle([
      { from: signer.house, to: publisher.house, items: goods, desc, code },
      { from: publisher.house, to: signer.house, items: coins(orderPrice), desc, code },
    ]);
    this.books.market.countSale({ type: StoreHouseType.Company, id: signer.id, house: signer.house }, 2, orderPrice);
    if (++contract.deliverFrequency < timeLimit) return;
    contract.state = ConstractState.NomralEnd;
    for (const side of [publisher, signer]) this.payBack(side, contract, 1);
    this.tell(contract, '已履行完成，保证金已退还。');
  }

  private breach(contract: Contract, byPublisher: boolean, bySigner: boolean) {
    const { ABreach, BBreach, BothBreach } = ContractBreachState;
    contract.state = ConstractState.BreachConstract;
    contract.breachState = byPublisher && bySigner ? BothBreach : byPublisher ? ABreach : BBreach;
    // The faithful side gets both margins; of two who failed each gets his own.
    if (bySigner) this.payBack(contract.publisher, contract, byPublisher ? 1 : 2);
    if (byPublisher) this.payBack(contract.signer!, contract, bySigner ? 1 : 2);
    const who = byPublisher && bySigner ? '双方均' : byPublisher ? '发布方' : '签约方';
    this.tell(contract, `因${who}违约而终止。`);
  }
  private pay({ house }: Company, { margin, resId }: Order) {
    const desc = `合同保证金：${goodOf(resId)?.name}`;
    this.books.warehouses.move(house, this.margins, coins(margin), desc, TransferEventCode.SYSTEM_DEDUCT);
  }
  private payBack({ house }: Company, { margin, resId }: Order, times: number) {
    this.books.warehouses.move(this.margins, house, coins(margin * times), `退还保证金：${goodOf(resId)?.name}`);
  }
  private tell({ publisher, signer, resId }: Contract, what: string) {
    for (const [side, other] of [
      [publisher, signer!],
      [signer!, publisher],
    ]) {
      const text = `${side.name}与${other.name}的${goodOf(resId)?.name}合同${what}`;
      this.books.events.tellBoss(side, EventRecordType.ManageCompany, text);
    }
  }
}

export const contractDetail = ({ publisher, signer, ...contract }: Contract): ContractDetail => ({
  ...contract,
  publishPlayerCompanyId: publisher.id,
  publishPlayerCompanyName: publisher.name,
  signPlayerCompanyId: signer?.id,
  signPlayerCompanyName: signer?.name,
});
