import type { PlayerCompany, RobotDetail } from '../../../src/core/api/city-game-company';
import { CompanyMode, CompanyState, RobotType } from '../../../src/core/enums/rovi-vora';
import type { Clock } from '../../clock';
import { Warehouse, Warehouses } from '../goods/warehouses';
import { companyType } from './company-types';
import { employee } from './employees';
import type { Production } from './production';

export interface Company extends PlayerCompany {
  cityId: number;
  bossId: number;
  /** The general manager; 0 while there is none. */
  proManagerId: number;
  notice: string;
  state: CompanyState;
  house: Warehouse;
  employees: RobotDetail[];
  productions: Production[];
  brandAwareness: number;
}

/** A post as general manager, held or left. */
export interface Post {
  companyId: number;
  userId: number;
  joinedS: number;
  /** 0 while he still holds it. */
  leftS: number;
  dailyWage: number;
}

const dayS = 86_400;
const employeeKinds = [RobotType.Nomral, RobotType.Strength, RobotType.Stamina, RobotType.Intell];

export class Companies {
  readonly all: Company[] = [];
  readonly posts: Post[] = [];
  private employeeCount = 0;
  constructor(
    private readonly clock: Clock,
    private readonly warehouses: Warehouses,
  ) {}

  /** Opens a company that runs for a week. Who pays for it is settled before. */
  found(seed: { companyId: number; cityId: number; bossId: number; name: string; notice: string }): Company {
    const id = 5001 + this.all.length;
    const company: Company = {
      ...seed,
      id,
      playerCompanyId: id,
      level: 1,
      mode: companyType(seed.companyId)?.kind === 'maker' ? CompanyMode.PVE : CompanyMode.PVP,
      state: CompanyState.None,
      rentEndTimeS: this.clock.nowS + 7 * dayS,
      proManagerId: 0,
      house: this.warehouses.open(1000),
      employees: [],
      productions: [],
      brandAwareness: 0,
    };
    this.all.push(company);
    return company;
  }
  hire(company: Company, count: number, level: number) {
    for (let index = 0; index < count; index++)
      company.employees.push(employee(++this.employeeCount, employeeKinds[index % 4], level));
  }
  appoint(company: Company, userId: number, dailyWage: number, joinedS = this.clock.nowS) {
    company.proManagerId = userId;
    this.posts.unshift({ companyId: company.id, userId, joinedS, leftS: 0, dailyWage });
  }

  byId(id: number) {
    return this.all.find(company => company.id === Number(id));
  }
  of(bossId: number, cityId?: number) {
    return this.all.filter(
      company => company.bossId === Number(bossId) && (cityId == null || company.cityId === Number(cityId)),
    );
  }
}

export const productPower = ({ employees }: Company) =>
  employees.reduce((sum, { productPower = 0 }) => sum + productPower, 0);
