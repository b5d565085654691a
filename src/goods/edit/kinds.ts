import type { GoodsItem } from '../../core/api/goods-records';
import { GoodsC2CSubType, GoodsState, GoodsType } from '../../core/enums/market';
import { TokenType } from '../../core/enums/token-type';

/** What players can publish: its name as an offer, its name as a request, and its picture. */
export const goodsTypeDetail = [
  { dname: '10元电话充值卡', demandName: '求购10元电话卡', backImg: '1569314284169.jpeg' },
  { dname: '20元电话充值卡', demandName: '求购20元电话卡', backImg: '1569314451560.jpeg' },
  { dname: '50元电话充值卡', demandName: '求购50元电话卡', backImg: '1569314488013.jpeg' },
  { dname: '100元电话充值卡', demandName: '求购100元电话卡', backImg: '1569314608700.jpeg' },
  { dname: '10元点券交易卡', demandName: '求购10元点券', backImg: '1569314376560.jpeg' },
  { dname: '20元点券交易卡', demandName: '求购20元点券', backImg: '1569314636247.jpeg' },
  { dname: '50元点券交易卡', demandName: '求购50元点券', backImg: '1569314701904.jpeg' },
  { dname: '100元点券交易卡', demandName: '求购100元点券', backImg: '1569314723357.jpeg' },
] as const;
export type GoodsKind = (typeof goodsTypeDetail)[number];
/** Stands where no kind is chosen yet. */
export const noKindImg = '1568970700970.jpeg';

export const nameOfKind = ({ dname, demandName }: GoodsKind, isc2d: boolean) => (isc2d ? demandName : dname);

/** Goods that were never saved have no id. */
export type NewGoods = Omit<GoodsItem, 'id' | 'numberOfSale' | 'detailBackImgs'> & Partial<GoodsItem>;
export const newGoods = (isc2d: boolean): NewGoods => ({
  ...{ name: '', desc: '', backImg: '', price: 0, numberOfRemain: 0, maxNumberOfUserBuy: 9999, supplierId: 0 },
  ...{ state: GoodsState.hide, type: GoodsType.virtual, priceType: TokenType.QXT },
  subType: isc2d ? GoodsC2CSubType.demand : GoodsC2CSubType.default,
});
