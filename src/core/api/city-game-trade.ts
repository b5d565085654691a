import type {
  ConstractState,
  ContractBreachState,
  SellResType,
  StoreHouseType,
  TradeState,
  TradeType,
} from '../enums/city-game';
import type { CoinId, ResNum } from './city-game-resource';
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
  /** The money it is sold for. */
  costResId: CoinId;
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
  margin?: number;
  publishPlayerCompanyId?: number;
  publishPlayerCompanyName: string;
  signPlayerCompanyId?: number;
  signPlayerCompanyName?: string;
  state: ConstractState;
  breachState: ContractBreachState;
}

export const cityGameTrade = namespace('cityGameTrade', {
  /** Sells to the system, for the money `sellType`. Without a company the signed-in player sells, here and below. */
  systemBuyBack: method<{ resItem: ResNum; sellType: SellResType; playerCompanyId?: number; cityId: number }>(),
  systemBuy: method<{ resItem: ResNum; buyType: CoinId; playerCompanyId?: number; cityId: number }>(),
  /** Puts a resource on the market; `costItem` is the price of the whole amount. */
  sell: method<{
    resItem: ResNum;
    costItem: ResNum;
    tradeType: TradeType;
    playerCompanyId?: number;
    cityId: number;
  }>(),
  /** Takes an order off the market. */
  soldout: method<{ tradeId: number; playerCompanyId?: number }>(),
  /** For the player company `companyId`, or else for the player `userId`. */
  buyWithCount: method<{ tradeId: number; buyNum: number; companyId?: number; userId?: number }>(),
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
  publishConstractOrder: method<{
    playerCompanyId: number;
    resId: number;
    /** Days, and the amount of each. */
    allFrequency: number;
    orderNum: number;
    orderPrice: number;
    /** What each side pays as a deposit. */
    margin: number;
    /** Always these. */
    marginStr: '';
    deliveryTimePerDay: 21600;
  }>(),
  /** Withdraws an unsigned contract, and breaks a running one. */
  cancelConstractOrder: method<{ constractId: number; playerCompanyId: number }>(),
  signConstractOrder: method<{ constractId: number; playerCompanyId: number }>(),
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
  /**
   * What a city's inhabitants ("life") or its businesses ("product") want: `pool` is the money they have for it, `price`
   * what they think it worth, in 钻石.
   */
  getResPriceOfRobot: method<
    { cityId: number; type: 'life' | 'product' },
    { pool: number; resAndPrices?: { resId: number; price: number }[] }
  >(),
});
