/*
 * Builds the goods with which the market starts: phone and voucher cards, single second-hand
 * things, wanted goods, the platform's article and the first player's own. `request` and
 * `ownOffers` start from `offer`, `ware` from `common`, and what is spread later replaces what
 * came before, so the order of the spreads matters. Names and sellers must stay in step with the
 * remembered orders, which find their goods by both.
 */
import type { GoodsItem } from '../../src/core/api/goods-records';
import { GoodsC2CSubType, GoodsState, GoodsType, TokenType } from '../../src/core/enums';
import type { WareName } from '../pictures/draw/society';

/** What can be traded from the app, by the words that every name begins with. */
const cards = {
  '10元电话': '1569314284169.jpeg',
  '20元电话': '1569314451560.jpeg',
  '50元电话': '1569314488013.jpeg',
  '100元电话': '1569314608700.jpeg',
  '10元点券': '1569314376560.jpeg',
  '20元点券': '1569314636247.jpeg',
  '50元点券': '1569314701904.jpeg',
  '100元点券': '1569314723357.jpeg',
} as const;
/**
 * A card that is missing in `cards` doesn't compile, so `cards[card]` has a picture for each one
 * used below.
 */
type Card = keyof typeof cards;

export type Offer = Omit<GoodsItem, 'id'>;
/** The platform itself, as a seller. */
export const platformSeller = 1;

/**
 * Starting values, to be spread first: `ware` replaces `type` and `detailBackImgs`, the article
 * also the limit per buyer.
 */
const common = {
  ...{ type: GoodsType.virtual, state: GoodsState.default, priceType: TokenType.QXT },
  ...{ maxNumberOfUserBuy: 9999, detailBackImgs: '' },
};
const words = [
  '微信 {me}，早九点到晚十点在线。\n下单后十分钟内发卡密。',
  '联系 QQ {me}，支持全国号码，付款后马上处理。',
  '微信 {me}，白天上班，晚上七点后统一发货。',
];
/**
 * Example: 1286 sold gives 1286 % 3 = 2, the third text, and seller 1002 becomes `xg1002`.
 * `replace` fills the first `{me}` only, so a text must not hold a second.
 */
const contact = (supplierId: number, i: number) => words[i % words.length].replace('{me}', `xg${supplierId}`);

/**
 * `card` is only the beginning of the name: `50元电话` becomes `50元电话充值卡`, `50元点券` becomes
 * `50元点券交易卡`. With `left` 0 the goods are sold out but still listed, since their state stays
 * `default`.
 */
const offer = (card: Card, supplierId: number, price: number, left: number, sold: number): Offer => ({
  ...common,
  ...{ subType: GoodsC2CSubType.default, name: card + (card.includes('电话') ? '充值卡' : '交易卡') },
  ...{ backImg: cards[card], supplierId, price, numberOfRemain: left, numberOfSale: sold },
  desc: contact(supplierId, sold),
});
/**
 * Here `numberOfRemain` is how many are still wanted and `numberOfSale` how many have come. The
 * name is built anew, as `求购50元电话卡` or `求购50元点券`, and the description replaces the one from
 * `offer`.
 */
const request = (card: Card, supplierId: number, price: number, wanted: number, got: number): Offer => ({
  ...offer(card, supplierId, price, wanted, got),
  ...{ subType: GoodsC2CSubType.demand, name: `求购${card}${card.includes('电话') ? '卡' : ''}` },
  desc: `微信 xg${supplierId}，收到后马上确认。`,
});
/**
 * A single piece: `sold` 0 leaves one, 1 leaves none. Picture 0 is the `backImg`; 1 and 2 go into
 * `detailBackImgs`, joined by a semicolon.
 */
const ware = (
  name: string,
  picture: WareName,
  supplierId: number,
  price: number,
  sold: number,
  desc: string,
): Offer => ({
  ...common,
  ...{ type: GoodsType.entity, subType: GoodsC2CSubType.default, name, supplierId, price, desc },
  ...{ backImg: `ware-${picture}-0.jpg`, detailBackImgs: `ware-${picture}-1.jpg;ware-${picture}-2.jpg` },
  ...{ numberOfRemain: sold ? 0 : 1, numberOfSale: sold },
});

