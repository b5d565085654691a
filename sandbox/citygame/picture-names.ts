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
  ...['letterOfAppointment', 'waste', 'necklace', 'gloves', 'belt', 'ring', 'brooch', 'trousers', 'cat'],
  ...['linenSuit', 'eveningSuit', 'harvestCard'],
] as const;

/**
 * Buildings of the home map, with the names on their signs:
 * - "/common/cityGame/newcitybg/NAME.png", and "NAME-touched.png" for the outline that is shown while it is touched;
 * - what moves on it in eight frames: "/common/cityGame/dynamics/NAME-0.png" to "NAME-7.png".
 */
export const buildingPictures = {
  farm: '农场',
  orchard: '果园',
  mine: '矿场',
  ranch: '牧场',
  bank: '银行',
  exchange: '财经中心',
  serviceCentre: '公共服务中心',
  institute: '研究院',
  supermarket: '超市',
  school: '黄河商学院',
  clothesShop: '服装店',
  foodFactory: '食品厂',
  townHall: '市政厅',
  talentMarket: 'BOSS亲聘',
  restaurant: '酒楼',
  funfair: '游乐园',
  steelworks: '钢铁厂',
  machineFactory: '机械厂',
  port: '港口物流',
  starHarbour: '启明星港',
} as const;

/** The ground of each city, a port, an old capital and a village: "/common/cityGame/newcitybg/NAME.jpg" */
export const cityPictures = ['citygamehome_2', 'citygamehome_3', 'citygamehome_4'] as const;
/** What stands in the middle of each, with pictures like those of a building but no outline: nobody taps it. */
export const landmarkPictures = ['skyTower', 'pagoda', 'waterMill'] as const;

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

/**
 * Events of companies, whose pictures carry the events' own titles: "/common/cityGame/story/TITLE.jpg". Whoever writes
 * an event without a scene of its own leaves it to the picture that comes with the app.
 */
export const storyScenes = {
  暴雨将至: 'storm',
  贵客来访: 'guest',
  机器异响: 'machine',
  记者上门: 'reporters',
  员工生日: 'party',
  山路塌方: 'road',
  丰收时节: 'harvest',
} as const;

export type GoodPicture = (typeof goodPictures)[number];
export type BuildingPicture = keyof typeof buildingPictures;
export type LandmarkPicture = (typeof landmarkPictures)[number];
export type CompanyPicture = (typeof companyPictures)[number];
