/**
 * Every picture that records of the city game name. Whoever adds a record with a new picture adds its name here, and
 * whoever draws the pictures draws these. Addresses are below the image root of the static content.
 */

const numbered = (name: string, count: number) => Array.from({ length: count }, (_, index) => `${name}-${index + 1}`);

/** "/common/cityGame/resicon/NAME.png" */
export const goodPictures = [
  ...['diamond', 'coin', 'stamina', 'wheat', 'corn', 'rice', 'vegetables', 'apples', 'grapes', 'cotton'],
  ...['wood', 'milk', 'eggs', 'beef', 'fish', 'ironOre', 'coal', 'copper', 'oil', 'stone', 'sand', 'water'],
  ...['electricity', 'flour', 'cloth', 'steel', 'glass', 'cement', 'plastic', 'paper', 'leather', 'chips'],
  ...['screws', 'batteries', 'gears', 'bread', 'noodles', 'juice', 'wine', 'tea', 'clothes', 'shoes'],
  ...['furniture', 'phone', 'computer', 'car', 'toy', 'medicine', 'cosmetics', 'books', 'cake', 'iceCream'],
  ...['porcelain', 'suit', 'hat', 'glasses', 'watch', 'briefcase', 'skillBook', 'speedUpCard', 'giftPack'],
  ...['letterOfAppointment', 'waste'],
] as const;

/**
 * Buildings of the home map, with the names on their signs:
 * - "/common/cityGame/newcitybg/NAME.png", and "NAME-touched.png" for the outline that is shown while it is touched;
 * - what moves on it in four frames: "/common/cityGame/dynamics/NAME-0.png" to "NAME-3.png".
 */
export const buildingPictures = {
  farm: { sign: '农场', moves: true },
  orchard: { sign: '果园', moves: false },
  mine: { sign: '矿场', moves: true },
  ranch: { sign: '牧场', moves: false },
  bank: { sign: '银行', moves: false },
  exchange: { sign: '证券交易所', moves: true },
  serviceCentre: { sign: '公共服务中心', moves: false },
  institute: { sign: '研究院', moves: false },
  supermarket: { sign: '超市', moves: false },
  school: { sign: '黄河商学院', moves: false },
  clothesShop: { sign: '服装店', moves: true },
  foodFactory: { sign: '食品厂', moves: true },
  townHall: { sign: '市政厅', moves: true },
  talentMarket: { sign: 'BOSS亲聘', moves: false },
  restaurant: { sign: '酒楼', moves: true },
  funfair: { sign: '游乐园', moves: true },
  steelworks: { sign: '钢铁厂', moves: true },
  machineFactory: { sign: '机械厂', moves: true },
  port: { sign: '港口物流', moves: false },
} as const;

/** The ground of each city, a port, an old capital and a village: "/common/cityGame/newcitybg/NAME.jpg" */
export const cityPictures = ['citygamehome_2', 'citygamehome_3', 'citygamehome_4'] as const;

/**
 * Companies, named after their buildings:
 * - "/common/cityGame/company/NAME.png", and "NAME1.png" for one that isn't founded yet;
 * - the room behind the company's figures: "/common/cityGame/other/NAME.jpg".
 */
export const companyPictures = [
  ...['farm', 'orchard', 'ranch', 'mine', 'steelworks', 'machineFactory', 'foodFactory', 'clothesShop', 'supermarket'],
  ...['restaurant', 'funfair', 'port', 'institute', 'bank'],
] as const;

/** Players' faces: "/imgManger/NAME" */
export const playerPictures = [...numbered('woman', 14), ...numbered('man', 14)].map(name => `${name}.png`);

/** Employees' faces, by what they are good at: "/common/cityGame/employee/NAME.jpg" */
export const employeePictures = ['intellect', 'strength', 'stamina', 'allRound'].flatMap(role => numbered(role, 8));

/** Gift packs, whose pictures carry the packs' own names: "/common/cityGame/cdks/NAME.jpg" */
export const packPictures = {
  新手礼包: 'starter',
  成长礼包: 'growth',
  商人礼包: 'merchant',
  节日礼包: 'festival',
  荣誉礼包: 'honour',
  好友礼包: 'friendship',
} as const;

export type GoodPicture = (typeof goodPictures)[number];
export type BuildingPicture = keyof typeof buildingPictures;
export type CompanyPicture = (typeof companyPictures)[number];
