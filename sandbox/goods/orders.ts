import type { GoodsItem, GoodsOrder } from '../../src/core/api/goods-records';
import { GoodsOrderState as State, TransferEventCode } from '../../src/core/enums';
import { safeMul } from '../../src/core/util/decimals';
import type { Clock } from '../clock';
import type { Wallets } from '../platform/wallet/wallets';
import { Refusal } from '../refusal';
import { platformSeller } from './offers';

export interface Deal extends GoodsOrder {
  buyerId: number;
  goodsId: number;
  /** Counts the changes, so that a deadline knows whether it still holds. */
  stage: number;
}
export type Parties = Pick<Deal, 'buyerId' | 'supplierId'>;
export type Delivery = Pick<GoodsOrder, 'contact' | 'receivingInfo'>;
const hourMS = 3_600_000;
/** The time in the cities, as orders are numbered. */
const stamp = (ms: number) => new Date(ms + 8 * hourMS).toISOString().replace(/\D/g, '').slice(0, 14);
/** Where an order goes by itself, after so many hours. */
const deadlines: Partial<Record<State, [hours: number, next: State]>> = {
  [State.place]: [24, State.cancel],
  [State.sent]: [24, State.received],
  [State.interrupt]: [48, State.cancel],
};
export const isOpen = ({ state }: GoodsOrder) => [State.place, State.sent, State.interrupt].includes(state);
/** What is left to the seller when the platform has taken its part. */
const sellersShare = 0.97;

/** Every order between players, and the money that waits in it until the goods are there. */
export class Orders {
  readonly all: Deal[] = [];
  /** Told of every new state, and of what a player puts on sale. */
  onMove: (order: Deal) => void = () => undefined;
  onSale: (goods: GoodsItem) => void = () => undefined;

  constructor(
    private readonly clock: Clock,
    private readonly wallets: Wallets,
    /** Only players have wallets; the money of all others is the platform's business. */
    private readonly isPlayer: (id: number) => boolean,
    /** Nothing was traded after all. */
    private readonly undo: (order: Deal) => void,
  ) {}

  make(goods: GoodsItem, parties: Parties, to: Delivery): Deal {
    const { nowMS } = this.clock;
    const id = 7001 + this.all.length;
    const { price, priceType, id: goodsId } = goods;
    const order: Deal = {
      ...{ id, goodsId, price, priceType, ...parties, ...to, stage: 0, state: State.place, createTimeMS: nowMS },
      ...{ orderId: `${stamp(nowMS)}${id}`, goodsSnapshot: JSON.stringify(goods) },
    };
    this.all.unshift(order);
    this.moveTo(order, State.place);
    return order;
  }
  /** Those of a buyer or of a seller, the newest first. */
  of(playerId: number, as: 'buyer' | 'seller'): Deal[] {
    const his = this.all.filter(order => (as === 'buyer' ? order.buyerId : order.supplierId) === playerId);
    return his.sort((a, b) => b.createTimeMS - a.createTimeMS);
  }
  /** Those that wait for somebody's next step. The platform's own end by themselves. */
  waitingFor(playerId: number): Deal[] {
    const toDo = { buyer: [State.sent], seller: [State.place, State.interrupt] };
    return (['buyer', 'seller'] as const).flatMap(as =>
      this.of(playerId, as).filter(
        ({ state, supplierId }) => supplierId !== platformSeller && toDo[as].includes(state),
      ),
    );
  }

  /** One step, by one of the two. `seen` is the state that he had before him. */
  step(playerId: number, id: number, { seen, isRefund = false, message = '' }: Step) {
    const order = this.all.find(order => order.id === Number(id));
    const isSeller = order?.supplierId === playerId;
    if (!order || (!isSeller && order.buyerId !== playerId)) throw new Refusal(2211, '没有这个订单');
    if (order.state !== seen) throw new Refusal(2212, '订单状态已经变化');
    const text = String(message).trim();
    const next = nextState(order.state, isSeller, isRefund);
    if (!next) throw new Refusal(2213, '订单现在不能这样操作');
    const needsText = isRefund || next === State.sent;
    if (needsText && (!text || text.length > 100)) throw new Refusal(2214, '请填写100字以内的说明');
    if (next === State.sent) order.express = text;
    else if (isRefund) order.refundInfo = text;
    if (next !== order.state) this.moveTo(order, next); // asked again, the first request's time goes on
  }
  /** From now on it stands there, until somebody acts or the time is up. */
  enter(order: Deal, state: State) {
    order.state = state;
    const stage = ++order.stage;
    const [hours, next] = deadlines[state] ?? [];
    if (hours && next) this.clock.after(hours * hourMS, () => order.stage === stage && this.moveTo(order, next));
  }
  moveTo(order: Deal, state: State) {
    this.enter(order, state);
    if (state === State.received)
      this.pay(order, order.supplierId, safeMul(order.price, sellersShare), 'C2C_SEND_AMOUNT');
    if (state === State.cancel) {
      this.pay(order, order.buyerId, order.price, 'C2C_REFUND_AMOUNT');
      this.undo(order);
    }
    this.onMove(order);
  }
  private pay(order: Deal, to: number, value: number, event: 'C2C_SEND_AMOUNT' | 'C2C_REFUND_AMOUNT') {
    const reason = { event: TransferEventCode[event], payload: order.orderId, desc: nameOf(order).name };
    if (this.isPlayer(to)) this.wallets.change(to, order.priceType, value, reason);
  }
}
interface Step {
  seen: State;
  isRefund?: boolean;
  message?: string;
}

function nextState(state: State, isSeller: boolean, isRefund: boolean): State | undefined {
  if (isSeller && state === State.place) return isRefund ? State.cancel : State.sent;
  if (isSeller) return state === State.interrupt && !isRefund ? State.cancel : undefined;
  if (isRefund) return [State.place, State.sent, State.interrupt].includes(state) ? State.interrupt : undefined;
  return state === State.sent ? State.received : undefined;
}
const nameOf = ({ goodsSnapshot }: GoodsOrder) => JSON.parse(goodsSnapshot) as GoodsItem;
