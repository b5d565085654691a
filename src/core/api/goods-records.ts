import type { GoodsAddressType, GoodsOrderState, GoodsState, GoodsType } from '../enums/market';
import type { TokenType } from '../enums/token-type';
import type { PersonName } from './people';

export interface GoodsItem {
  id: number;
  name: string;
  desc: string;
  type: GoodsType;
  /** A GoodsC2CSubType between players; anything else: goods of the platform. */
  subType: string;
  state: GoodsState;
  /** Of one unit. */
  price: number;
  priceType: TokenType;
  /** Left to buy, or still wanted. */
  numberOfRemain: number;
  /** Traded so far, by everybody and by the signed-in player. */
  numberOfSale: number;
  myNumberOfSale?: number;
  /** The most that one player may take. */
  maxNumberOfUserBuy: number;
  /** Picture names; details are joined by ";". */
  backImg: string;
  detailBackImgs: string;
  /** User id of who published it: the seller, or the buyer of a buy request. */
  supplierId: number;
  seller?: PersonName;
  /** Id of the buyer's address, as text; buy requests only. */
  demandAddress?: string;
}

export interface GoodsOrder {
  /** What calls take as `orderId`; here `orderId` is the number that players see. */
  id: number;
  orderId: string;
  state: GoodsOrderState;
  price: number;
  priceType: TokenType;
  /** User id; 1: the platform. */
  supplierId: number;
  seller?: PersonName;
  /** JSON text of the GoodsItem as it was. */
  goodsSnapshot: string;
  /** As the buyer sent them. */
  contact: string;
  receivingInfo: string;
  createTimeMS: number;
  /** The seller's word on the delivery, and on a refund; may be empty. */
  express?: string;
  refundInfo?: string;
}

export interface GoodsAddress {
  id: number;
  uId: number;
  name: string;
  phone: string;
  /** JSON text: `{ c: region, d: street }` for physical goods, `{ v: account … }` for others. */
  address: string;
  addressType: GoodsAddressType;
}
