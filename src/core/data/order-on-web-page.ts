import type { TokenType } from '../enums/token-type';
import type { PayRequestBy3rd } from '../partner/partner-bridge';
import { keepForPlayer, readLocal } from './local-storage';
import { StorageKeys } from './storage-keys';

/** Tokens that are being paid for on a web page. It takes the app's place: when the player is back, the app starts anew. */
export interface OrderOnWebPage {
  orderId: string;
  purchase: { tokenType: TokenType; value: number };
  /** The order of a partner game that lacks them. */
  request?: PayRequestBy3rd;
}

export const orderOnWebPage = () =>
  (JSON.parse(readLocal(StorageKeys.orderOnWebPage) || 'null') as OrderOnWebPage | null) ?? undefined;

/** Without an order nothing is left to go on with. */
export const noteOrderOnWebPage = (order?: OrderOnWebPage) =>
  keepForPlayer(StorageKeys.orderOnWebPage, order ? JSON.stringify(order) : '');
