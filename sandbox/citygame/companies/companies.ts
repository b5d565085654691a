import type { PlayerCompany } from '../../../src/core/api/city-game-company';
import type { ResNum } from '../../../src/core/api/city-game-resource';
import { CompanyMode, CompanyState, ProductState } from '../../../src/core/enums/city-game';
import type { Clock } from '../../clock';
import { Warehouse, Warehouses } from '../goods/warehouses';
import type { Line } from './company-configs';
import { companyType } from './company-types';
import type { Employee } from './staff/employees';

export interface Company extends PlayerCompany {
  cityId: number;
  bossId: number;
  /** The general manager; 0 while there is none. */
  proManagerId: number;
  notice: string;
  state: CompanyState;
  house: Warehouse;
  employees: Employee[];
  productions: Production[];
  brandAwareness: number;
  /** The event that waits for an answer; 0: none. */
  storyId: number;
  /** The last day whose wages are paid. */
  paidDay: number;
  /** It has made something at some time. */
  hasProduced: boolean;
}

/** A line that a company has switched on at some time. */
export interface Production {
  id: number;
  line: Line;
  state: ProductState;
  /** Counts the cycles. */
  turn: number;
  /** When the running cycle began, and how long it takes. */
  settledS: number;
  cycleS: number;
  /** Finished runs that wait to be collected, and what they made. */
  runs: number;
  made: ResNum[];
  /** Productive power set aside for the line, in the competitive mode. */
  power: number;
}

export const daySeconds = 86_400;

export class Companies {
  readonly all: Company[] = [];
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
      rentEndTimeS: this.clock.nowS + 7 * daySeconds,
      proManagerId: 0,
      house: this.warehouses.open(1000),
      employees: [],
      productions: [],
      brandAwareness: 0,
      storyId: 0,
      paidDay: 0,
      hasProduced: false,
    };
    this.all.push(company);
    return company;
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
