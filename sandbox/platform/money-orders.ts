import { randomUUID } from 'node:crypto';
import { BusinessReturnCode, OrderState, PayType, TokenType, TransferEventCode } from '../../src/core/enums';
import type { Clock } from '../clock';
import type { Methods } from '../contract';
import { Refusal } from '../refusal';
import type { Wallets } from './wallets';

const { PAYING, PAID, SHIPPING, Completed, PAY_FAILED } = OrderState;

/** Orders for tokens that are paid with money. Everybody pays at once; the tokens come some seconds later. */
export class MoneyOrders {
  readonly states = new Map<string, OrderState>();
  constructor(
    private readonly clock: Clock,
    private readonly wallets: Wallets,
  ) {}

  /** Of 4000 tokens the payment fails, and of 5000 it never arrives. */
  open(playerId: number, type: TokenType, value: number): string {
    const orderId = randomUUID();
    const set = (state: OrderState, afterMS: number) =>
      this.clock.after(afterMS, () => this.states.set(orderId, state));
    this.states.set(orderId, PAYING);
    if (value === 4000) set(PAY_FAILED, 3000);
    if (value === 4000 || value === 5000) return orderId;
    set(PAID, 1500);
    set(SHIPPING, 3500);
    this.clock.after(5500, () => {
      this.states.set(orderId, Completed);
      this.wallets.change(playerId, type, value, {
        event: TransferEventCode.RECHARGQXS,
        payload: orderId,
        desc: '充值',
      });
    });
    return orderId;
  }
}

export const pay: Methods<'pay'> = {
  buyTokenType({ tokenType, value, payType }, { world, session }) {
    if (!(value > 0)) throw new Refusal(BusinessReturnCode.BuyFail, '数量不正确');
    const orderId = world.moneyOrders.open(session.me.id, tokenType, value);
    const wxReqData = { partnerid: 'sandbox', prepayid: orderId, noncestr: 'n', timestamp: '0', sign: 's' };
    return { orderId, code: payType === PayType.H5 ? `${world.url}pay.html` : orderId, wxReqData };
  },
  getOrderState({ orderId }, { world }) {
    const rst = world.moneyOrders.states.get(orderId);
    if (rst === undefined) throw new Refusal(BusinessReturnCode.BuyFail, '没有这个订单');
    return { rst };
  },
};
