import type { RobotDetail } from '../../../../src/core/api/city-game-company';
import { CompanyMode, RobotType } from '../../../../src/core/enums/city-game';
import { safeDiv, safeMul } from '../../../../src/core/util/decimals';
import { coinsPerDiamond } from '../../goods/goods';
import { employeePictures } from '../../picture-names';

type Person = Required<
  Pick<RobotDetail, 'id' | 'name' | 'headImg' | 'level' | 'type' | 'attr_1' | 'attr_2' | 'attr_3' | 'productPower'>
>;
export interface Employee extends Person {
  /** A day, in the money of the company's mode. */
  wage: number;
}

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

/** An attribute (0 to 2) of the people of a type and level; `luck` is what one has more than the next. */
function attribute(type: RobotType, level: number, index: number, luck: number) {
  return 6 + level * 3 + luck + (kinds[type].strong === index ? 5 + level : 0);
}

/** Somebody who looks for work. Everything about him follows from his number, so that he stays the same person. */
export function person(id: number, type: RobotType, level: number): Person {
  const [intellect, strength, stamina] = [0, 1, 2].map(index => attribute(type, level, index, (id * (index + 3)) % 4));
  const pictures = employeePictures.filter(name => name.startsWith(kinds[type].picture));
  return {
    id,
    name: names[id % names.length],
    headImg: pictures[id % pictures.length],
    level,
    type,
    attr_1: intellect,
    attr_2: strength,
    attr_3: stamina,
    productPower: Math.round((intellect + strength + stamina) / 2),
  };
}

/** Wages are paid in 金币 in the normal mode, in 钻石 in the competitive one. */
const inMoney = (coins: number, mode: CompanyMode) =>
  mode === CompanyMode.PVP ? safeDiv(coins, coinsPerDiamond) : coins;
export const wageInMode = (wage: number, from: CompanyMode, to: CompanyMode) =>
  from === to ? wage : to === CompanyMode.PVP ? safeDiv(wage, coinsPerDiamond) : safeMul(wage, coinsPerDiamond);

/** What somebody thinks he is worth a day. */
export const expectedWage = ({ productPower }: Pick<Person, 'productPower'>, mode: CompanyMode) =>
  inMoney(productPower * 2, mode);
/** What people of a type and level usually expect. */
export const usualWage = (type: RobotType, level: number, mode: CompanyMode) =>
  inMoney(Math.round([0, 1, 2].reduce((sum, index) => sum + attribute(type, level, index, 1.5), 0)), mode);

/** Who is paid less than he expects can be won over by others. In the normal mode nobody tries. */
export function loyalty(employee: Employee, mode: CompanyMode): number {
  const paid = mode === CompanyMode.PVP ? employee.wage / expectedWage(employee, mode) : 1;
  return Math.min(100, Math.round(paid * 75) + ((employee.id * 7) % 20));
}
