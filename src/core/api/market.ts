import type { AuctionItemState, AuctionItemType } from '../enums/market';
import type { AsymmetricBidInfo, AuctionBidLog, AuctionItem, AuctionJackpot } from './auction-records';
import type { GoodsAddress, GoodsItem, GoodsOrder } from './goods-records';
import type { OrderBy, Page, Slice } from './list-query';
import { method, namespace } from './method';

export type * from './auction-records';
export type * from './goods-records';

interface GoodsQuery extends Slice {
  /** May be empty. */
  searchKey: string;
  orderBy: OrderBy<'price' | 'numberOfRemain' | 'numberOfSale'>;
}
/** Goods to be published, or to be changed when they have an `id`. */
type EditedGoods = Omit<GoodsItem, 'id' | 'numberOfSale' | 'myNumberOfSale' | 'detailBackImgs'> & Partial<GoodsItem>;

/** Auctions, and the goods that players trade. */
export const market = namespace('market', {
  saveAuctionItem: method(),
  sellItemAtAuction: method<{ item: Omit<AuctionItem, 'id' | 'state' | 'topBidValue'> }>(),
  /** `official`: the platform's auctions, or those of players. */
  auctionItems: method<
    Page & {
      type?: AuctionItemType;
      filter: {
        official?: boolean;
        types?: AuctionItemType[];
        states?: AuctionItemState[];
        ids?: number[];
        name?: string;
      };
      orderBy?: OrderBy;
    },
    { items?: AuctionItem[] }
  >(),
  /** Newest first; only bids from `startTimeMS` on. */
  auctionBidLogs: method<{ itemId: number; startTimeMS?: number }, { logs?: AuctionBidLog[] }>(),
  deposit: method<{ itemId: number }>(),
  /** The player's deposits for an auction. */
  myDepositLogs: method<{ itemId: number }, { logs?: object[] }>(),
  /**
   * `value` is the whole bid, `addValue` what it adds: one of them. In a small-change auction a bid may end it
   * (`isEnded`), or win `jackpotRatio` percent of a jackpot; 0: it gives the auction more time.
   */
  bidForAuction: method<
    { itemId: number; value?: number; addValue?: number },
    { log?: AuctionBidLog; asymmetricInfo?: { isEnded: boolean; jackpotRatio: number } }
  >(),
  payAuctionRest: method<{ itemId: number }>(),
  auctionJackpots: method<{ itemId: number }, { jackpots?: AuctionJackpot[] }>(),
  asymmetricBidInfo: method<{ itemId: number }, { info?: AsymmetricBidInfo }>(),
  /** Auctions in which the player has made a bid. */
  myJoinedAuctionIds: method<Slice & { types: AuctionItemType[] }, { ids?: number[] }>(),
  /** What players sell. */
  goodsIds: method<GoodsQuery & { isC2C: true }, { ids?: number[] }>(),
  /** `sell`: they are buy requests; `showHide`: also goods that are off sale. */
  goodsByIds: method<{ ids: number[]; sell?: true; showHide?: true }, { goods?: GoodsItem[] }>(),
  userSaveGoods: method<{ goods: EditedGoods }>(),
  getMyGoods: method<Omit<GoodsQuery, 'orderBy'>, { goods?: GoodsItem[] }>(),
  /** Puts goods on sale and takes them off. */
  putawayMyGoods: method<{ id: number; type: 'up' | 'down' }>(),
  buyGoods: method<
    { goodsId: number; contact: string; receivingInfo: string; supplierId: number },
    { order?: GoodsOrder }
  >(),
  /** `len`: orders that wait for the player. */
  getCanDealOrer: method<{} | undefined, { len: number }>(),
  myGoodsOrderIds: method(),
  mySoldGoodsOrders: method<Slice, { orders?: GoodsOrder[] }>(),
  /** What the player buys, or with `sold` what he sells. */
  myUnfinishedOrders: method<Slice & { sold?: true }, { orders?: GoodsOrder[] }>(),
  myCompleteGoodsOrders: method<Slice, { orders?: GoodsOrder[] }>(),
  /** Takes an order a step on, or back with `isRefund`. `state` is the one that the player saw. */
  userUpdateGoodsOrder: method<Pick<GoodsOrder, 'state'> & { orderId: number; isRefund?: true; message?: string }>(),
  myGoodsOrderByIds: method(),
  /** All addresses of a user, or the one with that `id`. */
  getGoodsAddressByUid: method<{ uId: number; id?: number }, { list?: GoodsAddress[] }>(),
  /** Without `id` a new one. */
  saveGoodsAddress: method<Omit<GoodsAddress, 'id' | 'addressType'> & { id?: number }>(),
  setDefaultGoodsAddres: method<{ id: number; uId: number }>(),
  /** Deletes an address. */
  abortGoodsAddres: method<Pick<GoodsAddress, 'id' | 'addressType' | 'uId'>>(),
  /** A list of one, or of none. */
  getDefaultUserGoodsAddress: method<{ uId: number }, { list?: GoodsAddress[] }>(),
  /** Publishes a buy request, which is paid in advance. */
  userSaveDemandGoods: method<{ goods: EditedGoods }>(),
  /** Sells to a buy request; `supplierId` is the buyer. */
  sellGoods: method<{ goodsId: number; supplierId: number }>(),
  /** What players want to buy. */
  getDemandGoodsIds: method<GoodsQuery, { ids?: number[] }>(),
});
