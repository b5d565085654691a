import type { RobotDetail } from '../../../src/core/api/city-game-company';
import { RobotType } from '../../../src/core/enums/rovi-vora';
import { coinsPerDiamond } from '../goods/goods';
import { employeePictures } from '../picture-names';

const names = [
  '小北',
  '阿岚',
  '铁柱',
  '晓峰',
  '青禾',
  '大刘',
  '小满',
  '阿蓉',
  '老郑',
  '悠悠',
  '石磊',
  '阿杰',
  '小夏',
  '秋实',
];
/** The attribute (0 to 2) in which each type is strong, and the start of its picture's name. */
const kinds = {
  [RobotType.Intell]: { strong: 0, picture: 'intellect' },
  [RobotType.Strength]: { strong: 1, picture: 'strength' },
  [RobotType.Stamina]: { strong: 2, picture: 'stamina' },
  [RobotType.Nomral]: { strong: -1, picture: 'allRound' },
};

/** An employee; everything about him follows from his number, so that he stays the same person. */
export function employee(id: number, type: RobotType, level: number): RobotDetail {
  const { strong, picture } = kinds[type];
  const attribute = (index: number) => 6 + level * 3 + ((id * (index + 3)) % 4) + (strong === index ? 5 + level : 0);
  const [intellect, strength, stamina] = [attribute(0), attribute(1), attribute(2)];
  const productPower = Math.round((intellect + strength + stamina) / 2);
  const pictures = employeePictures.filter(name => name.startsWith(picture));
  return {
    id,
    name: names[id % names.length],
    headImg: pictures[id % pictures.length],
    level,
    type,
    attr_1: intellect,
    attr_2: strength,
    attr_3: stamina,
    loyalty: 70 + ((id * 7) % 30),
    productPower,
    ...wages(productPower),
  };
}

/** What an employee costs a day, in 金币 and in 钻石. */
const wages = (productPower: number) => ({
  dailyWage: productPower * 2,
  pveDailyWage: productPower * 2,
  pvpDailyWage: (productPower * 2) / coinsPerDiamond,
  expectDailyWage: productPower * 2,
});
