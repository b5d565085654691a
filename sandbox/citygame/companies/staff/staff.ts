/*
 * Keeps the employees of all companies: hires, pays, dismisses and poaches them, and turns them
 * into the records that players see. The people themselves are in each company's employees array;
 * Staff adds a counter that numbers them across all companies, so a number alone finds a person
 * and stays with him when he moves. Wages are in the money of the company's mode, so a change of
 * mode has to go through changeMoney.
 */
import type { RobotDetail } from '../../../../src/core/api/city-game-company';
import { CompanyMode, RobotType } from '../../../../src/core/enums/city-game';
import { safeAdd, safeMul } from '../../../../src/core/util/decimals';
import { Refusal } from '../../../refusal';
import type { Companies, Company } from '../companies';
import { configOf } from '../company-configs';
import { Employee, expectedWage, loyalty, person, usualWage, wageInMode } from './employees';

/**
 * Both the types that recruit accepts and the order in which settle hands them out: the fifth
 * person is of the first type again.
 */
const kinds = [RobotType.Nomral, RobotType.Strength, RobotType.Stamina, RobotType.Intell];
/** Below this loyalty an employee listens to other companies. */
const loyalEnough = 40;

/** Who works where, and for how much. */
export class Staff {
  private count = 0;
  constructor(private readonly companies: Companies) {}

  /** People who have been there for long; `paid` is their wage as a share of what they expect. */
  settle(company: Company, count: number, level: number, paid = 1) {
    for (let index = 0; index < count; index++) {
      const someone = person(++this.count, kinds[index % kinds.length], level);
      company.employees.push({ ...someone, wage: safeMul(expectedWage(someone, company.mode), paid) });
    }
  }

  /**
   * Makes every check before it takes a number or touches the staff. A level 2 strength worker in
   * the normal mode usually expects 48, so an offer of 23 is refused and 24 is enough.
   */
  recruit(company: Company, type: RobotType, minLevel: number, wage: number): Employee {
    const level = Math.max(1, Math.floor(minLevel));
    // Written as negations so that NaN, which a wage that isn't a number becomes, is refused too.
    if (!kinds.includes(type) || !(wage > 0) || !(minLevel >= 0)) throw new Refusal(2062, '招聘条件有误');
    this.checkRoom(company);
    const highest = company.level + 2;
    if (level > highest) throw new Refusal(2064, `公司目前最高只能聘请 ${highest} 级员工`);
    // Beginners take any job; the others know what they are worth.
    if (level > 1 && wage < usualWage(type, level, company.mode) / 2)
      throw new Refusal(2065, '薪资太低，没有人愿意应聘');
    const id = ++this.count;
    // In the normal mode every fifth number brings somebody one level better than asked for, but
    // never above the highest level allowed.
    const lucky = company.mode === CompanyMode.PVE && id % 5 === 0 && level < highest;
    const employee = { ...person(id, type, lucky ? level + 1 : level), wage };
    company.employees.push(employee);
    return employee;
  }
  /**
   * A level without a configuration has room for nobody.
   */
  private checkRoom({ companyId, level, employees }: Company) {
    if (employees.length >= (configOf(companyId, level)?.robotNum ?? 0))
      throw new Refusal(2063, '当前员工人数已满，请升级公司增加员工人数或解雇其他员工');
  }

  /**
   * A lower wage is accepted, but in the competitive mode it lowers the loyalty that poach looks
   * at.
   */
  changeWage(company: Company, employeeId: number, wage: number) {
    if (!(wage > 0)) throw new Refusal(2062, '薪资为大于0的数值');
    this.employeeOf(company, employeeId).wage = wage;
  }
  dismiss(company: Company, employeeId: number) {
    const employee = this.employeeOf(company, employeeId);
    // Puts a new array in place of the old one, so an array taken from the company earlier still
    // contains him.
    company.employees = company.employees.filter(other => other !== employee);
    return employee;
  }
  private employeeOf({ employees }: Company, employeeId: number) {
    const employee = employees.find(({ id }) => id === Number(employeeId));
    if (!employee) throw new Refusal(2066, '该员工已经离开公司');
    return employee;
  }
  /** Wins an employee over for more money; says who has lost him. */
  poach(company: Company, employeeId: number, wage: number): { employee: Employee; loser: Company } {
    const loser = this.companies.all.find(({ employees }) => employees.some(({ id }) => id === Number(employeeId)));
    if (!loser || loser === company) throw new Refusal(2066, '该员工已经离开原公司');
    const employee = this.employeeOf(loser, employeeId);
    if (loser.mode !== CompanyMode.PVP || company.mode !== CompanyMode.PVP)
      throw new Refusal(2067, '只有拓市模式的公司之间才能挖人');
    // At half the expected wage, employee 3 has a loyalty of 38 + 1 = 39 and can be won over,
    // while employee 4 has 38 + 8 = 46 and stays.
    if (loyalty(employee, loser.mode) >= loyalEnough) throw new Refusal(2067, '该员工对公司很忠诚，不愿意离开');
    if (!(wage > employee.wage)) throw new Refusal(2065, '薪资为大于原始薪资的数值');
    // The last check before anything changes; a full company must be refused while the employee is
    // still with the loser.
    this.checkRoom(company);
    this.dismiss(loser, employeeId);
    // The new company gets a copy with the new wage; the employee returned still shows the old
    // one.
    company.employees.push({ ...employee, wage });
    return { employee, loser };
  }

  /** The same people for the other money. */
  changeMoney({ employees }: Company, from: CompanyMode, to: CompanyMode) {
    // Converts in place on each call, so it must run once per change of mode.
    for (const employee of employees) employee.wage = wageInMode(employee.wage, from, to);
  }
}

export const dailyWages = ({ employees }: Company) => employees.reduce((sum, { wage }) => safeAdd(sum, wage), 0);

/** The employees of a company as players see them. */
export const staffRecords = ({ id, name, mode, employees }: Company): RobotDetail[] =>
  employees.map(({ wage, ...employee }) => ({
    ...employee,
    loyalty: loyalty({ ...employee, wage }, mode),
    dailyWage: wage,
    pveDailyWage: wageInMode(wage, mode, CompanyMode.PVE),
    pvpDailyWage: wageInMode(wage, mode, CompanyMode.PVP),
    expectDailyWage: expectedWage(employee, mode),
    playerCompanyId: id,
    workPlayerCompanyId: id,
    companyName: name,
    companyMode: mode,
  }));
