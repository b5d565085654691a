/*
 * Adds to employee records what the lists show: the best attribute, the type in words, the
 * workplace and the wages. The given records stay unchanged.
 */
import type { RobotDetail } from '../../core/api/city-game-company';
import { textOf, toFixed } from '../../core/util/numbers';
import { RoviVora } from './enums';

export interface RobotRow extends RobotDetail {
  /** Number of the best attribute: 2 for `attr_2`. */
  maximum: number;
  typeDesc: string;
  joinTime: string;
  salary: string;
  /** Only of the hired. */
  expectSalary?: string;
}

const TYPES: { [type: number]: string | undefined } = {
  [RoviVora.RobotType.Intell]: '智力型',
  [RoviVora.RobotType.Strength]: '力量型',
  [RoviVora.RobotType.Stamina]: '耐力型',
};

/** Employees with their texts. */
export function assemblyRobotDesc(employees: RobotDetail[]): RobotRow[] {
  return employees.map(employee => ({
    ...employee,
    maximum: bestAttribute(employee),
    typeDesc: TYPES[employee.type] ?? '综合型',
    ...wages(employee),
  }));
}

/** Of equal attributes the later one counts. */
function bestAttribute(employee: RobotDetail): number {
  const values = [employee.attr_1, employee.attr_2, employee.attr_3].map(Number);
  // Attributes 5, 8 and 8 give index 2, so the result is 3.
  return values.lastIndexOf(Math.max(...values)) + 1;
}

function wages(employee: RobotDetail): Pick<RobotRow, 'joinTime' | 'salary' | 'expectSalary'> {
  // Without a company there is no mode to choose a currency by, so the wage is a dash and
  // `expectSalary` stays unset.
  if (!employee.playerCompanyId) return { joinTime: '待入职', salary: '--' };
  const pvp = employee.companyMode === RoviVora.CompanyMode.PVP;
  // A missing wage counts as 0. The company's mode sets the currency of the expected wage too.
  const aDay = (wage = 0) => `${textOf(toFixed(wage, 2))}${pvp ? '钻石' : '金币'}/天`;
  return {
    joinTime: employee.companyName ?? '',
    salary: aDay(pvp ? employee.pvpDailyWage : employee.pveDailyWage),
    expectSalary: aDay(employee.expectDailyWage),
  };
}
