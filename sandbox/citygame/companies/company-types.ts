import type { ResNum } from '../../../src/core/api/city-game-resource';
import type { CompanyPicture } from '../picture-names';

/** One production line: what a run makes and uses, and how long it takes. */
interface Recipe {
  /** The lowest company level that has the line. */
  level: number;
  name: string;
  makes: ResNum[];
  uses: ResNum[];
  cycleS: number;
}

export interface CompanyType {
  id: number;
  name: string;
  picture: CompanyPicture;
  desc: string;
  /** The skill that higher levels ask of the general manager. */
  skill: number;
  /** Makers start in the normal mode, shops and the bank in the competitive one. */
  kind: 'maker' | 'shop' | 'bank';
  /** In 金币: what founding costs, and a day's rent at level 1. */
  price: number;
  rent: number;
  /** Goods needed besides the money, per level. */
  materials: ResNum[];
  staff: number;
  recipes: Recipe[];
  /** Goods sold to everybody, and goods sold to companies only. */
  retail: number[];
  wholesale: number[];
}

const res = (...pairs: [id: number, num: number][]): ResNum[] => pairs.map(([id, num]) => ({ id, num }));
const line = (level: number, name: string, minutes: number, makes: ResNum[], uses: ResNum[]): Recipe => ({
  level,
  name,
  cycleS: minutes * 60,
  makes,
  uses,
});

