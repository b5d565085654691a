import type { TokenType } from '../enums/token-type';
import type { PayRequestBy3rd } from '../partner/partner-bridge';
import { forget, keepLocal, readRecord } from './local-storage';
import { StorageKeys } from './storage-keys';
import { UserData } from './user-data';

/** Tokens that are being paid for on a web page. It takes the app's place: when the player is back, the app starts anew. */
export interface OrderOnWebPage {
  orderId: string;
  purchase: { tokenType: TokenType; value: number };
  /** The order of a partner game that lacks them. */
  request?: PayRequestBy3rd;
}

const playerId = () => UserData.inst.userInfo.data?.id;

/** The signed-in player's. It waits for him when his session has ended meanwhile, and goes when another one comes. */
export function orderOnWebPage(): OrderOnWebPage | undefined {
  const player = playerId();
  const order = player && readRecord<OrderOnWebPage & { userId: number }>(StorageKeys.orderOnWebPage);
  if (!order) return undefined;
  const { userId, orderId, purchase, request } = order;
  if (userId === player && orderId && purchase) return { orderId, purchase, request };
  forget(StorageKeys.orderOnWebPage);
  return undefined;
}

/** Without an order nothing is left to go on with. */
export function noteOrderOnWebPage(order?: OrderOnWebPage) {
  if (order) keepLocal(StorageKeys.orderOnWebPage, JSON.stringify({ ...order, userId: playerId() }));
  else forget(StorageKeys.orderOnWebPage);
}
