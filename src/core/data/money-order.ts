import type { TokenType } from '../enums/token-type';
import type { OrderState } from '../enums/wallet';
import type { PayRequestBy3rd } from '../partner/partner-bridge';
import { forget, keepLocal, readRecord } from '../storage/local-storage';
import { UserData } from './user-data';

/**
 * Tokens that are being paid for with money, on a web page or in a pay app. Either may end this app: when the player is back,
 * it starts anew, and goes on with the order.
 */
export interface MoneyOrder {
  orderId: string;
  purchase: { tokenType: TokenType; value: number };
  /** The order of a partner game that lacks them. */
  request?: PayRequestBy3rd;
  /** Its state when the player had waited too long for the tokens; nothing before. */
  state?: OrderState;
}

const storageKey = 'moneyOrder';
const playerId = () => UserData.inst.userInfo.data?.id;

/** The signed-in player's. It waits for him when his session has ended meanwhile, and goes when another one comes. */
export function moneyOrder(): MoneyOrder | undefined {
  const player = playerId();
  const order = player && readRecord<MoneyOrder & { userId: number }>(storageKey);
  if (!order) return undefined;
  const { userId, orderId, purchase, request, state } = order;
  if (userId === player && orderId && purchase) return { orderId, purchase, request, state };
  noteMoneyOrder();
  return undefined;
}

/** Without an order nothing is left to go on with. */
export function noteMoneyOrder(order?: MoneyOrder) {
  if (order) keepLocal(storageKey, JSON.stringify({ ...order, userId: playerId() }));
  else forget(storageKey);
}
/** While it is open. */
export function changeMoneyOrder(news: Partial<MoneyOrder>) {
  const order = moneyOrder();
  if (order) noteMoneyOrder({ ...order, ...news });
}