/** In the order of the game's lists. The tutorial leads through the farm: its first line makes new rice. */
export const companyTypes: CompanyType[] = [
  {
    id: 1031,
    name: '农场',
    picture: 'farm',
    desc: '从一块田开始的生意。种植粮食、蔬菜和棉花，供应食品厂、超市和千家万户，是每位新商人最稳当的第一步。',
    skill: 201,
    kind: 'maker',
    price: 800,
    rent: 20,
    materials: res([9201, 5]),
    staff: 3,
    recipes: [
      line(1, '种植新米', 10, res([9102, 10]), res([9208, 20], [9209, 10])),
      line(1, '种植小麦', 10, res([9101, 20]), res([9208, 20], [9209, 10])),
      line(1, '种植时蔬', 8, res([9104, 12]), res([9208, 24], [9209, 6])),
      line(2, '种植玉米', 10, res([9103, 24]), res([9208, 20], [9209, 10])),
      line(3, '种植棉花', 15, res([9105, 20]), res([9208, 30], [9209, 15])),
    ],
    retail: [9101, 9102, 9104, 9103, 9105],
    wholesale: [],
  },
  {
    id: 1032,
    name: '果园',
    picture: 'orchard',
    desc: '漫山的苹果和葡萄。果子可以直接卖，也可以榨汁、酿酒，越往后越香。',
    skill: 201,
    kind: 'maker',
    price: 1500,
    rent: 30,
    materials: res([9201, 20]),
    staff: 3,
    recipes: [
      line(1, '采摘苹果', 10, res([9111, 18]), res([9208, 24], [9209, 8])),
      line(1, '采摘葡萄', 12, res([9112, 16]), res([9208, 24], [9209, 10])),
      line(3, '采制明前茶', 30, res([9405, 8]), res([9208, 40], [9307, 6], [9209, 20])),
    ],
    retail: [9111, 9112, 9405],
    wholesale: [],
  },
  {
    id: 1033,
    name: '牧场',
    picture: 'ranch',
    desc: '牛羊成群的草坡。每天送出鲜奶和鸡蛋，牛肉和皮革则是酒楼与工坊的抢手货。',
    skill: 201,
    kind: 'maker',
    price: 2400,
    rent: 40,
    materials: res([9201, 30], [9103, 20]),
    staff: 4,
    recipes: [
      line(1, '挤鲜奶', 8, res([9121, 16]), res([9103, 12], [9208, 20])),
      line(1, '收鸡蛋', 8, res([9122, 20]), res([9103, 10], [9208, 10])),
      line(2, '出栏肉牛', 20, res([9123, 12], [9308, 3]), res([9103, 40], [9208, 40])),
    ],
    retail: [9121, 9122, 9123],
    wholesale: [9308],
  },
  {
    id: 1034,
    name: '矿场',
    picture: 'mine',
    desc: '向大地要原料。铁矿、煤炭和铜，是所有工厂的起点。',
    skill: 202,
    kind: 'maker',
    price: 4000,
    rent: 60,
    materials: res([9201, 40], [9303, 10]),
    staff: 5,
    recipes: [
      line(1, '开采铁矿石', 12, res([9202, 24], [9701, 1]), res([9209, 40])),
      line(1, '开采煤炭', 12, res([9203, 28], [9701, 1]), res([9209, 36])),
      line(1, '开采石料', 10, res([9206, 40], [9207, 20]), res([9209, 50])),
      line(3, '冶炼铜锭', 20, res([9204, 16], [9701, 2]), res([9203, 10], [9209, 50])),
    ],
    retail: [],
    wholesale: [9202, 9203, 9206, 9207, 9204],
  },
  {
    id: 1041,
    name: '钢铁厂',
    picture: 'steelworks',
    desc: '炉火不熄。把矿石炼成钢材，供应全城的机械与建筑。',
    skill: 202,
    kind: 'maker',
    price: 8000,
    rent: 100,
    materials: res([9206, 60], [9305, 40]),
    staff: 6,
    recipes: [
      line(1, '冶炼钢材', 15, res([9303, 14], [9701, 2]), res([9202, 20], [9203, 16])),
      line(2, '烧制水泥', 10, res([9305, 24]), res([9206, 30], [9203, 10])),
      line(2, '烧制玻璃', 12, res([9304, 18]), res([9207, 40], [9203, 10])),
    ],
    retail: [],
    wholesale: [9303, 9305, 9304],
  },
  {
    id: 1042,
    name: '机械厂',
    picture: 'machineFactory',
    desc: '从一颗螺丝到一辆汽车。工序长，利润也厚。',
    skill: 202,
    kind: 'maker',
    price: 12_000,
    rent: 150,
    materials: res([9303, 40], [9305, 60]),
    staff: 8,
    recipes: [
      line(1, '车制螺丝', 8, res([9309, 40]), res([9303, 8])),
      line(1, '铣制齿轮', 15, res([9310, 14]), res([9303, 12], [9209, 30])),
      line(2, '组装储能电池', 20, res([9311, 12]), res([9204, 16], [9306, 4])),
      line(4, '组装轿车', 120, res([9507, 1]), res([9303, 60], [9310, 40], [9311, 10], [9304, 20])),
    ],
    retail: [],
    wholesale: [9309, 9310, 9311, 9507],
  },
  {
    id: 1043,
    name: '食品厂',
    picture: 'foodFactory',
    desc: '把田里的收成变成餐桌上的味道。面粉、面包、果汁，走量是关键。',
    skill: 204,
    kind: 'maker',
    price: 5000,
    rent: 80,
    materials: res([9303, 20], [9304, 20]),
    staff: 5,
    recipes: [
      line(1, '磨制面粉', 8, res([9301, 16]), res([9101, 24], [9209, 10])),
      line(1, '烘焙面包', 12, res([9401, 24]), res([9301, 18], [9122, 8], [9208, 20])),
      line(2, '鲜榨果汁', 10, res([9403, 16]), res([9111, 24], [9208, 10])),
      line(3, '酿造葡萄酒', 60, res([9404, 12]), res([9112, 50], [9304, 12])),
    ],
    retail: [],
    wholesale: [9301, 9401, 9403, 9404],
  },
  {
    id: 1061,
    name: '港口物流',
    picture: 'port',
    desc: '连接大海的一扇门。渔获、石油和远方的货物从这里进城。',
    skill: 205,
    kind: 'maker',
    price: 15_000,
    rent: 180,
    materials: res([9303, 60], [9201, 100]),
    staff: 8,
    recipes: [
      line(1, '出海捕鱼', 20, res([9124, 20]), res([9205, 6], [9209, 20])),
      line(2, '接卸石油', 30, res([9205, 24]), res([9209, 120])),
      line(3, '裂解塑料', 25, res([9306, 16], [9701, 3]), res([9205, 14], [9209, 40])),
    ],
    retail: [9124],
    wholesale: [9205, 9306],
  },
  {
    id: 1062,
    name: '研究院',
    picture: 'institute',
    desc: '把想法变成专利。芯片、药品和电脑，都是这里点亮的星火。',
    skill: 207,
    kind: 'maker',
    price: 20_000,
    rent: 240,
    materials: res([9304, 80], [9415, 20]),
    staff: 8,
    recipes: [
      line(1, '研制常备药', 20, res([9416, 10]), res([9208, 60], [9104, 20], [9304, 10])),
      line(2, '蚀刻星火芯片', 45, res([9312, 8]), res([9207, 60], [9204, 16], [9209, 80])),
      line(3, '组装智能手机', 60, res([9421, 4]), res([9312, 4], [9311, 4], [9304, 8])),
      line(4, '组装电脑', 90, res([9422, 4]), res([9312, 8], [9306, 12], [9309, 20])),
    ],
    retail: [],
    wholesale: [9416, 9312, 9421, 9422],
  },
  {
    id: 1051,
    name: '服装店',
    picture: 'clothesShop',
    desc: '临街的橱窗，一季一换。进货、上架、迎客，眼光就是利润。',
    skill: 203,
    kind: 'shop',
    price: 6000,
    rent: 60,
    materials: res([9302, 20], [9304, 10]),
    staff: 4,
    recipes: [],
    retail: [9411, 9502, 9504, 9501, 9506, 9505, 9503, 9412, 9508, 9509, 9510, 9511, 9512, 9513, 9515, 9516],
    wholesale: [],
  },
  {
    id: 1052,
    name: '超市',
    picture: 'supermarket',
    desc: '全城最热闹的货架。什么都卖一点，薄利多销。',
    skill: 203,
    kind: 'shop',
    price: 7000,
    rent: 80,
    materials: res([9303, 20], [9201, 30]),
    staff: 5,
    recipes: [],
    retail: [9401, 9403, 9121, 9122, 9104, 9124, 9407, 9416, 9414, 9415, 9601],
    wholesale: [],
  },
  {
    id: 1053,
    name: '酒楼',
    picture: 'restaurant',
    desc: '三层飞檐，灯火到深夜。好菜留得住客人，也谈得成生意。',
    skill: 204,
    kind: 'shop',
    price: 9000,
    rent: 100,
    materials: res([9201, 60], [9417, 2]),
    staff: 6,
    recipes: [],
    retail: [9402, 9404, 9405, 9406],
    wholesale: [],
  },
  {
    id: 1054,
    name: '游乐园',
    picture: 'funfair',
    desc: '摩天轮一转，整座城市都慢下来。周末的收入抵得上平日一周。',
    skill: 203,
    kind: 'shop',
    price: 16_000,
    rent: 200,
    materials: res([9303, 80], [9310, 20]),
    staff: 8,
    recipes: [],
    retail: [9407, 9414, 9406, 9601],
    wholesale: [],
  },
  {
    id: 101,
    name: '银行',
    picture: 'bank',
    desc: '替别人保管信任。吸收储蓄、发放贷款、代办转账，五级以后全部业务开放。',
    skill: 206,
    kind: 'bank',
    price: 50_000,
    rent: 500,
    materials: res([9206, 200], [9303, 100]),
    staff: 0,
    recipes: [],
    retail: [],
    wholesale: [],
  },
];

const byId = new Map(companyTypes.map(type => [type.id, type]));
export const companyType = (id: number) => byId.get(Number(id));
