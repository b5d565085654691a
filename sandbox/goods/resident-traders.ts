import { GoodsOrderState as State, GoodsType } from '../../src/core/enums';
import type { GoodsItem } from '../../src/core/api/goods-records';
import type { Accounts } from '../accounts/accounts';
import type { Clock } from '../clock';
import { type GoodsMarket, isRequest } from './goods-market';
import { platformSeller } from './offers';
import type { Deal } from './orders';

const secondMS = 1000;
/** Never answers who wants his money back: after 48 hours it comes by itself. */
export const silentSeller = 1006;
/** Those who come to a player's own goods, one after the other. */
const visitors = [1009, 1003, 1007, 1005];
/** What somebody pays at most for one thing. */
const mostPaid = 1000;

/** The residents ship, confirm, want their money back and trade with players, each after a while. */
export function residentsTrade(market: GoodsMarket, { accounts, clock }: { accounts: Accounts; clock: Clock }) {
  const { orders } = market;
  const isPlayer = (id: number) => accounts.all.some(player => player.id === id);
  let visits = 0;
  let received = 0;

  const soon = (order: Deal, seconds: number, run: () => void) => {
    const { stage } = order;
    clock.after(seconds * secondMS, () => order.stage === stage && run());
  };
  const step = (order: Deal, by: number, message = '', isRefund = false) =>
    orders.step(by, order.id, { seen: order.state, isRefund, message });

  orders.onMove = order => {
    const { buyerId, supplierId, state } = order;
    if (!isPlayer(supplierId)) {
      if (state === State.place) soon(order, 15, () => step(order, supplierId, parcelOf(order)));
      if (state === State.interrupt && supplierId !== silentSeller) soon(order, 40, () => step(order, supplierId));
    }
    if (state !== State.sent) return;
    if (supplierId === platformSeller) soon(order, 300, () => orders.moveTo(order, State.received));
    else if (!isPlayer(buyerId)) {
      const isUnhappy = ++received % 3 === 0;
      soon(order, 20, () => step(order, buyerId, isUnhappy ? '卡密提示已被使用，请核对' : '', isUnhappy));
    }
  };

  /** One comes after half a minute, the next ones later, as long as there is something for them. */
  const visit = (goods: GoodsItem, times: number) => {
    const { state } = goods;
    clock.after(25 * secondMS, () => {
      if (goods.state !== state || goods.numberOfRemain <= 0 || goods.price > mostPaid) return;
      const visitor = visitors[visits++ % visitors.length];
      const { nickName, phone } = market.person(visitor);
      if (isRequest(goods)) market.sell(visitor, goods);
      else market.buy(visitor, goods, { contact: nickName + phone, receivingInfo: `通信账户 ${phone}` });
      if (times > 1) clock.after(120 * secondMS, () => visit(goods, times - 1));
    });
  };
  orders.onSale = goods => visit(goods, 3);
}

/** What the seller writes when he ships: the code itself, or the parcel's number. */
function parcelOf({ id, goodsSnapshot }: Deal): string {
  const { type } = JSON.parse(goodsSnapshot) as GoodsItem;
  const digits = (length: number, seed: number) => String((id * seed) % 10 ** length).padStart(length, '7');
  return type === GoodsType.entity
    ? `快递单号 SF${digits(10, 7_919_317)}`
    : `卡号 ${digits(10, 6_700_417)} 密码 ${digits(8, 104_729)}`;
}
