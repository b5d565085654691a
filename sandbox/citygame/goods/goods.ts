import type { ResourceConfig } from '../../../src/core/api/city-game-resource';
import { EffectActionLimit, StoreHouseType } from '../../../src/core/enums/city-game';
import { safeAdd, safeMul } from '../../../src/core/util/decimals';
import { toFixed } from '../../../src/core/util/numbers';
import type { GoodPicture } from '../picture-names';

/** A good with its usual price, from which every other price follows. */
export interface Good extends ResourceConfig {
  /** In 金币, and in 钻石. */
  pvePrice: number;
  pvpPrice: number;
}

/** How many 金币 buy about as much as one 钻石. */
export const coinsPerDiamond = 10;

type Row = [id: number, icon: GoodPicture, name: string, price: number, grade: number, size: number, desc: string];

/** `price` is in 金币; `grade` colours the frame; `size` is the room that one takes in a warehouse. */
const crops: Row[] = [
  [9101, 'wheat', '小麦', 4, 0, 0.1, '金黄饱满的麦穗，磨成面粉就是一座城市的早餐。'],
  [9102, 'rice', '新米', 10, 0, 0.1, '当季新收的稻米，农场的招牌，家家户户都离不开。'],
  [9103, 'corn', '玉米', 3.5, 0, 0.1, '能当粮食，也是牧场牛羊最爱的饲料。'],
  [9104, 'vegetables', '时蔬', 5, 0, 0.2, '清早采摘的一篮子蔬菜，放久了就不新鲜了。'],
  [9105, 'cotton', '棉花', 6, 0, 0.2, '柔软洁白，是布料的来处。'],
  [9111, 'apples', '苹果', 6, 0, 0.1, '又脆又甜，果园秋天的颜色。'],
  [9112, 'grapes', '葡萄', 8, 0, 0.1, '一半鲜吃，一半酿酒。'],
  [9121, 'milk', '鲜奶', 7, 0, 0.1, '每天清晨从牧场送出的第一车。'],
  [9122, 'eggs', '鸡蛋', 5, 0, 0.1, '轻拿轻放。'],
  [9123, 'beef', '牛肉', 22, 1, 0.2, '草饲牛肉，酒楼的大厨点名要它。'],
  [9124, 'fish', '鲜鱼', 16, 0, 0.2, '随晚班船靠岸，天亮前就要卖完。'],
];
const materials: Row[] = [
  [9201, 'wood', '原木', 3.2, 0, 0.5, '刚运下山的圆木，造纸、做家具都用得上。'],
  [9202, 'ironOre', '铁矿石', 5, 0, 0.5, '沉甸甸的红褐色石头，钢铁厂的口粮。'],
  [9203, 'coal', '煤炭', 4, 0, 0.5, '炼钢和发电都靠它。'],
  [9204, 'copper', '铜锭', 12, 0, 0.3, '导电性好，芯片和电池的心脏。'],
  [9205, 'oil', '石油', 14, 0, 0.5, '一桶桶从远洋货轮上卸下来。'],
  [9206, 'stone', '石料', 2.5, 0, 0.8, '盖房修路的底子。'],
  [9207, 'sand', '细沙', 2, 0, 0.8, '烧成玻璃，拌成水泥。'],
  [9208, 'water', '清水', 0.5, 0, 0.1, '万物生长都要它，价格最亲民。'],
  [9209, 'electricity', '电力', 1, 0, 0, '不占仓库，却让整座城市亮着。'],
  [9301, 'flour', '面粉', 9, 0, 0.1, '雪白细腻，能变成面包，也能变成面条。'],
  [9302, 'cloth', '布料', 15, 0, 0.2, '按匹出售，花色任选。'],
  [9303, 'steel', '钢材', 18, 0, 0.5, '一座城市的骨头。'],
  [9304, 'glass', '玻璃', 10, 0, 0.3, '易碎品，搬运时请慢一点。'],
  [9305, 'cement', '水泥', 8, 0, 0.5, '哪里有工地，哪里就有它。'],
  [9306, 'plastic', '塑料', 20, 0, 0.2, '从石油里来，到玩具和家电里去。'],
  [9307, 'paper', '纸张', 8, 0, 0.1, '合同、账本和书都从它开始。'],
  [9308, 'leather', '皮革', 26, 1, 0.2, '鞋匠和箱包师傅的最爱。'],
  [9309, 'screws', '精密螺丝', 6, 0, 0, '小零件，大机器。'],
  [9310, 'gears', '齿轮', 24, 0, 0.2, '一个带动另一个。'],
  [9311, 'batteries', '储能电池', 36, 1, 0.1, '把白天的光存到夜里用。'],
  [9312, 'chips', '星火芯片', 88, 2, 0, '本城研究院的得意之作，供不应求。'],
];
const products: Row[] = [
  [9401, 'bread', '面包', 14, 0, 0.1, '刚出炉，排队的人已经拐过街角。'],
  [9402, 'noodles', '牛肉面', 32, 1, 0.1, '一碗热汤下肚，又能跑半天业务。'],
  [9403, 'juice', '鲜榨果汁', 18, 0, 0.1, '夏天卖得最快。'],
  [9404, 'wine', '葡萄酒', 60, 2, 0.1, '谈成大单时开一瓶。'],
  [9405, 'tea', '明前茶', 45, 1, 0.1, '清明前采的嫩芽，招待客人最体面。'],
  [9406, 'cake', '生日蛋糕', 58, 1, 0.2, '吹蜡烛之前，记得先许一个愿。'],
  [9407, 'iceCream', '冰淇淋', 15, 0, 0.1, '游乐园门口的常胜将军。'],
  [9412, 'cosmetics', '护肤套装', 95, 2, 0.1, '橱窗里最亮的一格。'],
  [9413, 'furniture', '实木家具', 120, 1, 2, '搬新家的第一笔开销。'],
  [9414, 'toy', '毛绒玩具', 38, 0, 0.2, '孩子们排着队要它。'],
  [9415, 'books', '书籍', 28, 0, 0.1, '黄河商学院的学生人手几本。'],
  [9416, 'medicine', '常备药', 50, 1, 0.1, '希望你用不上，但家里要有。'],
  [9417, 'porcelain', '青花瓷瓶', 180, 3, 0.3, '老窑口出品，越放越值钱。'],
  [9421, 'phone', '智能手机', 260, 2, 0.1, '一半的生意是在它上面谈成的。'],
  [9422, 'computer', '电脑', 420, 2, 0.5, '账算得清楚，心里才不慌。'],
];
const wearables: [...Row, part: number, influence: number][] = [
  [9501, 'hat', '绅士礼帽', 160, 1, 0.1, '戴上它，握手时对方会多看你一眼。', 1, 3],
  [9502, 'glasses', '金丝眼镜', 220, 1, 0, '看合同时不会漏掉小字。', 2, 4],
  [9503, 'watch', '机械腕表', 680, 3, 0, '准时，是商人的信用。', 4, 12],
  [9504, 'suit', '定制西装', 460, 2, 0.1, '黄河路老裁缝的手艺。', 6, 8],
  [9505, 'briefcase', '牛皮公文包', 380, 2, 0.2, '装得下合同，也装得下便当。', 8, 6],
  [9506, 'shoes', '轻便跑鞋', 90, 1, 0.1, '跑业务，先把路跑熟。', 9, 2],
  [9507, 'car', '家用轿车', 5200, 4, 5, '停在公司门口，自己就是名片。', 10, 40],
  [9508, 'necklace', '翡翠项链', 720, 3, 0, '祖母绿配真金，晚宴上的一点光。', 3, 12],
  [9509, 'gloves', '羊皮手套', 130, 1, 0, '冬天谈生意，手要暖。', 5, 3],
  [9510, 'belt', '牛皮腰带', 150, 1, 0, '扣得端正，人也站得直。', 7, 3],
  [9511, 'ring', '蓝宝石戒指', 980, 4, 0, '签下大单那天，留给自己的纪念。', 14, 18],
  [9512, 'brooch', '星火胸针', 260, 2, 0, '别上它，走到哪里都有人认得你来自商途星火。', 13, 5],
  [9513, 'trousers', '直筒西裤', 180, 1, 0.1, '一道裤线，分寸都在里面。', 12, 4],
  [9514, 'cat', '招财橘猫', 880, 3, 0.5, '它不管账，但它在的时候生意总是不错。', 11, 15],
  [9515, 'linenSuit', '亚麻西装', 240, 1, 0.1, '轻薄透气，夏天出差的首选。', 6, 4],
  [9516, 'eveningSuit', '晚宴礼服', 760, 3, 0.1, '商会年会的入场券，藏在领结里。', 6, 13],
  [9411, 'clothes', '休闲装', 42, 0, 0.1, '上班逛街都合适。', 6, 1],
];