/** What the residents sell … */
export const offers: Offer[] = [
  offer('100元电话', 1002, 122.5, 20, 1286),
  offer('100元电话', 1006, 124, 8, 340),
  offer('100元电话', 1110, 122, 0, 512),
  offer('50元电话', 1009, 61, 36, 804),
  offer('50元电话', 1003, 61, 12, 266),
  offer('50元电话', 1124, 62, 50, 75),
  offer('20元电话', 1101, 25, 12, 407),
  offer('20元电话', 1010, 24.5, 25, 188),
  offer('10元电话', 1005, 12.4, 60, 530),
  offer('10元电话', 1132, 12.2, 0, 91),
  offer('100元点券', 1004, 119, 15, 622),
  offer('100元点券', 1141, 120, 6, 48),
  offer('50元点券', 1007, 59.5, 30, 733),
  offer('50元点券', 1002, 60, 18, 215),
  offer('20元点券', 1008, 24, 44, 359),
  offer('20元点券', 1117, 24, 10, 67),
  offer('10元点券', 1009, 12, 100, 618),
  offer('10元点券', 1105, 12.1, 22, 134),
  ware('头戴式耳机 九成新', 'headphones', 1003, 520, 0, '用了半年，耳罩换过新的。微信 xg1003。'),
  ware('机械键盘 红轴 带原盒', 'keyboard', 1005, 380, 0, '键帽齐全，每个键都试过。微信 xg1005。'),
  ware('游戏手柄 备用闲置', 'gamepad', 1010, 168, 0, '只拆封试过两次。电话联系，号码是 13700001010。'),
  ware('胶片相机 成色好', 'camera', 1008, 860, 1, '快门正常，送两卷胶片。微信 xg1008。'),
  ware('徒步背包 40升', 'backpack', 1112, 230, 0, '背过一次雪山，洗干净了。微信 xg1112。'),
  ware('阅读台灯 三档光', 'lamp', 1126, 66, 0, '搬家转让，灯泡是新的。微信 xg1126。'),
  ware('充电宝 两万毫安', 'powerBank', 1006, 120, 1, '可以上飞机的规格。微信 xg1006。'),
];

/** … and what they would like to have. */
export const requests: Offer[] = [
  request('50元电话', 1003, 60.5, 5, 16),
  request('100元电话', 1008, 120.5, 3, 41),
  request('20元电话', 1010, 24, 10, 22),
  request('10元电话', 1120, 11.9, 20, 9),
  request('100元点券', 1002, 117.5, 4, 33),
  request('50元点券', 1004, 59, 8, 27),
  request('20元点券', 1005, 23.5, 40, 55),
  request('10元点券', 1106, 11.8, 15, 12),
  request('50元电话', 1115, 60.5, 0, 30),
  request('100元电话', 1007, 121, 1, 7),
  request('50元点券', 1129, 58.5, 6, 3),
  request('20元电话', 1134, 24, 0, 14),
];

/** Of the platform: the market doesn't list it, a link leads there. */
export const article: Offer = {
  ...ware(
    '头戴式耳机',
    'headphones',
    platformSeller,
    520,
    0,
    '头梁可以拉长，耳罩可以拆下来洗。\n兑换后三天内发货，包邮。',
  ),
  ...{ subType: 'entityDefault', maxNumberOfUserBuy: 1, numberOfRemain: 36, numberOfSale: 214 },
};

/** Of the first player: one on sale, and one that waits. */
export const ownOffers = (playerId: number): Offer[] => [
  { ...offer('50元点券', playerId, 59.5, 86, 42), desc: '微信 zhiyi-tea，晚上八点后发货。' },
  { ...offer('10元电话', playerId, 12.2, 3, 20), desc: '微信 zhiyi-tea，晚上八点后发货。', state: GoodsState.hide },
];
