/*
 * Answers the requests about employees. The two lists read the companies straight from the world,
 * while the changes first get their company from companyToRun, or companyToManage for poaching,
 * and then leave the rules to Staff. When somebody leaves a company, productions.fitPower follows
 * for the company that lost him.
 */
import { CompanyMode, EventRecordType } from '../../../../src/core/enums/city-game';
import type { Methods } from '../../../contract';
import { Refusal } from '../../../refusal';
import { select } from '../../../list-query';
import { companyToManage, companyToRun } from '../rights';
import { usualWage } from './employees';
import { staffRecords } from './staff';

export const staffMethods: Methods<'cityGameCompany'> = {
  getRobots({ playerCompanyId, robotId }, { world }) {
    // An unknown company gives an empty list, not a refusal; without a robotId the whole staff is
    // returned.
    const company = world.cityGame.companies.byId(playerCompanyId);
    const robots = company ? staffRecords(company) : [];
    return { robotDetails: robotId ? robots.filter(({ id }) => id === Number(robotId)) : robots };
  },
  // Takes isEnterCompany out of the query, so that select doesn't get it among the remaining
  // conditions.
  searchRobots({ cityId, companyMode, isEnterCompany: _, ...query }, { world }) {
    const robots = world.cityGame.companies.all
      .filter(company => company.cityId === Number(cityId))
      .filter(({ mode }) => companyMode == null || mode === Number(companyMode))
      .flatMap(staffRecords);
    return { robotDetails: select(robots, query) };
  },

  getRecruitOneRobotMiniCondition({ playerCompanyId, type, minLevel }, call) {
    const { mode } = companyToRun(playerCompanyId, call);
    // A minLevel of 0 is quoted as level 1, the lowest level that recruit hires.
    return { expectDailyWage: usualWage(type, Math.max(1, minLevel), mode) };
  },
  recruitOneRobot({ playerCompanyId, type, minLevel, dailyWage }, call) {
    const company = companyToRun(playerCompanyId, call);
    return { robotId: call.world.cityGame.staff.recruit(company, type, minLevel, Number(dailyWage)).id };
  },
  updateRobot({ playerCompanyId, robotId, dailyWage }, call) {
    const company = companyToRun(playerCompanyId, call);
    if (company.mode !== CompanyMode.PVP) throw new Refusal(2068, '普通模式下员工的工资是固定的');
    call.world.cityGame.staff.changeWage(company, robotId, Number(dailyWage));
    return {};
  },
  fireRobot({ playerCompanyId, robotId }, call) {
    const { productions, staff } = call.world.cityGame;
    const company = companyToRun(playerCompanyId, call);
    staff.dismiss(company, robotId);
    // Only after the dismissal, so that the lines are fitted to the people who remain.
    productions.fitPower(company);
    return {};
  },
  digRobot({ playerCompanyId, robotId, dailyWage }, call) {
    const { events, productions, staff } = call.world.cityGame;
    const company = companyToManage(playerCompanyId, call);
    const { employee, loser } = staff.poach(company, robotId, Number(dailyWage));
    // The loser is fitted, not the company that gained an employee.
    productions.fitPower(loser);
    const text = `${loser.name}的员工${employee.name}被${company.name}挖走了。`;
    events.tellBoss(loser, EventRecordType.ManageCompany, text);
    return {};
  },
};