const plain = ([id, icon, name, price, grade, size, desc]: Row, ...tags: string[]): Good => ({
  id,
  icon,
  name,
  grade,
  desc,
  size,
  volume: size,
  tags,
  sellLevel: 1,
  productPower: Math.ceil(price / 20),
  canEquip: false,
  canUse: false,
  canPersonSell: true,
  canPveSell: true,
  canPvpSell: true,
  effectActionType: StoreHouseType.Person,
  effectActionLimit: EffectActionLimit.None,
  pvePrice: price,
  pvpPrice: round(price / coinsPerDiamond),
  // The system shop is the dear way out for whoever finds no seller, and the cheap one for whoever finds no buyer.
  systemPveSellPrice: id < 9400 ? round(price * 1.3) : 0,
  // In hundredths, as players see it.
  systemPvpSellPrice: id < 9400 ? Math.ceil((price * 130) / coinsPerDiamond) / 100 : 0,
  systemPveBuyBackPrice: round(price * 0.6),
  systemPvpBuyBackPrice: 0,
});
const round = (price: number) => Number(price.toPrecision(3));

const money = (row: Row): Good => ({
  ...plain(row, '货币'),
  productPower: 0,
  canPersonSell: row[0] === 2,
  canPveSell: false,
  canPvpSell: row[0] === 2,
  systemPveSellPrice: 0,
  systemPvpSellPrice: 0,
  systemPveBuyBackPrice: 0,
});
const prop = (row: Row, where: StoreHouseType, on: EffectActionLimit): Good => ({
  ...plain(row, '道具'),
  canUse: true,
  effectActionType: where,
  effectActionLimit: on,
  systemPveSellPrice: round(row[3] * 1.3),
});

