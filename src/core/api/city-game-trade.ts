import type { ConstractState, ContractBreachState, StoreHouseType, TradeState, TradeType } from '../enums/rovi-vora';
import type { ListQuery } from './list-query';
import { method, namespace } from './method';

/** Prices of a resource in a city: Pve in 金币, Pvp in 钻石. */
export interface ResAvePrice {
  cityId: number;
  resId: number;
  pvpSevenDaysAvePrice: number;
  pveSevenDaysAvePrice: number;
  pvpStandardPrice: number;
  pveStandardPrice: number;
}

/** A market order. */
export interface TradeDetail {
  id: number;
  sellerId: number;
  sellerHouseType: StoreHouseType;
  type: TradeType;
  resId: number;
  totalNum: number | string;
  remainNum: number | string;
  /** The money it is sold for: 1 钻石, 2 金币. */
  costResId: number;
  unitPrice: number | string;
  state: TradeState;
  sellername: string;
}

/** A supply contract between the company that published it and the one that signed it. */
export interface ContractDetail {
  id: number;
  resId: number;
  /** Amount a day. */
  orderNum: number;
  /** Days. */
  timeLimit: number;
  /** Deliveries made. */
  deliverFrequency: number;
  orderPrice: number;
  margin: number;
  publishPlayerCompanyId?: number;
  publishPlayerCompanyName: string;
  signPlayerCompanyId?: number;
  signPlayerCompanyName?: string;
  state: ConstractState;
  breachState: ContractBreachState;
}

export const cityGameTrade = namespace('cityGameTrade', {
  systemBuyBack: method(),
  systemBuy: method(),
  sell: method(),
  soldout: method(),
  buyWithCount: method(),
  /** `resName` and `tag` narrow the search; empty texts don't. */
  search: method<
    ListQuery<
      'id' | 'state' | 'resId' | 'type' | 'costResId' | 'sellerId' | 'sellerHouseType' | 'unitPrice' | 'remainNum'
    > & {
      cityId: number;
      resName?: string;
      tag?: string;
      isExact?: boolean;
    },
    { trades?: TradeDetail[] }
  >(),
  getSellerNameByids: method(),
  publishConstractOrder: method(),
  cancelConstractOrder: method(),
  signConstractOrder: method(),
  getConstractOrder: method<
    {
      state?: ConstractState;
      publishPlayerCompanyId?: number;
      signPlayerCompanyId?: number;
      id?: number;
      pageNo?: number;
      pageSize?: number;
    },
    { constractDetails?: ContractDetail[] }
  >(),
  getResAvePrice: method<{ cityId: number; resIds: number[] }, { aveRess?: ResAvePrice[] }>(),
  getResPriceOfRobot: method(),
});
