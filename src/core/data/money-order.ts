import type { TokenType } from '../enums/token-type';
import type { OrderState } from '../enums/wallet';
import type { PayRequestBy3rd } from '../partner/partner-bridge';
import { forget, keepLocal, readRecord } from './local-storage';
import { storage } from './storage';
import { StorageKeys } from './storage-keys';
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

const playerId = () => UserData.inst.userInfo.data?.id;

/** The signed-in player's. It waits for him when his session has ended meanwhile, and goes when another one comes. */
export function moneyOrder(): MoneyOrder | undefined {
  const player = playerId();
  const order = player && readRecord<MoneyOrder & { userId: number }>(StorageKeys.moneyOrder);
  if (!order) return undefined;
  const { userId, orderId, purchase, request, state } = order;
  if (userId === player && orderId && purchase) return { orderId, purchase, request, state };
  void noteMoneyOrder();
  return undefined;
}

/**
 * Without an order nothing is left to go on with. Ends when it is written down for good: browsers save local storage up to
 * minutes later, and a phone that needs the room for the pay app ends this one before that.
 */
export function noteMoneyOrder(order?: MoneyOrder): Promise<void> {
  const text = order && JSON.stringify({ ...order, userId: playerId() });
  if (text) keepLocal(StorageKeys.moneyOrder, text);
  else forget(StorageKeys.moneyOrder);
  return storage.set(StorageKeys.moneyOrder, text ?? null);
}
/** For the start of the app, before anybody asks for the order. */
export async function recallMoneyOrder() {
  const text = await storage.get<string>(StorageKeys.moneyOrder);
  if (text) keepLocal(StorageKeys.moneyOrder, text);
}
/** While it is open. */
export function changeMoneyOrder(news: Partial<MoneyOrder>) {
  const order = moneyOrder();
  if (order) void noteMoneyOrder({ ...order, ...news });
}