/** Where an equipment item is worn (an `EquipPlace`), and the influence that it gives. */
export const equipment = new Map(wearables.map(([id, , , , , , , part, influence]) => [id, { part, influence }]));

export const goods: Good[] = [
  money([1, 'diamond', '钻石', 10, 3, 0, '拓市模式的货币，真金白银的较量都用它。']),
  money([2, 'coin', '金币', 1, 1, 0, '普通模式的货币，生意从第一枚开始。']),
  prop(
    [101, 'stamina', '体力', 2, 0, 0, '用一份，探险队少歇十分钟。'],
    StoreHouseType.Person,
    EffectActionLimit.OnlyMyself,
  ),
  ...crops.map(row => plain(row, '农产品', '食品')),
  ...materials.map(row => plain(row, row[0] < 9300 ? '原料' : '工业品')),
  ...products.map(row => plain(row, row[0] < 9410 ? '食品' : '日用品')),
  ...wearables.map(([id, icon, name, price, grade, size, desc]) => ({
    ...plain([id, icon, name, price, grade, size, desc], '装备'),
    canEquip: true,
  })),
  prop(
    [9601, 'giftPack', '伴手礼盒', 66, 2, 0.1, '送给朋友，两人的亲密度各加 5。'],
    StoreHouseType.Person,
    EffectActionLimit.NoMyself,
  ),
  prop(
    [9602, 'speedUpCard', '加速卡', 120, 2, 0, '用在公司上，正在进行的生产立刻完成一轮。'],
    StoreHouseType.Company,
    EffectActionLimit.None,
  ),
  prop(
    [9605, 'harvestCard', '丰收卡', 150, 2, 0, '贴在公司里，一天之内资源产量提高两成。'],
    StoreHouseType.Company,
    EffectActionLimit.None,
  ),
  plain([9603, 'skillBook', '技能书', 80, 2, 0, '学习技能时用得上，黄河商学院指定教材。'], '学习'),
  plain([9604, 'letterOfAppointment', '空白聘书', 30, 1, 0, '签上名字，就多了一位并肩的人。'], '办公'),
  {
    ...plain([9701, 'waste', '工业垃圾', 0.5, 0, 0.5, '生产留下的废料，尽快处理掉吧。'], '垃圾'),
    canPersonSell: false,
  },
];

const byId = new Map(goods.map(good => [good.id, good]));
export const goodOf = (id: number) => byId.get(Number(id));
/** In 钻石, at the usual prices. */
export const valueOf = (items: { id: number; num: number }[]) =>
  toFixed(
    items.reduce((sum, { id, num }) => safeAdd(sum, safeMul(num, goodOf(id)?.pvpPrice ?? 0)), 0),
    2,
  );
/** Costs and rewards as the game writes them: "id,amount;id,amount". */
export const resText = (items: { id: number; num: number }[]) => items.map(({ id, num }) => `${id},${num}`).join(';');
export const resItems = (text: string) =>
  text
    .split(';')
    .filter(Boolean)
    .map(item => {
      const [id, num] = item.split(',').map(Number);
      return { id, num };
    });
