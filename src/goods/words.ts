import type { GoodsItem } from '../core/api/goods-records';
import type { PersonName } from '../core/api/people';
import { GoodsC2CSubType } from '../core/enums/market';
import { TokenType } from '../core/enums/token-type';
import { textOf } from '../core/util/numbers';
import { publicName } from '../core/util/texts';

/** How pages speak of goods, by their kind. */
interface Words {
  verb: '购买' | '出售' | '兑换';
  /** Who published them; the platform has no name. */
  publisher?: '卖家' | '买家';
  remain: string;
  sale: string;
  /** None is left to trade. */
  gone: string;
}
const offer: Words = { verb: '购买', publisher: '卖家', remain: '库存', sale: '销量', gone: '已售完' };
const request: Words = { verb: '出售', publisher: '买家', remain: '求购量', sale: '交易量', gone: '已收够' };
const exchange: Words = { verb: '兑换', remain: '库存', sale: '销量', gone: '已兑完' };

type Kind = Pick<GoodsItem, 'subType'>;
export const isRequest = ({ subType }: Kind) => subType === GoodsC2CSubType.demand;
export const wordsOf = (goods: Kind): Words =>
  isRequest(goods) ? request : goods.subType === GoodsC2CSubType.default ? offer : exchange;

/** "61 QXT". */
export const priceOf = ({ price, priceType }: Pick<GoodsItem, 'price' | 'priceType'>) =>
  `${textOf(price)} ${TokenType[priceType] ?? ''}`;

/** Everybody reads these cards: a whole phone number is for those who trade. */
export const publisherOf = ({ seller }: { seller?: PersonName }) => publicName(seller);

/** What must be known before a trade between players. */
export const tradeNotes = [
  '1、交易成功后，平台收取卖方3%的手续费；',
  '2、卖方需在24小时内发货，否则订单自动取消并退款。卖家可以在发货前直接取消订单并退款；',
  '3、买方需在发货后24小时内确认收货，24小时后自动确认收货；',
  '4、买方在确认收货前可申请退款，退款需卖方确认，如卖方48小时未确认，则自动退款；',
  '5、如遇不诚信交易请及时向官方渠道反应情况，不诚信用户将受到封号处理；',
];
