import { randomUUID } from 'node:crypto';
import { OrderState, TokenType, TransferEventCode } from '../../../src/core/enums';
import type { Clock } from '../../clock';
import type { Wallets } from './wallets';

const { PAYING, PAID, SHIPPING, Completed, PAY_FAILED } = OrderState;

/** Orders for tokens that are paid with money. Everybody pays at once; the tokens come some seconds later. */
export class MoneyOrders {
  readonly states = new Map<string, OrderState>();
  constructor(
    private readonly clock: Clock,
    private readonly wallets: Wallets,
  ) {}

  /** Of 4001 tokens the payment fails, and of 5001 it never arrives. */
  open(playerId: number, type: TokenType, value: number): string {
    const orderId = randomUUID();
    const set = (state: OrderState, afterMS: number) =>
      this.clock.after(afterMS, () => this.states.set(orderId, state));
    this.states.set(orderId, PAYING);
    if (value === 4001) set(PAY_FAILED, 3000);
    if (value === 4001 || value === 5001) return orderId;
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
